"""/usr/bin/python3 art/music/check.py [names | instruments]: measures the finished files; draws spectrogram and piano roll into .cache/art/music/."""
import os
import re
import subprocess
import sys
import numpy as np
from PIL import Image, ImageDraw
import instruments as I
import notation
import render
import room
from instruments import SR

B = render.WORK


def decode(path):
    r = subprocess.run(['ffmpeg', '-loglevel', 'error', '-i', path, '-f', 'f32le', '-ac', '2', '-ar', str(SR), '-'], capture_output=True)
    return np.frombuffer(r.stdout, '<f4').reshape(-1, 2).astype(float)


def ebur(path):
    t = subprocess.run(['ffmpeg', '-hide_banner', '-i', path, '-af', 'ebur128=peak=true', '-f', 'null', '-'], capture_output=True, text=True).stderr
    t = t[t.rfind('Summary'):]
    return [float(re.search(k + r':\s+(-?[\d.]+)', t).group(1)) for k in ('I', 'LRA', 'Peak')]


BANDS = [(20, 100), (100, 200), (200, 400), (400, 800), (800, 1600), (1600, 2500), (2500, 5000), (5000, 10000), (10000, 16000)]


def spectrum(x):
    m = x.mean(1)
    S = np.abs(np.fft.rfft(m)) ** 2
    f = np.fft.rfftfreq(len(m), 1 / SR)
    e = np.array([S[(f >= a) & (f < b)].sum() for a, b in BANDS])
    return 10 * np.log10(e / e.sum())


def spectrogram(x, path, width=1800, height=620):
    m = np.concatenate([x.mean(1), x.mean(1)[:8192]])
    hop = len(x) / width
    w = np.hanning(8192)
    fr = np.geomspace(60, 14000, height)
    img = np.zeros((height, width))
    for i in range(width):
        S = np.abs(np.fft.rfft(m[int(i * hop):int(i * hop) + 8192] * w)) / 2048
        img[::-1, i] = np.interp(fr, np.fft.rfftfreq(8192, 1 / SR), S)
    db = np.clip((20 * np.log10(img + 1e-9) + 95) / 75, 0, 1)
    rgb = np.stack([np.clip(db * 2.2 - .5, 0, 1), np.clip(db * 1.8 - .8, 0, 1) + .15 * db, np.clip(1.6 * db * (1.25 - db), 0, 1)], -1)
    im = Image.fromarray((np.clip(rgb, 0, 1) * 255).astype('uint8'))
    d = ImageDraw.Draw(im)
    for q in (100, 200, 400, 800, 1600, 3200, 6400, 12800):
        y = height - 1 - int(np.interp(np.log(q), np.log(fr), np.arange(height)))
        d.line([(0, y), (8, y)], fill='white')
        d.text((10, y - 5), str(q), fill='white')
    sec = len(x) / SR
    for s in range(0, int(sec), 10):
        d.text((int(s / sec * width), height - 12), str(s), fill='white')
    im.save(path)


COL = {'zh': '#e0a030', 'lo': '#8a6a30', 'pi': '#e05030', 'fl': '#3080e0', 'fi': '#a040c0', 'pc': '#808080', 'os': '#8a6a30', 'p1': '#e05030', 'p2': '#f0a030'}


