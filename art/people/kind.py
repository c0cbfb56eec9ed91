"""People: everybody who comes into the shop, bust by bust."""

import hashlib
import json
import os
import shutil

HERE = os.path.dirname(os.path.abspath(__file__))
NEGATIVES = os.path.join(HERE, "..", "..", ".cache", "art", "negatives")
SIZE, SAMPLES = 512, 28
PAINTED_AFTERWARDS = ("place", "cut")  # what can change without a new photograph
SEEN_CUTTING = dict(a=("m_old_teahouse", 16), b=("f_mid_diner", 10), c=("scrapper", 6), d=("m_young_shop", -12), e=("m_young_taxi", -17))


def crowd(street):
    """Neighbours who look on when a stone is cut: heads without a ground, turned to the middle"""
    for letter, (who, yaw) in SEEN_CUTTING.items():
        row = {k: v for k, v in street["cust_" + who].items() if k not in ("prop", "propc", "place")}
        row.update(yaw=yaw, turn=-yaw * 0.4, side=1 if yaw > 0 else -1, pitch=5, smile=1.0, open=0.9, browtilt=0, cut=True, size=260)
        yield {"out": f"src/workshop/late/img/crowd-{letter}.webp", "row": row, "bytes": 8_800}


def pitch(street):
    """The aunt of the bazaar behind her own stall"""
    row = {k: v for k, v in street["cust_f_old_stall"].items() if k != "place"}
    return {"out": "src/channels/img/aunt.webp", "row": dict(row, cut=True, size=300, smile=1.0, open=0.5), "bytes": 10_500}


def rows():
    import buyers
    import contacts
    import experts
    import guests
    import menders
    import partners
    import rivals
    import walkins

    love = partners.rows()
    him, her = (
        dict(love[f"wealth/love_{sex}_{n}"], prop="flower", smile=0.9, yaw=yaw, turn=-yaw, side=1 if yaw > 0 else -1)
        for sex, n, yaw in (("m", "02", 18), ("f", "07", -18))
    )
    love["wealth/orient_m"] = dict(him, place="blossoms", yaw=-12, turn=8, side=-1)
    love["wealth/orient_f"] = dict(her, place="blossoms", yaw=12, turn=-8, side=1)
    love["wealth/orient_both"] = dict(couple=[him, her], place="blossoms")
    people = {**walkins.rows(), **contacts.rows(), **guests.rows(), **buyers.rows(), **experts.rows(), **rivals.rows(), **menders.rows()}
    return [{"out": f"public/assets/{name}.{'jpg' if name.startswith('tomb_') else 'webp'}", "row": row} for name, row in people.items()] + [
        {"out": f"public/assets/{name}.{'webp' if name.endswith(('f_11', 'f_12')) else 'jpg'}", "row": row} for name, row in love.items()
    ] + [*crowd(walkins.rows()), pitch(walkins.rows())]


def negative_of(row):
    """where the photograph of this person is kept, so that a new ground or brush needs no new photograph"""
    looks = {k: v for k, v in row.items() if k not in PAINTED_AFTERWARDS}
    mark = hashlib.sha256(json.dumps(looks, sort_keys=True).encode()).hexdigest()
    return os.path.join(NEGATIVES, mark[:20])


def together(row, png):
    """two people before one ground, the second a little behind the first"""
    import numpy as np
    from grounds import ground
    from PIL import Image

    wall = Image.fromarray((np.clip(ground(row["place"], 3, SIZE), 0, 1) * 255).astype(np.uint8))
    for member, (width, left, top) in zip(row["couple"][::-1], ((0.77, 0.31, 0.24), (0.80, -0.10, 0.22))):
        render({**member, "cut": True}, png)
        sitter = Image.open(png).convert("RGBA").resize((round(SIZE * width),) * 2, Image.LANCZOS)
        wall.paste(sitter, (round(SIZE * left), round(SIZE * top)), sitter)
    wall.save(png)


def render(row, png):
    import person

    if "couple" in row:
        return together(row, png)
    size = row.get("size", SIZE)
    negative = negative_of(row)
    if os.environ.get("ART_FRESH"):  # the modelling itself has changed
        shutil.rmtree(negative, ignore_errors=True)
    if not os.path.exists(negative):
        work = f"{negative}.{os.getpid()}"
        os.makedirs(work)
        person.build(row, work)
        person.photograph(work, size, SAMPLES, os.environ.get("ART_THREADS", "2"))
        for name in os.listdir(work):
            if name.endswith(".bin"):
                os.remove(os.path.join(work, name))
        try:
            os.rename(work, negative)
        except OSError:
            shutil.rmtree(work)
    person.paint(row, negative, png, size)
