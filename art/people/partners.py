"""The twenty-four one can fall in love with: twelve men, twelve women, each somebody one would know again in a crowd."""

from faces import face
from walkins import DARK, ROUND, WIRE

GOLD, PEARL, JADE = "#e0b040", "#efe6da", "#5fa07a"
HIM = dict(
    bag=0,
    fat=0,
    chin=1.08,
    jw=1.02,
    fw=0.96,
    jl=1.04,
    eyew=1.05,
    eyeh=0.98,
    nose=0.98,
    nosew=0.88,
    lip=1.0,
    cheek=1.0,
    browt=1.25,
    stubble=0,
    gray=0,
    hairc="#1c1614",
    ear=0.95,
    asy=0.4,
)
HER = dict(
    bag=0,
    fat=0,
    chin=0.86,
    jw=0.89,
    fw=0.97,
    jl=1.0,
    eyew=1.06,
    eyeh=1.08,
    nose=0.84,
    nosew=0.82,
    lip=1.18,
    cheek=1.0,
    browt=0.9,
    tilt=0.08,
    gray=0,
    hairc="#1c1614",
    shadow=0.25,
    blush=0.35,
    lipc="#c0463e",
    ear=0.9,
    asy=0.3,
)

MEN = (
    (20, "mid", "turtle", "#d8c8a8", "library", dict(over="#5a6a7c", glasses=ROUND, prop="book", propc="#8a3a2c", smile=0.6, turn=-8)),
    (25, "part", "blouse", "#dfe6ea", "office", {"tie": "#7a2f2a", "smile": 0.9, "open": 0.8, "prop": "cup"}),
    (29, "crew", "singlet", "#e2ded2", "gym", dict(shw=1.34, jw=1.14, tan=True, smile=0.9, open=0.7, skin="#bd8458", browt=1.5)),
    (
        23,
        "slick",
        "leather",
        "#1d1a22",
        "stage_lights",
        dict(shirt="#a82a3c", scollar=False, prop="microphone", smile=0.1, browtilt=0.3, chain=1, hairc="#2a1c2c", shadow=0.3),
    ),
    (26, "mid", "coat", "#b89a70", "photo_studio", dict(cc2="#d8c8a8", scarf="#3a4a5c", smile=0.1, jl=1.08, cheek=0.8, eyeh=0.86)),
    (
        31,
        "slick",
        "suit",
        "#8a2f34",
        "showroom",
        dict(shirt="#1f1c20", tie=GOLD, smile=1.0, open=1.0, asy=1.4, glasses=dict(DARK, dark=False, c="#c8a050", k="metal", r=0.013)),
    ),
    (30, "short", "cardigan", "#3f5a54", "cafe", dict(shirt="#e8e2d4", prop="cup", smile=0.5, pitch=3, browtilt=-0.2)),
    (33, "part", "mao", "#23262e", "rain", dict(smile=0, browt=1.5, browtilt=0.25, jw=1.08, prop="watch")),
    (24, "mid", "blouse", "#f0ece4", "blossoms", {"print": ("dots", "#c8a0b0"), "hairc": "#4a3428", "smile": 0.8, "earring": GOLD, "eyeh": 1.08, "jw": 0.94}),
    (38, "slick", "suit", "#17181e", "mansion", dict(shirt="#f2eee6", tie="#17181e", prop="flower", smile=0.35, browt=1.4, jw=1.1)),
    (
        58,
        "comb",
        "gown",
        "#3a2a24",
        "opera",
        dict(gray=0.8, hairc="#a8a298", trim=GOLD, moust=0.5, beardc="#b8b2a8", wrinkle=0.7, smile=0.5, prop="fan", jw=1.06),
    ),
    (
        52,
        "slick",
        "suit",
        "#e6dfd0",
        "seaside",
        dict(
            gray=0.45,
            hairc="#6a645c",
            shirt="#1f2c3c",
            prop="cigar",
            moust=0.7,
            beardc="#3a332e",
            smile=0.3,
            browtilt=0.3,
            wrinkle=0.4,
            tan=True,
            skin="#c48a62",
        ),
    ),
)
WOMEN = (
    (
        20,
        "tail",
        "cardigan",
        "#e0b8a0",
        "blackboard",
        dict(fringe=1, shirt="#f4eee4", prop="book", propc="#4a6a8a", smile=0.9, open=0.7, lipc="#cf7468", shadow=0),
    ),
    (24, "bob", "suit", "#5a7080", "office", dict(shirt="#f4eee4", prop="phone", smile=0.6, pitch=2)),
    (30, "tail", "tracksuit", "#2c6a6a", "park", dict(fringe=1, cc2="#e8e2d4", smile=0.9, open=0.7, skin="#d8a078", blush=0.5, hat="band", hatc="#e8e2d4")),
    (
        22,
        "bobc",
        "leather",
        "#2a1c2c",
        "stage_lights",
        dict(shirt="#c03a6a", scollar=False, prop="microphone", hairc="#5a2430", fringe=1, smile=0.3, shadow=0.7, lipc="#a82a48", earring=GOLD),
    ),
    (25, "long", "turtle", "#efe6da", "photo_studio", dict(over="#b8a488", smile=0.2, cheek=0.8, jl=1.05, earring=PEARL)),
    (
        28,
        "perm",
        "blouse",
        "#b8323a",
        "night_market",
        {"print": ("dots", "#f4e4c8"), "smile": 1.0, "open": 1.0, "earring": GOLD, "lipc": "#c02838", "prop": "flower"},
    ),
    (29, "wave", "qipao", "#2f4f6a", "boats", dict(cc2="#d8e0e0", leaf="#7a9ab0", prop="fan", smile=0.5, earring=JADE)),
    (31, "bun", "qipao", "#dfe4dc", "blossoms", dict(fringe=1, earring=JADE, prop="flower", cc2="#a8b8a0", leaf="#7a946a", pearls=PEARL, smile=0.35, lipc="#b84a48", fat=0, jl=1.04)),
    (
        23,
        "long",
        "leather",
        "#c8b8d0",
        "rooftop",
        dict(fabric="silk", shirt="#f4eee4", scollar=False, fringe=1, hairc="#3a2620", smile=0.8, open=0.6, earring=PEARL, eyeh=1.14),
    ),
    (
        36,
        "wave",
        "qipao",
        "#17141a",
        "mansion",
        dict(cc2="#c83a2c", leaf="#a8804a", pearls=PEARL, earring=PEARL, smile=0.4, lipc="#b01e2c", shadow=0.5, tilt=0.12),
    ),
    (
        61,
        "knot",
        "qipao",
        "#4a2c3c",
        "opera",
        dict(gray=0.9, hairc="#c8c2b8", cc2="#d8c080", leaf="#9a7ab0", pearls=PEARL, earring=JADE, smile=0.7, wrinkle=0.6, blush=0.2, eyeh=0.95, prop="fan"),
    ),
    (
        44,
        "back",
        "gown",
        "#7a1f2c",
        "hall",
        dict(trim=GOLD, earring=GOLD, pearls=GOLD, smile=0.15, lipc="#a81e2c", shadow=0.4, jl=1.06, cheek=0.85, tilt=0.12, pitch=-2),
    ),
)


def rows():
    people = {}
    for sex, base, list_ in (("m", HIM, MEN), ("f", HER, WOMEN)):
        for i, (age, hair, garment, colour, place, more) in enumerate(list_, 1):
            name = f"wealth/love_{sex}_{i:02d}"
            person = face(name, sex, age, more.get("tan", False))
            person.pop("open", None)
            person.update(base)
            person.update(hair=hair, cloth=garment, cc=colour, cc2=colour, place=place, side=1 if person["yaw"] > 0 else -1)
            person.update(more)
            people[name] = person
    return people
