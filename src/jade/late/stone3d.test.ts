// @vitest-environment happy-dom
import { h, render } from 'preact';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { play } from '../../items/items.fixture';
import type { Stone } from '../fields';
import { STONE3D } from '../views';
import { jadeMeatRGB } from './draw';
import { Hand } from './Hand';
import { afterHalvesVisible } from './halves';
import { buildMaskFromScratches, MW, mdataRGBA } from './mask';
import { buildRockGeo } from './rock';
import { setStoneMode, stonePointerHandlers } from './tools';
import { ensureStone3D, fitOf, grindAt, raycastStone, skinMarksOf, type View } from './view';

const stone = (changes: Partial<Stone> = {}) =>
  ({ id: 'st77', sz: 1.2, shape: 0, seen: {}, ...changes }) as Stone;

beforeEach(() => void play());

const ground = (mask: Uint8Array) => mask.reduce((sum, cell) => sum + (cell ? 0 : 1), 0);

describe('the rock', () => {
  it('keeps its shape from the stall to the hand, and gives nothing hidden away', () => {
    const poor = buildRockGeo(stone({ tKind: 0, tColor: 0 }));
    const rich = buildRockGeo(stone({ tKind: 5, tColor: 4 }));
    expect(rich.pos).toEqual(poor.pos);
    expect(buildRockGeo(stone({ id: 'st78' })).pos).not.toEqual(poor.pos);
  });

  it('is closed: its seam has no edge, and its poles face up and down', () => {
    for (const shape of [0, 1, 2, 3]) {
      const { pos, nrm, idx } = buildRockGeo(stone({ shape }));
      const at = (list: Float32Array, column: number, row: number) => [
        ...list.subarray((row * 65 + column) * 3, (row * 65 + column) * 3 + 3),
      ];
      for (const row of [1, 20, 39]) {
        expect(at(pos, 0, row)).toEqual(at(pos, 64, row));
        expect(at(nrm, 0, row)).toEqual(at(nrm, 64, row));
      }
      expect([at(nrm, 9, 0), at(nrm, 9, 40)]).toEqual([
        [0, -1, 0],
        [0, 1, 0],
      ]);
      expect([pos.length / 3, idx.length]).toEqual([2665, 15_360]);
    }
  });

  it('shrinks to what its canvas has room for', () => {
    const view = ensureStone3D(stone({ sz: 9 }));
    expect(fitOf(view) * view.geo.maxR).toBeCloseTo(Math.tan(Math.PI / 8) * 3.1 * 0.9);
  });
});

describe('the finger', () => {
  it('meets the side that it sees, and nothing beside the stone', () => {
    const one = stone();
    const view = ensureStone3D(one, 0);
    const hit = raycastStone(one, 190, 150);
    expect(hit?.point[2]).toBeGreaterThan(0.5);
    expect(Math.min(hit?.u ?? 1, 1 - (hit?.u ?? 0))).toBeLessThan(0.05);
    expect(raycastStone(one, 190, 60)?.v).toBeGreaterThan(0.65);
    expect(raycastStone(one, 5, 5)).toBeNull();
    view.rotY = Math.PI;
    expect(raycastStone(one, 190, 150)?.u).toBeCloseTo(0.5, 1);
  });

  it('grinds holes that are there again after a reload, also a window on the spot of a wipe', () => {
    const one = stone();
    const view = ensureStone3D(one, 0);
    grindAt(one, 190, 150, 0.055);
    const wiped = ground(view.mask);
    expect(wiped).toBe(ground(buildMaskFromScratches(one)));
    grindAt(one, 192, 150, 0.055);
    expect(one.skinScratches).toHaveLength(1);
    grindAt(one, 190, 150, 0.12);
    expect(ground(buildMaskFromScratches(one))).toBe(ground(view.mask));
    expect(ground(view.mask)).toBeGreaterThan(wiped * 3);
    grindAt(one, 2, 2, 0.12);
    expect(one.skinScratches).toHaveLength(2);
    expect(STONE3D.of[one.id]).toBe(view);
  });
});

it('a torch that has shown what it can is taken up and put down again, and the finger turns the stone', () => {
  const one = stone({ lit: true, wiped: true, windowed: true });
  const view = ensureStone3D(one, 0);
  const finger = stonePointerHandlers(one, () => {});
  const grip = { getBoundingClientRect: () => ({ left: 0, top: 0, width: 380, height: 300 }) };
  const drag = () => {
    const at = (clientX: number) =>
      ({ clientX, clientY: 150, currentTarget: grip, preventDefault() {} }) as unknown as PointerEvent;
    const before = view.rotY;
    finger.onPointerDown(at(190));
    finger.onPointerMove(at(240));
    finger.onPointerUp();
    return view.rotY - before;
  };
  setStoneMode(one.id, 'light');
  expect(drag()).toBe(0);
  render(h(Hand, { stone: one }), document.body);
  document.querySelector<HTMLElement>('[data-mode=light]')?.click();
  expect(drag()).toBeCloseTo(0.6);
});

it('the card waits for the halves of a stone, but not for ever', () => {
  vi.useFakeTimers();
  const view = ensureStone3D(stone());
  const cardAfter = (seen?: number): number => {
    const start = performance.now();
    view.cut = { since: start, from: 0, seen: seen && start + seen };
    let came = 0;
    afterHalvesVisible(view, 340, () => {
      came = performance.now() - start;
    });
    vi.runAllTimers();
    return came;
  };
  view.surface = { gl: {} } as View['surface'];
  expect([cardAfter(200), cardAfter()]).toEqual([540, 1000]);
  view.surface = null;
  expect(cardAfter()).toBe(340);
  vi.useRealTimers();
});

it('keeps holes whole on the seam of the skin, and knows the points of old saves', () => {
  const holes = (skinScratches: Stone['skinScratches']) => ground(buildMaskFromScratches({ skinScratches }));
  const whole = holes([{ u: 0.5, v: 0.5, r: 0.055 }]);
  expect([holes([{ u: 0, v: 0.5, r: 0.055 }]), holes([{ u: 1, v: 0.5, r: 0.055 }])]).toEqual([whole, whole]);
  expect(holes([{ x: 190, y: 150, r: 99 }])).toBe(holes([{ u: 0.5, v: 0.5, r: 0.06 }]));
  expect(holes([{ u: 0.5, v: 0.5, r: 0.005 }])).toBe(13);
  expect(holes([{ r: 1 }])).toBe(0);
  const mask = buildMaskFromScratches({ skinScratches: [{ u: 0, v: 1, r: 0.055 }] });
  expect([...mdataRGBA(mask).subarray(0, 4), mdataRGBA(mask)[(MW / 2) * 4]]).toEqual([0, 0, 0, 255, 255]);
});

it('colours jade by grade and tint, and marks the skin by what the wipe found', () => {
  expect([jadeMeatRGB(1, 0), jadeMeatRGB(4, 1), jadeMeatRGB(0, 3)]).toEqual([
    [150, 172, 140],
    [198, 255, 247],
    [184, 102, 78],
  ]);
  const hidden = stone({ cPython: true, cMoss: 2, wiped: false });
  expect(skinMarksOf(hidden, 12)[3]).toBe(0);
  expect(skinMarksOf({ wiped: true, seen: { sand: 2, song: 3, moss: 1, python: true } }, 12)).toEqual([
    0, 1, 0.4, 1,
  ]);
});
