import { isRealWorld } from '../money/realworld';
import { toast } from '../page/toast';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { book } from './book';

/** Tells the first due story beat that is still untold, in the journal and a toast. One per call. */
export function checkStory(): void {
  const record = game();
  if (record.ending) return;
  const beat = book?.STORY_BEATS.find(({ id, cond }) => !record.storyFlags[id] && cond(record));
  if (!beat) return;
  record.storyFlags[beat.id] = true;
  const { title, text } = (isRealWorld() && beat.real) || beat;
  pushLog('剧情', `【${title}】${typeof text === 'string' ? text : text(record)}`);
  toast(`📖 剧情 · ${title}`);
}
