"""Places: the nine fronts of the shop, the pictures over the headings and those that open stories."""

import json
import os
import subprocess
import sys
import tempfile

HERE = os.path.dirname(os.path.abspath(__file__))
SAMPLES = 80


ROOMS = (
    "rw_street.webp",
    "bg_shop.png",
    "bg_wh.png",
    "bg_gamble.png",
    "bg_contacts.png",
    "bg_goals.png",
    "bg_log.png",
    "bg_blackmarket.png",
    "bg_auction.png",
    "bg_show.png",
    "bg_codex.png",
    "live_stage.webp",
)


EVENTS = ("event_fire", "event_rain", "event_works", "event_feast", "rw_night_market")
GATHERINGS = ("event_hall", "event_ship", "event_train", "event_roof", "event_garden", "event_table", "event_depot")


def bytes_of(name):
    if name == "rw_street.webp":  # seen by every new player before his first counter
        return 44_000
    return 130_000 if name.endswith("webp") else 420_000


def rows():
    fronts = [{"out": f"public/assets/shop_lv{level}.webp", "row": {"level": level}, "bytes": 130_000} for level in range(1, 10)]
    rooms = [{"out": f"public/assets/{name}", "row": {"room": name}, "bytes": bytes_of(name)} for name in ROOMS]
    trade = [{"out": f"src/channels/img/{name}.jpg", "row": {"room": f"{name}.jpg"}, "bytes": limit} for name, limit in (("hall", 23_000), ("studio", 26_000), ("stall", 59_000))]
    album = [
        *({"out": f"public/assets/album_{name}.webp", "row": {"memory": name}, "bytes": limit} for name, limit in (("home", 30_000), ("house", 21_000), ("street", 14_500))),
        {"out": "src/story/late/img/wall.webp", "row": {"memory": "cell"}, "bytes": 19_000},
    ]
    ends = [{"out": f"public/assets/end_{name}.webp", "row": {"ending": name}, "bytes": 130_000} for name in ("lose", "win")]
    events = [{"out": f"public/assets/{name}.webp", "row": {"event": name}, "bytes": 110_000} for name in EVENTS]
    events += [{"out": f"public/assets/{name}.webp", "row": {"gathering": name}, "bytes": 80_000} for name in GATHERINGS]
    events.append({"out": "src/events/late/scams/counter.jpg", "row": {"counter": [780, 1000]}, "bytes": 75_000})
    owned = [
        {"out": f"public/assets/wealth/{name}_{n:02d}.jpg", "row": {key: n, "samples": 32}, "bytes": 70_000}
        for name, key in (("estate", "home"), ("car", "car"))
        for n in range(1, 13)
    ]
    tombs = [
        {"out": f"public/assets/tombs/tomb_{name}.jpg", "row": {"tomb": name, "samples": 48}, "bytes": 90_000}
        for name in ("fox", "vermilion", "seven", "salt", "mirror", "dragon", "suspend")
    ]
    evening = [
        {"out": "src/elite/img/gate.jpg", "row": {"evening": "gate", "samples": 40}, "bytes": 190_000},
        {"out": "src/elite/img/hall.jpg", "row": {"evening": "hall", "samples": 48}, "bytes": 52_000},
        {"out": "src/workshop/late/img/bench.jpg", "row": {"bench": "stone", "samples": 48}, "bytes": 34_000},
    ]
    back = [{"out": "public/assets/priv_auction_bg.jpg", "row": {"parlour": [780, 1000]}, "bytes": 110_000}]
    return (
        fronts
        + rooms
        + trade
        + album
        + ends
        + events
        + owned
        + tombs
        + back
        + evening
        + [{"out": "src/page/look/img/title.webp", "row": {"page": "title", "samples": 40}, "bytes": 72_000}]
    )


def render(row, png):
    sys.path.append(os.path.join(HERE, "..", "people"))
    from paint import brushed

    with tempfile.TemporaryDirectory() as folder:
        command = ["blender", "-b", "-t", os.environ.get("ART_THREADS", "2"), "--python-exit-code", "1", "-P", os.path.join(HERE, "shoot.py")]
        subprocess.run([*command, "--", folder, json.dumps(row), str(row.get("samples", SAMPLES)), os.environ.get("ART_THREADS", "2")], check=True)
        brushed(folder, png)
