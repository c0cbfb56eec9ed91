import { chance } from '../../../core/chance';
import { fmtSigned } from '../../../core/figures';
import { fmtMoney } from '../../../core/money';
import { netWorth } from '../../../items/price/net-worth';
import { addRep } from '../../../items/price/reputation';
import { isRealWorld, rw257Price, rwG } from '../../../money/realworld';
import { CONTACTS } from '../../../people/contacts.table';
import { changed } from '../../../record/changed';
import { pushLog } from '../../../record/journal';
import { pickNoRepeat } from '../../../record/no-repeat';
import { save } from '../../../record/save';
import { own } from '../../../record/shape';
import { game, state } from '../../../record/state';
import type { ScamChoice, ScamRequirement, ScamRun, ScamScript, ScamStep } from '../../scams';
import { Answers, endEvent, eventMayCome, leaveEvent, offerEvent, showEventPage } from '../../weekly-event';
import { rw259ChoiceText, rw259SyncPendingEvents } from '../event-money';
import { ScamDesk } from './ScamDesk';
import { SCAM_EVENTS_ALL } from './scams';

const WEEKS_BETWEEN = 3;

/** May trigger a scam, if the shop has enough cash. */
export function maybeTriggerScam(): void {
  if (!eventMayCome('pendingScam')) return;
  const record = game();
  if (!(record.cash > rwG('scamGate', 500_000))) return;
  if (record.day - (record.lastScamDay ?? 0) < WEEKS_BETWEEN || !chance(0.18)) return;
  record.scamMastered ??= {};
  const pool = SCAM_EVENTS_ALL().filter(({ title }) => !record.scamMastered?.[title]);
  const ev = pickNoRepeat(pool, 'scam', Math.min(20, pool.length - 1));
  if (ev) offerEvent('pendingScam', { ev, round: 0, correct: 0, sceneIdx: 0, applied: nothing() });
}

/** The effects of one choice in a branching scam, or of all choices so far. */
export interface ScamOutcome {
  cash: number;
  rep: number;
  clues: string[];
  contacts: string[];
}

const nothing = (): ScamOutcome => ({ cash: 0, rep: 0, clues: [], contacts: [] });

/** What helps the player to see through a scam: appraisal level, friends in the trade, net worth. */
export function scamAttr(): Required<ScamRequirement> {
  const record = game();
  const social = Object.values(record.contacts).filter((bond) => (bond?.friend ?? 0) >= 1).length;
  return { eyes: record.level || 0, social, worth: netWorth(record) };
}

export function scamReqMet(req?: ScamRequirement): boolean {
  if (!req) return true;
  const attr = scamAttr();
  return (['eyes', 'social', 'worth'] as const).every((key) => attr[key] >= (req[key] ?? -Infinity));
}

/** Returns what a choice does, without changing anything yet. */
export function applyScamChoice(choice?: ScamChoice): ScamOutcome {
  const outcome = nothing();
  if (!choice) return outcome;
  for (const effects of [scamReqMet(choice.req) && choice.reqEff, choice.effects]) {
    if (!effects) continue;
    outcome.cash += effects.cash ?? 0;
    outcome.rep += effects.rep ?? 0;
    if (effects.clue) outcome.clues.push(effects.clue);
    if (effects.contact) outcome.contacts.push(effects.contact);
  }
  return outcome;
}

/** Applies the effects to the game. A scam can leave the cash below zero. */
export function commitScamOutcome({ cash, rep, clues, contacts }: ScamOutcome): void {
  const record = game();
  book(cash);
  if (rep) addRep(record, rep);
  record.scamClues ??= [];
  for (const clue of clues) {
    if (record.scamClues.includes(clue)) continue;
    record.scamClues.push(clue);
    pushLog('情报', `线人传来线索：「${clue}」`);
  }
  for (const id of contacts) {
    const bond = own(record.contacts, id);
    if (!own(CONTACTS, id) || !bond) continue;
    bond.friend = Math.max(1, bond.friend || 0);
    pushLog('人脉', `你与「${CONTACTS[id]?.name ?? id}」搭上了线。`);
  }
}

function book(cash: number): void {
  const record = game();
  if (!cash) return;
  record.cash = Math.round(record.cash + cash);
  record.totalProfit = Math.round((record.totalProfit || 0) + cash);
}

/** The intro without the two closing phrases that it has in older saves. */
export const normScamIntro = ({ intro = '' }: Partial<ScamScript>): string =>
  intro
    .replace(/可越是稳赚的买卖，越要瞪大眼睛——你决定一关一关地接。?/g, '')
    .replace(/事情看着诱人，?/g, '')
    .trim();

