// The classic compass: tombs, run and finds. For testing only, so its look is kept plain.

import type { ComponentChildren } from 'preact';
import { useLayoutEffect } from 'preact/hooks';
import { fmtPercent } from '../../../core/figures';
import { fmtMoney } from '../../../core/money';
import { draw } from '../../../page/draw';
import { hideOverlay, showOverlay } from '../../../page/overlay';
import { Button, ButtonRow, EmptyNote, Heading, Line, Panel, Seal, Sheet, Toned } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { toast } from '../../../page/toast';
import { viewChanged } from '../../../record/changed';
import { game } from '../../../record/state';
import type { TombRun, TombState } from '../../fields';
import { TOMB_RELICS } from '../../relics';
import { TOMBS, type TombDef } from '../../tombs.table';
import { rgCluesOpen } from '../map/atlas-sheet';
import * as classic from './classic';
import { animate, drawResting, stopWheel } from './classic-wheel';
import './classic.css';
import { rgTutSkip } from '../guide';
import { CLUE_TARGET, clueCount, clueState } from '../map/clues';
import { openPanel } from '../panel';
import { prepare } from '../prepare/view-prep';
import { GATE, gateOK, locked, stateOf, WEEK_SPINS } from '../record';
import { RINGS, TIER, type TierId } from '../rings/rings.table';
import { RELIC_DROP_CHANCE } from '../rings/settle';
import { tomb } from '../rows';
import { enterRogueAudio, leaveRogueAudio, setRogueMusic, setTombEffects } from '../sound';
import { stage } from '../stage';

const SHOWN_FINDS = 24;

/** Radius of the hub, where a tap spins the wheel, as a fraction of the wheel's side. */
const HUB = Math.sqrt(0.014);

const TONES = { G: 'good', P: 'mid', B: 'bad' } as const;

const SENTENCES: Readonly<Record<TierId, string>> = {
  G: '墓气相顺，适合取物。',
  P: '未见大吉，也未触煞。',
  B: '墓气相逆，宜见好就收。',
};

const relicShare = ({ g }: TombDef): string => `${(g ** 3 * RELIC_DROP_CHANCE * 100).toFixed(3)}%`;

const toggleMusic = (): void => setRogueMusic(!stateOf()?.music);
const toggleEffects = (): void => setTombEffects(!stateOf()?.effects);

function close(): void {
  classic.close();
  hideOverlay('tombOverlay');
  draw('tombOverlay', null);
  leaveRogueAudio();
}

stage.register({
  stopWheel,
  sfx: (kind: 'good' | 'bad' | 'spin') => {
    if (stateOf()?.effects) SFX[{ good: 'success', bad: 'fail', spin: 'coin' }[kind] as 'success']();
  },
  turnWheel: (run: TombRun, done: () => void) => {
    viewChanged();
    animate(run, done);
  },
  openClassic: () => {
    enterRogueAudio();
    showOverlay('tombOverlay', () => <Overlay />, close);
  },
});

/** Opens the map of clues in the panel of the expeditions. */
function rgCluesFromClassic(): void {
  const s = stateOf();
  if (!s) return;
  if (s.run) {
    toast('请先带货撤离，再到营地解开镇藏。');
    return;
  }
  prepare();
  openPanel();
  rgTutSkip();
  rgCluesOpen(s.selected);
}

function Overlay() {
  const s = stateOf();
  if (!s) return null;
  const { run } = s;
  const body = s.view === 'vault' ? <Vault s={s} /> : run ? <Run s={s} run={run} /> : <Tombs s={s} />;
  return (
    <Panel title="七墓寻宝" onClose={close} closeTitle="收起">
      <ButtonRow>
        <Button onClick={toggleMusic}>♫ 乐 {s.music ? '开' : '关'}</Button>
        <Button onClick={toggleEffects}>✦ 效 {s.effects ? '开' : '关'}</Button>
        <Button onClick={classic.openVault}>私藏</Button>
      </ButtonRow>
      {run && <Story run={run} />}
      {body}
    </Panel>
  );
}

