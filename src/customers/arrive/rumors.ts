// The week's rumour may be a clue. It brings its own seller, recognisable only by name and item, or (kind `black`) an
// item on the black market.
import { chance, pick, pickWeighted, rand } from '../../core/chance';
import { newId } from '../../core/ids';
import { fmtMoney, pay } from '../../core/money';
import { genRumorIntel } from '../../economy/week';
import { recordAcquired } from '../../items/acquire';
import { itemDbByName } from '../../items/catalogue/catalogue';
import { CAT_ART } from '../../items/catalogue/categories.table';
import { RUMOR_ART } from '../../items/catalogue/rumorart.table';
import type { Item, ItemTemplate } from '../../items/item';
import { sealItem } from '../../items/make';
import { fakeBaseOf } from '../../items/price/range';
import { repEff } from '../../items/price/standing';
import { invFull } from '../../items/room';
import { rollTraits, traitMul } from '../../items/traits';
import { SFX } from '../../page/sounds/sfx';
import { lineNoRepeat } from '../../record/no-repeat';
import { isRecord, own } from '../../record/shape';
import { game } from '../../record/state';
import type { Stats } from '../../record/stats.table';
import { CUST_TELL_LINES, CUSTOMER_TELLS_V183, QUIRKS } from '../bargain/manner.table';
import type { RumorIntel } from '../fields';
import type { RumorClue } from '../late/clues.table';
import { adaptPronouns } from '../pronouns';
import { texts } from '../texts';
import { PORTRAIT_SEX } from './identity.table';
import { offeredItem } from './offered-item';
import { pickPortrait, pickSellerName } from './people';
import { custTitleOf, genStory } from './presentation';
import { newSeller } from './seller';

const KINDS = ['person', 'person', 'person', 'goods', 'goods', 'black', 'trap'] as const;
const TRIES = 6;
/** Up to this week, every week has a clue. */
const EARLY_WEEKS = 8;

/** The clue with this id, or null. */
export const rumorEntry = (id: string | undefined): RumorClue | null =>
  texts?.RUMOR_INTEL.find((clue) => clue.id === id) ?? null;

/** Increments a counter for rumours in `stats`. */
export function bumpRumorCount(key: keyof Stats, n = 1): void {
  const { stats } = game();
  stats[key] = (Number(stats[key]) || 0) + n;
}

function rollWeeklyClue(): void {
  const record = game();
  // The clues are part of `texts`, which may not be loaded yet.
  if (!texts) return;
  const { day, rumorIntelLast: last = {} } = record;
  const since = day - (last.week ?? 0);
  if (day > EARLY_WEEKS && since <= 5 && chance(0.6)) return;
  if (!isRecord(record.rumorIntelUsed)) record.rumorIntelUsed = {};
  const clue = nextClue(day > EARLY_WEEKS ? last.kind : undefined, since);
  if (!clue) return;
  const { id, kind, text } = clue;
  record.rumorIntelUsed[id] = true;
  record.rumorIntelLast = { kind, week: day };
  record.rumorIntel = { week: day, id, kind, injected: false, resolved: false };
  record.stats.rumorRead = (record.stats.rumorRead || 0) + 1;
  record.rumor = text;
}

/**
 * Picks a clue that wasn't used yet. Clues of the same kind keep a minimum distance in weeks. If none is found in a few
 * tries, all clues count as unused again, and a `person` clue is picked.
 */
function nextClue(lastKind: string | undefined, since: number): RumorClue | undefined {
  const record = game();
  const { RUMOR_INTEL, RUMOR_KIND_GAP } = texts;
  for (let n = 0; n < TRIES; n++) {
    const kind = pick(KINDS) ?? 'person';
    if (kind === lastKind && since < RUMOR_KIND_GAP[kind]) continue;
    const found = pick(RUMOR_INTEL.filter((clue) => clue.kind === kind && !record.rumorIntelUsed?.[clue.id]));
    if (found) return found;
  }
  record.rumorIntelUsed = {};
  return pick(RUMOR_INTEL.filter(({ kind }) => kind === 'person'));
}

const ERAS = ['民国', '清'];

/** The catalogue's template for an item, or a new one if the item isn't in the catalogue. */
const templateOf = (
  name: string,
  cat = '杂项',
  [minV, maxV]: readonly [number, number] = [500, 5000],
  fakeBase: readonly [number, number] = [50, 300],
  art?: string,
): ItemTemplate =>
  itemDbByName(name) ?? {
    name,
    cat,
    minV,
    maxV,
    fakeBase,
    era: ERAS,
    jade: false,
    art: art || own(RUMOR_ART, name) || own(CAT_ART, cat) || '',
  };

interface Worth {
  authentic: boolean;
  /** The item's value, and what it would be worth if the seller's claim were true. */
  value: number;
  claimed: number;
  psych: number;
  ask: number;
}

/** Price of a batch. Searching the batch costs the same again. */
const batchCost = ({ cost = 50 }: RumorClue): number => cost;

