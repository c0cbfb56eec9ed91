"""The faces that things are lettered in: two from Debian packages, three brush hands from npm packages.

The brush hands are fetched at first use and kept in .cache/art/fonts/."""

import functools, glob, io, os, subprocess, tarfile, tempfile
from fontTools.ttLib import TTFont

HERE = os.path.dirname(os.path.abspath(__file__))
STORE = os.path.join(HERE, '../../.cache/art/fonts')
BRUSH = dict(brush='ma-shan-zheng', running='zhi-mang-xing', grass='liu-jian-mao-cao')
INSTALLED = dict(kai='AR PL UKai CN', song='Noto Serif CJK SC:bold', hei='Noto Sans CJK SC:bold')


@functools.lru_cache(None)
def find(name):
    """Path and index of a face."""
    if name in INSTALLED:
        path, index = subprocess.check_output(['fc-match', '-f', '%{file}\n%{index}', INSTALLED[name]], text=True).split('\n')
        return path, int(index)
    path = os.path.join(STORE, BRUSH[name] + '.ttf')
    if not os.path.exists(path):
        fetch(BRUSH[name], path)
    return path, 0


def fetch(package, path):
    os.makedirs(STORE, exist_ok=True)
    with tempfile.TemporaryDirectory(dir=STORE) as tmp:
        subprocess.run(['npm', 'pack', '--silent', f'@fontsource/{package}'], cwd=tmp, check=True, stdout=subprocess.DEVNULL)
        tar = tarfile.open(glob.glob(f'{tmp}/*.tgz')[0])
        f = TTFont(io.BytesIO(tar.extractfile(f'package/files/{package}-chinese-simplified-400-normal.woff2').read()))
        f.flavor = None
        f.save(f'{tmp}/new.ttf')
        os.replace(f'{tmp}/new.ttf', path)
