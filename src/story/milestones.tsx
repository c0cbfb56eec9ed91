import { attempt } from '../core/attempt';
import { now } from '../core/clock';
import { recordAcquired } from '../items/acquire';
import { makeTreasure, tierRollValue } from '../items/catalogue/one-of-a-kind';
import type { Item } from '../items/item';
import { relicValueMul } from '../items/price/range';
import { invFull } from '../items/room';
import { charityTotal } from '../money/charity';
import { isRealWorld, rw257Price, rwG } from '../money/realworld';
import { FX } from '../page/effects/fx';
import { feedbackModal } from '../page/feedback';
import { lastTap } from '../page/last-tap';
import { Casket } from '../page/parts';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { save } from '../record/save';
import { game, state } from '../record/state';
import { MILESTONE_RELICS, type MilestoneId, type MilestoneRelicDef } from './milestones.table';

/** The condition of each milestone. */
export const MILESTONE_CHECK: Readonly<Record<MilestoneId, () => boolean>> = {
  charity: () => charityTotal() > rwG('charityRelic', 10_000_000_000),
  smashFake: () => game().stats.smashedFake >= 100,
  smashForged: () => game().stats.smashedForged >= 50,
  week300: () => game().day >= 300,
  sponsor50: () => (game().sponsorCount ?? 0) >= 50,
};

/**
 * Grants the treasure of every reached milestone. If the warehouse is full, one treasure waits for space and no others
 * are granted until then. `delay` (ms) lets the dialog of the player's own action come first.
 */
export function checkMilestoneTreasure(delay = 0): void {
  const record = game();
  if (record.ending) return;
  const waiting = record.pendingMilestone;
  if (waiting && !invFull()) {
    record.pendingMilestone = null;
    store(waiting.item, waiting.rel ?? MILESTONE_RELICS[waiting.key as MilestoneId], delay);
  }
  for (const key of Object.keys(MILESTONE_RELICS) as MilestoneId[]) {
    if (record.milestoneRelics[key] || !attempt('里程碑', MILESTONE_CHECK[key])) continue;
    const full = invFull();
    if (full && record.pendingMilestone) return;
    record.milestoneRelics[key] = true;
    const rel = MILESTONE_RELICS[key];
    const item = makeMilestoneRelic(key);
    if (full) {
      record.pendingMilestone = { key, rel, item };
      toast('仓库已满，稀世珍宝先由老友代管，腾出空位后自动入藏！');
      save();
    } else store(item, rel, delay);
  }
}

function store(item: Item, rel: MilestoneRelicDef, delay: number): void {
  const record = game();
  record.inv.push(item);
  attempt('珍宝登记', () => recordAcquired(record, item));
  settled();
  showMilestoneStory(rel, delay);
}

/** Creates a milestone's treasure without storing it anywhere. */
export function makeMilestoneRelic(key: MilestoneId): Item {
  const row = MILESTONE_RELICS[key];
  const worth = Math.round(rw257Price(tierRollValue(row.value)) * relicValueMul());
  const origin = {
    id: `ms-${key}-${now()}`,
    tombGrade: '稀世珍宝',
    source: `里程碑·${row.sub}`,
    tags: ['稀世珍宝', '里程碑限定'],
  };
  return makeTreasure(row, origin, () => worth);
}

function showMilestoneStory({ name, story, slogan, img }: MilestoneRelicDef, delay: number): void {
  const teller = state;
  const tell = () => {
    if (teller !== state) return;
    SFX.jackpot();
    FX.celebrate({ big: true });
    // Makes results queue up, so that several treasures and any open dialog are shown one after another.
    lastTap.at = 0;
    feedbackModal(
      `✨ 稀世珍宝 · ${name}`,
      <div class="milestone">
        <Casket src={img} />
        {(isRealWorld() ? story.replace('一百亿', '五百万') : story).split('\n').map((line) => (
          <p>{line}</p>
        ))}
        <b class="bad phrases">
          「{name}」入藏。{slogan}
        </b>
      </div>,
      '收下',
    );
    pushLog('稀世', `✨ 里程碑达成，稀世珍宝「${name}」入藏！`);
  };
  if (delay) setTimeout(tell, delay);
  else tell();
}
