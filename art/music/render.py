"""python3 art/music/render.py [theme tension tomb]: plays the scores into the files that their OUT names."""
import os
import subprocess
import sys
import wave
import numpy as np
import instruments as I
import notation
import room
from instruments import SR

ROOT = os.path.dirname(os.path.dirname(os.path.dirname(os.path.abspath(__file__))))
WORK = os.path.join(ROOT, '.cache', 'art', 'music')

BODY = {
    'zheng': I.body([(190, 2, .6), (430, 2, .5), (900, 1.5, .6), (3200, -2, .6)], 2.0, 11, low=110, high=9000, slope=-.5),
    'pipa': I.body([(420, 3, .5), (800, 3, .5), (3200, -3, .6)], 2.3, 12, low=190, high=9000, slope=-.5),
    'fiddle': I.body([(480, 2, .6), (1050, 3, .5), (3200, -5, .6)], 1.8, 13, low=280, high=6500, slope=-1.5),
}
# part: instrument, place in the room (x, y, height), loudness against the others
SEATS = {
    'theme': {'zh': ('zheng', (2.3, 2.9, .8), -20.8), 'lo': ('zheng', (2.3, 2.9, .8), -26.5), 'pi': ('pipa', (3.9, 3.2, 1.0), -23.5),
              'fl': ('flute', (3.3, 3.5, 1.4), -18.8), 'fi': ('fiddle', (1.5, 3.6, 1.1), -21.2), 'pc': ('hit', (2.9, 3.8, 1.0), -31.0)},
    'tension': {'os': ('zheng_muted', (2.8, 2.8, .8), -20.0), 'p1': ('pipa', (1.4, 2.9, 1.0), -21.5), 'p2': ('pipa', (4.2, 2.9, 1.0), -21.5),
                'fl': ('flute', (3.2, 3.7, 1.4), -27.0), 'fi': ('fiddle', (2.3, 3.8, 1.1), -26.0), 'pc': ('hit', (2.9, 3.5, .9), -23.0)},
}
MASTER = {'theme': [(300, -1.0, .6), (4300, 3.0, .75)], 'tension': [(150, -2.0, .7), (3600, -2.5, .9), (8000, -2.0, 1.0)], 'tomb': []}
MARK = {'!': 1.22, '?': .72}


def strength(e, rng):
    v = .62 * 10 ** (e['lean'] / 26) * {0: 1.10, 2: 1.03}.get(e['beat'] % 4, 1.0 if e['beat'] % 1 == 0 else .92)
    v *= 1 + .09 * np.sin(np.pi * (e['beat'] % 16) / 16)
    for m in e['marks']:
        v *= MARK.get(m, 1)
    return v * (1 + .045 * rng.normal())


def ear(kind, seat, notes):
    """Players hear which notes their instrument and the room swell or swallow, and even most of it out."""
    rng, out = np.random.default_rng(1), {}
    ir = room.small_room(seat)
    for m in sorted(set(notes)):
        x = I.pluck(kind, m, .62, .8, rng) if kind in I.PLUCK else getattr(I, kind)([(0, .8, m, .8, 0)], rng)
        x = np.concatenate([x, np.zeros(SR)])
        b = BODY.get(kind.split('_')[0])
        if b is not None:
            x = I.ring_convolve(x, b)
        out[m] = room.loudness([I.ring_convolve(x, h) for h in ir])
    mid = np.mean(list(out.values()))
    return {m: 10 ** (-.75 * (v - mid) / 20) for m, v in out.items()}


def play_strings(ev, sec, kind, buf, rng, even):
    for e in ev:
        t = sec(e['beat'])
        d = float(sec(e['beat'] + e['dur']) - t)
        v = strength(e, rng)
        t += .006 * rng.normal()
        m, k = e['midi'], e['marks']
        if 't' in k:
            I.put(buf, I.wheel(kind, m, v * .8, d, rng), t, even[m])
            continue
        bend, vib = None, 0
        if 'u' in k:                         # plucked below, pressed up behind the bridge
            a = e['dn']
            bend = [(0, a), (.075, a), (.19, 0), (9, 0)]
            vib = 10
        if 'd' in k:
            bend = [(0, 0), (.35 * d, 0), (.35 * d + .16, e['dn']), (9, e['dn'])]
        if 'y' in k:
            vib = 17
        ring = d + {'zheng': .9, 'pipa': .10, 'zheng_muted': .05}[kind]
        I.put(buf, I.pluck(kind, m, v, ring, rng, bend, vib, 'h' in k), t, even[m])


