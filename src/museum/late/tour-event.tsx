import { attempt } from '../../core/attempt';
import { chance, pick, randInt, random } from '../../core/chance';
import { earn, fmtMoney, pay } from '../../core/money';
import { addFullRep } from '../../items/price/standing';
import { isRealWorld } from '../../money/realworld';
import { isShown } from '../../page/overlay';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import type { Tour } from '../fields';
import { rw257TourCost } from '../tour-money';
import { legendTourTry } from './legend-tour';
import { showTourEvent, type TourChoice } from './tour-choice';
import { BAD_ACTIONS, BAD_ACTORS, GOOD_ACTIONS, GOOD_ACTORS } from './tour-phrases.table';

/** Number of good and bad events in every ten. */
const GOOD_BAD_MIX = [8, 2] as const;
const DRAWS = 80;
const FAILED = '风波骤起又平，进退之间已见分晓。';

/** Triggers an event on the running tour, unless a story dialog is open. */
export function triggerTourEvent(): void {
  const { tour } = game();
  if (!tour || isShown('storyOverlay')) return;
  if (isRealWorld() && attempt('传奇巡展', legendTourTry)) return;
  tour.eventTriggered = true;
  const kind = drawKind(tour);
  const [actor, action] = drawText(tour, kind);
  const base = isRealWorld()
    ? Math.round(rw257TourCost(tour) * 0.04)
    : tour.type === 'global'
      ? 100_000
      : 20_000;
  if (kind === 'good')
    showTourEvent('🌟 巡展奇遇', <p>{`一位${actor}${action}。`}</p>, offers(actor, base), FAILED);
  else
    showTourEvent(
      '⚠️ 突发危机',
      <p>{`一个${actor}${action}，巡展面临严峻挑战。`}</p>,
      threats(actor, base),
      FAILED,
    );
}

function drawKind(tour: Tour): 'good' | 'bad' {
  if (!tour.eventBag?.length) {
    const [good, bad] = GOOD_BAD_MIX;
    const bag = [...Array<'good'>(good).fill('good'), ...Array<'bad'>(bad).fill('bad')];
    for (let i = bag.length - 1; i > 0; i--) {
      const j = randInt(0, i);
      [bag[i], bag[j]] = [bag[j] as 'good', bag[i] as 'good'];
    }
    tour.eventBag = bag;
  }
  return tour.eventBag.pop() as 'good' | 'bad';
}

/** Draws an actor and an action. Avoids repeats on the same tour while others are left. */
function drawText(tour: Tour, kind: 'good' | 'bad'): [actor: string, action: string] {
  tour.eventHistory ??= [];
  const told = tour.eventHistory;
  const [actors, actions] = kind === 'good' ? [GOOD_ACTORS, GOOD_ACTIONS] : [BAD_ACTORS, BAD_ACTIONS];
  let actor = '';
  let action = '';
  for (let draw = 0; draw < DRAWS; draw++) {
    actor = pick(actors) ?? '';
    action = pick(actions) ?? '';
    if (!told.includes(`${kind}:${actor}:${action}`)) break;
  }
  told.push(`${kind}:${actor}:${action}`);
  return [actor, action];
}

function offers(actor: string, base: number): TourChoice[] {
  const bonus = Math.floor(base * (0.5 + random()));
  const heat = Math.floor(50 + random() * 100);
  const purer = Math.floor(heat * 1.5);
  return [
    {
      text: `欣然合作（+${fmtMoney(bonus)}）`,
      take: () => ({
        heat,
        tell: () => {
          earn(game(), bonus);
          pushLog('巡展', `与${actor}合作，入账 ${fmtMoney(bonus)}。`);
          return `你达成了合作，名利双收！入账 ${fmtMoney(bonus)}，热度 +${heat}。`;
        },
      }),
    },
    {
      text: '婉拒合作，保持纯粹',
      take: () => ({
        heat: purer,
        tell: () => {
          pushLog('巡展', `婉拒了${actor}的商业合作。`);
          return `你坚持了展览的纯粹性，赢得了观众的好感，热度 +${purer}。`;
        },
      }),
    },
  ];
}

function threats(actor: string, base: number): TourChoice[] {
  const cost = Math.floor(base * (0.3 + random() * 0.5));
  return [
    { text: `花钱平息（-${fmtMoney(cost)}）`, take: () => buyOff(actor, cost) },
    { text: '发声硬刚', take: () => (chance(0.5) ? won : lost) },
  ];
}

function buyOff(actor: string, cost: number) {
  if (game().cash < cost) return { tell: () => '资金不足，无法平息危机。' };
  return {
    heat: 20,
    tell: () => {
      pay(game(), cost);
      pushLog('巡展', `花钱平息了${actor}的麻烦。`);
      return '你迅速花钱解决了危机，展览平稳推进，热度 +20。';
    },
  };
}

const won = {
  heat: 150,
  tell: () => {
    pushLog('巡展', '硬刚危机成功，反转口碑。');
    return '你的硬刚引发了广泛支持，口碑大反转，热度暴涨 +150！';
  },
};

const lost = {
  heat: -50,
  tell: () => {
    addFullRep(game(), -2);
    pushLog('巡展', '硬刚危机失败，声望受损。');
    return '越描越黑，大众对你的信任下降（声望-2），热度 -50。';
  },
};