function Tombs({ s }: { s: TombState }) {
  const { rep, cash } = game();
  const week = s.todayTomb
    ? `已选 ${tomb(s.todayTomb).name} · 已转 ${s.todaySpins}/${WEEK_SPINS} 次${s.todaySpins >= WEEK_SPINS ? ' · 本周结束' : ''}`
    : '尚未选墓 · 本周可任选一座';
  return (
    <>
      <Heading
        title="七墓寻宝轮盘"
        line="每周只可选一座墓；选定后最多转十次。出土物一律未鉴定。"
        banner="assets/tombs/tomb_seven.jpg"
      />
      <Sheet>
        <h3>{gateOK() ? '暗门已开' : '暗门封印'}</h3>
        <p>
          准入要求：声望 {GATE.rep} · 现金 {fmtMoney(GATE.cash)}
        </p>
        <p>
          当前：声望 {rep} · 现金 {fmtMoney(cash)}
        </p>
        <Line label="本周墓局" value={week} />
        <Button wide onClick={rgCluesFromClassic}>
          寻龙图 · 查看线索与镇藏{clueState(s).legacy > 0 && ' · 旧进度待归入'}
        </Button>
      </Sheet>
      <h3 class="tc-title">选择墓穴</h3>
      <p class="tc-title">每座墓每周最多十转；三绿可请出镇墓稀世珍宝——每墓一件，得宝即封穴。</p>
      {TOMBS.map((t) => (
        <TombCard key={t.id} s={s} t={t} />
      ))}
    </>
  );
}

function TombCard({ s, t }: { s: TombState; t: TombDef }) {
  const sealed = s.relics[t.id];
  const mine = s.todayTomb === t.id;
  const refusal =
    (sealed && '已封穴 · 稀世珍宝已现世') ||
    (locked(t) && `需声望 ${t.rep} / 现金 ${fmtMoney(t.cash)}`) ||
    (s.todayTomb && !mine && '本周已选其他墓') ||
    (mine && s.todaySpins >= WEEK_SPINS && '本周已转满十次');
  return (
    <button
      type="button"
      class="tc-tomb"
      disabled={!!refusal}
      style={{ backgroundImage: `url(assets/tombs/tomb_${t.id}.jpg)`, borderColor: t.accent }}
      onClick={() => classic.start(t.id)}
    >
      <Seal>{sealed ? '封' : mine ? '续' : '入'}</Seal>
      <small>{t.sub}</small>
      <b>{t.name}</b>
      <span>
        每次 {fmtMoney(t.cost)} · 吉率 {fmtPercent(t.g)} · 稀宝 {relicShare(t)}
      </span>
      <span>
        稀宝 {relicShare(t)} · {TOMB_RELICS[t.id].name}
        {sealed && '（已现世）'}
      </span>
      <em>{refusal || (mine ? '继续本周墓局' : '可选 · 本周最多十转')}</em>
    </button>
  );
}

function Run({ s, run }: { s: TombState; run: TombRun }) {
  const t = tomb(run.tombId);
  const ready = !run.spinning && !run.evacuate && s.todaySpins < WEEK_SPINS;
  useLayoutEffect(() => {
    if (!run.spinning) drawResting(run);
  });
  const tapWheel = ({ offsetX, offsetY, currentTarget }: MouseEvent): void => {
    const { clientWidth, clientHeight } = currentTarget as HTMLCanvasElement;
    const off = Math.hypot(offsetX - clientWidth / 2, offsetY - clientHeight / 2);
    if (ready && off <= HUB * Math.min(clientWidth, clientHeight)) classic.spin();
  };
  return (
    <>
      <div class="tc-stage" style={{ backgroundImage: `url(assets/tombs/tomb_${t.id}.jpg)` }}>
        <small>本周墓局 · {t.sub}</small>
        <h2>{t.name}</h2>
        <small>天盘 · 人盘 · 地盘</small>
        <canvas id="slotWheel" class={ready ? 'slot-wheel-actionable' : ''} onClick={tapWheel} />
        <small>绿为吉 · 金灰为平 · 朱砂为凶 · 转盘结果可在下方逐盘查看</small>
        {ready && (
          <Button kind="primary" big wide onClick={() => classic.spin()}>
            起盘
          </Button>
        )}
      </div>
      <Sheet>
        <Tablet s={s} run={run} t={t} />
      </Sheet>
      <Sheet>
        <Line label="现金" value={fmtMoney(game().cash)} />
        <Line label="本周次数" value={`${s.todaySpins}/${WEEK_SPINS}`} />
        <Line label="本局投入" value={fmtMoney(run.spent)} />
        <Line label="行囊古董" value={run.bag.length} />
        <Line label="本墓线索" value={`${clueCount(s, t.id)}/${CLUE_TARGET}`} />
      </Sheet>
    </>
  );
}

const Home = () => (
  <Button wide onClick={classic.manualExit}>
    带货撤离
  </Button>
);

