// The rules of the classic run: one compass, ten spins a week, and a side event now and then.

import { chance, pick } from '../../../core/chance';
import { fmtMoney, pay } from '../../../core/money';
import { toast } from '../../../page/toast';
import { settled } from '../../../record/changed';
import { game } from '../../../record/state';
import type {
  Three,
  TombLoot,
  TombOutcome,
  TombRun,
  TombState,
  TombStory,
  TombStoryChoice,
} from '../../fields';
import { TOMB_RELICS } from '../../relics';
import { TOMBS, type TombDef } from '../../tombs.table';
import { addClue, markRelic } from '../map/clues';
import { artifactFor, depositLoot, relicLoot } from '../pack/loot';
import { endClassicRun, GATE, gateOK, locked, stateOf, WEEK_SPINS } from '../record';
import { RINGS, type RingSymbol, type TierId } from '../rings/rings.table';
import { RELIC_DROP_CHANCE } from '../rings/settle';
import { count, sym, tierRoll, tiersOf } from '../rings/signs';
import { tomb } from '../rows';
import { stage } from '../stage';
import { STORY_EVENTS, STORY_PRESSURES, STORY_TOMB_MOODS, type StoryEventDef } from './story.table';

type Row = Pick<TombOutcome, 'kind' | 'title'> & { desc: (tomb: string) => string };

/** Outcomes by number of good and bad signs. WORST covers all other combinations. */
const OUTCOMES: Readonly<Record<string, Row>> = {
  '3-0': {
    kind: 'grand',
    title: '三绿大吉 · 镇墓重宝',
    desc: (name) => `三盘皆吉。你从${name}带出一件封泥完好的未知古物。`,
  },
  '2-0': {
    kind: 'high',
    title: '双绿得物',
    desc: () => '两道吉象相合，包中多了一件保存尚可的未知古物。',
  },
  '2-1': { kind: 'mid', title: '双吉带煞', desc: () => '宝气尚在，但出土物沾了煞气，只能先封存。' },
  '1-0': {
    kind: 'low',
    title: '一吉护身',
    desc: () => '你在碎土中摸到一件无款小物，来历仍待鉴定。',
  },
  '1-1': { kind: 'low', title: '吉凶相冲', desc: () => '墓道震落碎石，只来得及收起一件残损古物。' },
  '1-2': { kind: 'low', title: '孤吉难成', desc: () => '你带出一件可疑残件，价值无法判断。' },
  '0-0': { kind: 'flat', title: '三盘皆平', desc: () => '没有大起大落，地上仍留有一件无款碎件。' },
  '0-1': { kind: 'bad', title: '凶象擦肩', desc: () => '墓道回音逼近，你们只得空手撤开。' },
};
const WORST: Row = { kind: 'bad', title: '凶煞压盘', desc: () => '三盘不合，墓门把你们拒在门外。' };

/** Returns the outcome of three signs at a tomb. */
export function outcome(signs: Three<RingSymbol>, t: TombDef): TombOutcome {
  const tiers = tiersOf(signs);
  const good = count(tiers, 'G');
  const bad = count(tiers, 'B');
  const { kind, title, desc } = OUTCOMES[`${good}-${bad}`] ?? WORST;
  return { kind, title, desc: desc(t.name), tiers, good, bad };
}

/** Opens the compass overlay, if the player's reputation and cash suffice. Ends an earlier run; its finds wait. */
export function open(): void {
  const s = stateOf();
  if (!s) return;
  const { rep, cash } = game();
  if (!gateOK()) {
    toast(
      `暗门需要声望 ${GATE.rep} 与资金 ${fmtMoney(GATE.cash)}。当前：声望 ${rep || 0}，资金 ${fmtMoney(cash || 0)}。`,
    );
    return;
  }
  endClassicRun(s);
  s.view = '';
  settled();
  stage.openClassic();
}

/** Chooses the week's tomb and starts a run there. */
export function start(id: string): void {
  const s = stateOf();
  const t = TOMBS.find((row) => row.id === id);
  if (!s || !t) return;
  stage.tombSfx('tap');
  const { name, rep, cash } = t;
  const refused =
    (s.relics[id] && `${name}的稀世珍宝已被请出，此墓已封穴，再也无法进入。`) ||
    (locked(t) && `进入${name}需要声望 ${rep}、现金 ${fmtMoney(cash)}。`) ||
    (s.todayTomb && s.todayTomb !== id && `本周已选${tomb(s.todayTomb).name}，只能下周再选其他墓穴。`) ||
    (s.todaySpins >= WEEK_SPINS && `本周在${name}已转满十次，下周再来。`);
  if (refused) {
    toast(refused);
    return;
  }
  s.todayTomb = id;
  s.selected = id;
  const left = WEEK_SPINS - s.todaySpins;
  endClassicRun(s);
  s.run = {
    tombId: id,
    spinning: false,
    last: null,
    lastResult: null,
    spent: 0,
    spins: s.todaySpins,
    found: 0,
    bag: [],
    lastLoot: null,
    deposited: 0,
    pending: 0,
    story: null,
    storyLog: null,
    notice: `本周已选${name}。本周还可转 ${left} 次；绿为吉，金灰为平，朱砂为凶。`,
  };
  settled();
}

