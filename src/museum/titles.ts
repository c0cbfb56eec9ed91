import { attempt } from '../core/attempt';
import { tapTapBridge } from '../host/app';
import { withCachedNetWorth } from '../items/price/net-worth';
import { changed } from '../record/changed';
import { pushLog } from '../record/journal';
import { type GameState, game } from '../record/state';
import { ACH, type Achievement } from './achievements.table';
import { queueUnlock, type UnlockNotice } from './celebration';
import { GOALS } from './goals.table';
import { tianjiGotCount } from './omens';
import { TIANJI } from './omens.table';
import { uniqueCodeOf } from './treasures';

/** The current titles. Titles of older versions don't count, but players keep them. */
export const currentAchievements316 = (): Achievement[] => ACH.filter(({ legacy316 }) => !legacy316);

/** How many of the current titles are earned. */
export const earnedCount = ({ ach }: GameState): number =>
  currentAchievements316().filter(({ id }) => ach[id]).length;

/** Awards every title that is due. */
export function checkAch(): void {
  const save = game();
  const due = withCachedNetWorth(() =>
    ACH.filter((row) => !save.ach[row.id] && attempt(`称号 ${row.id}`, () => row.check(save))),
  );
  if (!due.length) return;
  for (const { id, name, desc } of due) {
    save.ach[id] = true;
    pushLog('成就', `🏅 解锁称号「${name}」——${desc}`);
    attempt('平台成就', () => reportTitle(id));
  }
  const collected = `已收集称号 ${earnedCount(save)} / ${currentAchievements316().length}`;
  for (const row of due) queueUnlock(noticeOf(row, collected));
  changed();
}

function noticeOf(
  { name, desc, rare = 'common', tianji, uniqueName }: Achievement,
  prog: string,
): UnlockNotice {
  const notice = { type: 'ach', name, desc, rare } as const;
  if (!tianji) return { ...notice, kicker: '🏅 成就达成', prog };
  return {
    ...notice,
    kicker: '🌌 天机已现',
    prog: `绝世孤品 · 天机 ${tianjiGotCount()} / ${TIANJI.length}`,
    code: uniqueCodeOf(uniqueName),
  };
}

/** Reports a title to the store platform, which doesn't know those of the restoration workshop. */
export function reportTitle(id: string): void {
  if (!id.startsWith('fw_')) tapTapBridge().unlockAchievement?.(id);
}

/** Completes all main-line goals that are reached, in order; none is skipped. */
export function checkGoals(): void {
  const save = game();
  const before = save.goalsDone;
  for (let goal = GOALS[save.goalsDone]; goal?.check(save); goal = GOALS[save.goalsDone]) {
    const next = GOALS[++save.goalsDone];
    const then = next ? `下一目标：${next.name}` : '你已建起私人博物馆，通关！';
    pushLog('★ 里程碑', `达成「${goal.name}」！${then}`);
    queueUnlock({
      type: 'goal',
      name: goal.name,
      desc: goal.desc,
      kicker: '🎯 里程碑达成',
      prog: `主线目标 ${save.goalsDone} / ${GOALS.length}`,
    });
  }
  if (save.goalsDone === before) return;
  changed();
  checkAch();
}
