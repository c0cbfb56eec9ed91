// Simulated players of expeditions. Each takes the next action for the current state of the run.
import { pick, random } from '../../core/chance';
import { game } from '../../record/state';
import type { RogueRun } from '../fields';
import { ITEMS } from './between/curios.table';
import { leaveEncounter, takeEncOpt } from './between/encounter';
import { nextRoom } from './between/nodes';
import { replaceItem, skipPact, skipPick, takeItem, takePact } from './between/picks';
import { buyGoods, leaveShop, refreshShop } from './between/trader';
import { lampMax } from './caps';
import { evacuate } from './pack/end';
import { rgProtect } from './pack/protect';
import { routePreview } from './rings/odds';
import { goRoom } from './rings/room';
import { settleRoom } from './rings/settle';
import { spinRoom } from './rings/spin';
import { canUse, freeReroll, rgGearRing, useProp } from './rings/supplies';
import { tomb } from './rows';

export type Player = (run: RogueRun) => void;

const roll = (n: number): number => Math.floor(random() * n);

/** Acts at random, also in ways that aren't possible. */
export const careless: Player = (run) => {
  const aside = random();
  if (aside < 0.15) useProp(pick(run.props) ?? 'dengyou', roll(4));
  else if (aside < 0.2) rgProtect(roll(4));
  else if (aside < 0.25) rgGearRing(roll(4));
  else if (aside < 0.254) evacuate();
  if (aside < 0.254) return;
  const here: Record<string, () => void> = {
    route: () => goRoom(pick(['safe', 'find', 'omen', 'none']) as string),
    table: spinRoom,
    ready: () => (random() < 0.3 ? freeReroll(roll(4)) : settleRoom()),
    settle: nextRoom,
    pick: () => {
      if (run.waitReplace && random() < 0.8) replaceItem(roll(5));
      else if (random() < 0.8) takeItem(pick(run.pickOpts ?? ITEMS)?.id ?? '');
      else skipPick();
    },
    pact: () => (random() < 0.7 ? takePact() : skipPact()),
    shop: () => pick([leaveShop, refreshShop, () => buyGoods(roll(4))])?.(),
    enc: () => (run.encOffer ? takeEncOpt(roll(3)) : leaveEncounter()),
  };
  here[run.phase]?.();
};

const LAMP = ['xumingzhu', 'dengyou', 'huidenggao'];

/** Refills the lamp, prefers the safer route, and leaves before the light runs out. */
export const careful: Player = (run) => {
  const low = run.lamp < 45;
  const oil = LAMP.find((id) => run.props.includes(id) && canUse(run, id));
  if (oil && run.lamp <= lampMax(run) - 25) {
    useProp(oil);
    return;
  }
  const open = run.bag.filter((loot) => !loot.relic && !loot.escorted && !loot.protected).length;
  switch (run.phase) {
    case 'route': {
      if (run.lamp < 21 || (run.lamp < 30 && open > 1) || (run.nextMod === 'dead' && run.lamp < 50)) {
        evacuate();
        return;
      }
      const t = tomb(run.tombId);
      const risk = (id: string): number =>
        routePreview(t, run, id).reduce((sum, { b }) => sum + b, 0) - (id === 'omen' && !low ? 12 : 0);
      goRoom([...(run.routeOffer ?? [])].sort((a, b) => risk(a) - risk(b))[0]);
      return;
    }
    case 'table':
      for (const id of run.props) if (!run.propsThisRoom && low && canUse(run, id)) useProp(id, 0);
      spinRoom();
      return;
    case 'ready': {
      const worst = run.last?.findIndex(({ tier }) => tier === 'B') ?? -1;
      const hurt = run.last?.filter(({ tier }) => tier === 'B').length ?? 0;
      if (worst >= 0 && hurt > 1 && !run.propsThisRoom) freeReroll(worst);
      settleRoom();
      return;
    }
    case 'settle':
      nextRoom();
      return;
    case 'pick': {
      if (run.waitReplace) skipPick();
      else if (low && !run.pickOpts?.some(({ lampMul, revive }) => lampMul || revive)) skipPick();
      else
        takeItem(
          (run.pickOpts?.find(({ lampMul, revive }) => lampMul || revive) ?? run.pickOpts?.[0])?.id ?? '',
        );
      return;
    }
    case 'pact':
      skipPact();
      return;
    case 'shop':
      if (run.lamp < lampMax(run) && !run.shop?.[0].bought && game().cash > (run.shop?.[0].price ?? 0) * 3) {
        buyGoods(0);
      }
      leaveShop();
      return;
    case 'enc':
      if (!run.encOffer) leaveEncounter();
      else {
        const lamps = run.encOffer.opts.map(({ lamp = 0, cashMul = 0, loseOne }) =>
          loseOne ? -99 : lamp + cashMul * 2,
        );
        const choice = lamps[0] >= lamps[1] ? 0 : 1;
        takeEncOpt(choice);
        if (run.encOffer) takeEncOpt(1 - choice);
      }
      return;
  }
};

/** Takes whatever pays most, and never turns back. */
export const greedy: Player = (run) => {
  const oil = LAMP.find((id) => run.props.includes(id) && canUse(run, id));
  if (oil && run.lamp < 40) {
    useProp(oil);
    return;
  }
  switch (run.phase) {
    case 'route':
      goRoom(['omen', 'find', 'safe'].find((id) => run.routeOffer?.includes(id)) ?? '');
      return;
    case 'table':
      spinRoom();
      return;
    case 'ready': {
      const other = run.last?.findIndex(({ tier }) => tier !== 'G') ?? -1;
      const good = run.last?.filter(({ tier }) => tier === 'G').length;
      if (good === 2 && !run.propsThisRoom) freeReroll(other);
      settleRoom();
      return;
    }
    case 'settle':
      nextRoom();
      return;
    case 'pick':
      if (run.waitReplace) replaceItem(0);
      else takeItem(run.pickOpts?.[0]?.id ?? '');
      return;
    case 'pact':
      takePact();
      return;
    case 'shop':
      leaveShop();
      return;
    case 'enc':
      if (!run.encOffer) leaveEncounter();
      else {
        const first = run.encOffer.opts[0];
        takeEncOpt(first.cashMul || first.loseOne ? 1 : 0);
      }
      return;
  }
};
