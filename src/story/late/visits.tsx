// Dialogs that come weeks later: after-sale stories, and praise for jades on display.

import { pick, randInt } from '../../core/chance';
import { CAT_ART } from '../../items/catalogue/categories.table';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { SFX } from '../../page/sounds/sfx';
import { showStory } from '../../page/story-modal';
import { pushLog } from '../../record/journal';
import { save } from '../../record/save';
import { own } from '../../record/shape';
import { game } from '../../record/state';
import type { FollowupEntry } from '../fields';
import { FOLLOWUP_STORIES, type FollowupStory } from './followups.table';
import { JADE_PRAISE } from './praise.table';

const FALLBACK_ART = CAT_ART.杂项;

/** The next story of a category. Each category cycles from a random start, so that no story repeats early. */
export function pickFollowupStory(cat: string, cursor: Record<string, number>): FollowupStory {
  const pool = own(FOLLOWUP_STORIES, cat) ?? (FOLLOWUP_STORIES.通用 as readonly FollowupStory[]);
  const at = (cursor[cat] ?? randInt(0, pool.length - 1)) % pool.length;
  cursor[cat] = at + 1;
  return pool[at] as FollowupStory;
}

/** Shows the after-sale story of a sold item. */
export function showStoryFollowup({ name, cat }: FollowupEntry): void {
  const record = game();
  record.storyCursor ??= {};
  const { t, b } = pickFollowupStory(cat, record.storyCursor);
  showStory({
    art: own(CAT_ART, cat) ?? FALLBACK_ART,
    tag: `关于「${name}」`,
    title: t,
    body: <p>{b}</p>,
    label: '收下这段故事',
  });
  SFX.coin();
}

/** Picks a praise text not used in this round. After the last one, a new round begins. */
export function pickJadePraise(used: readonly number[]) {
  const all = JADE_PRAISE.map((_, idx) => idx);
  const left = all.filter((idx) => !used.includes(idx));
  const idx = pick(left.length ? left : all) as number;
  return { idx, line: JADE_PRAISE[idx] as (typeof JADE_PRAISE)[number], reset: !left.length };
}

/** Shows an important visitor who praises a jade that the player carved. */
export function showJadePraise(item: Item): void {
  const record = game();
  const { idx, line, reset } = pickJadePraise(record.jadePraiseUsed ?? []);
  record.jadePraiseUsed = reset ? [idx] : [...(record.jadePraiseUsed ?? []), idx];
  const name = item.name || '未名玉器';
  const { t, who, b } = line;
  Object.assign(item, { praiseDone: true, praiseAt: record.day, praiseWho: who });
  showStory({
    art: itemImg(item) || FALLBACK_ART,
    tag: `贵客登门 · 点评「${name}」`,
    title: t.split('{name}').join(name),
    body: (
      <>
        <p class="visitor">来人身份 · {who}</p>
        <p>{b.split('{name}').flatMap((part, i) => (i ? [<b class="bad">{name}</b>, part] : [part]))}</p>
      </>
    ),
    label: '收下这份赞誉',
  });
  SFX.coin();
  pushLog('贵客', `${who}专程登门，看罢「${name}」赞不绝口（第 ${record.day} 周）。`);
  save();
}
