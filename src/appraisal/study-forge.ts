import { FX } from '../audio/fx';
import { SFX } from '../audio/sfx';
import { pushLog } from '../channels/journal';
import { fmtMoney, pay } from '../core/money';
import { progressChecks } from '../events/progress';
import { checkAch, checkGoals } from '../museum/checks';
import { upgradeFanfare } from '../shell/fanfare';
import { renderAll } from '../shell/render';
import { toast } from '../shell/toast';
import { save } from '../state/save';
import { game } from '../state/state';
import { forgeSuccessRate } from './forging';
import { FORGE_COST_STEPS } from './study.table';
import { showGateBlocked, studyGate } from './study-gate';

export const FORGE_MAX = 10;

/** The price of the next forging level. */
export function forgeStudyCost(): number {
  const { forge } = game();
  return FORGE_COST_STEPS[forge + 1] ?? Math.round(3000 * 1.5 ** (forge - 1));
}

/** Buys the next forging level. */
export function studyForge(): void {
  const record = game();
  const next = record.forge + 1;
  if (next > FORGE_MAX) {
    toast('造假手艺已臻化境（满级）');
    return;
  }
  const gate = studyGate('forge', next);
  if (!gate.ok) {
    showGateBlocked('forge', next, gate);
    return;
  }
  const cost = forgeStudyCost();
  if (record.cash < cost) {
    toast(`深造造假需 ${fmtMoney(cost)}，钱不够`);
    return;
  }
  pay(record, cost);
  record.forge = next;
  pushLog('进修', `出资${fmtMoney(cost)}钻研做旧仿制，造假等级提升至 Lv.${next}。`);
  renderAll();
  checkGoals();
  checkAch();
  progressChecks();
  SFX.levelup();
  FX.gold(28);
  upgradeFanfare({
    title: '造假 · 深造',
    icon: '🛠',
    lv: next,
    lvMax: FORGE_MAX,
    name: '手上的活儿又进一层',
    rows: [
      ['仿制成功率', `${Math.round(forgeSuccessRate() * 100)}%`],
      ['本次束脩', fmtMoney(cost)],
    ],
    tier: next >= 5 ? 'big' : undefined,
  });
  save();
}