def play_line(ev, sec, voice, buf, rng, even):
    """Cut the part into breaths (or bows), put in the grace notes, sound each in one go."""
    phrase, groups = [], []
    for e in ev:
        if phrase and e['beat'] - phrase[-1]['beat'] - phrase[-1]['dur'] > .01:
            groups.append(phrase)
            phrase = []
        phrase.append(e)
    groups.append(phrase)
    breaths = []
    for g in groups:
        t0 = float(sec(g[0]['beat'])) + .008
        notes = []
        for e in g:
            a, b = float(sec(e['beat'])) + .008 - t0, float(sec(e['beat'] + e['dur'])) + .008 - t0
            v = strength(e, rng) / .62 * .8 * even[e['midi']]
            for s, k in (('g', 'up'), ('l', 'dn')):
                if s in e['marks']:
                    notes.append((a, a + .075, e['midi'] + e[k], v * .85, 0))
                    a += .075
            notes.append((a, b, e['midi'], v, .13 if 's' in e['marks'] else 0))
        breaths.append((t0, notes[-1][1]))
        I.put(buf, voice(notes, rng), t0)
    return breaths


def score_buses(score):
    L = score['samples']
    ev, beats = notation.read(score)
    for e in ev:                                  # how much the players lean in, by section (dB)
        e['lean'] = score['lean'].get(e['section'], 0) + score['lean'].get(e['section'] + '/' + e['part'], 0)
    sec = notation.clock(beats, L / SR, score['rubato'], score['sections'])
    buses, breaths = {}, {}
    for i, (part, (kind, seat, level)) in enumerate(SEATS[score['name']].items()):
        mine = [e for e in ev if e['part'] == part]
        if not mine:
            continue
        rng = np.random.default_rng(100 + i)
        buf = np.zeros(L)
        even = ear(kind, seat, [e['midi'] for e in mine]) if kind != 'hit' else None
        if kind in ('flute', 'fiddle'):
            breaths[part] = play_line(mine, sec, getattr(I, kind), buf, rng, even)
        elif kind == 'hit':
            for e in mine:
                I.put(buf, I.struck(e['hit'], strength(e, rng), rng), sec(e['beat']) + .004 * rng.normal())
        else:
            play_strings(mine, sec, kind, buf, rng, even)
        b = BODY.get(kind.split('_')[0])
        if b is not None:
            buf = I.ring_convolve(buf, b)
        if kind == 'zheng':                       # the open strings that nobody plucks hum along
            halo = I.ring_convolve(buf, I.open_strings(score['sections'][0][2]))
            buf = buf + halo * 10 ** ((room.loudness([buf]) - 19 - room.loudness([halo])) / 20)
        buf *= 10 ** ((level - room.loudness([buf])) / 20)
        buses[part] = (buf, seat)
    return buses, breaths, ev, sec


def ensemble(score):
    buses, *_ = score_buses(score)
    st = [0, 0]
    for part, (x, seat) in buses.items():
        for k, ir in enumerate(room.small_room(seat)):
            st[k] = st[k] + I.ring_convolve(x, ir)
    return st


