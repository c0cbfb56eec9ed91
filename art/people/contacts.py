"""People with a name: the twenty-four contacts in up to three portraits each, the street, the first guest."""
from faces import face
from walkins import BIG, DARK, HALF, ROUND, SQUARE, WIRE

# id: (sex, age, what never changes about them, one description for each portrait)
CONTACTS = dict(
    zhou=("m", 74, dict(hair="ring", glasses=dict(ROUND, c="#5a3a1c"), beard=0.5, moust=0.9, beardc="#d0cabe", fat=0, smile=0.5),
          [dict(cloth="mao", cc="#5a5e62", pen=1, place="scrolls", prop="scroll")]),
    li=("m", 49, dict(hair="short", beard=0.12, moust=0.8, beardc="#2a221e", tan=True, jw=1.12, browt=1.5, smile=0.4),
        [dict(cloth="work", cc="#4a5a4c", apron="#5a3c28", place="workshop", prop="jade")]),
    qian=("m", 65, dict(hair="comb", glasses=HALF, fat=0.7, smile=0.9),
          [dict(cloth="vest", cc="#6a3a30", shirt="#e0dccc", place="caskets", prop="lens", tie=None)]),
    zhao=("m", 41, dict(hair="crew", jw=1.14, chin=1.2, fat=0, browt=1.5, browtilt=0.3, smile=0.1, stubble=0.3),
          [dict(cloth="suit", fabric="cloth", cc="#4a5434", tie="#2c3020", shirt="#a8a884", boards="#8c2a20", place="precinct", prop="lens", hat="peak", hatc="#4a5434", band="#8c2a20")]),
    gu=("m", 59, dict(hair="crew", tan=True, stubble=0.6, wrinkle=0.8, smile=0.8, open=0.7, fat=0),
        [dict(cloth="singlet", cc="#c8c0ac", shw=1.30, place="kiln", prop="pot")]),
    tang=("m", 54, dict(hair="short", hat="flat", hatc="#5a5040", tan=True, moust=0.4, jl=1.06, smile=0.5),
          [dict(cloth="work", cc="#6a5a40", apron="#3a4a54", place="planks", prop="chisel")]),
    fan=("m", 71, dict(hair="bald", beard=1.0, moust=1, beardc="#b8b2a8", browt=1.6, fat=0.1, smile=0.3),
         [dict(cloth="gown", cc="#2f3c38", trim="#8a9a7a", place="bronzes", glasses=dict(ROUND, c="#1c1614"))]),
    su=("f", 29, dict(hair="bobc", fat=0, earring="#e0b040", fw=0.95),
        [dict(cloth="vest", cc="#3f4f66", shirt="#e8e4da", place="clocks", prop="watch", smile=0.2, glasses=WIRE),
         dict(cloth="blouse", cc="#b8c4cc", place="clocks", smile=0.8, scarf="#8c2f34", turn=12),
         dict(cloth="qipao", cc="#26364a", cc2="#c8b078", leaf="#7a8a9a", place="teahouse", smile=0.7, prop="watch")]),
    fang=("f", 39, dict(hair="wave", fw=1.04, lip=1.15, jw=0.95),
          [dict(cloth="cardigan", cc="#7a4a5a", shirt="#efe6da", place="letters", prop="letter", smile=0.5, glasses=dict(BIG, c="#5a2a2a")),
           dict(cloth="turtle", cc="#d8c8a8", over="#5a6a4a", place="post", smile=0.9, open=0.7, earring="#5fa07a"),
           dict(cloth="qipao", cc="#5a6a4a", cc2="#e8d0b0", leaf="#98a878", place="courtyard", smile=0.8, pearls="#efe6da")]),
    xie=("f", 43, dict(hair="knot", fw=0.93, fat=0, nosel=1.06, tilt=0.12, earring="#5fa07a"),
         [dict(cloth="gown", cc="#5a7080", trim="#d8d4c4", place="study", prop="brush", smile=0.2),
          dict(cloth="qipao", cc="#4a6a64", cc2="#d8e0d0", leaf="#7a9a8a", place="scrolls", prop="fan", smile=0.7),
          dict(cloth="cardigan", cc="#b8a888", shirt="#e8ece8", place="courtyard", smile=0.6, scarf="#4a5a74")]),
    tian=("f", 25, dict(hair="tail", fringe=1, eyeh=1.1, fw=1.03, chin=0.85, nosew=0.9, smile=0.9, earring="#e0b040"),
          [dict(cloth="tee", cc="#d86a4a", thick=0.08, place="caskets", prop="seal", open=0.9),
           dict(cloth="leather", fabric="cloth", cc="#5a7a9a", shirt="#f0ece4", scollar=False, place="night_market", open=0, prop="seal"),
           dict(cloth="qipao", cc="#a83a34", cc2="#f0d0b0", leaf="#d89a70", place="wedding", open=0.8, prop="flower")]),
    lu=("f", 47, dict(hair="bobc", gray=0, hairc="#1c1614", fw=0.97, fat=0.1, lip=1.2, tilt=0.10, pearls=None, earring="#efe6da"),
        [dict(cloth="suit", cc="#2a2428", shirt="#a8342a", place="lacquers", prop="casket", propc="#8c1c18", smile=0.2),
         dict(cloth="qipao", cc="#1c1a1e", cc2="#c83a2c", leaf="#a8804a", place="mansion", smile=0.6, pearls="#efe6da"),
         dict(cloth="turtle", cc="#8c2f2a", over="#3a2c2a", place="lacquers", smile=0.7)]),
    xiu=("f", 34, dict(hair="bun", fw=0.94, jw=0.92, fat=0, nose=0.88, eyeh=0.98, earring="#5fa07a"),
         [dict(cloth="gown", cc="#a8b8a8", trim="#5a7a6a", place="cloth_bolts", prop="hoop", smile=0.3),
          dict(cloth="qipao", cc="#d0b8b0", cc2="#b05a64", leaf="#7a946a", place="blossoms", smile=0.7),
          dict(cloth="cardigan", cc="#7a9aa0", shirt="#f0ece0", place="courtyard", prop="hoop", smile=0.8, open=0.7)]),
    jin=("f", 52, dict(hair="back", gray=0.3, fw=1.05, jw=1.02, ear=1.25, eyeh=0.82, browt=0.9, browtilt=0.1, fat=0.2),
         [dict(cloth="gown", cc="#7a5a34", trim="#3a2418", place="temple", smile=0.3),
          dict(cloth="cardigan", cc="#8a6a3c", shirt="#e8dcc4", place="temple", smile=0.8, prop="lens"),
          dict(cloth="qipao", cc="#5a3a2c", cc2="#d8b060", leaf="#a88a4a", place="hall", smile=0.6, pearls="#7a3a1c")]),
    liu=("f", 48, dict(hair="knot", gray=0, hairc="#1c1614", fw=1.0, lip=1.25, tilt=0.14, browtilt=0.3, earring="#e0b040", shadow=0.4),
         [dict(cloth="qipao", cc="#4a2c54", cc2="#d8b868", leaf="#9a7ab0", place="silverware", prop="abacus", smile=0.4),
          dict(cloth="qipao", cc="#1f4a44", cc2="#e0c88a", leaf="#6fa08a", place="mansion", prop="fan", smile=0.9, pearls="#e0b040")]),
    sun=("m", 78, dict(hair="ring", beard=1.2, moust=1, beardc="#e0dcd2", browt=1.7, browtilt=-0.2, fat=0, wrinkle=1.1, glasses=WIRE),
         [dict(cloth="gown", cc="#1f1c22", trim="#c9a24a", hat="melon", hatc="#17151a", place="porcelain", smile=0.3, prop="lens")]),
    ma=("m", 38, dict(hair="slick", stubble=0.7, fw=0.94, jl=1.07, browtilt=0.35, nose=1.2, smile=0.5, asy=1.6, fat=0),
        [dict(cloth="leather", cc="#33241c", shirt="#5a5a4a", hat="flat", hatc="#2c2a28", place="alley", prop="cigarette")]),
    wang=("m", 44, dict(hair="part", fat=0.4, smile=0.7, glasses=dict(SQUARE, c="#5a3a1c")),
          [dict(cloth="suit", cc="#26324a", tie="#8a2420", place="auction", prop="gavel")]),
    lin=("f", 31, dict(hair="wave", fat=0, fw=0.95, lip=1.25, tilt=0.12, shadow=0.5, lipc="#b82a30", earring="#e0b040"),
         [dict(cloth="suit", cc="#1f5a64", shirt="#f0ece4", place="harbour", prop="phone", smile=0.3),
          dict(cloth="suit", cc="#a8282c", shirt="#1c1a1c", place="harbour", smile=0.7, pearls=None),
          dict(cloth="qipao", cc="#26242c", cc2="#d8c8a0", leaf="#8a8a9a", place="mansion", smile=0.7, pearls="#efe6da")]),
    david=("m", 57, dict(hair="comb", beard=0.1, moust=0.7, beardc="#8a8278", tan=True, fw=1.06, smile=0.8),
           [{"cloth": "blouse", "cc": "#2f5a5a", "print": ("waves", "#d8c088"), "hat": "straw", "hatc": "#e0d0a0", "band": "#2a2420", "place": "seaside", "prop": "cigar"}]),
    shen=("f", 28, dict(hair="bob", fw=0.99, eyeh=1.06, fat=0, browt=1.3),
          [dict(cloth="leather", fabric="cloth", cc="#8a7a54", shirt="#d8e0e0", place="newsroom", prop="camera", smile=0.5, glasses=SQUARE),
           dict(cloth="turtle", cc="#a83a30", over="#4a4a54", place="lane", smile=0.9, open=0.8, prop="microphone"),
           dict(cloth="cardigan", cc="#c8b088", shirt="#6a8a9a", place="cafe", smile=0.8, prop="cup")]),
    bian=("f", 35, dict(hair="long", fw=1.02, lip=1.1, fat=0.05, earring="#efe6da", tilt=0.08),
          [dict(cloth="turtle", cc="#1f1e24", over="#7a6a5a", place="stage_lights", prop="microphone", smile=0.3),
           dict(cloth="blouse", cc="#d8dce0", place="stage_lights", smile=0.8, open=0.7, scarf="#c86a3a"),
           dict(cloth="suit", cc="#b8a080", shirt="#3a2a34", place="photo_studio", smile=0.7, prop="phone")]),
    qin=("m", 46, dict(hair="part", fat=0, fw=0.93, jl=1.06, glasses=SQUARE, browt=1.1, smile=0.1, stubble=0),
         [dict(cloth="suit", cc="#2a2a2e", tie="#3a4a6a", tie2="#8a9ab0", place="library", prop="book", propc="#7a1f1c")]),
    machejun=("m", 51, dict(hair="slick", fat=1.0, fw=1.10, jw=1.12, browt=1.4, smile=0.9, open=0.7),
              [dict(cloth="suit", cc="#5a1f2a", tie="#d8b050", tie2="#8a2420", place="showroom", prop="phone")]),
)

