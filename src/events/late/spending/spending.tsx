import { attempt } from '../../../core/attempt';
import { chance } from '../../../core/chance';
import { pay } from '../../../core/money';
import { netWorth } from '../../../items/price/net-worth';
import { addRep } from '../../../items/price/reputation';
import { isRealWorld, rwEventGate, rwG } from '../../../money/realworld';
import { plainText, RichText } from '../../../page/parts';
import { pushLog } from '../../../record/journal';
import { pickNoRepeat } from '../../../record/no-repeat';
import { type GameState, game, state } from '../../../record/state';
import type { RichChoice, RichEvent } from '../../rich-events';
import { cashShortageNote } from '../../short-of';
import { endEvent, eventMayCome, offerEvent, showScene } from '../../weekly-event';
import { rw259ChoiceText, rw259SyncPendingEvents } from '../event-money';
import { RW_EVENTS } from '../everyday';
import { scamAttr } from '../scams/scam-run';
import { fillShowOffTexts, RICH_EVENTS } from './show-off';

const RICH_EVENT_INTERVAL = 8;
const REAL_WORLD_INTERVAL = 3;
const EVERYDAY_EVENT_CHANCE = 0.7;
const MAX_REMEMBERED_EVENTS = 3000;

/** May trigger a show-off event, or in the real-world economy an everyday one. A highlight skips the interval. */
export function maybeTriggerRichEvent(): void {
  if (!eventMayCome('pendingRichEvent')) return;
  const record = game();
  if (netWorth(record) < rwEventGate()) return;
  const beat = record.pendingRichBeat;
  record.pendingRichBeat = null;
  const interval = isRealWorld() ? REAL_WORLD_INTERVAL : RICH_EVENT_INTERVAL;
  if (!beat && record.day - (record.lastRichEventDay ?? 0) < interval) return;
  const event = pickRichEvent(beat);
  if (event) offerEvent('pendingRichEvent', event);
}

/** Draws a random event, if possible one for this highlight. */
export function pickRichEvent(kind?: string | null): RichEvent | null {
  const themed = kind ? RICH_EVENTS().filter(({ beat }) => beat === kind) : [];
  if (isRealWorld() && !themed.length && chance(EVERYDAY_EVENT_CHANCE)) {
    return pickNoRepeat(RW_EVENTS, 'rwevt', RW_EVENTS.length - 1);
  }
  const pool = themed.length ? themed : RICH_EVENTS();
  const event = pickNoRepeat(pool, 'richevt', Math.min(MAX_REMEMBERED_EVENTS, pool.length - 1));
  if (event) fillShowOffTexts(event);
  return event;
}

/** The pending event, replaced by the current row of its table. */
function waiting(): { event: RichEvent; street: boolean } | null {
  if (!state?.pendingRichEvent) return null;
  rw259SyncPendingEvents();
  const event = state.pendingRichEvent as RichEvent;
  const showOff = RICH_EVENTS().includes(event);
  if (showOff) fillShowOffTexts(event);
  const row = !showOff && RW_EVENTS.find(({ title }) => title === event.title);
  if (row) state.pendingRichEvent = row;
  return { event: row || event, street: !!row };
}

/** Shows the pending event. */
export function showRichEvent(): void {
  const pending = waiting();
  if (!pending) return;
  const { event, street } = pending;
  const { title, desc, face, scene, choices = [] } = event;
  showScene(
    {
      sign: face ? undefined : street ? '🏮' : '💰',
      title,
      desc,
      view: face ?? scene ?? 'assets/rw_street.webp',
      guest: !!face,
      note: street ? undefined : SHOW_OFF_NOTE,
      choices: choices.map(({ label, cost = 0 }) => ({
        text: rw259ChoiceText(label, cost) + cashShortageNote(cost),
      })),
    },
    resolveRichEvent,
  );
}

/** Shown with every show-off event, so that nobody looks for the piece in the warehouse or expects to sell it. */
const SHOW_OFF_NOTE = '在这儿买下的留着撑门面，不进仓库，也不再出手。';

const SKIPPED = [
  '你没接话，场子静了一瞬——后来才听说，那件稀世当场被旁人拿下了。不过你本就不缺这一件。',
  '你端着茶，不咸不淡。有些场面，不接茬也是一种姿态。',
] as const;

/** Answers the pending event with its i-th choice. */
export function resolveRichEvent(i: number): void {
  const pending = waiting();
  const choice = pending?.event.choices?.[i];
  if (!pending || !choice) return;
  const { event, street } = pending;
  const { tier = 'mid' } = choice;
  const skipped = tier === 'skip' && !street && !choice.street;
  const text = skipped ? SKIPPED[chance(0.18) ? 0 : 1] : settle(choice, street);
  attempt('露脸', () => gainRecognition(event.title, tier));
  endEvent('pendingRichEvent', {
    heading: `💰 ${event.title}`,
    log: plainText(text),
    body: (
      <>
        <RichText text={text || '你做出了选择。'} />
        {!street && tier !== 'skip' && (
          <p>
            <b>声望 {game().rep}（露脸名动一方）</b>
          </p>
        )}
      </>
    ),
  });
}

/** Pays for a choice and returns its result text, in the real-world economy with the actual cost. */
function settle({ cost = 0, result = '', poor = '' }: RichChoice, street: boolean): string {
  const told = street ? (text: string) => text : (text: string) => rw259ChoiceText(text, cost);
  return richSpend(
    game(),
    cost,
    told(result),
    told(poor) || (street ? '你摸了摸口袋——钱不凑手，这事只好先搁下。' : ''),
  );
}

/** Pays the whole cost or nothing, and returns the text that fits. */
export function richSpend(save: GameState, cost: number, result: string, poor: string): string {
  if (!(cost > 0)) return result;
  if (save.cash < cost) return poor || '你掂量了一下，今天不便大手大脚，转身走了。';
  pay(save, cost);
  save.stats.richSpend = (save.stats.richSpend || 0) + cost;
  return result;
}

/** The choice was seen by others, paid for or not: it may raise reputation and bring a clue. */
function gainRecognition(title: string, tier: RichChoice['tier']): void {
  const record = game();
  if (tier === 'mid' && chance(0.5)) addRep(record, 1);
  if (tier !== 'big') return;
  addRep(record, 1);
  const { social, eyes, worth } = scamAttr();
  const clue = `${title}·席间有人暗暗记下了你的名字`;
  if ((social >= 3 || eyes >= 6) && chance(0.25)) {
    record.socialClues ??= [];
    if (!record.socialClues.includes(clue)) {
      record.socialClues.push(clue);
      pushLog('风评', clue);
    }
  }
  if (record.rep >= 40 && worth >= rwG('nightXs', 2_000_000_000) && chance(0.08)) {
    pushLog('风评', '有同行看你风头太盛，暗中较上了劲。');
  }
}
