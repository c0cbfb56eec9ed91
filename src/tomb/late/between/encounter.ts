import { chance, clamp } from '../../../core/chance';
import { fmtSigned } from '../../../core/figures';
import { fmtMoney } from '../../../core/money';
import { toast } from '../../../page/toast';
import { settled } from '../../../record/changed';
import { game } from '../../../record/state';
import type { EncounterCarry, OddsDelta, RogueRun } from '../../fields';
import { lampMax, propCap } from '../caps';
import { endRun } from '../pack/end';
import { autoProtect, safe } from '../pack/protect';
import { priceUnitOf } from '../prepare/start';
import { log, runInPhase } from '../record';
import { stage } from '../stage';
import { drawCurio, slotOf, unheld } from './curios';
import type { EncounterOption } from './encounters.table';
import { advanceNode, clearWaitingCurio, gainCurio } from './nodes';
import { drawSupply } from './offers';
import { payInTomb } from './trader';

export const optionFee = (run: RogueRun, { cashMul = 0 }: EncounterOption): number =>
  Math.round(Math.abs(cashMul) * priceUnitOf(run));

/** Chooses an answer to the encounter. */
export function takeEncOpt(place: number): void {
  const run = runInPhase('enc');
  const offer = run?.encOffer;
  const option = offer?.opts[place];
  if (!run || !offer || !option) return;
  stage.tombSfx('choose');
  const fee = optionFee(run, option);
  if (option.cashMul && game().cash < fee) {
    toast('现金不足，本次选择未执行。');
    return;
  }
  const given = option.loseOne ? run.bag.findIndex((loot) => !safe(loot)) : -1;
  if (option.loseOne && given < 0) {
    toast('没有可舍弃的未保护古物，请选另一条路。');
    return;
  }
  const msg: string[] = [];
  const { lamp } = run;
  const gained = gain(run, option, msg);
  if (option.lamp && !(option.items && gained)) {
    run.lamp = clamp(run.lamp + option.lamp, 0, lampMax(run));
    msg.push(`灯火 ${fmtSigned(option.lamp)}`);
  }
  const { lampMax: more, nextGood, nextBad, nextBudget, escort } = option;
  if (more) msg.push(`灯火上限 +${more}`);
  if (nextGood) msg.push(`下一室吉 +${nextGood}`);
  if (nextBad) msg.push(`下一室凶 +${nextBad}`);
  if (nextBudget) msg.push(`下一室预算 ×${nextBudget}`);
  if (escort) msg.push(`护匣 +${escort}`);
  if (given >= 0) msg.push(`失去「${run.bag.splice(given, 1)[0].name}」`);
  if (fee && payInTomb(run, fee, '')) msg.push(`花费 ${fmtMoney(fee)}`);
  carry(run, option);
  run.encResult = { name: offer.name, label: option.label, msg, lamp };
  run.encOffer = null;
  if (run.lamp <= 0) {
    clearWaitingCurio(run);
    endRun(run, '墓中遭遇耗尽了灯火。');
    return;
  }
  autoProtect(run);
  log(`墓中遭遇「${offer.name}」→ ${option.label}${msg.length ? `（${msg.join('、')}）` : ''}`);
  settled();
}

/** Gives the curio and the supply that an answer brings. Returns whether there was a curio. */
function gain(run: RogueRun, { item, items, prop }: EncounterOption, msg: string[]): boolean {
  let gained = false;
  if (item || (items && chance(items))) {
    const pool = unheld(run);
    const found = drawCurio(pool, 'rare');
    gained = !!found;
    if (found) {
      msg.push(`得「${found.name}」`);
      gainCurio(run, slotOf(found), 'enc');
    }
  }
  if (!prop) return gained;
  if (run.props.length < propCap(run)) {
    run.props.push(drawSupply().id);
    msg.push('得消耗品一件');
  } else {
    run.lamp = Math.min(lampMax(run), run.lamp + 8);
    toast('消耗品位已满，折为灯火 +8');
  }
  return gained;
}

/** Records an answer's effects on later rooms in `encNext`. */
function carry(run: RogueRun, option: EncounterOption): void {
  const before: EncounterCarry = run.encNext ?? { good: 0, bad: 0, budget: 1, escort: 0, lampMax: 0 };
  run.encNext = {
    good: before.good + (option.nextGood ?? 0),
    bad: before.bad + (option.nextBad ?? 0),
    budget: before.budget * (option.nextBudget ?? 1),
    escort: before.escort + (option.escort ?? 0),
    lampMax: before.lampMax + (option.lampMax ?? 0),
  };
}

/** Leaves the encounter and applies the effects in `encNext`. */
export function leaveEncounter(): void {
  const run = runInPhase('enc');
  if (!run || run.encOffer) return;
  stage.tombSfx('close');
  const next = run.encNext;
  if (next) {
    const deltas: OddsDelta[] = [
      { ring: 'all', from: 'p', to: 'g', n: next.good },
      { ring: 'all', from: 'p', to: 'b', n: next.bad },
    ];
    run.lootMulRun = (run.lootMulRun ?? 1) * next.budget;
    run.encTempDeltas = deltas.filter(({ n }) => n > 0);
    run.encApplied = false;
    run.encLampMax = (run.encLampMax || 0) + next.lampMax;
    run.encEscort = (run.encEscort || 0) + next.escort;
    run.encNext = null;
  }
  run.encResult = null;
  advanceNode(run);
}
