import { chance, clamp, pick, rand } from '../../core/chance';
import { spRoundDiscount } from '../../events/guest-rewards';
import type { SpecialGuest } from '../../events/special-guests.table';
import { ITEM_DB_NONXS, itemDbByName } from '../../items/catalogue/catalogue';
import type { Item, ItemTemplate } from '../../items/item';
import { perfectDims } from '../../items/make';
import { repEff } from '../../items/price/standing';
import { rollTraits } from '../../items/traits';
import { isRealWorld } from '../../money/realworld';
import { SFX } from '../../page/sounds/sfx';
import { pickNoRepeat } from '../../record/no-repeat';
import { game } from '../../record/state';
import { offeredItem } from './offered-item';
import { newSeller } from './seller';
import {
  STARTER_INTRO_REAL_WORLD,
  STARTER_SPECIAL,
  STARTER_TERMS,
  STARTER_TERMS_REAL_WORLD,
} from './starter.table';

/** The item's actual value, the value the guest claims, and the prices. */
interface Terms {
  authentic: boolean;
  value: number;
  claimed: number;
  psych: number;
  ask: number;
  marks?: Pick<Item, 'fixedSell' | 'auctionCap'>;
}

/** Brings a special guest to the counter. */
export function genSpecialCustomer(guest: SpecialGuest): void {
  const record = game();
  const starter = guest.id === STARTER_SPECIAL.id;
  const { authentic, value, claimed, psych, ask, marks } = starter
    ? starterTerms()
    : termsOf(guest, !record.specialEncountered);
  const template = itemDbByName(guest.itemType) ?? (pickNoRepeat(ITEM_DB_NONXS, 'item', 12) as ItemTemplate);
  const cond = rand(0.92, 1);
  const made = { authentic, era: pick(template.era) ?? '清', cond, traits: rollTraits(), ...marks };
  const item = offeredItem(template, Math.round(value * cond), Math.round(claimed * cond), made);
  forceSpecialDims(item, authentic);

  record.specialEncountered = true;
  record.metSpecial[guest.id] = true;
  record.seen[item.name] = true;
  record.customer = newSeller({
    name: guest.name,
    sex: guest.gender,
    portrait: guest.avatar,
    arch: '特殊客',
    special: true,
    specialId: guest.id,
    spTitle: guest.title,
    story: starter && isRealWorld() ? STARTER_INTRO_REAL_WORLD : guest.intro,
    item,
    psych,
    ask,
    patience: clamp(Math.round((60 + (record.weather?.mood ?? 0)) * rand(0.9, 1.12)), 55, 150),
  });
  SFX.customerIn();
}

/** A special guest's item is flawless in every dimension; only the age (年代) gives a fake away. */
export function forceSpecialDims(item: Item, authentic: boolean): void {
  perfectDims(item);
  if (!authentic && item.dims?.年代) item.dims.年代.trueState = 'era_xinfang';
}

/** Value and prices of a guest's item. The `first` guest of a game brings a genuine one that a new shop can afford. */
function termsOf({ bias = 1, realBias = 0.5 }: SpecialGuest, first: boolean): Terms {
  const authentic = first || chance(realBias);
  const fame = repEff();
  const claimed = Math.round(
    authentic ? rand(8000, 90_000) * (1 + fame * 0.008) : rand(8000, 70_000) * (1 + fame * 0.005),
  );
  const lean = 1 + (bias - 1) * spRoundDiscount();
  let floor = Math.max(30, Math.round(claimed * rand(0.55, 0.85))) * lean;
  let ask = Math.round(floor * rand(1.05, 1.3));
  if (first) {
    ask = Math.min(ask, 5000);
    floor = Math.min(floor, ask * rand(0.62, 0.82));
  }
  const psych = Math.round(authentic ? Math.max(20, floor * rand(0.82, 0.95)) : floor);
  return { authentic, value: authentic ? claimed : Math.round(rand(80, 500)), claimed, psych, ask };
}

function starterTerms(): Terms {
  const terms = isRealWorld() ? STARTER_TERMS_REAL_WORLD : STARTER_TERMS;
  const { fixedPsych: psych, fixedTrueValue: value, fixedSellMin, fixedSellMax, fixedAuctionCap } = terms;
  const fixedSell = Math.round(rand(fixedSellMin, fixedSellMax));
  return {
    authentic: true,
    value,
    claimed: value,
    psych,
    ask: 2 * psych,
    marks: { fixedSell, auctionCap: fixedAuctionCap },
  };
}
