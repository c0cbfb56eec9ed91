"""Who mends, who waits for what is mended, and the two who know the way underground."""

from faces import face
from walkins import HALF, ROUND, SQUARE, WIRE

GOLD, JADE, PEARL, WHITE = "#c9a24a", "#5fa07a", "#efe6da", "#d8d2c6"

# id: (sex, age, hair, garment, its colour, place, more)
MASTERS = dict(
    zhou=(
        "m",
        63,
        "crew",
        "work",
        "#5a6068",
        "lane",
        dict(apron="#4a3a2c", hat="flat", hatc="#3a3c40", prop="chisel", tan=True, stubble=0.7, smile=0.9, open=0.8, wrinkle=1),
    ),
    chen=("m", 45, "part", "vest", "#4a5a4c", "workshop", dict(shirt="#dcd4c4", prop="brush", smile=0.5, glasses=SQUARE)),
    shen=("f", 52, "bun", "work", "#2f4656", "porcelain", dict(apron="#d8d2c6", prop="brush", glasses=HALF, smile=0.25, fat=0, pitch=3)),
    gu=(
        "m",
        74,
        "comb",
        "gown",
        "#23262c",
        "archive",
        dict(gray=1, hairc="#c8c2b8", trim=GOLD, prop="lens", beard=0.4, moust=0.6, beardc="#d8d4ca", smile=0.2, browtilt=0.3, fat=0),
    ),
)
CLIENTS = dict(
    ceramic=("m", 56, "slick", "gown", "#2c4a6a", "porcelain", dict(trim=WHITE, prop="pot", propc="#dfe6ea", smile=0.7, fat=0.5, moust=0.4, beardc="#2c2824")),
    bronze=("m", 43, "mid", "cardigan", "#6a5a3c", "blackboard", dict(shirt="#e2dccc", prop="bell", glasses=SQUARE, smile=0.8, open=0.7, fat=0)),
    misc=("m", 78, "bald", "padded", "#3c4048", "alley", dict(prop="fan", beard=0.8, moust=1, beardc="#e0dcd2", smile=1.0, open=0.6, wrinkle=1)),
    painting=(
        "m",
        50,
        "mid",
        "gown",
        "#7a8478",
        "scrolls",
        dict(prop="scroll", trim="#4a4a44", smile=0.2, fat=0, jl=1.07, beard=0.2, moust=0.4, beardc="#2c2824"),
    ),
    jade=(
        "f",
        61,
        "knot",
        "qipao",
        "#2f4a40",
        "silverware",
        dict(gray=0.7, hairc="#a8a298", cc2="#c8b070", leaf="#7a9a80", prop="jade", earring=JADE, pearls=PEARL, smile=0.4),
    ),
    stationery=("f", 34, "braid", "blouse", "#8a4a34", "hall", {"print": ("waves", "#e8d0a0"), "prop": "ink", "smile": 0.9, "open": 0.8}),
    seal=("f", 41, "bobc", "mao", "#4a4e5a", "archive", dict(prop="seal", propc="#b8402a", glasses=WIRE, smile=0.0, browtilt=0.3, fat=0)),
    lacquer=(
        "m",
        66,
        "short",
        "work",
        "#3a4a5c",
        "planks",
        dict(gray=0.9, hairc="#a8a298", apron="#5a3424", prop="casket", propc="#8a1f1c", tan=True, smile=0.7, moust=0.7, beardc="#a8a298"),
    ),
    buddha=("m", 57, "bald", "gown", "#8a7a5a", "temple", dict(trim="#4a3a28", ear=1.3, smile=0.5, eyeh=0.8, fat=0.6, prop="bell")),
    textile=(
        "f",
        67,
        "back",
        "qipao",
        "#5a2438",
        "cloth_bolts",
        dict(gray=1, hairc="#c8c2b8", cc2="#d8b878", leaf="#b87a8a", prop="hoop", glasses=HALF, earring=GOLD, smile=0.5),
    ),
    coin=("m", 62, "crew", "singlet", "#dcd8cc", "factory", dict(gray=0.8, hairc="#9a948a", prop="coin", tan=True, shw=1.25, smile=0.9, open=0.9, wrinkle=0.8)),
    clock=("m", 38, "part", "mao", "#26384a", "train", dict(prop="watch", glasses=ROUND, smile=0.1, browt=1.2, fat=0)),
    stamp=("f", 29, "tail", "suit", "#2f5a44", "post", dict(fringe=1, shirt="#f0ece0", prop="letter", smile=0.9, open=0.7)),
    furniture=("m", 48, "comb", "suit", "#5a5448", "opera", dict(tie="#7a2f2a", prop="cup", fat=0.8, smile=0.8, browtilt=-0.2)),
    classics=(
        "f",
        58,
        "bob",
        "cardigan",
        "#4a3a4c",
        "library",
        dict(gray=0.8, hairc="#8a847a", shirt="#e8e2d4", prop="book", propc="#2f4656", glasses=dict(ROUND, c="#5a3a1c"), smile=0.3, fat=0),
    ),
    local=("m", 54, "short", "down", "#5a6a4a", "mountains", dict(hat="straw", hatc="#c8a86a", prop="letter", tan=True, smile=0.8, glasses=SQUARE)),
)
GUIDES = dict(
    scout=(
        "f",
        26,
        "braid",
        "leather",
        "#3a2c22",
        "dusk",
        dict(shirt="#8a2f24", scollar=False, hat="band", hatc="#a8302a", fringe=1, prop="lamp", tan=True, smile=0.25, browtilt=0.3, browt=1.2),
    ),
    master=(
        "m",
        71,
        "mid",
        "coat",
        "#4a3c2c",
        "alley",
        dict(
            cc2="#6a5038",
            gray=0.9,
            hairc="#a8a298",
            prop="pot",
            propc="#4a6a5a",
            beard=0.6,
            moust=0.8,
            beardc="#c8c2b6",
            smile=-0.1,
            wrinkle=1.1,
            fat=0,
            stubble=0.4,
        ),
    ),
)


def rows():
    people = {}
    for start, table in (("fw_master_", MASTERS), ("fw_client_", CLIENTS), ("tomb_char_", GUIDES)):
        for name, (sex, age, hair, garment, colour, place, more) in table.items():
            person = face(start + name, sex, age, more.get("tan", False))
            person.update(hair=hair, cloth=garment, cc=colour, cc2=colour, place=place)
            person["side"] = 1 if person["yaw"] > 0 else -1
            person.update(more)
            people[start + name] = person
    return people
