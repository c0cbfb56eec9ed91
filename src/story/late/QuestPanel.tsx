import { fmtMoney } from '../../core/money';
import { FW261 } from '../../items/fw261';
import { $, draw } from '../../page/draw';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, Icon, Meter, Picture } from '../../page/parts';
import { showStory } from '../../page/story-modal';
import { toast } from '../../page/toast';
import { BACKGROUNDS } from '../../people/origins.table';
import { game } from '../../record/state';
import { bgQuestList, openQuests, sqAvail, sqDone, sqIdx } from '../quest-list';
import { questReqText } from '../quest-needs';
import { NO_OUTRO, questGap, rewardText, submitStoryQuest } from '../quests';
import type { StoryQuest } from './quests.table';
import './album.css';

/** Opens the album with the quests of the origin's story. */
export function openQuestPanel(): void {
  showOverlay('questOverlay', () => <Album />, closeQuestPanel);
  // Resets the scroll position. Done in the next frame, which has to compute the layout anyway.
  requestAnimationFrame(() => {
    const leaf = $('questBody');
    if (leaf) leaf.scrollTop = 0;
  });
}

export const closeQuestPanel = (): void => hideOverlay('questOverlay');

/** Renders the album while it is hidden, before it is first opened. */
export const renderQuests = (): void => draw('questOverlay', <Album />);

function Album() {
  return (
    <div class="panel album">
      <div class="panel-head">
        <h2>
          <Icon name="scroll" size="inline" /> 身世剧情
        </h2>
        <button type="button" id="questClose" class="panel-x" title="关闭" onClick={closeQuestPanel}>
          <Icon name="x" />
        </button>
      </div>
      <div id="questBody" class="album-leaf">
        {bgQuestList().length ? (
          <Chapters />
        ) : (
          <>
            <Button wide icon="contacts" onClick={() => FW261.open('contracts')}>
              藏家委托 · 查看期限与交付
            </Button>
            <p class="album-none">这个身世暂无剧情线。</p>
          </>
        )}
      </div>
    </div>
  );
}

function Chapters() {
  const list = bgQuestList();
  const done = list.filter(({ id }) => sqDone(id));
  const left = list.filter(({ id }) => !sqDone(id));
  const open = openQuests().length;
  return (
    <>
      <Meter percent={Math.round((done.length / list.length) * 100)} />
      <p class="album-way">
        <span>{BACKGROUNDS[game().bg]?.name} · 身世剧情</span>
        <span>
          <b>
            {done.length}/{list.length}
          </b>{' '}
          已了结
          {open > 0 && (
            <>
              {'\u3000·\u3000'}待办 <b>{open}</b>
            </>
          )}
        </span>
      </p>
      {done.length > 0 && (
        <>
          <h3>
            📖 回看剧情<small>（已了结 {done.length} 段）</small>
          </h3>
          {done.map((quest) => (
            <Done key={quest.id} quest={quest} />
          ))}
        </>
      )}
      {left.length > 0 && (
        <>
          <h3>
            📜 进行中 / 待触发<small>（{left.length}）</small>
          </h3>
          {left.map((quest) =>
            sqAvail(quest.id) ? (
              <Open key={quest.id} quest={quest} />
            ) : (
              <Locked key={quest.id} quest={quest} />
            ),
          )}
        </>
      )}
    </>
  );
}

/** A photograph in the album. */
const Snap = ({ photo }: { photo: string }) => (
  <span class="snap old">
    <Picture src={photo} icon="shop" />
  </span>
);

const Done = ({ quest: { id, title, intro, outro, photo } }: { quest: StoryQuest }) => (
  <div class="album-past">
    <Snap photo={photo} />
    <div>
      <h4>
        <Icon name="ok" size="small" />
        {title}
        <em>已完成</em>
      </h4>
      <p>{outro || (intro ? `${intro.slice(0, 60)}…` : NO_OUTRO)}</p>
      <Button kind="lacquer" wide onClick={() => viewStoryQuest(id)}>
        回看这段剧情
      </Button>
    </div>
  </div>
);

function Open({ quest }: { quest: StoryQuest }) {
  const { cash } = game();
  const { id, title, intro, amount, reward, photo } = quest;
  const gap = questGap(quest);
  return (
    <section class="album-now">
      <Snap photo={photo} />
      <Due quest={quest} />
      <div class="sheet album-note">
        <b class="album-title">{title}</b>
        <p>{intro}</p>
        {amount && (
          <p class="album-pay">
            了结需花费：<b>{fmtMoney(amount)}</b>
            <span>（现有 {fmtMoney(Math.round(cash))}）</span>
            {gap > 0 && <span class="bad"> · 钱不够</span>}
          </p>
        )}
        <p class="album-get">
          完成可得：<b>{rewardText(reward)}</b>
        </p>
        <Button kind="primary" big wide disabled={gap > 0} onClick={() => submitStoryQuest(id)}>
          {gap > 0 ? '去赚够钱再来' : '提交任务'}
        </Button>
      </div>
    </section>
  );
}

function Due({ quest: { id, deadline } }: { quest: StoryQuest }) {
  const { story, day } = game();
  if (!deadline) return <span class="album-due">无时间限制</span>;
  const due = story.due[id];
  const left = due === undefined ? undefined : due - day;
  const text = left === undefined ? '?' : left > 0 ? `${left}周` : '本周';
  return <span class={(left ?? 9) <= 3 ? 'album-due urgent' : 'album-due'}>限时 · 剩 {text}</span>;
}

/** A locked quest. Only the next one shows its requirements. */
function Locked({ quest }: { quest: StoryQuest }) {
  const i = sqIdx(quest.id);
  const before = bgQuestList()[i - 1];
  const needs = (!before || sqDone(before.id)) && questReqText(quest, i);
  return (
    <p class="album-locked">
      <Icon name="lock" size="small" />
      {needs ? `尚不满足解锁条件：${needs}` : '尚未触发的身世剧情 · 待你经历机缘后自会浮现'}
    </p>
  );
}

/** "回看这段剧情": shows both texts of a finished quest, on top of the album. */
export function viewStoryQuest(id: string): void {
  const quest = bgQuestList().find((other) => other.id === id);
  if (!quest) return;
  if (!sqDone(id)) {
    toast('该任务尚未了结，无法回看');
    return;
  }
  const { title, intro, outro } = quest;
  showStory({
    title: `📜 ${title}`,
    body: (
      <>
        <h3>· 缘起 ·</h3>
        <p>{intro}</p>
        <h3>· 了结 ·</h3>
        <p>{outro}</p>
      </>
    ),
    label: '合上回忆',
  });
}