def roll(score, path, rows=3):
    ev, beats = notation.read(score)
    per = int(np.ceil(beats / 4 / rows)) * 4
    ps = [e['midi'] for e in ev if 'midi' in e]
    lo, hi = min(ps) - 4, max(ps) + 2
    W, H = 1800, (hi - lo) * 8
    im = Image.new('RGB', (W, H * rows + 20), 'white')
    d = ImageDraw.Draw(im)
    for r in range(rows):
        for b in range(0, per, 4):
            x = b / per * W
            d.line([(x, r * H), (x, (r + 1) * H - 6)], fill='#999999' if b % 16 == 0 else '#dddddd')
            d.text((x + 2, r * H), str((r * per + b) // 4 + 1), fill='#666666')
        for p in range(lo, hi):
            if p % 12 == score['sections'][0][2] % 12:
                y = r * H + (hi - p) * 8
                d.line([(0, y), (W, y)], fill='#eecccc')
    for e in ev:
        r = int(e['beat'] // per)
        x = (e['beat'] - r * per) / per * W
        w = e['dur'] / per * W
        y = r * H + ((hi - e['midi']) * 8 if 'midi' in e else H - 14)
        d.rectangle([x, y - 3, x + max(w - 2, 2) if 'midi' in e else x + 3, y + 3], fill=COL[e['part']])
    for i, (k, c) in enumerate(COL.items()):
        d.text((10 + 50 * i, H * rows + 5), k, fill=c)
    im.save(path)


def pitch(x, f, span=.04):
    """Autocorrelation near the expected period, over several periods for precision."""
    n = len(x)
    S = np.abs(np.fft.rfft(x * np.hanning(n), 4 * n)) ** 2
    a = np.fft.irfft(S)
    k = max(int(f * span), 4)
    c = SR / f * k
    q = np.arange(int(c - SR / f * .3), int(c + SR / f * .3))
    i = q[np.argmax(a[q])]
    d = .5 * (a[i - 1] - a[i + 1]) / (a[i - 1] - 2 * a[i] + a[i + 1])
    return SR / ((i + d) / k)


def envelope(x, sustained=False):
    e = np.sqrt(np.convolve(x ** 2, np.ones(221) / 221, 'same'))
    if sustained:                       # time to reach 70 % of the settled tone
        return [np.argmax(e > .7 * np.median(e[int(.25 * SR):int(.5 * SR)])) / SR * 1000]
    pk = e.max()
    ip = int(np.argmax(e > .98 * pk))
    att = (np.argmax(e > .9 * pk) - np.argmax(e > .1 * pk)) / SR * 1000
    e = np.sqrt(np.convolve(x ** 2, np.ones(1323) / 1323, 'same'))
    ip = int(np.argmax(e))
    db = 20 * np.log10(e / e.max() + 1e-9)
    out = [att]
    for lev in (-10, -30):
        below = np.nonzero(db[ip:] < lev)[0]
        out.append(below[0] / SR if len(below) else np.nan)
    return out


def instruments():
    rng = np.random.default_rng(4)
    print('instrument  note  cents  attack ms  -10 dB s  -30 dB s')
    for k in ('zheng', 'zheng_muted', 'pipa'):
        for m in (45, 50, 57, 62, 69, 74, 81, 86):
            x = I.pluck(k, m, .62, 5, rng)
            s = x[int(.08 * SR):int(.5 * SR)]
            c = 1200 * np.log2(pitch(s, float(I.hz(m))) / I.hz(m))
            a, d1, d3 = envelope(x)
            print(f'{k:12s} {m}  {c:+5.1f}  {a:6.1f}  {d1:6.2f}  {d3:6.2f}')
    for k in ('flute', 'fiddle'):
        for m in (64, 69, 74, 81, 86):
            x = getattr(I, k)([(0, 1.6, m, .8, 0)], rng)
            c = [1200 * np.log2(pitch(x[int(q * SR):int((q + .2) * SR)], float(I.hz(m)), .008) / I.hz(m)) for q in np.arange(.3, 1.2, .05)]
            a = envelope(x, True)[0]
            print(f'{k:12s} {m}  {np.mean(c):+5.1f} (sway {np.ptp(c):.0f})  {a:6.1f}')


def every_note():
    """Tuning of each pitch that each instrument really plays in the two pieces."""
    rng, used = np.random.default_rng(8), set()
    for n in ('theme', 'tension'):
        s = __import__('score_' + n).SCORE
        used |= {(render.SEATS[n][e['part']][0], e['midi']) for e in notation.read(s)[0] if 'midi' in e}
    res = []
    for k, m in sorted(used):
        f = float(I.hz(m))
        if k in I.PLUCK:
            c = 1200 * np.log2(pitch(I.pluck(k, m, .62, 1, rng)[int(.08 * SR):int(.5 * SR)], f) / f)
        else:
            x = getattr(I, k)([(0, 1.6, m, .8, 0)], rng)
            c = np.mean([1200 * np.log2(pitch(x[int(q * SR):int((q + .2) * SR)], f, .008) / f) for q in np.arange(.3, 1.2, .05)])
        res.append((abs(c), k, m))
    print(f'{len(res)} different notes; mean error {np.mean([r[0] for r in res]):.1f} cents, worst', *[f'{c:.1f} ({k} {m})' for c, k, m in sorted(res)[-3:]])


def harmony(score, limit=.45):
    """Pairs of really sounding notes a semitone, tritone (or for long a whole tone) apart."""
    ev, beats = notation.read(score)
    sec = notation.clock(beats, score['samples'] / SR, score['rubato'], score['sections'])
    ns = []
    for e in ev:
        if 'midi' not in e:
            continue
        a, b = float(sec(e['beat'])), float(sec(e['beat'] + e['dur']))
        kind = render.SEATS[score['name']][e['part']][0]
        if kind in I.PLUCK and 't' not in e['marks']:
            P = I.PLUCK[kind]
            ring = b - a + {'zheng': .9, 'pipa': .1, 'zheng_muted': .05}[kind]
            b = a + min(ring, .22 * P['t60'] * (440 / float(I.hz(e['midi']))) ** P['reg'])   # down 15 dB: masked
        ns.append((a, b, e['midi'], e['part'], e['beat']))
    bad = []
    for i, p in enumerate(ns):
        for q in ns[i + 1:]:
            o = min(p[1], q[1]) - max(p[0], q[0])
            iv = abs(p[2] - q[2]) % 12
            lim = {1: limit, 11: limit, 6: limit, 2: 1.1, 10: 1.1}.get(iv, 99)
            if o > lim:
                bad.append((round(o, 2), iv, p[3], p[2], q[3], q[2], f'bar {int(max(p[4], q[4]) // 4) + 1} beat {max(p[4], q[4]) % 4 + 1}'))
    return sorted(bad, reverse=True)


def main(names):
    for n in names:
        score = __import__('score_' + n).SCORE
        path = render.finished(score)
        x = decode(path)
        i, lra, pk = ebur(path)
        print(f'== {n}: {os.path.getsize(path)} bytes, {len(x)} samples (loop is {score["samples"]}), {i} LUFS, range {lra} LU, true peak {pk} dBFS')
        print('   bands ' + '  '.join(f'{a}-{b}:{v:.0f}' for (a, b), v in zip(BANDS, spectrum(x))))
        d = np.abs(np.diff(x, axis=0)).max(1)
        sd = np.abs(np.diff(np.concatenate([x[-200:], x[:200]]), axis=0)).max(1)
        print(f'   largest step {d.max():.3f} at {d.argmax() / SR:.2f} s; at the seam {abs(x[0] - x[-1]).max():.5f}, within 200 samples of it {sd.max():.5f}; '
              f'level at the seam {20 * np.log10(np.sqrt((np.concatenate([x[-4410:], x[:4410]]) ** 2).mean()) + 1e-9):.0f} dBFS')
        # clicks: a step far above what its own surroundings do
        h = np.abs(np.diff(x.mean(1), 3))
        loc = np.sqrt(np.convolve(h ** 2, np.ones(441) / 441, 'same')) + 1e-4
        print(f'   sharpest corner against its surroundings: {(h / loc).max():.1f} at {(h / loc).argmax() / SR:.2f} s')
        spectrogram(x, os.path.join(B, n + '_spectrum.png'))
        if 'sections' in score:
            roll(score, os.path.join(B, n + '_roll.png'))
            for b in harmony(score)[:14]:
                print('   rub', *b)
            ev, beats = notation.read(score)
            sec = notation.clock(beats, score['samples'] / SR, score['rubato'], score['sections'])
            b, out = 0, []
            for name, bars, *_ in score['sections']:
                a, e = int(sec(b) * SR), int(sec(b + 4 * bars) * SR)
                out.append(f'{name} {room.loudness([x[a:e, 0], x[a:e, 1]]) - .45:.1f}')
                b += 4 * bars
            print('   sections (LUFS): ' + ', '.join(out))
            fl = [e for e in ev if e['part'] == 'fl']
            br, last = [], None
            for e in fl:
                a, b = float(sec(e['beat'])), float(sec(e['beat'] + e['dur']))
                if last is None or a - last > .02:
                    br.append([a, b])
                br[-1][1] = last = b
            print(f'   flute {min(e["midi"] for e in fl)}-{max(e["midi"] for e in fl)}, longest breath {max(b - a for a, b in br):.1f} s, shortest pause to breathe {min(q[0] - p[1] for p, q in zip(br, br[1:])):.2f} s')


if __name__ == '__main__':
    a = sys.argv[1:]
    if not a or 'instruments' in a:
        instruments()
        every_note()
    main([q for q in a if q != 'instruments'] or (['theme'] if not a else []))
