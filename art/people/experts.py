"""Who judges on the television show. They stand in front of the piece, so they have no ground of their own."""
from faces import face
from walkins import BIG, DARK, HALF, ROUND, SQUARE, WIRE

GOLD, JADE = "#e0b040", "#5fa07a"

# in the order of the game's table: (sex, age, the way they look, everything else)
EXPERTS = (
    ("m", 66, 14, dict(hair="bald", glasses=dict(ROUND, c="#1c1614"), beard=0.7, moust=0.5, beardc="#c8c2b8", browt=1.5, browtilt=0.3, cloth="gown", cc="#23302c", trim="#8a9a7a", smile=-0.3, fat=0)),
    ("f", 68, 16, dict(hair="knot", gray=0.9, hairc="#c8c2b8", glasses=HALF, cloth="gown", cc="#4a5a64", trim="#d8d4c4", smile=0.2, fat=0)),
    ("m", 57, 12, dict(hair="comb", cloth="vest", cc="#3f5a48", shirt="#e0dccc", tie=None, moust=0.8, beardc="#3a332e", smile=0.3, fat=0.5)),
    ("m", 71, 18, dict(hair="ring", gray=1, hairc="#c8c2b8", glasses=dict(BIG, c="#5a2a2a"), cloth="cardigan", cc="#6a4a30", shirt="#e8e2d4", smile=0.5, fat=0.2)),
    ("m", 62, 13, dict(hair="part", gray=0.6, hairc="#8a847a", cloth="mao", cc="#5a5e62", pen=1, smile=0.8, open=0.4, fat=0.3)),
    ("m", 59, 15, dict(hair="crew", gray=0.5, hairc="#8a847a", tan=True, cloth="work", cc="#3f4a58", stubble=0.4, jw=1.12, smile=0.2, fat=0)),
    ("m", 63, 17, dict(hair="back", gray=0.8, hairc="#b8b2a8", beard=1.0, moust=1, beardc="#b8b2a8", browt=1.6, cloth="gown", cc="#2f3c38", trim=GOLD, smile=0.1, fat=0.1)),
    ("m", 51, 14, dict(hair="comb", hairc="#2a1c18", glasses=dict(BIG, c="#7a4a30"), cloth="suit", cc="#8a2f34", shirt="#f0ece4", tie="#2f3c58", smile=0.9, open=0.9, fat=0.5)),
    ("m", 55, 12, dict(hair="slick", glasses=WIRE, cloth="suit", cc="#4a4640", shirt="#f0ece4", tie="#2f3c58", smile=0, fat=0, fw=0.94, jl=1.06)),
    ("f", 46, 15, dict(hair="bun", cloth="qipao", cc="#5a6a4a", cc2="#e8d0b0", leaf="#98a878", earring=JADE, smile=0.4, fat=0)),
    ("m", 60, 16, dict(hair="ring", hairc="#3a332e", moust=0.6, beardc="#3a332e", eyeh=0.66, cloth="gown", cc="#5a1f1a", trim="#1c1614", smile=0.4, fat=0.4)),
    ("f", 39, 13, dict(hair="bobc", fringe=1, glasses=WIRE, cloth="turtle", cc="#3a3f4a", over="#8a7a60", earring="#efe6da", smile=0.1, fat=0, tilt=0.1)),
    ("m", 52, 18, dict(hair="slick", hairc="#1c1614", glasses=dict(DARK, dark=False, c="#c8a050", k="metal", r=0.013), cloth="suit", cc="#d8d2c4", shirt="#8a2f34", tie=GOLD, smile=1.0, open=1.0, asy=1.4)),
    ("m", 48, 14, dict(hair="short", glasses=SQUARE, cloth="mao", cc="#2f4a5a", pen=1, stubble=0.3, browtilt=-0.2, smile=0.1, fat=0.1)),
)


def rows():
    people = {}
    for number, (sex, age, yaw, look) in enumerate(EXPERTS, 1):
        name = f"show_expert_{number:02d}"
        person = face(name, sex, age, look.get("tan", False))
        person.update(look)
        person.update(yaw=yaw, turn=yaw * 0.5, side=-1, cut=True)
        person.setdefault("cc2", person["cc"])
        people[name] = person
    return people