/** Ends the spinning: from now on the player can only take the finds home. */
function retreat(run: TombRun, text: string, manual = false): void {
  Object.assign(run, { evacuate: text, manual, spinning: false });
  settled();
}

/** Pays for a spin and draws its signs. Tests pass `forced` signs, which settle at once. */
export function spin(forced?: Three<TierId>): void {
  const s = stateOf();
  const run = s?.run;
  if (!s || !run || run.spinning || run.evacuate) return;
  const t = tomb(run.tombId);
  const save = game();
  const stop =
    (s.todayTomb !== run.tombId && '本周已选定另一座墓穴，不能再改道。') ||
    (s.todaySpins >= WEEK_SPINS && `本周在${t.name}已转满十次。墓门将于下周再开。`) ||
    (save.cash < t.cost && `囊中现金不足 ${fmtMoney(t.cost)}。弋叔望了一眼来路：钱不够赚，今夜只能撤离。`);
  if (stop) {
    retreat(run, stop);
    return;
  }
  stage.tombSfx('start');
  const last = RINGS.map((ring, place) => sym(ring, forced?.[place] ?? tierRoll(t))) as Three<RingSymbol>;
  pay(save, t.cost);
  s.totalSpent += t.cost;
  run.spent += t.cost;
  run.spins = ++s.todaySpins;
  run.last = last;
  run.spinning = true;
  run.notice = '三枚铜针依次落位，请等待天地人三盘停靠。';
  settled();
  if (forced) settle(run);
  else stage.turnWheel(run, () => settle(run));
}

/** Settles a spin once the wheel has stopped. */
function settle(run: TombRun): void {
  const s = stateOf();
  // The player may have left, or the week may have ended.
  if (s?.run !== run || !run.last || !run.spinning) return;
  const t = tomb(run.tombId);
  const result = outcome(run.last, t);
  run.spinning = false;
  run.notice = result.desc;
  result.clues = addClue(s, run, `spin:${run.spins}`, 1);
  const relic =
    result.good === 3 && !s.relics[t.id] && chance(RELIC_DROP_CHANCE) ? awardTombRelic(s, run, t) : null;
  if (relic) {
    const { name, detail } = relic;
    result.title = '三绿大吉 · 镇墓稀宝出世';
    result.desc = `三盘皆吉！${t.name}深处，「${name}」（${detail}）重现人间。此宝可由三绿寻得或寻龙图请出、不可重复收集；宝物既出，此墓就此封穴，再也无法进入。`;
  }
  const find = artifactFor(t, result);
  if (find) {
    run.bag.push(find);
    run.found++;
    s.totalFound++;
  }
  run.lastLoot = relic ?? find;
  if (!find && !relic && result.good) {
    result.title = '宝气已散 · 未得实物';
    result.desc = '你循着盘象翻找许久，却只剩一地散土；本次未能带出古董。';
  }
  run.lastResult = result;
  run.storyLog = null;
  run.story = !relic && run.spins < WEEK_SPINS && chance(0.66) ? createStory(t, result, run.spins) : null;
  stage.sfx(result.good >= 2 ? 'good' : result.bad >= 2 ? 'bad' : 'spin');
  settled();
}

/** Gives the tomb's own relic to the run and seals the tomb. */
function awardTombRelic(s: TombState, run: TombRun, t: TombDef): TombLoot {
  const relic = TOMB_RELICS[t.id];
  const loot = relicLoot(t, relic, t.id, 'GGG', '三绿·镇墓稀宝');
  markRelic(s, t.id, relic.name);
  run.bag.push(loot);
  run.found++;
  s.totalFound++;
  run.relicFound = relic;
  return loot;
}

const pressureOf = ({ good, bad }: TombOutcome) => {
  const id = good >= 2 ? 'green' : bad >= 2 ? 'red' : good && bad ? 'mixed' : 'flat';
  return STORY_PRESSURES.find((row) => row.id === id) ?? STORY_PRESSURES[0];
};

const DEFAULT_STORY_CHOICES = [
  ['steady', '稳住队形，优先保住已经带出的货。'],
  ['probe', '探查异象，可能额外带出一件来历不明古董。'],
  ['seal', '留下记号，安全结束这一段插曲。'],
] as const;