function Tablet({ s, run, t }: { s: TombState; run: TombRun; t: TombDef }) {
  const { lastResult: result, last, lastLoot: loot } = run;
  if (run.evacuate) {
    return (
      <>
        <small>撤离剧情</small>
        <h3>墓门在身后合拢</h3>
        <p>{run.evacuate}</p>
        <p>
          本周墓局：{t.name} · 已转 {s.todaySpins}/{WEEK_SPINS} 次 · 行囊古董 {run.bag.length} 件 · 待入库{' '}
          {s.pending.length} 件
        </p>
        <Button kind="primary" wide onClick={classic.evacuate}>
          带货撤离，古董送入主仓库
        </Button>
      </>
    );
  }
  if (run.spinning) {
    return (
      <>
        <h3>铜盘正在听风</h3>
        <p>天盘、人盘、地盘依次落定……</p>
      </>
    );
  }
  if (!result || !last) {
    return (
      <>
        <small>
          本周墓局 · {s.todaySpins}/{WEEK_SPINS}
        </small>
        <h3>{t.name}</h3>
        <p>绿 · 吉　金灰 · 平　朱砂 · 凶</p>
        <p>每次花费 {fmtMoney(t.cost)}。三盘结果只决定是否带出未鉴定古董及其稀有度，不直接返还现金。</p>
        <p>
          吉 {fmtPercent(t.g)}　平 {fmtPercent(t.p)}　凶 {fmtPercent(t.b)}　稀宝 {relicShare(t)}
        </p>
        <Home />
      </>
    );
  }
  return (
    <>
      <small>
        第 {s.todaySpins} / {WEEK_SPINS} 转 · 本墓线索 ＋{result.clues ?? 0}，灯灭不丢
      </small>
      <h3>{result.title}</h3>
      <p>{result.desc}</p>
      <h4>本次三盘明细</h4>
      {RINGS.map(({ key, title }, ring) => {
        const { glyph, name, tier } = last[ring];
        return (
          <Line
            key={key}
            label={`${title}　${glyph} · ${name}`}
            note={`${TIER[tier].name}象：${SENTENCES[tier]}`}
            value={<Toned tone={TONES[tier]}>{TIER[tier].name}</Toned>}
          />
        );
      })}
      <p>
        {loot?.relic && <Seal>稀世珍宝</Seal>}
        {loot
          ? `行囊新增 ${loot.name} · ${loot.relic ? `${loot.detail} · 八维全绿 · 此墓已封穴` : '未鉴定 · 来路不明'}`
          : '本次空手，没有带出古董。'}
      </p>
      <Home />
    </>
  );
}

const Note = ({
  head,
  side,
  seal,
  children,
}: {
  head: string;
  side: string;
  seal: string;
  children: ComponentChildren;
}) => (
  <div class="tc-story" role="dialog" aria-modal="true" aria-label={head}>
    <Sheet>
      <small>
        {head} · {side}
      </small>
      <Seal>{seal}</Seal>
      {children}
    </Sheet>
  </div>
);

function Story({ run: { story, storyResult } }: { run: TombRun }) {
  if (story) {
    return (
      <Note head="暗门异闻" side={story.pressure.name} seal="异">
        <h3>{story.title.replace(' · 三物择一', '')}</h3>
        <p>{story.body}</p>
        {story.choices.map(({ id, label }, place) => (
          <Button key={`${id}${place}`} wide onClick={() => classic.storyChoice(place)}>
            {'ABC'[place]}　{story.mode ? `取第${'一二三'[place]}件` : label}
          </Button>
        ))}
        <small>选择一旦做出，后果无法更改。</small>
      </Note>
    );
  }
  if (!storyResult) return null;
  return (
    <Note head="选择结果" side="已记录" seal="成">
      <h3>{storyResult.title}</h3>
      <p>{storyResult.text}</p>
      <p>你选择了：{storyResult.choice}</p>
      <Button kind="primary" wide onClick={classic.storyContinue}>
        继续寻宝
      </Button>
    </Note>
  );
}

function Vault({ s: { vault, pending } }: { s: TombState }) {
  return (
    <Sheet>
      <small>暗门私藏</small>
      <h3>未鉴定古董</h3>
      <p>
        已撤出的物品会以具体名称进入游戏主仓库，并保持“未鉴定、来历不明”状态；主仓库已满时会留在这里等待入库。
      </p>
      <Line label="已入主仓" value={`${vault.length} 件`} />
      <Line label="待入仓" value={`${pending.length} 件`} />
      {!!pending.length && (
        <Button wide onClick={classic.depositPending}>
          尝试将待入仓古董送入主仓库
        </Button>
      )}
      {vault.slice(0, SHOWN_FINDS).map((find) => (
        <Line
          key={find.warehouseId}
          label={find.name}
          note={`${find.tomb} · 未鉴定 · 来路不明 · ${find.grade} · ${find.tiers}`}
          value="已入主仓"
        />
      ))}
      {!vault.length && <EmptyNote>尚未将未鉴定古董带入主仓库。</EmptyNote>}
      <Button wide onClick={classic.back}>
        返回
      </Button>
    </Sheet>
  );
}

export const openCompass = classic.open;
