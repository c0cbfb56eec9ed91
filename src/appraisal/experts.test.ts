// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { migrate } from '../game/migrate';
import { initDims } from '../items/condition';
import type { Item } from '../items/item';
import { condition, piece, play } from '../items/items.fixture';
import { itemSellPrice } from '../items/price/sell-price';
import { game } from '../record/state';
import { batchContactAppraise } from './batch-appraisal';
import { contactApprMod } from './expertmod';
import { appraiseContact, endorseItem } from './experts';
import { closeAppr, openAppr } from './inspection';
import { appraiseInstitution } from './institution';
import { appraiseSun } from './master';

document.body.innerHTML = '<div id="toast"></div>';
const toasted = () => document.querySelector('#toast')?.textContent;

/** Starts a game with these items in the warehouse, and these friendship levels. */
function own(items: Partial<Item>[], friends: Record<string, number>): Item[] {
  const inv = items.map((item) => piece({ dims: condition('best'), trueEra: '清', ...item }));
  play({ inv, cash: 1000 });
  for (const [id, friend] of Object.entries(friends)) game().contacts[id] = { friend };
  return inv;
}

/** Starts a game with a single item in the warehouse, and opens its inspection. */
function inspect(item: Partial<Item>, friends: Record<string, number> = {}): Item {
  const [owned] = own([item], friends) as [Item];
  openAppr(owned.id);
  return owned;
}

beforeEach(() => setRandom(() => 0));
afterEach(() => setRandom());

describe('an expert’s word', () => {
  /** Dimensions with this many good, mid and bad states; the rest have none. */
  const some = (counts: readonly number[]) => {
    const dims = initDims();
    const names = Object.keys(dims);
    (['best', 'plain', 'worst'] as const).forEach((place, n) => {
      for (const name of names.splice(0, counts[n])) Object.assign(dims, { [name]: condition(place)[name] });
    });
    return { dims };
  };

  it.each([
    [[8, 0, 0], 1, 0.26],
    [[8, 0, 0], 10, 0.44],
    [[0, 3, 5], 1, 0.05],
    [[0, 0, 8], undefined, 0.02],
    [[0, 0, 0], 1, 0.02],
  ] as const)('raises a genuine item with states %j and friendship %s by %d', (tones, friend, mod) => {
    expect(contactApprMod(some(tones), friend, true)).toBe(mod);
  });

  it.each([
    // states, friendship, chance of praise, price effect of praise, price effect of blame
    [[4, 0, 4], 1, 0.5, 0.05, -0.1],
    [[8, 0, 0], 1, 0.95, 0.45, -0.05],
    [[0, 0, 8], 1, 0.05, 0.05, -0.5],
    [[4, 0, 4], 10, 0.95, 0.05, -0.1],
  ] as const)('on a fake with states %j and friendship %d is luck', (tones, friend, chance, up, down) => {
    const mod = (luck: number) => {
      setRandom(() => luck);
      return contactApprMod(some(tones), friend, false);
    };
    expect([mod(chance - 0.001), mod(chance + 0.001)]).toEqual([up, down]);
  });

  it('on a genuine item grows with the friendship at the next load', () => {
    const item = inspect({}, { gu: 1 });
    appraiseContact('gu');
    expect(item.tags).toMatchObject([{ by: 'gu', soft: '窑神', kind: 'good', label: '宝光内敛', mod: 0.26 }]);
    game().contacts.gu = { friend: 10 };
    const loaded = migrate(JSON.parse(JSON.stringify(game())));
    expect(loaded.inv[0]?.tags).toMatchObject([{ mod: 0.44 }]);
  });
});

describe('the master appraiser', () => {
  it('reads everything, as often a week as the friendship has levels', () => {
    const item = inspect({ known: false, dims: condition('worst', { 包浆: 'bao_plain' }) }, { sun: 1 });
    appraiseSun();
    expect(item).toMatchObject({
      known: true,
      eraDetermined: '清',
      tags: [{ by: 'dim:真伪', label: '有老味儿' }],
    });
    expect(item.dims?.包浆).toMatchObject({ playerState: 'bao_plain', seen: true, rel: 1 });
    // The age read follows from the item's `trueEra`, not from the true state of 年代.
    expect(item.dims?.年代?.playerState).toBe('era_daodai');
    appraiseSun();
    expect([toasted(), game().sunUses]).toEqual(['这件货孙掌眼已经过过眼了，不必再看一次', 1]);

    const next = piece({ known: false, dims: condition('best') });
    game().inv.push(next);
    openAppr(next.id);
    appraiseSun();
    expect([next.known, game().sunUses]).toEqual([false, 1]);
    expect(toasted()).toBe('孙掌眼：「今儿个已替您掌过眼了，明儿再来吧。」（每周限 1 次）');
    game().contacts.sun = { friend: 0 };
    appraiseSun();
    expect(toasted()).toBe('尚未结识孙掌眼');
  });
});

