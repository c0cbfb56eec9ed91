"""Renders every picture that is missing or whose description changed.

npm run art                         all kinds
npm run art -- objects people       only these
npm run art -- objects --only 'art_bi*' 'art_wan*' --again     these pictures once more
npm run art -- --list               what would be rendered
npm run art -- sheets [kind ...]    one contact sheet for each kind, into .cache/art/

Can be stopped at any moment (Ctrl-C, kill) and started again. README.md tells how a kind plugs in.
"""
import argparse
import concurrent.futures as futures
import fcntl
import fnmatch
import hashlib
import importlib.util
import io
import json
import os
import shutil
import signal
import subprocess
import sys
import tempfile
import threading
import time

ART = os.path.dirname(os.path.abspath(__file__))
ROOT = os.path.dirname(ART)
CACHE = os.path.join(ROOT, '.cache', 'art')
SYSTEM = '/usr/bin/python3'
PACKAGES = ('blender python3-numpy python3-scipy python3-pil python3-cairo python3-fonttools python3-brotli '
            'fonts-arphic-ukai fonts-noto-cjk gcc libgomp1 pngquant').split()
FULL_BYTES, THUMB_BYTES, LIGHT_BYTES = 60_000, 14_000, 30_000
AS_THEY_ARE = ('.svg', '.woff2')


def need_packages():
    """Blender, numpy and their friends come from Debian; a root shell gets them installed, others are told."""
    have = subprocess.run(['dpkg-query', '-W', '-f', '${Package} ${db:Status-Status}\n', *PACKAGES], capture_output=True, text=True).stdout
    missing = [p for p in PACKAGES if f'{p} installed' not in have]
    if missing:
        cmd = ['apt-get', 'install', '-y', '--no-install-recommends', *missing]
        if os.geteuid():
            sys.exit('The studio needs a few Debian packages:\n  sudo ' + ' '.join(cmd))
        subprocess.run(cmd, check=True)


def load(kind):
    """art/<kind>/kind.py as a module of its own."""
    folder = os.path.join(ART, kind)
    sys.path.insert(0, folder)
    spec = importlib.util.spec_from_file_location(f'kind_{kind}', os.path.join(folder, 'kind.py'))
    m = importlib.util.module_from_spec(spec)
    spec.loader.exec_module(m)
    return m


def kinds():
    return sorted(k for k in os.listdir(ART) if os.path.exists(os.path.join(ART, k, 'kind.py')))


def digest(row):
    return hashlib.sha256(json.dumps(row, sort_keys=True, ensure_ascii=False).encode()).hexdigest()[:16]


class Done:
    """art/<kind>/done.json: which description every finished picture was made from."""

    def __init__(self, kind):
        self.file, self.lock = os.path.join(ART, kind, 'done.json'), threading.Lock()
        self.map = json.load(open(self.file)) if os.path.exists(self.file) else {}

    def set(self, out, value):
        with self.lock:
            self.map[out] = value
            replace(self.file, (json.dumps(self.map, indent=0, sort_keys=True, ensure_ascii=False) + '\n').encode())


def replace(path, data):
    os.makedirs(os.path.dirname(path), exist_ok=True)
    tmp = f'{path}.{os.getpid()}.tmp'
    with open(tmp, 'wb') as f:
        f.write(data)
    os.replace(tmp, path)


def few_colours(png, count):
    return subprocess.run(['pngquant', str(count), '--speed', '1', '--strip', '-'], input=png, capture_output=True, check=True).stdout


def encode(im, ext, limit):
    """The best quality that stays below the limit."""
    b = io.BytesIO()
    if ext == '.png':
        im.save(b, 'PNG')
        for colours in (256, 160, 96, 56):
            small = few_colours(b.getvalue(), colours)
            if len(small) <= limit:
                break
        return small
    for q in range(88, 30, -4):
        b = io.BytesIO()
        if ext in ('.jpg', '.jpeg'):
            im.convert('RGB').save(b, 'JPEG', quality=q, optimize=True, progressive=True)
        else:
            im.save(b, 'WEBP', quality=q, method=6)
        if b.tell() <= limit:
            break
    return b.getvalue()


def thumb_of(out):
    folder, name = os.path.split(out)
    if name.startswith(('art_', 'relic_', 'contact_', 'cust_', 'priv_', 'rw_', 'db_rival_')):
        return os.path.join(folder, 'thumb', os.path.splitext(name)[0] + '.webp')


def light_of(out):
    """Some pictures must be PNG by their names. Beside each lies a WebP, which the page asks for first."""
    folder, name = os.path.split(out)
    if name.startswith(('bg_', 'tool_')) and name.endswith('.png'):
        return os.path.join(folder, 'light', os.path.splitext(name)[0] + '.webp')


def lighten(im, light):
    from PIL import Image
    if os.path.basename(light).startswith('tool_'):
        im = im.convert('RGBA').resize((264, 264), Image.LANCZOS)
    replace(light, encode(im.convert('RGB') if im.mode == 'P' else im, '.webp', LIGHT_BYTES))


def publish(picture, item):
    from PIL import Image
    out = os.path.join(ROOT, item['out'])
    if out.endswith(AS_THEY_ARE):
        return replace(out, open(picture, 'rb').read())
    im = Image.open(picture)
    im.load()
    if item.get('exact'):
        b = io.BytesIO()
        im.save(b, 'WEBP', lossless=True, quality=100, method=6)
        return replace(out, b.getvalue())
    small = thumb_of(out)
    if small:
        replace(small, encode(im.resize((256, 256), Image.LANCZOS), '.webp', THUMB_BYTES))
    light = light_of(out)
    if light:
        lighten(im, light)
    replace(out, encode(im, os.path.splitext(out)[1].lower(), item.get('bytes', FULL_BYTES)))


