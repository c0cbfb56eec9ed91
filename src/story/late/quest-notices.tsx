import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { feedbackModal } from '../../page/feedback';
import { save } from '../../record/save';
import { game } from '../../record/state';
import { NO_OUTRO, rewardText } from '../quests';
import type { StoryQuest } from './quests.table';

const Notice = ({ title, end, children }: { title: string; end: string; children: ComponentChildren }) => (
  <div class="quest-notice">
    <p>
      <b>「{title}」</b>
      {end}
    </p>
    {children}
  </div>
);

/** Shows the outro of a quest that the player has settled. */
export function tellOutro({ title, outro, reward }: StoryQuest): void {
  feedbackModal(
    '📜 剧情推进',
    <Notice title={title} end="了结。">
      <p class="told">{outro || NO_OUTRO}</p>
      <p class="tip">奖励：{rewardText(reward)}</p>
    </Notice>,
  );
}

/** Shows that a quest was paid automatically when it was due. */
export function showStoryAutoOk(): void {
  const record = game();
  const notice = record.pendingStoryAutoOk;
  if (!notice) return;
  record.pendingStoryAutoOk = null;
  const { title, amount, text, reward } = notice;
  feedbackModal(
    '✅ 剧情任务完成',
    <Notice title={title} end="时限已到——你账户里的现银足够，已自动替你还清这笔款项。">
      <p>
        {amount > 0 ? (
          <>
            系统已自动从你的现银中扣除 <b>{fmtMoney(amount)}</b>，替你还清了这笔款项。
          </>
        ) : (
          '此任务无花费要求，到时已自动了结。'
        )}
      </p>
      <p class="told">{text}</p>
      <p class="tip">奖励：{reward}</p>
    </Notice>,
    '好，记下了',
  );
  save();
}

/** Warns that a quest is due in three weeks. */
export function showStoryWarn(): void {
  const record = game();
  const notice = record.pendingStoryWarn;
  if (!notice) return;
  record.pendingStoryWarn = null;
  const { title, dueDay, remain, amount, gap } = notice;
  feedbackModal(
    '⏰ 剧情任务到期提醒',
    <Notice title={title} end="即将到期！">
      <p class="tip">
        第 {dueDay} 周到期 · 距今还有 <b>{remain}</b> 周
      </p>
      {amount > 0 ? (
        <p>
          了结需花费：<b>{fmtMoney(amount)}</b>
          {'\u3000·\u3000'}
          {gap > 0 ? (
            <>
              目前还差 <b class="bad">{fmtMoney(gap)}</b>
            </>
          ) : (
            <span class="good">现银已够</span>
          )}
        </p>
      ) : (
        <p>无花费要求，到时自动了结</p>
      )}
      <p>提前安排好现银，别让这笔恩怨烂尾。</p>
    </Notice>,
    '记下了，这就盘算',
  );
  save();
}