it.each([
  [1234, 1000, 877, true],
  [0, 1000, 950, true],
  [1234, 122, 122, false],
])('an institution takes a tenth of %d out of %d', (buy, cash, left, known) => {
  const item = inspect({ known: false, buy });
  game().cash = cash;
  appraiseInstitution();
  appraiseInstitution();
  expect([game().cash, item.known]).toEqual([left, known]);
});

describe('a category expert', () => {
  it('judges his own category only, and endorses what he liked', () => {
    const item = inspect({ known: false }, { gu: 1, li: 1, zhou: 0 });
    appraiseContact('zhou');
    appraiseContact('li');
    expect(toasted()).toBe('李师傅：专看玉器的老玉熟旧、沁色入骨自然，这（瓷器）不归我，凭感觉拿不准。');
    expect(item.tags).toEqual([]);

    endorseItem('gu');
    expect(toasted()).toBe('题跋须先经孙掌柜掌眼确认，真伪未定无从落笔。');
    item.known = true;
    endorseItem('gu');
    expect(toasted()).toBe('顾窑匠还没看过这件的韵味（或认为火气重），不好落笔。');
    appraiseContact('gu');
    const before = itemSellPrice(item).price;
    endorseItem('gu');
    expect([item.endorsedBy, toasted()]).toEqual([
      '顾窑匠',
      '请顾窑匠题跋背书：落得一行鉴藏印，日后出货身价倍增（溢价约 +15%）。',
    ]);
    expect(itemSellPrice(item).price).toBeGreaterThan(before * 1.1);

    // Verdict and endorsement are stored on the item.
    closeAppr();
    openAppr(item.id);
    endorseItem('gu');
    expect(toasted()).toBe('已请 顾窑匠 题跋背书，无须重复。');
  });

  it('never takes back his first word on a fake', () => {
    const item = inspect({ authentic: false, trueValue: 0 }, { gu: 1 });
    game().batchSun = false;
    batchContactAppraise();
    const first = JSON.stringify(item.tags);
    setRandom(() => 0.999);
    appraiseContact('gu');
    expect(JSON.stringify(item.tags)).toBe(first);
    expect(game().whAppr?.soft?.窑神).toMatchObject({ real: false, who: '顾窑匠' });
  });
});

describe('the batch appraisal', () => {
  it('begins with what the player doesn’t know, and leaves locked items alone', () => {
    const inv = own([{}, { known: false }, { known: false, locked: true }, {}, { known: false }, {}], {
      sun: 2,
      gu: 1,
    });
    batchContactAppraise();
    const bySun = inv.map(({ tags = [] }) =>
      tags.some((tag) => typeof tag === 'object' && tag.by === 'dim:真伪'),
    );
    expect(bySun).toEqual([false, true, false, false, true, false]);
    expect(inv.map(({ known }) => known)).toEqual([true, true, false, true, true, true]);
    expect(inv.map(({ endorsedBy }) => endorsedBy)).toEqual([
      '顾窑匠',
      '孙掌眼',
      undefined,
      '顾窑匠',
      '孙掌眼',
      '顾窑匠',
    ]);
    expect(toasted()).toBe(
      '评估完成：落签 7 张（好评 7 / 差评 0），题跋 5 件；孙掌眼过眼 2 件（本周剩 0 次）',
    );
    batchContactAppraise();
    expect(toasted()).toBe('没有可评估的物件（未鉴 / 锁定 / 已评估 / 品类不对口的都跳过了）');
  });

  it.each([
    [{}, true, '还没有可请的评估行家，先去人脉结识吧'],
    [{ sun: 1 }, true, '孙掌眼本周 1 次已掌满，其他行家还没结识——下周再来'],
    [{ sun: 1 }, false, '你已在人脉页把孙掌眼排除出一键评估，且眼下没有别的行家可请——去他卡片上把开关打开'],
  ])('says why nobody comes (%j, master included: %s)', (friends, batchSun, why) => {
    own([{ known: false }], friends);
    Object.assign(game(), { batchSun, sunUses: 1 });
    batchContactAppraise();
    expect(toasted()).toBe(why);
  });
});
