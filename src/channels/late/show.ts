import { chance, clamp, random } from '../../core/chance';
import { fmtMoney } from '../../core/money';
import type { Item } from '../../items/item';
import { removeItems } from '../../items/places';
import { addRep } from '../../items/price/reputation';
import { repEff } from '../../items/price/standing';
import { rwG } from '../../money/realworld';
import { pushLog } from '../../record/journal';
import { pickNoRepeat } from '../../record/no-repeat';
import { recordOp } from '../../record/record-op';
import { own } from '../../record/shape';
import { game } from '../../record/state';
import { bookSale } from '../../warehouse/sale';
import { SHOW_EXPERTS, SHOW_SPEC_OF_CAT, SHOW_TIERS, type ShowExpert, type ShowTier } from '../show.table';
import { liveShuffle } from './live-names';
import { SHOW_TWISTS } from './show-words.table';

/** An expert's verdict on an item. */
export interface ShowVerdict {
  ex: ShowExpert;
  v: 'real' | 'fake' | 'doubt';
  /** The expert is wrong. */
  misjudge: boolean;
}

const APPEARANCE_INTERVAL_WEEKS = 4;
const BAN_WEEKS = 2;
const GENERAL = '通用';

/** Weeks until the next appearance is possible. */
export function showCooldown(): number {
  const { lastShowDay, day } = game();
  return lastShowDay ? Math.max(0, APPEARANCE_INTERVAL_WEEKS - (day - lastShowDay)) : 0;
}

/** Weeks left of the player's ban. */
export const showBanned = (): number => Math.max(0, (game().showBan || 0) - game().day);

/** The programmes open to the player. Friendship with the director (`bian`) opens all of them. */
export const availableTiers = (): ShowTier[] =>
  SHOW_TIERS.filter(({ rep }) => game().rep >= rep || (game().contacts.bian?.friend ?? 0) >= 1);

/** The programme with this key if it is open to the player, else the most demanding open one. */
export function pickShowTier(key: string): ShowTier {
  const open = availableTiers();
  return open.find((tier) => tier.key === key) ?? (open[open.length - 1] as ShowTier);
}

export const verdictLabel = (v: ShowVerdict['v']): string =>
  v === 'real' ? '真品' : v === 'fake' ? '赝品·当众敲碎' : '存疑·退回';

/** Whether an item may go on stage: unappraised ones, and forgeries. */
export const canAppearOnShow = ({ known, forged }: Item): boolean => !known || !!forged;

/** The chance that an expert is undecided and sends the item back. */
const UNDECIDED_CHANCE = 0.16;

/** Draws the expert's verdict, which may be wrong. */
export function expertVerdict({ cat, authentic }: Item, { eyeBonus }: ShowTier): ShowVerdict {
  const wanted = own(SHOW_SPEC_OF_CAT, cat) ?? GENERAL;
  const pool = SHOW_EXPERTS.filter(({ spec }) => spec === wanted || spec === GENERAL);
  const ex = pickNoRepeat(pool, 'show_expert', 4) as ShowExpert;
  const eye = clamp(ex.eye + eyeBonus + (ex.spec === cat ? 0.08 : 0), 0.55, 0.97);
  const luck = random();
  if (luck < UNDECIDED_CHANCE) return { ex, v: 'doubt', misjudge: false };
  const misjudge = luck < UNDECIDED_CHANCE + (1 - UNDECIDED_CHANCE) * (1 - eye) * (authentic ? 0.85 : 1);
  return { ex, v: authentic === misjudge ? 'fake' : 'real', misjudge };
}

/** The correct verdict. */
export const correctVerdict = ({ authentic }: Item, { ex }: ShowVerdict): ShowVerdict => ({
  ex,
  v: authentic ? 'real' : 'fake',
  misjudge: false,
});

/** The price factor for a valuable item and its traits. */
export function showRarity({ authentic, trueValue, traits }: Item): number {
  if (!authentic) return 1;
  const has = (name: string) => traits.some((trait) => trait.name === name);
  const great = trueValue >= rwG('rarityHi', 50_000) ? 1.5 : trueValue >= rwG('rarityMid', 12_000) ? 1.2 : 1;
  return great + (has('著录有据') ? 0.2 : 0) + (has('带原装锦盒') ? 0.1 : 0);
}