/** Creates the side event before the next spin. */
function createStory(t: TombDef, result: TombOutcome, spins: number): TombStory {
  const event = pick(STORY_EVENTS) as StoryEventDef;
  const pressure = pressureOf(result);
  const story = {
    id: [t.id, event.id, pressure.id, spins].join('-'),
    title: event.title,
    body: `${STORY_TOMB_MOODS[t.id] ?? STORY_TOMB_MOODS.fox}。${pressure.line}${event.open}`,
    event,
    pressure,
  };
  if (!chance(0.18)) {
    return { ...story, choices: DEFAULT_STORY_CHOICES.map(([id, sub]) => ({ id, label: event[id], sub })) };
  }
  const loot = [0, 1, 2].flatMap(() => artifactFor(t, result, true) ?? []);
  return {
    ...story,
    title: `${event.title} · 三物择一`,
    body: `${story.body}异象过去后，三件散落的小物同时露出。行囊空间有限，你只能带走其中一件。`,
    mode: 'pickOne',
    loot,
    choices: loot.map(({ name, grade }, index) => ({
      id: 'take',
      index,
      label: `收入囊中带走「${name}」`,
      sub: `${grade} · 未鉴定 · 来路不明`,
    })),
  };
}

/** Answers the side event. */
export function storyChoice(place: number): void {
  const s = stateOf();
  const run = s?.run;
  const choice = run?.story?.choices[place];
  if (!run?.story || !choice) return;
  const [title, text] = resolve(run, run.story, choice);
  run.storyResult = { title, text, choice: choice.label };
  run.story = null;
  settled();
}

function resolve(
  run: TombRun,
  { event, loot }: TombStory,
  { id, index = 0 }: TombStoryChoice,
): readonly [title: string, text: string] {
  const t = tomb(run.tombId);
  const lose = (share: number): number => pay(game(), Math.round(t.cost * share));
  if (id === 'take') {
    const find = loot?.[index];
    if (find && chance(0.45)) {
      run.bag.push(find);
      run.found++;
      return ['取舍已定', `你放弃其余两件，只把「${find.name}」收入行囊。`];
    }
    const loss = lose(0.08);
    const cost = loss ? `撤手时还折损了 ${fmtMoney(loss)} 的灯油与绳具。` : '三件散物都已朽坏。';
    return ['取舍已定', `你摸到的只是一层空壳，${cost}`];
  }
  if (id === 'probe') {
    const find = chance(0.32) ? artifactFor(t, run.lastResult ?? { good: 1, bad: 0 }, true) : null;
    if (find) {
      run.bag.push(find);
      run.found++;
      return ['尘埃落定', `你循着异象探入暗处，摸到一件「${find.name}」。`];
    }
    const loss = lose(0.12);
    const cost = loss ? `未带出实物，还折损了 ${fmtMoney(loss)} 的灯油与绳具。` : '未能带出任何实物。';
    return ['虚惊一场', `异象只是陷阱，${cost}`];
  }
  if (id === 'steady') return ['有惊无险', event.safe];
  return ['留下记号', '你没有再惊动墓中的动静，只把这个位置记在心里。'];
}

export function storyContinue(): void {
  const run = stateOf()?.run;
  if (!run) return;
  run.storyResult = null;
  settled();
}

/** Ends the run at the player's request. */
export function manualExit(): void {
  const run = stateOf()?.run;
  if (run) retreat(run, '你决定见好就收，收紧行囊，沿着来路带货撤离。', true);
}

/** Ends the run, if there is one, and brings home its finds and those still waiting for room. */
export function evacuate(): void {
  const s = stateOf();
  if (!s) return;
  depositLoot(s, s.run, '撤离');
  s.run = null;
  s.view = '';
  settled();
}

/** Ends the run so that another tomb can be chosen. Its finds wait for room. */
export function changeTomb(): void {
  const s = stateOf();
  if (!s) return;
  endClassicRun(s);
  settled();
}

/** Ends the run when the overlay closes, and brings its finds home. A spin under way stays paid and brings nothing. */
export function close(): void {
  const s = stateOf();
  stage.tombSfx('tap');
  stage.stopWheel();
  if (!s) return;
  if (s.run?.bag.length) depositLoot(s, s.run, '收起时自动入库');
  s.run = null;
  s.view = '';
  settled();
}

/** Tries again to bring the waiting finds into the warehouse. */
export function depositPending(): void {
  const s = stateOf();
  if (s) depositLoot(s, null, '待入库');
}

const look = (view: string) => (): void => {
  const s = stateOf();
  if (!s) return;
  stage.tombSfx('tap');
  s.view = view;
  settled();
};

export const openVault = look('vault');
export const back = look('');