def tomb(score):
    L = score['samples']
    T = L / SR
    rng = np.random.default_rng(5)
    t = np.arange(L) / SR
    dry, wet = [np.zeros(L), np.zeros(L)], [np.zeros(L), np.zeros(L)]

    def swell(centre, length):
        d = np.abs((t - centre + T / 2) % T - T / 2)
        return np.where(d < length / 2, np.cos(np.pi * np.minimum(d / length, .5)) ** 1.6, 0)

    for note, c, ln, g in score['drones']:
        e = swell(c, ln)
        on = np.nonzero(e)[0]
        te, ee = t[on], e[on]
        f = float(I.hz(note))
        for side in (0, 1):
            x = np.zeros(len(on))
            for k in range(1, min(13, int(2600 / f))):   # each partial drifts by itself, whole turns per loop
                fk = round(f * k * (1 + .0005 * rng.normal()) * T) / T
                wob = 1 + .5 * np.sin(2 * np.pi * (rng.integers(5, 19) * te / T + rng.uniform()))
                x += k ** -.8 * (1 + .6 * (k in (2, 3, 5))) * wob * np.sin(2 * np.pi * (fk * te + rng.uniform())) * ee ** (1 + .10 * k)
            wet[side][on] += .040 * g * x
            dry[side][on] += .022 * g * x
    for s, note, v in score['bells']:
        x = I.bell(note, v, rng)
        pan = .5 + .28 * np.sin(note * 2.4)
        for k, p in ((0, 1 - pan), (1, pan)):
            I.put(wet[k], x, s, .30 * p)
            I.put(dry[k], x, s, .035 * p)
    for first, every, count, f, v, pan in score['water']:
        s = first
        for i in range(count):
            if s > T - 1.5:
                break
            x = I.drip(f * 2 ** (rng.normal() * .10), v * rng.uniform(.55, 1), rng)
            for k, p in ((0, .5 - pan / 2), (1, .5 + pan / 2)):
                I.put(dry[k], x, s, .42 * p)
                I.put(wet[k], x, s, .42 * p)
            s += every * (1 + .10 * rng.normal())
    F = np.fft.rfftfreq(L, 1 / SR)
    for k in (0, 1):                                     # air: noise made in the frequency domain is periodic by nature
        for s, ln, g in score['air']:
            c = 560 * 2 ** rng.uniform(-.5, .5)
            S = (rng.normal(size=len(F)) + 1j * rng.normal(size=len(F))) * np.exp(-(np.log2(np.maximum(F, 1) / c) / .55) ** 2)
            x = np.fft.irfft(S, L)
            dry[k] += .020 * g * x / np.std(x) * swell(s, ln)
        S = (rng.normal(size=len(F)) + 1j * rng.normal(size=len(F))) / np.maximum(F, 150) ** .8 * (F > 90) * (F < 3500)
        x = np.fft.irfft(S, L)
        dry[k] += .009 * x / np.std(x)                  # the room is never quite dead
    for s, v in score['earth']:
        x = I.modes([52, 73, 96, 131], [1, .8, .6, .4], [1.6, 1.3, 1, .8], 2.5, rng, .5, (60, 300), .4, attack=.15)
        for k in (0, 1):
            I.put(wet[k], x, s, .10)
    for s, what, v, pan in score['things']:
        x = I.far(what, v, rng)
        for k, p in ((0, .5 - pan / 2), (1, .5 + pan / 2)):
            I.put(dry[k], x, s, .10 * p)
            I.put(wet[k], x, s, .40 * p)
    st = [dry[k] + I.ring_convolve(wet[k], ir) for k, ir in enumerate(room.cave())]
    lean = (np.std(st[0]) / np.std(st[1])) ** .5
    return [st[0] / lean, st[1] * lean]


def write(path, st):
    d = np.stack(st, 1)
    d = d + (np.random.default_rng(0).random(d.shape) - .5) / 32768
    with wave.open(path, 'wb') as w:
        w.setnchannels(2)
        w.setsampwidth(2)
        w.setframerate(SR)
        w.writeframes((np.clip(d, -1, 1) * 32767).astype('<i2').tobytes())


def finished(score):
    """Where the game looks for the piece."""
    return os.path.join(ROOT, 'public', 'assets', score['out'])


def main(names):
    os.makedirs(WORK, exist_ok=True)
    for n in names:
        score = __import__('score_' + n).SCORE
        st = tomb(score) if n == 'tomb' else ensemble(score)
        st = [np.roll(x, int(score.get('lead', 0) * SR)) for x in st]     # the seam lies just before the first note
        if MASTER[n]:
            st = [room.tilt(x, MASTER[n]) for x in st]
        st, cut, share = room.finish(st, score['lufs'])
        st = [x * room.breath(len(x), back=max(0, score.get('lead', 0) - .005)) for x in st]
        wav, mp3 = os.path.join(WORK, n + '.wav'), finished(score)
        write(wav, st)
        subprocess.run(['ffmpeg', '-y', '-loglevel', 'error', '-i', wav, '-c:a', 'libmp3lame', '-b:a', score['bitrate'],
                        '-compression_level', '0', '-cutoff', '15500', mp3], check=True)
        os.remove(wav)
        print(f'{n}: {len(st[0]) / SR:.2f} s, {os.path.getsize(mp3) / 1e6:.3f} MB, deepest limiting {cut:.1f} dB on {100 * share:.3f} % of samples')


if __name__ == '__main__':
    main(sys.argv[1:] or ['theme'])
