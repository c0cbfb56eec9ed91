"""The bones of a face: everybody's own, drawn from their name."""

import random
import zlib

TAN = ["#c48a62", "#bf845c", "#b87c54"]
MEN = ["#cb9068", "#d39b74", "#d8a078", "#c98c64", "#dba684"]
WOMEN = ["#e3a782", "#e8b08c", "#dda07a", "#e6ae8a", "#d99c78"]


# how somebody comes in, when his row says nothing else: (mouth, what it does to the rest)
MOODS = (
    dict(smile=0.05, browtilt=0.0),  # calm
    dict(smile=1.0, open=1.0),  # beaming
    dict(smile=-0.28, browtilt=-0.55, pitch=3),  # worried
    dict(smile=0.5, asy=1.7, browtilt=0.25),  # knows something
    dict(smile=-0.12, browtilt=0.4, open=0),  # not to be fooled
    dict(smile=0.25, open=0.55, browh=0.035),  # surprised at the shop
    dict(smile=0.85, open=0, pitch=-3),  # content
)


def face(name, sex, age, tan=False):
    """features for a person of this sex and age; the same name always gives the same face"""
    draw = random.Random(zlib.crc32(name.encode()))
    u = draw.uniform
    woman, old, child = sex == "f", age > 56, age < 19
    side = draw.choice([-1, 1])
    gray = max(0.0, min(1.0, (age - 44) / 24 + u(-0.15, 0.15)))
    bones = dict(
        sex=sex,
        age=age,
        seed=draw.randrange(10000),
        skin=draw.choice(TAN if tan else WOMEN if woman else MEN),
        yaw=side * u(11, 25),
        turn=-side * u(2, 20) if draw.random() < 0.7 else side * u(4, 14),
        pitch=u(-4, 3),
        roll=u(-4, 4),
        fw=u(0.90, 1.10),
        jw=u(0.86, 1.10) if woman else u(0.88, 1.18),
        jl=u(0.93, 1.08),
        chin=u(0.80, 1.25),
        cheek=u(0.75, 1.35),
        fat=max(0.0, draw.gauss(0.08, 0.38)),
        nose=u(0.84, 1.26),
        nosew=u(0.82, 1.24),
        nosel=u(0.90, 1.12),
        lip=u(0.75, 1.3),
        mouthw=u(0.88, 1.14),
        eyew=u(0.92, 1.07),
        eyeh=u(0.70, 0.95) if old else u(0.74 if woman else 0.64, 1.08),
        tilt=u(-0.02, 0.14),
        ex=u(0.272, 0.298),
        browt=u(0.7, 1.5),
        browtilt=u(-0.35, 0.40),
        browh=u(-0.014, 0.026),
        ear=u(0.88, 1.18),
        smile=u(0.1, 0.9),
        asy=u(-1, 1),
        gray=gray,
        hairc="#1c1614" if gray < 0.25 else "#3a332e" if gray < 0.6 else "#7d766e",
    )
    if child:
        bones.update(chin=u(0.75, 0.92), nose=u(0.80, 0.95), nosew=u(0.82, 1.0), eyeh=u(1.0, 1.16), cheek=u(1.1, 1.4), jl=u(0.90, 0.98))
        bones.update(fat=u(0, 0.25), shw=0.98 if woman else 1.10, browt=u(0.7, 1.05))
    if draw.random() < 0.24:
        bones.update(open=u(0.7, 1.0), smile=u(0.7, 1.0))
    if woman:
        bones.update(shadow=u(0, 0.45) if 20 < age < 56 else 0, lipc="#a85a4a" if old else "#c06a5a" if child else None)
    elif 20 < age and draw.random() < 0.45:
        bones["stubble"] = u(0.1, 0.5)
    bones["asy"] = 1.7 * bones["asy"] ** 3  # most mouths are straight, a few go up on one side only
    bones.update(random.Random(name + " today").choice(MOODS))
    return bones
