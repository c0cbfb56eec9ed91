"""One person from one row: builds the body and what it wears, photographs it, paints the picture."""
import os
import subprocess
import sys

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)

from clothes import clothes  # noqa: E402
from grounds import ground  # noqa: E402
from hair import beard, hair, hairmesh  # noqa: E402
from hats import hat  # noqa: E402
from head import Bust  # noqa: E402
from paint import cut_out, finish  # noqa: E402
from things import glasses, jewels, prop  # noqa: E402


def build(row, folder):
    body = Bust(**row)
    hair(body)
    body.skin()
    hairmesh(body)
    hat(body)
    clothes(body)
    beard(body)
    glasses(body)
    jewels(body)
    prop(body)
    body.write(folder)


def photograph(folder, size, samples, threads):
    command = ["blender", "-b", "-t", str(threads), "-P", HERE + "/shoot.py", "--", folder, str(size), str(samples), str(threads)]
    done = subprocess.run(command, capture_output=True, text=True)
    if not os.path.exists(folder + "/negative.npz"):
        raise RuntimeError("Blender made no picture:\n" + done.stdout[-2000:] + done.stderr[-2000:])


def paint(row, folder, out, size):
    if row.get("cut"):
        return cut_out(folder, out)
    finish(folder, ground(row.get("place", "plain"), row.get("seed", 1), size), out)