/** The pending scam and its current step. */
function current(): { run: ScamRun; script: ScamScript; step?: ScamStep; at: number; count: number } | null {
  rw259SyncPendingEvents();
  const run = state?.pendingScam;
  if (!run?.ev) return null;
  const { scenes, rounds } = run.ev;
  const branching = !!scenes?.length;
  const at = (branching ? run.sceneIdx : run.round) || 0;
  const steps = branching ? scenes : rounds;
  return { run, script: run.ev, step: steps?.[at], at, count: branching ? (scenes?.length ?? 3) : 3 };
}

/** The text of an answer; a sum in it is its cost in the current economy. */
function labelOf({ t, effects }: ScamChoice): string {
  const cash = effects?.cash ?? 0;
  return cash < 0 ? rw259ChoiceText(t, cash) : t;
}

/** Shows the current step of the pending scam. */
export function showScamEvent(): void {
  const now = current();
  if (!now) return;
  const { script, step, at, count } = now;
  showEventPage(
    <ScamDesk
      title={script.title}
      step={`第 ${at + 1} / ${count} 关`}
      papers={script.papers}
      intro={normScamIntro(script)}
      scene={step?.scene ?? ''}
      first={!at}
    >
      <Answers
        list={(step?.choices ?? []).map((choice) => ({ text: labelOf(choice) }))}
        lead
        onPick={scamPick}
      />
    </ScamDesk>,
  );
}

/** Answers the current step with its i-th choice. */
export function scamPick(i: number): void {
  try {
    const now = current();
    const choice = now?.step?.choices[i];
    if (!now || !choice) return;
    const { run, script } = now;
    if (script.scenes?.length) branch(run, choice, script.scenes.length);
    else answer(run, choice, script.rounds?.length ?? 0);
  } catch (error) {
    console.error('[商海]', error);
    leaveEvent('pendingScam');
    save();
  }
}

function branch(run: ScamRun, choice: ScamChoice, count: number): void {
  const outcome = applyScamChoice(choice);
  commitScamOutcome(outcome);
  run.applied ??= nothing();
  run.applied.cash += outcome.cash;
  run.applied.rep += outcome.rep;
  run.applied.clues.push(...outcome.clues);
  run.applied.contacts.push(...outcome.contacts);
  const next = choice.next ?? (run.sceneIdx || 0) + 1;
  if (next >= count) {
    settleScam(run);
    return;
  }
  run.sceneIdx = next;
  showNextStep();
}

function answer(run: ScamRun, choice: ScamChoice, count: number): void {
  if (choice.ok) run.correct++;
  run.round++;
  if (run.round < count) showNextStep();
  else settleScam(run);
}

/** Shows the next step and saves, so that a reload continues from here. */
function showNextStep(): void {
  showScamEvent();
  changed();
}

/** Ends the scam and shows its result. */
export function settleScam(run: ScamRun): void {
  if (run.ev.scenes?.length && run.applied) settleBranching(run.ev.title, run.applied);
  else settleRounds(run);
}

function settleBranching(title: string, { cash, rep, clues, contacts }: ScamOutcome): void {
  const parts = [
    cash && `${cash > 0 ? '净赚' : '净亏'} ${fmtMoney(Math.abs(cash))}`,
    rep && `声望 ${fmtSigned(rep)}`,
    clues.length && `获线索 ${clues.length} 条`,
    contacts.length && `结交 ${contacts.length} 位线人`,
  ].filter(Boolean);
  endScam(`🕰 ${title}`, `「${title}」三关周旋：${parts.join('，') || '全身而退'}。`);
}

/** Ends the event with a note, which also goes into the journal. */
const endScam = (heading: string, note: string): void =>
  endEvent('pendingScam', { heading, log: note, body: <p>{note}</p> });

/** The results by number of right answers: the share of the stake won or lost, and the texts. */
const GRADES = [
  { share: -1.2, word: '大亏', heading: '📉 满盘皆输' },
  { share: -0.5, word: '亏钱', heading: '😕 看走眼了' },
  { share: 0, word: '保本', heading: '🤝 稳扎稳打' },
  { share: 0.8, word: '盈利', heading: '🌟 眼光独到' },
] as const;

function settleRounds({ ev: { title }, correct }: ScamRun): void {
  const record = game();
  const stake = Math.min(
    rw257Price(800_000),
    Math.max(isRealWorld() ? 1500 : 50_000, Math.round(record.cash * 0.08)),
  );
  const { share, word, heading } = GRADES[Math.min(correct, 3)] as (typeof GRADES)[number];
  const change = Math.sign(share) * Math.round(stake * Math.abs(share));
  book(change);
  if (correct >= 3) record.scamMastered = { ...record.scamMastered, [title]: true };
  const detail = `${change < 0 ? '净亏' : '净赚'} ${fmtMoney(Math.abs(change))}`;
  endScam(heading, `「${title}」三关抉择，你对了 ${correct} 关：${word}，${detail}。`);
}
