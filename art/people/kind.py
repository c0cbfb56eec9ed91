"""People: everybody who comes into the shop, bust by bust."""
import hashlib
import json
import os
import shutil

HERE = os.path.dirname(os.path.abspath(__file__))
NEGATIVES = os.path.join(HERE, "..", "..", ".cache", "art", "negatives")
SIZE, SAMPLES = 512, 36
PAINTED_AFTERWARDS = ("place", "cut")  # what can change without a new photograph


def rows():
    import buyers
    import contacts
    import guests
    import partners
    import walkins

    people = {**walkins.rows(), **contacts.rows(), **guests.rows(), **buyers.rows()}
    return [{"out": f"public/assets/{name}.webp", "row": row} for name, row in people.items()] + [
        {"out": f"public/assets/{name}.{'webp' if name.endswith(('f_11', 'f_12')) else 'jpg'}", "row": row} for name, row in partners.rows().items()
    ]


def negative_of(row):
    """where the photograph of this person is kept, so that a new ground or brush needs no new photograph"""
    looks = {k: v for k, v in row.items() if k not in PAINTED_AFTERWARDS}
    mark = hashlib.sha256(json.dumps(looks, sort_keys=True).encode()).hexdigest()
    return os.path.join(NEGATIVES, mark[:20])


def render(row, png):
    import person

    negative = negative_of(row)
    if os.environ.get("ART_FRESH"):  # the modelling itself has changed
        shutil.rmtree(negative, ignore_errors=True)
    if not os.path.exists(negative):
        work = f"{negative}.{os.getpid()}"
        os.makedirs(work)
        person.build(row, work)
        person.photograph(work, SIZE, SAMPLES, os.environ.get("ART_THREADS", "2"))
        for name in os.listdir(work):
            if name.endswith(".bin"):
                os.remove(os.path.join(work, name))
        try:
            os.rename(work, negative)
        except OSError:
            shutil.rmtree(work)
    person.paint(row, negative, png, SIZE)