running = set()


def one(kind, item, threads):
    """Render one picture in a process of its own, so that a crash or a kill costs only this one."""
    folder = tempfile.mkdtemp(dir=CACHE)
    try:
        job, png = os.path.join(folder, 'job.json'), os.path.join(folder, 'picture.png')
        json.dump(item, open(job, 'w'), ensure_ascii=False)
        log = os.path.join(CACHE, 'log', os.path.basename(item['out']) + '.txt')
        env = dict(os.environ, PATH='/usr/bin:/bin:' + os.environ['PATH'],     # Blender looks for its Python's library there
                   ART_THREADS=str(threads), OMP_NUM_THREADS=str(threads), OPENBLAS_NUM_THREADS=str(threads))
        with open(log, 'w') as f:
            p = subprocess.Popen([SYSTEM, os.path.abspath(__file__), '--render', kind, job, png], stdout=f, stderr=f, env=env, start_new_session=True)
            running.add(p)
            p.wait()
            running.discard(p)
        if p.returncode or not os.path.exists(png):
            return f'no picture, see {os.path.relpath(log, ROOT)}'
        publish(png, item)
    finally:
        shutil.rmtree(folder, ignore_errors=True)


def stop(*_):
    for p in list(running):
        try:
            os.killpg(p.pid, signal.SIGKILL)
        except ProcessLookupError:
            pass
    os._exit(130)


def render(names, a):
    os.makedirs(os.path.join(CACHE, 'log'), exist_ok=True)
    signal.signal(signal.SIGINT, stop)
    signal.signal(signal.SIGTERM, stop)
    os.nice(15)
    failed = 0
    for kind in names:
        guard = open(os.path.join(CACHE, f'{kind}.lock'), 'w')
        try:
            fcntl.flock(guard, fcntl.LOCK_EX | fcntl.LOCK_NB)
        except BlockingIOError:
            print(f'{kind}: another run is at it')
            continue
        done = Done(kind)
        todo = []
        for item in load(kind).rows():
            h = digest(item['row'])
            if a.only and not any(fnmatch.fnmatch(os.path.splitext(os.path.basename(item['out']))[0], p) for p in a.only):
                continue
            if a.again or done.map.get(item['out']) != h or not os.path.exists(os.path.join(ROOT, item['out'])):
                todo.append((item, h))
        print(f'{kind}: {len(todo)} to render', flush=True)
        if a.list:
            print('\n'.join(i['out'] for i, _ in todo))
            continue
        if a.first:
            todo = todo[:a.first]

        def work(t):
            item, h = t
            t0 = time.time()
            error = one(kind, item, a.threads)
            if not error:
                done.set(item['out'], h)
            print(f"{time.strftime('%H:%M:%S')} {os.path.basename(item['out'])} {time.time() - t0:.0f} s {error or ''}", flush=True)
            return bool(error)
        with futures.ThreadPoolExecutor(a.jobs) as pool:
            failed += sum(pool.map(work, todo))
    return failed


def sheets(names, cell=192, cols=12):
    """All pictures of a kind side by side, in the order of its rows."""
    from PIL import Image
    for kind in names:
        files = [os.path.join(ROOT, i['out']) for i in load(kind).rows()]
        files = [f for f in files if os.path.exists(f) and not f.endswith(AS_THEY_ARE)]
        if not files:
            continue
        sheet = Image.new('RGB', (cols * cell, -(-len(files) // cols) * cell), (20, 12, 8))
        for i, f in enumerate(files):
            im = Image.open(f).convert('RGBA')
            im.thumbnail((cell, cell), Image.LANCZOS)
            sheet.paste(im, (i % cols * cell + (cell - im.width) // 2, i // cols * cell + (cell - im.height) // 2), im)
        os.makedirs(CACHE, exist_ok=True)
        sheet.save(os.path.join(CACHE, f'{kind}.png'))
        print(f'.cache/art/{kind}.png: {len(files)} pictures')


def main():
    if sys.argv[1:2] == ['--render']:                     # the child process of one()
        kind, job, png = sys.argv[2:]
        item = json.load(open(job))
        load(kind).render(item['row'], png)
        return 0
    p = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    p.add_argument('what', nargs='*', help='kinds, or "sheets"')
    p.add_argument('--jobs', type=int, default=2, help='pictures at once')
    p.add_argument('--threads', type=int, default=1, help='threads for each picture')
    p.add_argument('--only', nargs='+', metavar='NAME', help='file names without their ending, * allowed')
    p.add_argument('--again', action='store_true', help='render even what is up to date')
    p.add_argument('--first', type=int, metavar='N', help='stop after the first N')
    p.add_argument('--list', action='store_true', help='only say what is missing')
    a = p.parse_args()
    if os.path.realpath(sys.executable) != os.path.realpath(SYSTEM):      # Debian's Python has the packages
        if not os.path.exists(SYSTEM):
            sys.exit('The studio runs on Debian: /usr/bin/python3 is missing.')
        need_packages()
        os.execv(SYSTEM, [SYSTEM, os.path.abspath(__file__), *sys.argv[1:]])
    need_packages()
    names = [w for w in a.what if w != 'sheets'] or kinds()
    for w in names:
        if w not in kinds():
            sys.exit(f'There is no art/{w}/kind.py.')
    if 'sheets' in a.what:
        return sheets(names)
    return 1 if render(names, a) else 0


if __name__ == '__main__':
    sys.exit(main())