STREET = dict(
    rw_npc_laozhou=("m", 60, dict(hair="comb", cloth="vest", cc="#5a6a54", shirt="#c8c4b4", place="counter", prop="cup", glasses=HALF, smile=0.6, stubble=0.4, fat=0.3, apron="#3a4a64")),
    rw_npc_sunayi=("f", 56, dict(hair="perm", gray=0.15, cloth="cardigan", cc="#a84a54", cc2="#7a3038", shirt="#f0e4d0", place="courtyard", fat=0.6, smile=1.0, earring="#5fa07a", prop="letter", propc="#d8c088")),
    rw_npc_xiaochen=("m", 26, dict(hair="short", cloth="mao", cc="#7a7a54", hat="ball", hatc="#7a7a54", place="gate", prop="book", propc="#a83a2c", glasses=ROUND, smile=0.7, open=0.8, fat=0)),
    rw_npc_hesheng=("m", 47, dict(hair="slick", cloth="suit", cc="#c8c0ac", shirt="#2f3c54", place="harbour", prop="phone", glasses=dict(DARK, dark=False, c="#c8a050", k="metal", r=0.014), smile=0.8, fat=0.2, chain=1)),
)
STREET["special/sp_starter"] = (
    "m", 75, dict(hair="short", gray=1.0, hairc="#c8c2b8", cloth="padded", cc="#3a4450", trim="#a8a090", place="lane", prop="casket", moust=0.9, beardc="#dcd6ca", beard=0.35, smile=0.7, fat=0, turn=-10)
)


def rows():
    people = {}
    for name, (sex, age, look) in STREET.items():
        people[name] = dress(name, sex, age, look, {})
    for name, (sex, age, look, pictures) in CONTACTS.items():
        for i, picture in enumerate(pictures):
            person = dress(name, sex, age, look, picture)
            person["size"] = 768  # a contact's portrait fills half a page
            if i:  # the same face from another side, on another day
                person["yaw"], person["turn"], person["roll"] = -person["yaw"] * (0.8 if i == 1 else 0.5), -person["turn"], -person["roll"]
                person["side"] = -person["side"]
            people[f"contact_{name}_{i}" if len(pictures) > 1 else f"contact_{name}"] = person
    return dict(sorted(people.items(), key=lambda p: p[0].endswith("_2")))  # the third portraits are the least seen


def dress(name, sex, age, look, picture):
    person = face(name, sex, age, look.get("tan", False))
    person["side"] = 1 if person["yaw"] > 0 else -1
    person.update(look)
    person.update(picture)
    person.setdefault("cc2", person["cc"])
    return person
