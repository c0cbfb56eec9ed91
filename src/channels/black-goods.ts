import { chance, pick, rand, randInt } from '../core/chance';
import { idTime } from '../core/ids';
import { rumorEntry } from '../customers/arrive/rumors';
import { ITEM_DB_NONXS, itemDbByName } from '../items/catalogue/catalogue';
import { CAT_ART } from '../items/catalogue/categories.table';
import { RUMOR_ART } from '../items/catalogue/rumorart.table';
import type { ItemTemplate } from '../items/item';
import { withCachedNetWorth } from '../items/price/net-worth';
import { baseRangeFor, fakeBaseOf, fakeValueMul } from '../items/price/range';
import { rollTraits, traitMul } from '../items/traits';
import { own } from '../record/shape';
import { game } from '../record/state';
import type { BlackGood } from './fields';

const ERAS = ['民国', '清'];

interface Terms {
  authPct: number;
  /** The range of a genuine good's base value. */
  worth: readonly [number, number];
  /** The price as a share of what it is worth, for a genuine good and for a fake. */
  genuine: readonly [number, number];
  fake: readonly [number, number];
}

function offer(type: ItemTemplate, id: string, { authPct, worth, genuine, fake }: Terms): BlackGood {
  const authentic = chance(authPct);
  const traits = rollTraits();
  const value = authentic ? Math.round(rand(...worth) * 0.6 * traitMul(traits)) : 0;
  const price = authentic
    ? value * rand(...genuine)
    : rand(...fakeBaseOf(type)) * rand(...fake) * fakeValueMul(type);
  game().seen[type.name] = true;
  return {
    id,
    type,
    authentic,
    trueValue: Math.round(value * rand(0.7, 1)),
    era: pick(type.era) ?? (pick(ERAS) as string),
    price: Math.max(50, Math.round(price)),
    traits,
  };
}

/** The good that this week's rumour promises, if the rumour is about the black market. */
function rumoured(id: string): BlackGood | undefined {
  const { rumorIntel: intel } = game();
  if (!intel || intel.injected || intel.resolved || intel.kind !== 'black') return undefined;
  const clue = rumorEntry(intel.id);
  if (!clue) return undefined;
  const { src = clue.item, cat = '杂项', authPct = 0.5, pm = [0.5, 0.6], riskAdd = 0 } = clue;
  const type = itemDbByName(src) ?? {
    name: src,
    cat,
    minV: 2000,
    maxV: 20_000,
    fakeBase: [200, 2000],
    era: ERAS,
    jade: false,
    art: own(RUMOR_ART, src) || own(CAT_ART, cat) || '',
  };
  const good = offer(type, id, { authPct, worth: [5000, 100_000], genuine: pm, fake: pm });
  intel.injected = true;
  return Object.assign(good, { riskAdd, srcTag: src, rumorId: clue.id });
}

/** Generates the week's black-market offers. They only appear in the news brief, never on a stall. */
export const genBlackGoods = (): void => withCachedNetWorth(generateBlackOffers);

/** The goods' values depend on the player's net worth, which `withCachedNetWorth` keeps constant meanwhile. */
function generateBlackOffers(): void {
  const time = idTime();
  const goods: BlackGood[] = [];
  for (let i = 0, count = randInt(2, 3); i < count; i++) {
    const type = pick(ITEM_DB_NONXS);
    if (!type) break;
    const worth = baseRangeFor(type);
    goods.push(
      offer(type, `bg${time}${i}`, { authPct: 0.45, worth, genuine: [0.18, 0.35], fake: [0.05, 0.1] }),
    );
  }
  const tip = rumoured(`bg${time}R`);
  if (tip) goods.push(tip);
  game().blackGoods = goods;
}
