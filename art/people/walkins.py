"""The ninety people who may walk into the shop: who they are, what they wear, where they come from."""
from faces import face

ROUND = dict(shape="round", c="#3a2416", r=0.018)
SQUARE = dict(shape="square", c="#1c1614", r=0.021)
BIG = dict(shape="big", c="#7a4a30", r=0.018)
HALF = dict(shape="half", c="#5a3a1c", r=0.015)
WIRE = dict(shape="round", c="#c8a050", r=0.012, k="metal")
DARK = dict(shape="big", c="#14100e", r=0.020, dark=True)

SKY, WHITE, NAVY, KHAKI = "#8aa4b4", "#e6e0d4", "#2c3a54", "#8a7a54"

# name: (age, hair, garment, its colour, place, more)
MEN = dict(
    black=(36, "slick", "leather", "#1c1a1a", "alley", dict(glasses=DARK, shirt="#3a3a40", stubble=0.4, smile=0.1, browtilt=0.3)),
    collector=(61, "comb", "gown", "#3a2c44", "porcelain", dict(prop="pot", trim="#c9a24a", moust=0.5, beardc="#a8a298", smile=0.6)),
    expert=(55, "part", "cardigan", "#6a4a3a", "study", dict(glasses=WIRE, prop="lens", shirt="#d6dde0")),
    normal=(44, "short", "work", "#3a5272", "lane", dict(smile=0.7, prop="casket", fat=0.3)),
    urgent=(38, "mid", "leather", "#7a6a4a", "station", dict(fabric="cloth", shirt="#a8b0a8", browtilt=-0.6, smile=-0.35, stubble=0.45, open=0, pitch=3)),
    m_mid_dusk=(46, "crew", "leather", "#5a5a4a", "dusk", dict(fabric="cloth", shirt="#7a3028", smile=0.4)),
    m_old_wood=(69, "ring", "work", "#4a5a4c", "planks", dict(tan=True, apron="#7a6a4c", prop="chisel", moust=0.8, beardc="#b8b0a4", glasses=HALF)),
    m_teen_library=(16, "short", "blouse", WHITE, "library", dict(glasses=SQUARE, prop="book")),
    m_young_rain=(25, "mid", "raincoat", "#4a6a5c", "rain", dict(hat="hood", hatc="#4a6a5c", smile=0.5)),
    m_mid_guild=(51, "slick", "suit", "#2c2e38", "guild", dict(tie="#8a2420", fat=0.6, prop="jade", smile=0.6)),
    m_young_gym=(24, "crew", "singlet", "#d8d4c8", "gym", dict(shw=1.36, jw=1.15, fat=0, smile=0.7)),
    m_mid_farmer=(49, "crew", "blouse", "#a8a48c", "fields", dict(tan=True, hat="straw", hatc="#c8a860", smile=0.9, open=0.8, wrinkle=0.7)),
    m_young_rooftop=(22, "mid", "leather", "#4a6484", "rooftop", dict(fabric="cloth", shirt="#d8d4cc", scollar=False, smile=0.4)),
    m_teen_arcade=(15, "part", "tee", "#c8b040", "arcade", {"print": ("hoops", "#2c4a7a"), "open": 0.9, "smile": 0.9, "hat": "ball", "hatc": "#a83028"}),
    m_young_office=(28, "part", "blouse", "#c8d4dc", "office", {"tie": "#2f4a6a", "print": ("stripe", "#8aa0b4"), "glasses": SQUARE, "prop": "phone"}),
    m_mid_workshop=(43, "short", "work", "#33507a", "workshop", dict(hat="flat", hatc="#4a4e52", stubble=0.5, tan=True)),
    m_mid_market=(45, "crew", "vest", "#5c6a3a", "market", dict(shirt="#c8c0b0", apron="#2f4a5a", prop="abacus", fat=0.7, smile=0.9)),
    m_old_teahouse=(68, "ring", "gown", "#3f4c54", "teahouse", dict(prop="cup", beard=0.9, moust=1, beardc="#c8c2b6", trim="#8f969c", smile=0.8)),
    wanted=(33, "mid", "coat", "#4a4a44", "notices", dict(cc2="#2c241e", hat="flat", hatc="#2c2a28", stubble=0.6, smile=-0.1, browtilt=0.35, browt=1.5, turn=20)),
    gambler=(41, "slick", "blouse", "#8c2f2a", "cards", {"print": ("waves", "#d8b060"), "chain": 1, "moust": 0.35, "smile": 0.8, "prop": "cigar", "browtilt": 0.35}),
    framer=(52, "short", "work", "#5a5a64", "scrolls", dict(apron="#c8bca0", prop="scroll", glasses=ROUND)),
    narrator=(50, "comb", "gown", "#26364a", "storytelling", dict(prop="fan", open=0.9, smile=0.8, trim="#c8ccd0", browt=1.5)),
    kin=(35, "part", "turtle", "#d0c4ac", "hall", dict(over="#3a3f48", smile=0.2, browtilt=-0.35)),
    setter=(48, "comb", "vest", "#7a5a2c", "caskets", dict(prop="casket", propc="#7a2430", shirt="#e0dccc", glasses=HALF)),
    forger=(44, "mid", "work", "#6a5848", "kiln", dict(apron="#4a3a2c", prop="pot", stubble=0.5, smile=0.5, browtilt=0.3, tan=True)),
    scholar=(57, "part", "mao", "#4a5560", "study", dict(pen=1, glasses=dict(SQUARE, c="#5a3a1c"), prop="book", propc="#6a2a20", smile=0.3)),
    patron=(53, "slick", "suit", "#5a2c30", "mansion", {"tie": "#c9a24a", "print": ("stripe", "#7a4a48"), "fat": 0.9, "prop": "cigar", "smile": 0.8}),
    scrapper=(56, "short", "coat", "#4f5738", "scrap", dict(hat="fur", hatc="#4a5238", tan=True, stubble=0.5, open=0.8, smile=0.9)),
    m_mid_watch=(47, "comb", "vest", "#3f4f66", "clocks", dict(prop="watch", glasses=dict(ROUND, c="#1c1614"), shirt="#e8dcc4")),
    m_old_bird=(72, "bald", "padded", "#3c4a3c", "birdcages", dict(moust=0.9, beardc="#d0cabe", smile=0.9, fat=0.3, browt=1.4)),
    m_old_chess=(66, "crew", "cardigan", "#5c5048", "park", dict(hat="flat", hatc="#6a6250", prop="fan", smile=0.4)),
    m_old_gate=(64, "short", "mao", "#3a4656", "gate", dict(hat="mao", hatc="#3a4656", prop="flask", tan=True)),
    m_old_radio=(74, "ring", "turtle", "#7a6a54", "radios", dict(prop="radio", glasses=dict(BIG, c="#3a2a1c"), smile=0.7)),
    m_teen_canteen=(15, "crew", "tracksuit", WHITE, "canteen", {"print": ("yoke", "#2f5a94", "#2f5a94"), "open": 0.9, "smile": 0.9, "fat": 0.5}),
    m_teen_comic=(13, "short", "tee", "#a83a2c", "comics", dict(prop="book", propc="#d8a030", thick=0.08, ear=1.25)),
    m_teen_court=(17, "crew", "singlet", "#b8382a", "court", dict(prop="ball", tan=True, fat=0, smile=0.6)),
    m_teen_dorm=(18, "mid", "tee", "#4a6a84", "dorm", {"print": ("hoops", "#d8d4c8"), "thick": 0.08, "glasses": dict(SQUARE, c="#3a2416")}),
    m_young_construction=(27, "crew", "blouse", "#9a9484", "scaffold", dict(hat="helmet", hatc="#d8a020", tan=True, stubble=0.4, smile=0.7)),
    m_young_painter=(29, "mid", "turtle", "#26262a", "easel", dict(prop="brush", moust=0.4, beard=0.1, stubble=0.4, browtilt=-0.2)),
    m_young_photographer=(30, "mid", "vest", "#6a6a4c", "photo_studio", dict(prop="camera", shirt="#a8b4bc", smile=0.6)),
    m_young_shop=(23, "part", "cardigan", "#a88a4a", "counter", dict(prop="abacus", smile=0.9, open=0.8, ear=1.2)),
    m_young_taxi=(31, "slick", "leather", "#4a2c1a", "taxi", dict(glasses=DARK, shirt="#d8c8a0", smile=0.6)),
    m_young_train=(26, "short", "suit", "#2c3a54", "train", dict(fabric="cloth", tie="#1c2434", hat="peak", hatc="#2c3a54", band="#7a2420", boards="#7a2420")),
    m_mid_cook=(46, "crew", "blouse", "#ece8de", "kitchen", dict(hat="chef", hatc="#f0ece2", fat=0.9, smile=0.9, blush=0.6)),
    m_mid_fish=(51, "short", "raincoat", "#b08a2c", "boats", dict(tan=True, hat="beanie", hatc="#2c3a44", beard=0.15, moust=0.6, beardc="#6a645c", wrinkle=0.7)),
    m_mid_mine=(40, "crew", "work", "#4a4a4c", "mine", dict(hat="miner", hatc="#c87a28", tan=True, stubble=0.6, smile=0.5)),
    m_mid_police=(42, "crew", "suit", "#4a5434", "precinct", dict(fabric="cloth", tie="#2c3020", shirt="#a8a884", hat="peak", hatc="#4a5434", band="#8c2a20", boards="#8c2a20", smile=0.2, browt=1.4)),
    m_mid_teacher=(45, "part", "mao", "#5a5a50", "blackboard", dict(glasses=SQUARE, pen=1, smile=0.6, fat=0)),
    m_mid_trader=(39, "slick", "suit", "#4a5058", "exchange", dict(tie="#a83a2c", prop="phone", smile=0.7, shirt="#c8d0e0")),
    m_mid_truck=(43, "crew", "leather", "#5a3a24", "truck", dict(shirt="#4a5a4a", stubble=0.6, fat=0.5, tan=True, smile=0.6, scarf="#d8d0bc")),
)
WOMEN = dict(
    f_mid_florist=(41, "tail", "cardigan", "#6a8a5a", "flowers", dict(prop="flower", shirt="#f0e0d4", smile=0.8)),
    f_old_kitchen=(67, "knot", "padded", "#4a5a74", "kitchen", dict(apron="#8a3a34", smile=0.9, fat=0.4)),
    f_teen_sakura=(17, "long", "blouse", "#f0ece4", "blossoms", dict(fringe=1, hat="band", hatc="#c83a4a", smile=0.6)),
    f_young_cafe=(26, "wave", "turtle", "#8a3a34", "cafe", dict(prop="cup", earring="#e0b040", smile=0.6)),
    f_young_seaside=(24, "long", "tee", "#e8e4da", "seaside", {"print": ("hoops", "#2c4a7a"), "open": 0.9, "smile": 0.9, "hat": "straw", "hatc": "#d8bc80", "band": "#2c4a7a"}),
    f_mid_artist=(40, "bun", "turtle", "#2a2a2e", "easel", dict(scarf="#c86a3a", prop="brush", earring="#5fa07a")),
    f_young_metro=(27, "bobc", "suit", "#b08a4a", "metro", dict(shirt="#2c2a2e", earring="#efe6da", lip=1.2)),
    f_teen_market=(15, "braid", "tee", "#c8584a", "market", dict(thick=0.08, prop="fruit", open=0.9, smile=0.9, tan=True)),
    f_young_studio=(25, "perm", "leather", "#2c3a54", "photo_studio", dict(fabric="cloth", shirt="#d84a5a", scollar=False, earring="#e0b040", lip=1.25)),
    f_mid_clinic=(43, "knot", "blouse", "#f0ece4", "clinic", dict(hat="nurse", hatc="#f4f0e8", smile=0.6, prop="letter", propc="#e8e4d8")),
    f_mid_teahouse=(44, "knot", "qipao", "#7a1f2c", "teahouse", dict(cc2="#e0c0a0", leaf="#8a7a4a", earring="#e0b040", prop="fan", fat=0)),
    f_old_courtyard=(70, "back", "padded", "#2f4a6a", "courtyard", dict(cc2="#d8cdb8", pat2=1, smile=1.0, open=0.7)),
    f_mid_bank=(38, "knot", "suit", "#2c3a54", "bank", dict(glasses=WIRE, shirt="#ece8de", earring="#efe6da", prop="abacus")),
    f_mid_diner=(46, "curl", "blouse", "#d8c8a8", "diner", dict(apron="#a83a2c", fat=0.8, open=0.9, smile=0.9)),
    f_mid_doctor=(45, "bob", "suit", "#ece8e0", "clinic", dict(fabric="cloth", shirt="#8ab0a8", glasses=WIRE, smile=0.3)),
    f_mid_factory=(39, "back", "work", "#3f5f7a", "factory", dict(hat="scarf", hatc="#e4e0d4", smile=0.6, tan=True)),
    f_mid_grocery=(48, "perm", "vest", "#a8743a", "grocery", dict(place="counter", shirt="#d8d4c4", fat=0.6, prop="casket", propc="#b08a4a")),
    f_mid_hair=(36, "perm", "blouse", "#3a2a4a", "mirrors", {"print": ("dots", "#e0b0c0"), "hairc": "#4a2418", "earring": "#e0b040", "lip": 1.3}),
    f_mid_nursery=(42, "tail", "work", "#5a6a44", "saplings", dict(hat="straw", hatc="#c8a860", band="#5a6a44", tan=True, smile=0.8)),
    f_mid_orchard=(47, "back", "cardigan", "#a8423a", "orchard", dict(prop="fruit", tan=True, hat="scarf", hatc="#3f6a8a", open=0.8, smile=0.9)),
    f_mid_school=(40, "bob", "suit", "#6a6e7a", "blackboard", dict(fringe=1, glasses=dict(BIG, c="#3a2a24"), shirt="#e8dcc4", prop="book")),
    f_mid_wedding=(45, "curl", "qipao", "#a8202a", "wedding", dict(cc2="#e8b858", leaf="#d89a48", pearls="#efe6da", earring="#e0b040", open=0.8, smile=0.9, prop="flower")),
    f_old_letter=(71, "curl", "cardigan", "#5a4a5c", "letters", dict(glasses=HALF, prop="letter")),
    f_old_park=(65, "bobc", "tracksuit", "#a83a4a", "park", {"print": ("sleeve", "#f0ece4"), "smile": 0.9, "open": 0.9, "prop": "fan", "propc": "#c83a34"}),
    f_old_sewing=(68, "knot", "cardigan", "#7a7460", "sewing", dict(glasses=dict(ROUND, c="#7a4a30"), smile=0.6)),
    f_old_stall=(62, "back", "down", "#4a5f4a", "stall", dict(hat="scarf", hatc="#7a2f2c", tan=True, prop="pot")),
    f_old_temple=(73, "bun", "gown", "#6a5a48", "temple", dict(trim="#3a2c24", smile=0.5, fat=0)),
    f_teen_bike=(16, "tail", "tracksuit", "#2f5a94", "bicycles", {"print": ("sleeve", "#f0ece4"), "fringe": 1, "open": 0.8, "smile": 0.9}),
    f_teen_bookshop=(17, "bob", "cardigan", "#7a8aa0", "library", dict(fringe=1, glasses=ROUND, prop="book", propc="#3a5a44")),
    f_teen_noodle=(16, "braid", "blouse", "#d8a8a0", "noodles", {"print": ("check", "#a84a4a"), "apron": "#3a4a5a", "smile": 0.7}),
    f_teen_opera=(15, "bun", "qipao", "#2c5a7a", "opera", dict(cc2="#f0d0c0", leaf="#7fae9a", blush=0.8, lipc="#c8303a", shadow=0.5, smile=0.5)),
    f_teen_raincoat=(14, "bobc", "raincoat", "#d8b030", "rain", dict(fringe=1, hat="hood", hatc="#d8b030", open=0.8, smile=0.9)),
    f_young_archive=(28, "knot", "vest", "#4a4a5a", "archive", dict(shirt="#d8dce0", glasses=SQUARE, smile=0.2, prop="letter")),
    f_young_bookstall=(25, "long", "leather", "#8a6a44", "comics", dict(fabric="cloth", shirt="#e4dccc", fringe=1, scarf="#5a7a8a")),
    f_young_bus=(27, "tail", "blouse", "#8aa8b8", "bus", dict(smile=0.5, prop="microphone", tie="#2c3a54")),
    f_young_kindergarten=(23, "braid", "cardigan", "#e0a83c", "kindergarten", dict(shirt="#f4f0e4", open=0.9, smile=1.0)),
    f_young_nightmarket=(26, "wave", "down", "#a8342a", "night_market", dict(earring="#e0b040", smile=0.7, lip=1.2)),
    f_young_post=(24, "bob", "suit", "#2c5a3c", "post", dict(fabric="cloth", shirt="#dce0d0", hat="peak", hatc="#2c5a3c", band="#d8b050", prop="letter")),
    f_young_singer=(28, "wave", "qipao", "#3a2a5c", "stage_lights", dict(cc2="#c8b0e0", leaf="#7a6ab0", prop="microphone", earring="#efe6da", shadow=0.6, lipc="#c02838", open=0.9, smile=0.7)),
    f_young_tailor=(29, "bun", "blouse", "#c8d0c4", "cloth_bolts", {"print": ("stripe", "#6a8a7a"), "glasses": dict(WIRE), "smile": 0.5}),
)


def rows():
    """file name under assets -> the whole description of the person"""
    people = {}
    for sex, table in (("m", MEN), ("f", WOMEN)):
        for name, (age, hair, garment, colour, place, more) in table.items():
            person = face(name, sex, age, more.get("tan", False))
            person.update(hair=hair, cloth=garment, cc=colour, cc2=colour, place=place)
            person["side"] = 1 if person["yaw"] > 0 else -1
            person.update(more)
            people["cust_" + name] = person
    return people
