import { attempt } from '../../core/attempt';
import { rand } from '../../core/chance';
import { fmtMoney } from '../../core/money';
import { recordAcquired } from '../../items/acquire';
import { ITEM_DB_NONXS } from '../../items/catalogue/catalogue';
import { itemImg } from '../../items/catalogue/picture';
import type { Item, ItemTemplate } from '../../items/item';
import { makeItem, perfectDims, revealItem } from '../../items/make';
import { netWorth, withCachedNetWorth } from '../../items/price/net-worth';
import { baseRangeFor } from '../../items/price/range';
import { isRealWorld, rw257Mid } from '../../money/realworld';
import type { AdResult } from '../../page/ads';
import { feedbackModal } from '../../page/feedback';
import { Casket } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { pickNoRepeat } from '../../record/no-repeat';
import { progressChecks } from '../../record/progress';
import { game, state } from '../../record/state';
import { checkMilestoneTreasure } from '../../story/milestones';

/** Treasures that are never given as a thank-you gift. */
export const SPONSOR_RELIC_NAMES: readonly string[] = [
  '华佗青囊书',
  '兰亭集序',
  '秦十二金人',
  '九龙宝剑',
  '北京人头盖骨',
  '传国玉玺',
  '华夏九鼎',
  '鎏金·金粟宝幢',
  '青铜·辟邪镇',
  '越窑·涤尘秘色盏',
  '鎏金·岁月漏',
  '千手·观世音像',
];

const GIFTS = ITEM_DB_NONXS.filter(({ name }) => !SPONSOR_RELIC_NAMES.includes(name));

/** The budget for a week's first gift: its minimum in each economy, and its share of the player's net worth. */
const MIN_GIFT_BUDGET = { regular: 3000, real: 600 };
const GIFT_NET_WORTH_SHARE = 0.005;

/** The budget for the next gift; each further one of the week is smaller. */
function giftBudget(): number {
  const record = game();
  const least = isRealWorld() ? MIN_GIFT_BUDGET.real : MIN_GIFT_BUDGET.regular;
  return Math.max(least, netWorth(record) * GIFT_NET_WORTH_SHARE) / (1 + (record.sponsorToday || 0));
}

function averageTemplateValue(row: ItemTemplate): number {
  if (isRealWorld()) return rw257Mid(row);
  const [low, high] = baseRangeFor(row);
  return (low + high) / 2;
}

/** The templates within a budget; at least the cheapest one. */
function giftPool(budget: number): ItemTemplate[] {
  const rows = withCachedNetWorth(() => GIFTS.map((row) => ({ row, middle: averageTemplateValue(row) })));
  const pool = rows.filter(({ middle }) => middle <= budget * 0.6);
  const cheapest = rows.reduce((least, next) => (next.middle < least.middle ? next : least));
  return (pool.length ? pool : [cheapest]).map(({ row }) => row);
}

/** Creates the gift: genuine, flawless and appraised. It isn't in the warehouse yet. */
function makeGift(budget: number): Item | null {
  const row = pickNoRepeat(giftPool(budget), 'item', 12);
  if (!row) return null;
  const item = revealItem(perfectDims(makeItem(row, { authentic: true })));
  Object.assign(item, { relic: false, source: '赞助答谢' });
  if (isRealWorld()) {
    item.fixedSell = Math.round(budget * rand(0.7, 1));
    item.auctionCap = Math.round(item.fixedSell * 1.2);
  }
  return item;
}

/** Ids of the rewards that have already been given. */
const givenRewardIds = new Set<string>();

/** Gives the thank-you gift for a completed video: only once, and only in the game that requested it. */
export function onSponsorReward(ok: boolean, result: AdResult): void {
  if (!ok || !result.completed || result.placement !== 'sponsor') return;
  if (result.owner !== state || givenRewardIds.has(result.rewardId)) return;
  givenRewardIds.add(result.rewardId);
  const record = game();
  const item = attempt('赞助谢礼', () => makeGift(giftBudget()));
  record.sponsorCount = (record.sponsorCount || 0) + 1;
  record.sponsorToday = (record.sponsorToday || 0) + 1;
  if (item) {
    record.inv.push(item);
    attempt('谢礼登记', () => recordAcquired(record, item));
    record.stats.buys++;
    record.stats.buysAuthentic++;
    pushLog('赞助', `收到答谢「${item.name}」`);
    SFX.gain();
  }
  settled();
  if (item) thank(item);
  else toast('多谢赞助。这回没找着合适的谢礼，勋章给您记上了');
  progressChecks();
  checkMilestoneTreasure(600);
}

const thank = (item: Item): void =>
  feedbackModal(
    '多谢赞助',
    <div class="thanks">
      <Casket src={itemImg(item)} alt={item.name} />
      <b>{item.name}</b>
      <span>
        {item.era} · {item.cat}
        {item.fixedSell ? ` · 约值 ${fmtMoney(item.fixedSell)}` : ''}
      </span>
      <p class="phrases">真品，八项都验过，没有毛病。已经放进仓库了。</p>
    </div>,
    '收下',
  );
