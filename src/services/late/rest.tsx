import { now, today } from '../../core/clock';
import { storage } from '../../host/storage';
import { canPlayVideos } from '../../page/ads';
import { breakTick } from '../../page/break';
import { hideOverlay, overlayInFront, showOverlay } from '../../page/overlay';
import { Button, Panel } from '../../page/parts';
import { state } from '../../record/state';
import { sponsorConfirm } from './sponsor';

const MINUTE = 60_000;

/** Reminders to take a break, by the time played on one day. */
const STAGES = [
  { after: 60 * MINUTE, text: '开门一个钟头了。起来走两步，喝口水，货不会跑。' },
  { after: 120 * MINUTE, text: '今天坐了两个钟头。往窗外远处看看，让眼睛歇会儿。' },
  { after: 180 * MINUTE, text: '今天玩了三个钟头。账都记好了，明天再开门也不迟。' },
];

const REST_TICK_MS = 10_000;
/** The maximum time counted between two ticks: while the phone slept, nobody played. */
const MAX_COUNTED_MS = 30_000;

const KEYS = { played: 'kx_playMs_', stage: 'kx_break_stage_', enough: 'kx_break_noAd_' };

let last = 0;
let day = '';

/** Whether an overlay is open; a reminder waits until none is. */
export const _breakOtherModalOpen = (): boolean => !!overlayInFront();

/** Starts a new day and removes the stored values of earlier ones. */
function beginDay(): void {
  day = today();
  const old = (key: string) =>
    Object.values(KEYS).some((start) => key.startsWith(start)) && !key.endsWith(day);
  for (const key of storage.keys().filter(old)) storage.remove(key);
}

const read = (key: string): number => Number(storage.read(key + day)) || 0;

function keep(key: string, value: number): void {
  try {
    storage.write(key + day, String(value));
  } catch {
    // If the storage is full, the next reminder comes later; nothing else is lost.
  }
}

/** Adds to the time played today and shows the next reminder when it is due. */
export function restTick(): void {
  const passed = Math.max(0, Math.min(MAX_COUNTED_MS, now() - last));
  last = now();
  if (day !== today()) beginDay();
  if (!state || document.visibilityState === 'hidden') return;
  const played = read(KEYS.played) + passed;
  keep(KEYS.played, played);
  const stage = read(KEYS.stage);
  const next = STAGES[stage];
  const medalToday = state.gratitudeDate === day && !!state.gratitudeDay;
  if (!next || read(KEYS.enough) || medalToday) return;
  if (played < next.after || _breakOtherModalOpen()) return;
  keep(KEYS.stage, stage + 1);
  remind(next.text);
}

export const closeBreakModal = (): void => hideOverlay('breakOverlay');

function remind(text: string): void {
  const enough = () => {
    keep(KEYS.enough, 1);
    closeBreakModal();
  };
  const sponsor = () => {
    closeBreakModal();
    sponsorConfirm();
  };
  const page = () => (
    <Panel
      title="歇一会儿"
      foot={
        <div class="sp-btns btn-row">
          <Button kind={canPlayVideos() ? 'paper' : 'primary'} onClick={enough}>
            关闭
          </Button>
          {canPlayVideos() && (
            <Button kind="primary" onClick={sponsor}>
              赞助 ❤
            </Button>
          )}
        </div>
      }
    >
      <p class="sponsor-word phrases">{text}</p>
      <p class="tip">点「关闭」，今天不再提醒。</p>
    </Panel>
  );
  // A tap beside the dialog only closes it; the button turns the reminders off for today.
  showOverlay('breakOverlay', page, closeBreakModal);
}

/** Starts the timer of the reminders. */
export function startBreakReminders(): void {
  last = now();
  breakTick.extend(() => restTick);
  setInterval(breakTick, REST_TICK_MS);
}
