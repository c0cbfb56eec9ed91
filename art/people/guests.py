"""The fifty special guests: old names, old trades and old clothes in a shop of the nineties."""
from faces import face
from walkins import HALF, ROUND, WIRE

GOLD, JADE, PEARL = "#e0b040", "#5fa07a", "#efe6da"
SILVER = "#b8b4ac"

# id: (who, sex, age, hair, garment, its colour, place, more)
GUESTS = dict(
    sp01=("the princess without a palace", "f", 46, "knot", "qipao", "#2a3a6a", "mansion", dict(cc2="#d8c070", leaf="#7a8ab0", pearls=PEARL, earring=JADE, prop="cup", smile=0.1, fat=0, pitch=-3)),
    sp02=("the swordsman of the road", "m", 41, "mid", "coat", "#3a3430", "station", dict(cc2="#4a3020", prop="sword", stubble=0.6, beard=0.1, moust=0.5, tan=True, browt=1.6, browtilt=0.4, smile=0.1)),
    sp03=("the scholar's daughter", "f", 24, "long", "gown", "#c8d4d0", "scrolls", dict(fringe=1, trim="#5a7a8a", prop="scroll", smile=0.4, fat=0)),
    sp04=("the scholar who failed", "m", 67, "ring", "gown", "#5a5a58", "study", dict(beard=0.8, moust=1, beardc="#b8b2a8", glasses=ROUND, prop="brush", smile=0.2, trim=SILVER, fat=0)),
    sp05=("the trader from the west", "m", 44, "slick", "blouse", "#7a2f2c", "night_market", {"print": ("waves", "#d8a84a"), "hat": "turban", "hatc": "#d8c8a0", "beard": 0.5, "moust": 1, "beardc": "#1c1614", "tan": True, "nose": 1.3, "open": 0.8, "smile": 0.9}),
    sp06=("the maker of secret drawers", "m", 52, "comb", "work", "#4a4038", "planks", dict(apron="#6a3424", prop="casket", propc="#7a1f1c", glasses=HALF, smile=0.6)),
    sp07=("the thief's granddaughter", "f", 27, "tail", "leather", "#1c1a1e", "alley", dict(shirt="#7a1f2c", scollar=False, prop="jade", smile=0.7, tilt=0.16, fat=0, lip=1.2)),
    sp08=("the captain of the caravans", "m", 54, "short", "coat", "#6a4a2c", "fields", dict(cc2="#8a6a44", hat="fur", hatc="#5a3a24", tan=True, moust=0.7, beardc="#3a332e", smile=0.8, wrinkle=0.8)),
    sp09=("the lady of the embroidery house", "f", 43, "bun", "qipao", "#7a3a5a", "cloth_bolts", dict(cc2="#e8c8c8", leaf="#a87a90", prop="hoop", earring=GOLD, smile=0.4)),
    sp10=("the keeper of the bronze Buddha", "m", 59, "bald", "gown", "#8a6a34", "temple", dict(trim="#3a2418", ear=1.35, eyeh=0.7, smile=0.6, fat=0.4, browt=1.2)),
    sp11=("the heir of northern gold", "m", 48, "slick", "suit", "#3a3020", "mansion", dict(tie=GOLD, tie2="#7a5a20", hat="fur", hatc="#2c2420", furc="#2c2018", moust=0.6, smile=0.5, fat=0.5)),
    sp12=("the watcher of the north-west", "f", 50, "back", "padded", "#6a4a34", "kiln", dict(hat="scarf", hatc="#2f6a70", tan=True, prop="pot", propc="#d8d0c0", smile=0.5, wrinkle=0.6)),
    sp13=("the general's descendant", "m", 45, "crew", "mao", "#4f5738", "hall", dict(prop="sword", jw=1.18, chin=1.25, browt=1.6, smile=0, browtilt=0.3)),
    sp14=("the wandering nun of the Tao", "f", 48, "topknot", "gown", "#4a6478", "temple", dict(trim="#d8d8d0", smile=0.5, fat=0, jl=1.05)),
    sp15=("the musician who drinks", "m", 39, "mid", "gown", "#6a7480", "teahouse", dict(prop="fan", stubble=0.5, blush=0.8, smile=0.7, browtilt=-0.3, trim=SILVER)),
    sp16=("the judge of horses", "m", 62, "comb", "leather", "#5a3a24", "fields", dict(shirt="#d0c4a8", hat="straw", hatc="#b89a64", moust=0.8, beardc="#a8a298", tan=True, prop="jade", propc="#e8e4d8", smile=0.7)),
    sp17=("the daughter of gatekeepers", "f", 33, "braid", "padded", "#8c2420", "gate", dict(cc2="#e8c060", pat2=1, browt=1.6, browtilt=0.4, jw=1.06, smile=0.3, prop="scroll")),
    sp18=("the minister's heiress", "f", 22, "wave", "qipao", "#c8a0a8", "mansion", dict(cc2="#f4e8dc", leaf="#98a888", pearls=PEARL, earring=PEARL, hat="band", hatc="#e8e0d0", smile=0.8, open=0.7)),
    sp19=("the merry collector of stones", "m", 73, "bald", "vest", "#7a8a4a", "park", dict(shirt="#e8e0cc", beard=0.6, moust=1, beardc="#e0dcd2", open=1.0, smile=1.0, fat=0.6, prop="stone")),
    sp20=("the lonely swordsman", "m", 36, "mid", "turtle", "#1f2024", "rain", dict(over="#2c3038", prop="sword", smile=-0.1, fat=0, fw=0.92, jl=1.08, browtilt=0.2, scarf=None)),
    sp21=("the lady of the mirrors", "f", 55, "knot", "gown", "#2f4a44", "bronzes", dict(trim="#b8a060", prop="mirror", glasses=WIRE, smile=0.3, fat=0)),
    sp22=("the advocate with the books", "m", 47, "part", "suit", "#4a4a3c", "library", dict(tie="#5a2420", prop="book", glasses=dict(ROUND, c="#1c1614"), moust=0.5, smile=0.6)),
    sp23=("the fool for ancient jade", "m", 58, "short", "cardigan", "#5a6a50", "porcelain", dict(prop="jade", glasses=dict(shape="big", c="#1c1614", r=0.024), eyeh=1.05, open=0.8, smile=0.9, shirt="#e0dccc")),
    sp24=("the singer's daughter", "f", 35, "bun", "qipao", "#a8323a", "opera", dict(cc2="#e8d0a0", leaf="#d8a060", shadow=0.5, blush=0.7, earring=GOLD, prop="casket", propc="#1f4a44", smile=0.6)),
    sp25=("the clerk of the old yamen", "m", 69, "ring", "gown", "#2c3440", "archive", dict(hat="melon", hatc="#17151a", prop="seal", propc="#b8402a", moust=1, beardc="#a8a298", smile=0.3, browtilt=0.35, trim="#4a5460", fat=0)),
    sp26=("the hermit who paints for rice", "m", 64, "mid", "work", "#6a7464", "easel", dict(gray=0.8, hairc="#8a847a", beard=0.9, moust=1, beardc="#c8c2b6", prop="brush", smile=0.5, fat=0, scarf="#8a4a34")),
    sp27=("the man mad about birds", "m", 60, "short", "vest", "#4a5a6a", "birdcages", dict(shirt="#e0dccc", prop="watch", hat="flat", hatc="#5a5a50", smile=0.9, open=0.7)),
    sp28=("the last of the ancestral line", "m", 65, "comb", "mao", "#2c2e34", "hall", dict(smile=0.0, browtilt=-0.5, prop="pot", propc="#5a7a5c", fat=0, jl=1.08)),
    sp29=("the druggist's daughter", "f", 31, "braid", "blouse", "#d0dcc8", "medicine", dict(prop="pot", apron="#5a6a4a", smile=0.6)),
    sp30=("the old herbalist", "m", 76, "ring", "padded", "#4a4a3a", "medicine", dict(beard=1.0, moust=1, beardc="#e0dcd2", glasses=HALF, smile=0.9, trim="#8a8a6a")),
    sp31=("the archer of the steppe", "m", 34, "braidman", "coat", "#5a2c24", "steppe", dict(cc2="#c8a878", tan=True, moust=0.4, browt=1.4, jw=1.14, smile=0.6, blush=0.6, hat="fur", hatc="#7a2420")),
    sp32=("the butcher with an eye for bronze", "m", 50, "crew", "blouse", "#b8b0a0", "market", dict(apron="#4a4a4c", fat=1.0, fw=1.12, jw=1.16, tan=True, prop="coin", open=0.9, smile=0.9, browt=1.5)),
    sp33=("the mistress of the bridal gowns", "f", 57, "back", "qipao", "#8c2430", "wedding", dict(cc2="#e8b858", leaf="#c88a48", prop="fan", propc="#f0d8c8", earring=GOLD, smile=0.6)),
    sp34=("the nun of the mountain", "f", 38, "topknot", "gown", "#8a8a80", "mountains", dict(trim="#4a4a44", tan=True, smile=0.4, fat=0, prop="pot", propc="#8a5a2c")),
    sp35=("the academician without coal", "m", 70, "short", "gown", "#4a4450", "letters", dict(gray=1, hairc="#a8a298", scarf="#7a6a54", glasses=dict(ROUND, c="#5a3a1c"), smile=0.2, fat=0, trim=SILVER, beard=0.3, beardc="#c8c2b6")),
    sp36=("the friend of ghosts", "m", 42, "mid", "leather", "#3a2c44", "alley", dict(fabric="cloth", shirt="#8a9a7a", prop="pot", propc="#e8e0d0", eyeh=1.15, open=0.9, smile=0.6, fat=0, fw=0.91, browh=0.04, glasses=WIRE)),
    sp37=("the old diver", "m", 66, "crew", "singlet", "#3a5a6a", "boats", dict(tan=True, gray=0.9, hairc="#9a948a", wrinkle=1.1, stubble=0.6, smile=0.8, open=0.7, shw=1.3, fat=0, prop="coin")),
    sp38=("the last lady of the music school", "f", 68, "bun", "qipao", "#4a4a5c", "stage_lights", dict(cc2="#b8b0c8", leaf="#8a8aa0", prop="radio", pearls=PEARL, smile=0.6, fat=0)),
    sp39=("the heir of the ink makers", "m", 33, "part", "gown", "#26282c", "study", dict(trim="#b8a060", prop="ink", smile=0.3, fat=0, fw=0.94, glasses=WIRE)),
    sp40=("the doctor who walks", "m", 56, "short", "work", "#6a5a44", "medicine", dict(hat="straw", hatc="#a88a54", scarf="#8a9a8a", prop="bottle", beard=0.4, moust=0.7, beardc="#6a645c", tan=True, smile=0.7)),
    sp41=("the tea merchant's daughter", "f", 30, "knot", "cardigan", "#5a7050", "teahouse", dict(shirt="#f0ece0", prop="cup", propc="#2c2018", earring=JADE, smile=0.5)),
    sp42=("the healer of horses", "m", 47, "crew", "vest", "#6a5030", "fields", dict(shirt="#8aa0a8", hat="flat", hatc="#4a3a28", tan=True, stubble=0.5, smile=0.5, prop="flask")),
    sp43=("the guardian of the ritual bells", "f", 53, "back", "gown", "#3a2a30", "bronzes", dict(trim=GOLD, prop="bell", smile=0.1, fat=0, earring=JADE, jl=1.05)),
    sp44=("the carver of lacquer", "f", 36, "tail", "work", "#5a2420", "lacquers", dict(apron="#2a2020", prop="chisel", smile=0.3, hat="band", hatc="#1c1614")),
    sp45=("the dancer's grandchild", "f", 26, "wave", "leather", "#a83a5a", "stage_lights", dict(fabric="silk", shirt="#1c1a20", scollar=False, prop="watch", earring=GOLD, lipc="#c02838", shadow=0.5, smile=0.7)),
    sp46=("the dyer", "f", 45, "back", "blouse", "#2c4a7a", "dyeworks", {"print": ("dots", "#d8e0e8"), "hat": "scarf", "hatc": "#26406a", "smile": 0.8, "tan": True, "open": 0.7}),
    sp47=("the hunter of the hills", "m", 52, "short", "down", "#4a4a30", "mountains", dict(hat="fur", hatc="#5a4a30", tan=True, beard=0.3, moust=0.8, beardc="#3a332e", wrinkle=0.8, smile=0.6)),
    sp48=("the daughter of a house of books", "f", 19, "bob", "qipao", "#8aa0a8", "library", dict(fringe=1, cc2="#f0ece0", leaf="#6a8a90", prop="book", propc="#7a2a30", smile=0.7)),
    sp49=("the teller of fortunes", "m", 55, "comb", "gown", "#4a3a2c", "alley", dict(glasses=dict(shape="round", c="#14100e", r=0.02, dark=True), moust=1, beard=0.5, beardc="#2c2824", hat="melon", hatc="#241c18", smile=0.7, prop="coin", trim="#8a6a3c", fat=0)),
    sp50=("the hermit's daughter", "f", 28, "long", "gown", "#dcd8cc", "mountains", dict(trim="#7a9a8a", smile=0.3, fat=0, prop="pot", propc="#9ab8c8")),
)


def rows():
    people = {}
    for name, (_, sex, age, hair, garment, colour, place, more) in GUESTS.items():
        person = face(name, sex, age, more.get("tan", False))
        person.update(hair=hair, cloth=garment, cc=colour, cc2=colour, place=place)
        person["side"] = 1 if person["yaw"] > 0 else -1
        person.update(more, size=800)  # he fills the doorway
        people["special/" + name] = person
    return people