/** Value and prices of a clue's item. */
function worthOf(clue: RumorClue, template: ItemTemplate, mul: number): Worth {
  const { kind, authPct = 0.5, pm, vauth = [template.minV, template.maxV] } = clue;
  const authentic = kind !== 'trap' && chance(authPct);
  if (kind === 'goods') {
    const cost = batchCost(clue);
    const ask = Math.round(cost * rand(1, 1.15));
    return { authentic, value: cost, claimed: cost, psych: cost, ask };
  }
  const genuine = Math.round(rand(...vauth) * mul);
  const value = authentic ? genuine : Math.round(rand(...fakeBaseOf(template)) * mul);
  if (kind === 'trap') {
    const claimed = Math.round(rand(8000, 70_000) * (1 + repEff() * 0.005));
    return { authentic, value, claimed, psych: value, ask: Math.round(claimed * rand(0.9, 1.1)) };
  }
  const base = authentic ? genuine : Math.round(rand(...vauth) * 0.4);
  const bottom = Math.max(20, Math.round(base * (pm?.[0] ?? 0.35)));
  const psych = authentic ? Math.max(20, Math.round(bottom * rand(0.82, 0.95))) : bottom;
  const claimed = authentic ? genuine : Math.round(rand(...vauth) * 0.5);
  return { authentic, value, claimed, psych, ask: Math.round(bottom * rand(1.05, 1.28)) };
}

function storyOf({ kind }: RumorClue, item: Item, face: string): string {
  if (kind === 'trap') return genStory(item, face, true);
  return kind === 'goods'
    ? `他一进门就报了来意：「${item.name}这样的，我那儿还有一批，论堆给您，您看能收多少？」`
    : `他进门也不寒暄，把${item.name}往柜台上一搁：「您给瞧瞧，值多少？」`;
}

/** Brings the seller of the active clue to the counter. Returns false if the clue no longer exists or has no seller. */
export function genRumorCustomer({ id }: RumorIntel): boolean {
  const clue = rumorEntry(id);
  if (!clue || clue.kind === 'black') return false;
  const { kind, cat, vauth, art, who, face = '行家客', risky = false } = clue;
  const portrait = clue.portrait ? `assets/cust_${clue.portrait}.webp` : pickPortrait('M');
  const sex = PORTRAIT_SEX[portrait] ?? 'M';
  const template = templateOf(clue.item, cat, vauth, undefined, art);
  const traits = rollTraits();
  const { authentic, value, claimed, psych, ask } = worthOf(clue, template, traitMul(traits));
  const cond = rand(0.92, 1);
  const made = { authentic, era: pick(template.era) ?? '清', cond, traits };
  const item = offeredItem(template, Math.round(value * cond), Math.round(claimed * cond), made);
  const trap = kind === 'trap';
  const told = (text: string | null) => adaptPronouns({ sex }, text ?? '');
  const record = game();
  record.seen[item.name] = true;
  record.customer = newSeller({
    name: who ?? pickSellerName(),
    sex,
    portrait,
    arch: face,
    custTitle: told(custTitleOf(face)),
    story: told(storyOf(clue, item, face)),
    tell: told(lineNoRepeat([...CUST_TELL_LINES, ...CUSTOMER_TELLS_V183], 'custTell', 12)),
    quirk: told(lineNoRepeat(QUIRKS, 'quirk', 10)),
    rumorId: id,
    trap,
    scammer: trap,
    risky,
    item,
    psych,
    ask,
    patience: 90,
  });
  SFX.customerIn();
  return true;
}

/** Searches a batch that was just bought, which costs its price again. Returns a text with the result. */
export function rumorGoodsReward(clue: RumorClue): string {
  const record = game();
  const cost = batchCost(clue);
  if (record.cash < cost) return `\n\n（现金不足 ${fmtMoney(cost)}，没能顺藤摸瓜翻检开宝）`;
  if (invFull()) return '\n\n（仓库已满，没能翻检开宝）';
  const prize = pickWeighted(clue.opens ?? [], ({ pct }) => pct);
  if (!prize) return '';
  pay(record, cost);
  const { name, cat, v } = prize;
  const template = templateOf(name, cat, v, v);
  const traits = rollTraits();
  const worth = Math.round(rand(...v) * traitMul(traits));
  const item = sealItem<Item>({
    id: newId('it'),
    name: template.name,
    cat: template.cat,
    type: { ...template },
    authentic: true,
    trueValue: worth,
    genuineValue: worth,
    era: pick(template.era) ?? '清',
    buy: cost,
    known: false,
    econV2: true,
    cond: rand(0.8, 1),
    risky: false,
    traits,
  });
  record.inv.push(item);
  recordAcquired(record, item);
  if (name === '名人信札') bumpRumorCount('blindBox');
  return `\n\n顺藤摸瓜翻出了「${item.name}」，估值约 ${fmtMoney(worth)}。`;
}

/** Adds the clues to the weekly rumour roll. */
export const registerRumorClues = (): void => genRumorIntel.extend(() => rollClueSafely);

/** If drawing a clue fails, the week keeps its ordinary rumour. */
function rollClueSafely(): void {
  try {
    rollWeeklyClue();
  } catch (error) {
    console.error('[传闻]', error);
    game().rumorIntel = null;
  }
}
