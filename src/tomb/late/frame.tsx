import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { Button, Icon } from '../../page/parts';
import { game } from '../../record/state';
import type { RogueRun } from '../fields';
import type { TombDef } from '../tombs.table';
import { lampMax } from './caps';
import { rgTutStart } from './guide';
import { rgCluesOpen } from './map/atlas-sheet';
import { CLUE_TARGET, clueCount } from './map/clues';
import { rgRequestExit } from './pack/leave';
import { rgBagOpen, rgGearOpen, rgMapOpen, rgToolsOpen } from './pack/pack';
import { Sign } from './parts';
import { stateOf, WEEK_SPINS } from './record';
import { ROOMS } from './rings/rooms.table';
import { rgAudioSettings } from './sound-sheet';
import { stage } from './stage';
import './frame.css';

/** One view of the panel. In landscape the scene stands beside the rest. */
export interface View {
  name: string;
  /** Status area with the lamp. */
  head?: ComponentChildren;
  /** Picture or compass. */
  scene?: ComponentChildren;
  /** Texts and choices. */
  body: ComponentChildren;
  foot: ComponentChildren;
}

export const toolbar = () => (
  <header class="rg-top signboard lintel">
    <span class="chop">探</span>
    <h1>七墓</h1>
    <button type="button" aria-label="寻龙图与镇藏" onClick={() => rgCluesOpen()}>
      寻龙图
    </button>
    <button type="button" aria-label="盗墓音乐与音效设置" onClick={rgAudioSettings}>
      声音
    </button>
    <button type="button" aria-label="查看新手玩法介绍" onClick={rgTutStart}>
      玩法
    </button>
    <button type="button" aria-label="关闭探墓" onClick={() => stage.closePanel()}>
      <Icon name="x" />
    </button>
  </header>
);

/** Fill level of the lamp, in percent. */
const lampShare = (run: RogueRun): number =>
  Math.max(0, Math.min(100, (run.lamp / (lampMax(run) || Number.POSITIVE_INFINITY)) * 100));

/** The lamp's oil as figures and a bar. */
export function lampBar(run: RogueRun) {
  const share = lampShare(run);
  const level = share <= 25 ? 'low' : share <= 55 ? 'mid' : 'ok';
  return (
    <div class={`rg-oil ${level}`}>
      灯火{' '}
      <b>
        {Math.max(0, Math.round(run.lamp))}/{lampMax(run)}
      </b>
      <span>
        <i style={{ width: `${share.toFixed(1)}%` }} />
      </span>
    </div>
  );
}

const Lamp = () => (
  <div class="rg-lamp" aria-hidden="true">
    <i />
    <svg viewBox="0 0 17 33" aria-hidden="true">
      <path
        d="M8.5 33C2.6 33 .8 28.4 2 23.4 3.4 17.6 7.4 14 8.3 0c3.2 8.6 7.2 14.8 7.2 22.8 0 6.2-2.6 10.2-7 10.2z"
        fill="#f08a24"
      />
      <path
        d="M8.5 32.5c-4 0-5.2-3.6-4.2-7.4C5.4 20.6 8 17.4 8.5 9c2 6 4.8 10.2 4.8 15.6 0 5-1.8 7.9-4.8 7.9z"
        fill="#ffc857"
      />
      <path
        d="M8.5 32c-2.3 0-3-2.3-2.4-4.8.6-2.7 2-4.3 2.4-8 1.2 3 2.6 5.2 2.6 8.2 0 3-1 4.6-2.6 4.6z"
        fill="#fff4cf"
      />
    </svg>
  </div>
);

/** Status of the run: tomb, lamp, progress through the ten rooms, cash and clues. */
export function head(run: RogueRun, { id, name }: TombDef) {
  const s = stateOf();
  const choosing = run.phase === 'route';
  const now = choosing ? Math.min(ROOMS, run.room + 1) : run.room;
  const where = run.over ? '归途' : choosing ? '择路前行' : `第 ${run.room} 室`;
  return (
    <section class="rg-head">
      <Lamp />
      <div class="rg-title">
        <div>
          <small>七墓寻踪 · {where}</small>
          <h2>{name}</h2>
        </div>
        {lampBar(run)}
      </div>
      <ol class="rg-steps" aria-label="十室进度">
        {Array.from({ length: ROOMS }, (_, place) => {
          const room = place + 1;
          const looks = `${room <= run.room ? 'done' : ''}${room === now ? ' now' : ''}`;
          return (
            <li key={room} class={looks} aria-current={room === now ? 'step' : undefined}>
              {room === ROOMS ? '镇' : room}
            </li>
          );
        })}
      </ol>
      <div class="rg-purse">
        <span>
          现金 <b>{fmtMoney(Math.round(game().cash))}</b>
        </span>
        <span>
          本周余 <b>{Math.max(0, WEEK_SPINS - (s?.todaySpins ?? 0))}</b> 次
        </span>
        <button type="button" onClick={() => rgCluesOpen(id)}>
          本墓线索 <b>{s ? clueCount(s, id) : 0}</b>/{CLUE_TARGET} ›
        </button>
      </div>
    </section>
  );
}

const Pocket = ({ count, children, onClick }: PocketProps) => (
  <button type="button" class="rg-pocket" onClick={onClick}>
    {children}
    {!!count && <i>{count}</i>}
  </button>
);

interface PocketProps {
  count: number;
  children: ComponentChildren;
  onClick: () => void;
}

/** The footer: four buttons for the pack, the exit, and the main action. */
export const footer = (run: RogueRun, label: string, action?: () => void, disabled = !action) => (
  <footer class="rg-foot">
    <div class="rg-pack">
      <Pocket count={run.crew.length + run.items.length + run.pacts.length} onClick={rgGearOpen}>
        <Icon name="contacts" size="small" />
        队伍 · 奇物
      </Pocket>
      <Pocket count={run.props.length} onClick={rgToolsOpen}>
        <Sign name="flask" />
        补给
      </Pocket>
      <Pocket count={run.bag.length} onClick={rgBagOpen}>
        <Sign name="bag" />
        行囊
      </Pocket>
      <Pocket count={run.log.length} onClick={rgMapOpen}>
        <Icon name="log" size="small" />
        手札
      </Pocket>
    </div>
    <div class="rg-decide">
      <Button kind="lacquer" title="离开墓穴" onClick={rgRequestExit}>
        <Sign name="ladder" />
        出墓
      </Button>
      <Main label={label} action={action} disabled={disabled} />
    </div>
  </footer>
);

/** The main action button. A price in the label is set in plain digits. */
export function Main({
  label,
  action,
  disabled,
}: {
  label: string;
  action?: () => void;
  disabled?: boolean;
}) {
  const [words, sum] = label.split(/(?=¥)/);
  return (
    <button type="button" class="btn primary big rg-main" disabled={disabled} onClick={action}>
      {disabled ? (
        label
      ) : (
        <span class="sign">
          {words}
          {sum && <b>{sum}</b>}
        </span>
      )}
    </button>
  );
}
