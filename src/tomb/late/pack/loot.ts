// Creates the finds of the tombs and moves them into the warehouse.

import { marketBaseOf, marketFakeOf } from '../../../channels/bazaar-prices';
import { attempt } from '../../../core/attempt';
import { chance, pick, rand, randInt } from '../../../core/chance';
import { now } from '../../../core/clock';
import { idTime } from '../../../core/ids';
import { recordAcquired } from '../../../items/acquire';
import { makeTreasure, tierRollValue } from '../../../items/catalogue/one-of-a-kind';
import { initDims } from '../../../items/condition';
import type { Item, ItemTemplate } from '../../../items/item';
import { pickItemEra, sealItem } from '../../../items/make';
import { relicValueMul } from '../../../items/price/range';
import { invFull } from '../../../items/room';
import { rw257Price } from '../../../money/realworld';
import { toast } from '../../../page/toast';
import { settled } from '../../../record/changed';
import { game } from '../../../record/state';
import type { TombLoot, TombRun, TombState } from '../../fields';
import { prepareTombLoot } from '../../finds';
import { TOMB_RELICS, tombRelic } from '../../relics';
import type { RgRelicDef } from '../../relics.table';
import type { TombDef } from '../../tombs.table';
import { log } from '../record';
import type { TierId } from '../rings/rings.table';

const RARE = '稀世珍宝';
const GENUINE_FIND_CHANCE = 0.58;
/** Purchase price and value as a fake, as a fraction of a find's worth. */
const COST_SHARE = 0.12;
const MAX_STORED_ITEMS = 999;

/** Labels of a find before appraisal, by number of good signs. */
const LABELS = [
  ['来历不明碎件', '旧坑残饰', '无款铜片', '残损骨饰'],
  ['风化铜钱串', '旧墓残佩', '残卷封泥', '无款瓦当', '漆木牌饰'],
  ['兽纹铜饰', '残损玉件', '无铭金片', '青瓷小件', '嵌绿松石扣'],
  ['封泥铜器', '无款玉璧', '错金青铜面', '秘藏漆盒', '鎏金兽首残件'],
] as const;
export const GRADES = ['残件疑物', '普通疑物', '上等疑物', '重器疑云'] as const;
const CHANCES = [0.15, 0.25, 0.44, 0.62] as const;

export interface Signs {
  good: number;
  bad: number;
  tiers?: readonly TierId[];
}

/** Draws whether three signs bring a find, and which. With `extra` there always is one. */
export function artifactFor(t: TombDef, { good, bad, tiers = [] }: Signs, extra = false): TombLoot | null {
  if (!extra && !chance(good || !bad ? CHANCES[good] : 0)) return null;
  const label = pick(LABELS[good]) as string;
  return prepareTombLoot<TombLoot>({
    name: label,
    detail: label,
    grade: extra ? '异象所得' : GRADES[good],
    tomb: t.name,
    time: now(),
    tiers: tiers.join(''),
    source: extra ? '墓中异象' : '三盘寻宝',
    unknown: true,
    risky: true,
  });
}

/** Returns the find for a relic; `key` is its row in TOMB_RELICS. */
export const relicLoot = (
  t: TombDef,
  { name, sub }: { name: string; sub: string },
  key: string,
  tiers: string,
  source: string,
): TombLoot => ({
  name,
  detail: sub,
  grade: RARE,
  tomb: t.name,
  time: now(),
  tiers,
  source,
  relic: true,
  relicKey: key,
});

/** Like `relicLoot`, for a relic of an expedition. It comes home in any case. */
export const rgRelicLoot = (t: TombDef, relic: RgRelicDef, tiers: string, source: string): TombLoot => ({
  ...relicLoot(t, relic, `rg:${relic.name}`, tiers, source),
  rgRelic: relic,
  escorted: true,
});

