"""Who sits round the lamp of the private auction, and who talks in the live room. They stand before any ground."""

from faces import face
from walkins import ROUND, SQUARE, WIRE

GOLD = "#c9a24a"

# name: (sex, age, the way they look, everything else)
BUYERS = dict(
    priv_buyer_shark=(
        "m",
        49,
        -18,
        dict(
            hair="crew",
            cloth="leather",
            cc="#2c1c15",
            shirt="#b8862c",
            chain=1,
            smile=0.85,
            open=0.8,
            stubble=0.5,
            tan=True,
            fw=1.10,
            jw=1.16,
            fat=0.95,
            browtilt=0.3,
            browt=1.5,
            nosew=1.2,
            prop="phone",
        ),
    ),
    priv_buyer_oldmoney=(
        "m",
        73,
        -14,
        dict(
            hair="ring",
            gray=1.0,
            hairc="#c8c2b8",
            cloth="gown",
            cc="#2f3a4c",
            trim=GOLD,
            beard=0.9,
            moust=1,
            beardc="#dcd6ca",
            glasses=ROUND,
            smile=0.3,
            fat=0,
            eyeh=0.7,
            prop="lens",
        ),
    ),
    priv_buyer_diaojia=(
        "m",
        27,
        16,
        {
            "hair": "slick",
            "cloth": "blouse",
            "cc": "#7a1f2c",
            "print": ("waves", "#d8b050"),
            "chain": 1,
            "smile": 0.25,
            "asy": 1.8,
            "fat": 0,
            "fw": 0.94,
            "jl": 1.04,
            "browtilt": 0.45,
            "browt": 1.1,
            "eyeh": 0.72,
            "glasses": dict(SQUARE, c="#c8a050", r=0.013),
            "prop": "watch",
        },
    ),
    priv_buyer_pianke=(
        "m",
        45,
        20,
        dict(
            hair="part",
            cloth="suit",
            cc="#d8d2c4",
            tie="#26242c",
            shirt="#26242c",
            smile=0.45,
            asy=-1.7,
            fat=0,
            fw=0.92,
            jl=1.09,
            nose=1.2,
            nosel=1.08,
            moust=0.35,
            beardc="#1c1614",
            browtilt=0.3,
            eyeh=0.66,
            pitch=4,
            prop="cup",
        ),
    ),
    priv_buyer_boss=(
        "m",
        60,
        -10,
        dict(
            hair="comb",
            gray=0.7,
            hairc="#8a847a",
            cloth="mao",
            cc="#1f1e22",
            smile=-0.25,
            jw=1.16,
            chin=1.25,
            fat=0.2,
            browt=1.8,
            browtilt=0.4,
            wrinkle=1.1,
            eyeh=0.68,
            stubble=0.2,
            prop="gavel",
            glasses=None,
        ),
    ),
    night_driver=(
        "m",
        44,
        16,
        dict(
            hair="short",
            hat="peak",
            hatc="#17151a",
            band="#8a2417",
            cloth="suit",
            cc="#8a1f16",
            shirt="#f2ece0",
            tie="#17151a",
            moust=0.7,
            smile=0.35,
            fat=0.1,
            jw=1.05,
        ),
    ),
    live_host=(
        "f",
        27,
        -13,
        dict(
            hair="wave",
            cloth="suit",
            cc="#c02f3a",
            shirt="#f4ece0",
            fat=0,
            fw=0.97,
            jw=0.92,
            eyeh=1.08,
            lip=1.15,
            lipc="#c02838",
            blush=0.5,
            smile=1.0,
            open=1.0,
            earring="#e0b040",
            prop="microphone",
            browtilt=-0.2,
        ),
    ),
)


def rows():
    people = {}
    for name, (sex, age, yaw, look) in BUYERS.items():
        person = face(name, sex, age, look.get("tan", False))
        person.update(look)
        person.update(yaw=yaw, turn=yaw * 0.5, side=1 if yaw > 0 else -1, pitch=look.get("pitch", 2), cut=True)
        person.setdefault("cc2", person["cc"])
        people[name] = person
    return people
