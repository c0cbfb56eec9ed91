"""The clay people of the street."""

import math
import random

from endings import write
from kit import box, lathe, mat, rod, tube
from rooms import sphere


def scroll(i):
    return mat(f"scroll{i % 3}", ("#efe4c8", "#c8b48a", "#35507a")[i % 3], 0.8, 0.1)


class Folk:
    """their materials, their limbs and what they can do: stand, cheer, bid, toast, carry"""

    def __init__(self, s):
        self.s = s
        self.skin, self.hair = mat("skin", "#c98d64", 0.6, 0.3), mat("hair", "#15100d", 0.8, 0.1)
        self.cloth = {
            name: mat(f"folk-{name}", colour, 0.95, 0.05)
            for name, colour in (
                ("blue", "#35507a"),
                ("army", "#4c5638"),
                ("white", "#d8d0c0"),
                ("red", "#8a2a2a"),
                ("grey", "#4a4a50"),
                ("suit", "#1c1e26"),
                ("rain", "#b8a23a"),
            )
        }
        self.enamel, self.rim = mat("enamel", "#e4e4da", 0.25, 0.5, coat=0.5), mat("rim", "#27408a", 0.3, 0.5)
        self.helmet = mat("helmet", "#d8a01c", 0.3, 0.5, coat=0.4)

    def limb(self, points, r0, r1, m):
        o = tube(points, 1, m)
        o.data.use_fill_caps, o.data.bevel_resolution = True, 6
        dots = o.data.splines[0].points
        for i, dot in enumerate(dots):
            dot.radius = r0 + (r1 - r0) * i / (len(dots) - 1)
        for end, r in ((points[0], r0), (points[-1], r1), *((p, (r0 + r1) / 2) for p in points[1:-1])):
            sphere(end, (r, r, r), m)

    def person(self, x, y, way, lean, top, legs, stride=0.5, does="stand", h=1.0, hat=None, z=0.0):
        """way: 1 to the right, -1 to the left; without legs a woman in a long dress; z: lower for whoever sits"""
        top, legs = self.cloth[top], legs and self.cloth[legs]

        def at(a, b, c=0.0):
            return (x + way * a * h, y + c * h, z + b * h)

        def ball(p, r, m):
            sphere(p, tuple(v * h for v in r), m)

        self.limb([at(0, 0.82), at(lean, 1.36)], 0.155 * h, 0.17 * h, top)
        ball(at(lean * 0.6, 1.12), (0.185, 0.15, 0.26), top)
        if legs:
            self.steps(at, stride, legs, h)
        else:
            skirt = [(0, 0), (0.21, 0), (0.215, 0.03), (0.17, 0.40), (0.195, 0.76), (0.16, 0.92), (0, 0.95)]
            lathe(skirt, at(0.02, 0.07), top, h).scale = (1.08, 0.82, 1)
            for a in (0.06, 0.13):
                ball(at(a, 0.04, a - 0.1), (0.11, 0.05, 0.045), self.hair)
            ball(at(lean * 1.25 - 0.10, 1.61), (0.115, 0.165, 0.15), self.hair)
            ball(at(lean * 1.25 - 0.215, 1.70), (0.085, 0.09, 0.085), self.hair)
        head = lean * 1.25
        ball(at(head + 0.02, 1.66), (0.165, 0.165, 0.195), self.skin)
        ball(at(head - 0.035, 1.70), (0.176, 0.182, 0.19), hat or self.hair)
        if hat:
            ball(at(head + 0.02, 1.73), (0.24, 0.22, 0.04), hat)
        ball(at(head + 0.19, 1.63), (0.035, 0.03, 0.04), self.skin)
        if top is self.cloth["suit"]:
            ball(at(lean + 0.055, 1.415), (0.125, 0.135, 0.055), self.cloth["white"])
        ball(at(head + 0.06, 1.47), (0.10, 0.10, 0.09), self.skin)
        ball(at(head + 0.10, 1.675, -0.142), (0.019, 0.012, 0.028), self.hair)
        rod(at(head + 0.06, 1.725, -0.150), at(head + 0.14, 1.735, -0.128), 0.009 * h, self.hair)
        getattr(self, does)(at, lean, top, way, h)

    def steps(self, at, stride, legs, h):
        front, behind = stride * 0.75, -stride * 0.9
        self.limb([at(0, 0.80, 0.06), at(stride * 0.62, 0.48, 0.06), at(front, 0.06, 0.06)], 0.095 * h, 0.06 * h, legs)
        self.limb([at(0, 0.80, -0.06), at(-stride * 0.25, 0.42, -0.06), at(behind, 0.06 + 0.08 * stride, -0.06)], 0.095 * h, 0.06 * h, legs)
        for a, c in ((front + 0.06, 0.06), (behind + 0.04, -0.06)):
            sphere(at(a, 0.045, c), (0.12 * h, 0.055 * h, 0.05 * h), self.hair)

    def arms(self, at, lean, top, hands, bend):
        for side, hand in zip((-0.16, 0.16), hands):
            self.limb([at(lean, 1.32, side), at(*bend, side * 1.3), at(*hand)], 0.062, 0.045, top)
            sphere(at(*hand), (0.05, 0.05, 0.05), self.skin)

    def stand(self, at, lean, top, way, h):
        self.arms(at, lean, top, ((0.10, 0.80, -0.22), (-0.02, 0.80, 0.22)), (lean, 1.05))

    def cheer(self, at, lean, top, way, h):
        self.arms(at, lean, top, ((lean + 0.30, 1.72, -0.2), (lean + 0.18, 1.80, 0.2)), (lean + 0.28, 1.42))

    def bid(self, at, lean, top, way, h):
        """his paddle is up"""
        self.arms(at, lean, top, ((lean + 0.22, 1.80, -0.2), (0.04, 0.82, 0.22)), (lean + 0.20, 1.40))
        rod(at(lean + 0.22, 1.74, -0.22), at(lean + 0.24, 2.02, -0.22), 0.015, self.s.wood)
        o = lathe([(0, 0), (0.17, 0), (0.17, 0.02), (0, 0.02)], at(lean + 0.25, 2.14, -0.22), mat("paddle", "#f0e2c4", 0.6, 0.3), h)
        o.rotation_euler = (math.radians(90), 0, 0)
        x, y, z = at(lean + 0.25, 2.14, -0.22)
        write(str(random.choice((3, 5, 6, 7, 8, 9))), (x, y - 0.022 * h, z), 0.30 * h, self.hair)

    def toast(self, at, lean, top, way, h):
        hand = (lean + 0.44, 1.36, -0.16)
        self.arms(at, lean, top, (hand, (0.05, 0.82, 0.22)), (lean + 0.20, 1.08))
        lathe([(0, 0), (0.035, 0), (0.045, 0.10), (0.04, 0.10), (0, 0.02)], at(hand[0] + 0.03, hand[1] + 0.03, hand[2] - 0.03), self.enamel, h)

    def show(self, at, lean, top, way, h):
        """an open hand towards what stands before him"""
        self.arms(at, lean, top, ((lean + 0.56, 1.20, -0.18), (0.02, 0.82, 0.22)), (lean + 0.22, 1.10))

    def basin(self, at, lean, top, way, h):
        hand = (lean + 0.46, 1.10)
        self.arms(at, lean, top, ((*hand, -0.13), (*hand, 0.13)), (lean + 0.16, 1.02))
        bowl = lathe([(0, 0), (0.15, 0), (0.24, 0.13), (0.255, 0.135), (0.255, 0.12), (0.16, 0.015), (0, 0.01)], at(lean + 0.58, 1.05), self.enamel, h)
        bowl.rotation_euler = (0, way * 0.35, 0)

    def bucket(self, at, lean, top, way, h):
        self.arms(at, lean, top, ((lean + 0.10, 0.74, -0.22), (lean - 0.42, 1.05, 0.2)), (lean - 0.04, 1.0))
        lathe([(0, 0), (0.12, 0), (0.165, 0.26), (0.175, 0.27), (0.15, 0.26), (0.11, 0.02), (0, 0.02)], at(lean + 0.10, 0.36, -0.22), self.rim, h)
        tube([at(lean - 0.06, 0.62, -0.22), at(lean + 0.10, 0.76, -0.22), at(lean + 0.26, 0.62, -0.22)], 0.008, self.s.iron)

    def scrolls(self, at, lean, top, way, h):
        hand = (lean + 0.26, 1.14)
        self.arms(at, lean, top, ((*hand, -0.16), (*hand, 0.16)), (lean + 0.02, 1.02))
        for i in range(7):
            a = (i - 3) * 0.10
            rod(
                at(hand[0] + a * 0.3 - 0.1, hand[1] - 0.28 + 0.03 * i, 0.05 * (i % 3) - 0.05),
                at(hand[0] + a + 0.2, hand[1] + 0.5 - 0.04 * abs(i - 3), 0.05 * (i % 3) - 0.1),
                0.034,
                scroll(i),
            )

    def umbrella(self, at, lean, top, way, h):
        self.arms(at, lean, top, ((lean + 0.20, 1.22, -0.18), (lean + 0.20, 1.30, 0.1)), (lean + 0.06, 1.02))
        rod(at(lean + 0.2, 1.1, -0.1), at(lean + 0.26, 2.12, -0.1), 0.012, self.s.iron)
        lathe(
            [(0, 0.26), (0.25, 0.24), (0.52, 0.13), (0.72, -0.04), (0.70, -0.04), (0.5, 0.10), (0.24, 0.21), (0, 0.23)],
            at(lean + 0.26, 1.92, -0.1),
            mat("oiled", "#a8682c", 0.35, 0.5, coat=0.4),
            h,
            16,
        )

    def shovel(self, at, lean, top, way, h):
        self.arms(at, lean, top, ((lean + 0.36, 0.86, -0.18), (lean + 0.10, 1.14, -0.1)), (lean + 0.12, 1.04))
        rod(at(lean - 0.05, 1.30, -0.14), at(lean + 0.85, 0.34, -0.18), 0.018, self.s.wood)
        blade = box(-0.12, 0.12, -0.01, 0.01, -0.16, 0.16, self.s.iron, 0.01)
        blade.location, blade.rotation_euler = at(lean + 0.93, 0.24, -0.18), (0.2, way * -0.8, 0)