/** Draws up to two small incidents for the stage. */
export function pickTwists(item: Item, verdict: ShowVerdict, tier: ShowTier): string[] {
  const count = chance(0.62) ? (chance(0.45) ? 2 : 1) : 0;
  const pool = SHOW_TWISTS.filter(({ w }) => !w || w(item, verdict, tier));
  return liveShuffle(pool)
    .slice(0, count)
    .map(({ t }) => t);
}

/** Books an appearance and its outcome; its story is kept in `showNarr`. */
export function applyShowOutcome(item: Item, tier: ShowTier, { v }: ShowVerdict): void {
  const record = game();
  record.stats.shown++;
  record.lastShowDay = record.day;
  recordOp('tvShow');
  recordOp('news');
  const told = OUTCOMES[v](item, tier);
  record.showNarr = told.story;
  pushLog('鉴宝节目', `带「${item.name}」上${tier.name}，${told.log}`);
  record.showBuff = 0;
}

interface Told {
  story: string;
  log: string;
}

const OUTCOMES: Readonly<Record<ShowVerdict['v'], (item: Item, tier: ShowTier) => Told>> = {
  real: (item, tier) => (item.authentic ? sellGenuine(item, tier) : sellFake(item, tier)),
  fake: smash,
  doubt: () => ({
    story: '专家拿捏不准，给出"存疑"：不回收也不敲碎，物件原样退回。你倒是借这档节目蹭了把热度。',
    log: '专家存疑，退回。',
  }),
};

const fameFactor = (): number => 1 + 0.003 * repEff();

/** The programme keeps the piece and pays for it. */
function sellToProgramme(item: Item, price: number): void {
  removeItems(game(), new Set([item.id]));
  bookSale(game(), item, price, 'show');
}

function sellGenuine(item: Item, { name, base }: ShowTier): Told {
  const record = game();
  const buff = record.showBuff || 1;
  const rarity = showRarity(item);
  const price = Math.round(item.trueValue * base * record.market * fameFactor() * rarity * buff);
  sellToProgramme(item, price);
  if (rarity >= 1.5) record.stats.showHero++;
  const golden = buff > 1 ? `黄金档×${buff}，` : '';
  const sum = fmtMoney(price);
  return {
    story: `专家拍板：开门真品！栏目组当场以 ${sum} 收购（${name}，${golden}倍率×${base}）。`,
    log: `专家判真，当场回收 ${sum}。`,
  };
}

function sellFake(item: Item, { base }: ShowTier): Told {
  const buff = game().showBuff || 1;
  const price = Math.round(Math.max(Number(item.buy) || 0, 200) * base * fameFactor() * 1.1 * buff);
  sellToProgramme(item, price);
  const log = `赝品竟被专家判真，收下 ${fmtMoney(price)}（事后名誉受损）。`;
  if (item.known) {
    ban();
    return {
      story:
        '你明知是赝品却上台蒙混，专家竟被瞒过，栏目组高价收下！但事后穿帮——你被定性"蓄意行骗"，声望暴跌，遭节目封杀半月。',
      log,
    };
  }
  addRep(game(), -3);
  return {
    story:
      '专家看走了眼，把赝品当真品收了，你白赚 ' +
      `${fmtMoney(price)}。可风声走漏，圈里都笑你"拿假货上台"，声望受损。`,
    log,
  };
}

function smash(item: Item): Told {
  const record = game();
  removeItems(record, new Set([item.id]));
  record.stats.showBust++;
  if (item.authentic) {
    addRep(record, -1);
    return {
      story: '晴天霹雳——专家一锤砸下，你那件真品被误判为赝品，当场碎成几瓣！血本无归，台下唏嘘。',
      log: '真品竟被误判砸碎，损失惨重。',
    };
  }
  if (item.known) ban();
  else addRep(record, -1);
  return {
    story: item.known
      ? '你明知是赝品还敢上台，专家当众砸碎，怒斥你"揣着明白装糊涂"！声望暴跌，遭节目封杀半月。'
      : '专家摇头：假的。一锤子下去，赝品碎了。你本以为捡漏，结果丢人又破财。',
    log: '赝品被砸碎。',
  };
}

/** Bans the player for having brought a known fake. */
function ban(): void {
  const record = game();
  addRep(record, -8);
  record.showBan = record.day + BAN_WEEKS;
  record.stats.showBanCount++;
}
