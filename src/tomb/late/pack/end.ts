// Ends an expedition and brings its finds home.

import { toast } from '../../../page/toast';
import { settled } from '../../../record/changed';
import { progressChecks } from '../../../record/progress';
import type { RogueRun } from '../../fields';
import { pickTwoRoutes } from '../between/offers';
import { clueClearBonus } from '../map/clues';
import { log, runInPhase, stateOf } from '../record';
import { ROOMS } from '../rings/rooms.table';
import { wheelTargets } from '../rings/signs';
import { tomb } from '../rows';
import { stage } from '../stage';
import { addToWarehouse } from './loot';
import { safe } from './protect';

function close(run: RogueRun, text: string, line: string): void {
  run.over = true;
  run.phase = 'over';
  run.spinning = false;
  run.overText = text;
  log(line);
  settled();
}

/** Ends an expedition after its last room, the week's last spin, or the week itself. The whole bag comes home. */
export function finishRun(run: RogueRun): void {
  const s = stateOf();
  if (!s) return;
  clueClearBonus(s, run);
  const count = run.bag.length;
  stage.tombSfx('win');
  const way = run.room >= ROOMS ? '十室走通。' : '本周探索次数已用尽。';
  close(
    run,
    way + (count ? `携出未鉴定古物 ${count} 件。` : '此行只带回一身土气。'),
    `组队探墓走通${tomb(run.tombId).name}，携出 ${count} 件未鉴定古物。`,
  );
}

/** Whether the lamp has gone out. */
export const isLampOut = ({ lamp, lastResult }: RogueRun): boolean => lamp <= 0 || !!lastResult?.dead;

/** Ends an expedition early: only protected and escorted finds come home. */
export function endRun(run: RogueRun, reason = '墓局结束。'): void {
  stage.tombSfx(isLampOut(run) ? 'dead' : 'settle');
  const saved = run.bag.filter(safe);
  const lost = run.bag.length - saved.length;
  run.bag = saved;
  run.lost = (run.lost || 0) + lost;
  close(
    run,
    reason + (lost ? `　遗落 ${lost} 件。` : ''),
    `组队探墓结束：${reason}${lost ? `（遗落 ${lost} 件）` : ''}`,
  );
}

/** Whether the player may leave now. Signs that were spun have to be settled first. */
export const canLeave = (run: RogueRun): boolean => !run.over && !run.spinning && run.phase !== 'ready';

/** Leaves the tomb with the whole bag, if the lamp still burns. */
export function evacuate(): void {
  const s = stateOf();
  const run = s?.rg;
  if (!run || !canLeave(run)) return;
  if (isLampOut(run)) {
    endRun(run, '灯火耗尽，循绳撤出。');
    return;
  }
  clueClearBonus(s, run);
  const count = run.bag.length;
  stage.tombSfx('settle');
  const bag = count ? `行囊中 ${count} 件未鉴定古物全部安全带出。` : '虽然空手，人还在。';
  close(run, `携宝而归。${bag}`, `组队探墓主动撤离，携出 ${count} 件。`);
}

/** Moves the finds of an ended expedition into the warehouse. Those without room stay in the bag. */
export function depositAll(): void {
  const s = stateOf();
  const run = s?.rg;
  if (!s || !run?.over || run.phase !== 'over') return;
  stage.tombSfx('settle');
  const home = [...run.bag].filter((loot) => addToWarehouse(s, run.bag, loot)).length;
  const left = run.bag.length;
  run.deposited = (run.deposited || 0) + home;
  log(`组队探墓：入库 ${home} 件，待入库 ${left} 件。`);
  if (!left) s.rg = null;
  settled();
  if (left) toast(`仓库已满，剩余 ${left} 件保存在探墓结算页。整理仓库后可再领取。`);
  else {
    stage.closePanel();
    toast(`已带回 ${home} 件古物，可去仓库鉴定。`);
  }
  if (home) progressChecks();
}

/** Resumes an expedition after an interruption. An interrupted spin has landed, as its signs were already drawn. */
export function resumeRun(): void {
  const run = runInPhase('ready', 'table', 'route');
  if (run?.spinning) Object.assign(run, { spinning: false, phase: 'ready', rot: wheelTargets(run) });
  else if (run?.phase === 'route' && !run.routeOffer) run.routeOffer = pickTwoRoutes();
  else return;
  settled();
}
