// Taking or declining the curios and pacts on offer between rooms.
import { settled } from '../../../record/changed';
import type { RogueRun } from '../../fields';
import { lampMax } from '../caps';
import { runInPhase } from '../record';
import { stage } from '../stage';
import { slotOf } from './curios';
import { afterPickOrPact, finishReplace, gainCurio, trim } from './nodes';

/** Lamp oil gained by taking no curio. */
const DECLINED_CURIO_OIL = 10;

/** Takes one of the curios on offer. */
export function takeItem(id: string): void {
  const run = runInPhase('pick');
  const item = run?.pickOpts?.find((row) => row.id === id);
  if (!run || !item || run.waitReplace) return;
  stage.tombSfx('choose');
  if (gainCurio(run, slotOf(item), '')) afterPickOrPact(run);
  else settled();
}

/** Replaces one of the run's curios with the new one. */
export function replaceItem(place: number): void {
  const run = runInPhase('pick');
  if (!run?.replaceWith || !run.items[place]) return;
  stage.tombSfx('choose');
  run.items[place] = run.replaceWith;
  finishReplace(run);
}

/** Declines a curio. The lamp gains oil, unless the curio came from a pact, a trader or an encounter. */
export function skipPick(): void {
  const run = runInPhase('pick');
  if (!run) return;
  stage.tombSfx('close');
  if (!run.returnPhase) run.lamp = Math.min(lampMax(run), run.lamp + DECLINED_CURIO_OIL);
  finishReplace(run);
}

const pactRun = (): RogueRun | null => {
  const run = runInPhase('pact');
  return run?.pactOffer ? run : null;
};

/** Accepts the pact and the curio that comes with it. */
export function takePact(): void {
  const run = pactRun();
  if (!run?.pactOffer) return;
  stage.tombSfx('choose');
  const { item, pact } = run.pactOffer;
  run.pacts.push(pact.id);
  run.pactOffer = null;
  if (gainCurio(run, slotOf(item), 'advance')) {
    afterPickOrPact(run);
    return;
  }
  trim(run);
  settled();
}

export function skipPact(): void {
  const run = pactRun();
  if (!run) return;
  stage.tombSfx('close');
  run.pactOffer = null;
  afterPickOrPact(run);
}