/** Creates the item for an ordinary find, not yet appraised. */
function makeWarehouseItem(loot: TombLoot): Item {
  const type = prepareTombLoot(loot).warehouseType as ItemTemplate;
  const authentic = chance(GENUINE_FIND_CHANCE);
  const cond = rand(0.62, 0.93);
  const budget = Math.round(Number(loot.rgBudget) || 0);
  const worth = budget > 0 ? budget : marketBaseOf(type);
  const share = Math.round(worth * COST_SHARE);
  const fakeValue = budget > 0 ? Math.max(25, share) : marketFakeOf(type, cond);
  return sealItem<Item>({
    id: `tomb-${idTime()}-${randInt(0, 99_998)}`,
    name: type.name,
    cat: type.cat || '杂项',
    authentic,
    trueValue: authentic ? worth : 0,
    genuineValue: worth,
    fakeValue,
    actualPrice: fakeValue,
    buy: Math.max(50, share),
    known: false,
    type: { ...type },
    era: (authentic ? pickItemEra(type) : pick(type.era)) || '不详',
    cond,
    risky: true,
    traits: [],
    tombLoot: true,
    tombDetail: loot.detail,
    tombGrade: loot.grade,
    tombName: loot.tomb,
    ...(loot.tombOriginalLabel && { tombOriginalLabel: loot.tombOriginalLabel }),
    ...(budget > 0 && { rgPriced: true, rgTier: loot.rgTier }),
    source: '暗门·盗墓',
    dims: initDims(),
    clueUsed: {},
    tags: [],
  });
}

/** Creates the item for a relic: flawless, but not yet appraised. */
function makeRelicItem({ name, tomb, relicKey, rgRelic }: TombLoot): Item {
  const row = TOMB_RELICS[relicKey ?? ''] ??
    (rgRelic && tombRelic(rgRelic)) ?? {
      name: name || RARE,
      sub: '镇墓稀宝',
      value: 10_000_000,
      era: '传世',
      img: '',
      cat: '杂项',
    };
  const worth = Math.round(rw257Price(tierRollValue(row.value)) * relicValueMul());
  return makeTreasure(
    { ...row, cat: row.cat || '杂项', era: row.era || '传世', sub: row.sub || '镇墓稀宝' },
    {
      id: `relic-${relicKey || 'x'}-${idTime()}`,
      known: false,
      tombLoot: true,
      tombGrade: RARE,
      tombName: tomb || '',
      source: '暗门·盗墓·稀世珍宝',
      art: row.img,
      tags: [RARE, '盗墓限定'],
    },
    () => worth,
  );
}

/** Moves a find from its list into the warehouse. If there is no room or creating the item fails, it stays. */
export function addToWarehouse(s: TombState, finds: TombLoot[], loot: TombLoot): Item | null {
  const record = game();
  if (!Array.isArray(record.inv)) record.inv = [];
  if (invFull() || record.inv.length >= MAX_STORED_ITEMS) return null;
  const item = attempt('古物入库', () => (loot.relic ? makeRelicItem(loot) : makeWarehouseItem(loot)));
  if (!item) return null;
  record.inv.push(item);
  finds.splice(finds.indexOf(loot), 1);
  s.vault.unshift({ ...loot, stored: true, warehouseId: item.id, time: now() });
  // The player paid nothing for it.
  attempt('古物入账', () => recordAcquired(record, item, 0));
  return item;
}

/** Brings home the waiting finds, then those of a classic run. Finds without room keep waiting. */
export function depositLoot(
  s: TombState,
  run: TombRun | null,
  reason: string,
): { added: number; left: number; reason: string } {
  if (run) s.pending.push(...run.bag.splice(0));
  const home = [...s.pending].flatMap((loot) => addToWarehouse(s, s.pending, loot) ?? []);
  const added = home.length;
  const left = s.pending.length;
  if (run) {
    run.deposited += added;
    run.pending = left;
  }
  const relics = home.filter(({ relic }) => relic).map(({ name }) => name);
  if (added) log(`撤出 ${added} 件未鉴定古董，已入主仓库。`);
  // The clue map shows its own messages.
  if (!reason.startsWith('寻龙图')) {
    if (left) toast(`仓库已满：${left} 件古董留在暗门待入库。`);
    else if (relics.length) toast(`✨ 稀世珍宝「${relics.join('」「')}」已入主仓库！盗墓镇藏，已封存入库。`);
    else if (added) toast(`已带货撤离：${added} 件未鉴定古董入库。`);
  }
  settled();
  return { added, left, reason };
}
