// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { piece, play } from '../items/items.fixture';
import { doForge, forgeItem, forgeSuccessRate } from './forging';
import { normApprTag } from './tags';

const fake = () => piece({ authentic: false, trueValue: 0, buy: 500 });

beforeEach(() => {
  document.body.innerHTML = '<div id="toast"></div><div id="confirmOverlay"></div><div id="fbOverlay"></div>';
});
afterEach(() => setRandom());

it('turns a known fake into a forgery, or into shards', () => {
  const [bowl, jar] = [fake(), fake()];
  const genuine = piece();
  const game = play({ inv: [bowl, genuine, jar], forge: 4 });
  expect(forgeSuccessRate()).toBeCloseTo(0.29);
  setRandom(() => 0.28);
  doForge(bowl.id);
  expect(game.inv).toEqual([genuine, jar, bowl]);
  expect([bowl.forged, bowl.forgeLv, game.stats.forged]).toEqual([true, 4, 1]);
  setRandom(() => 0.3);
  doForge(jar.id);
  expect(game.inv).toEqual([genuine, bowl]);
  expect(game.stats.forged).toBe(1);
});

it.each([
  ['locked', { locked: true }, '长按解锁后才能造假'],
  ['forged before', { forged: true }, '已是伪造品'],
  ['genuine', { authentic: true }, '只能对已确假的物件造假'],
  ['not appraised', { known: false }, '只能对已确假的物件造假'],
])('leaves alone what is %s, also when it became so while the question was open', (_, change, refusal) => {
  const item = fake();
  const game = play({ inv: [item] });
  forgeItem(item.id);
  expect(document.getElementById('confirmMsg')?.textContent).toContain('20%');
  Object.assign(item, change);
  document.getElementById('confirmYes')?.click();
  expect(game.inv).toEqual([item]);
  expect(game.stats.forged).toBe(0);
  forgeItem(item.id);
  expect(document.getElementById('toast')?.textContent).toContain(refusal);
});

it.each([
  ['盗墓限定', { isStr: true, kind: 'good', name: '盗墓限定' }],
  [
    { kind: 'bad', name: '神韵', label: '板滞无神', mod: -0.1 },
    { isStr: false, kind: 'bad', name: '神韵', label: '板滞无神', mod: -0.1 },
  ],
  [
    { kind: '?', mod: '0.3' },
    { isStr: false, kind: 'good', name: '', label: '', mod: 0 },
  ],
  [null, { isStr: true, kind: 'good', name: '' }],
  [7, { isStr: true, kind: 'good', name: '' }],
])('reads the tag %j of any save', (tag, read) => {
  expect(normApprTag(tag)).toEqual(read);
});
