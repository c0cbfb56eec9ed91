import { afterEach, expect, it, vi } from 'vitest';
import { APPR_FRIEND_COST, FUNC_FRIEND_COST } from '../appraisal/friendship.table';
import { APPR_COST_STEPS, FORGE_COST_STEPS } from '../appraisal/study.table';
import { TOOL_LINES } from '../appraisal/tools';
import { AD_TIERS } from '../economy/advertising.table';
import { CABINET_COST_STEPS, DECOR, STORAGE_COST_STEPS } from '../economy/fittings.table';
import { ESTATES } from '../economy/residences.table';
import { PRIV_TERMS } from '../elite/late/private-terms';
import { rw259ChoiceText, rw259SyncPendingEvents } from '../events/late/event-money';
import { RICH_EVENTS } from '../events/late/spending/show-off';
import { play } from '../items/items.fixture';
import { TOUR_ROUTES } from '../museum/tour-routes.table';
import { CONTACTS } from '../people/contacts.table';
import { setState } from '../record/state';
import { SHOP_LEVELS } from '../shop/shop-levels.table';
import { rwApplyMoneyTables, rwDeepSums, rwRows, rwSums } from './money-tables';
import { rwMoney } from './realworld';
import { WEALTH } from './wealth.table';

const GAME = {
  ...{ CONTACTS, APPR_FRIEND_COST, FUNC_FRIEND_COST, APPR_COST_STEPS, FORGE_COST_STEPS, TOOL_LINES },
  ...{ SHOP_LEVELS, DECOR, STORAGE_COST_STEPS, CABINET_COST_STEPS, AD_TIERS, ESTATES },
  ...{ PRIV_TERMS, WEALTH, TOUR_ROUTES },
};

function enter(realWorld: boolean): void {
  play({ realWorld });
  rwApplyMoneyTables();
}

afterEach(() => enter(false));

it('writes the real world’s sums over the regular ones, which come back exactly', () => {
  enter(false);
  const regular = JSON.stringify(GAME);
  const sums = () => [
    SHOP_LEVELS[4]?.cost,
    WEALTH.cars[2]?.price,
    FORGE_COST_STEPS[5],
    TOUR_ROUTES.global[0]?.cost,
    PRIV_TERMS.PRIV_AUC_FEE,
    CONTACTS.machejun?.gift,
    ESTATES[3]?.cost,
    STORAGE_COST_STEPS[1],
  ];
  expect(sums()).toEqual([1_300_000, 25_000, 500_000, 150_000, 100_000, 300_000, 500_000, 26_400]);
  for (let round = 0; round < 3; round++) {
    enter(true);
    enter(true);
    expect(sums()).toEqual([160_000, 8660, 38_730, 21_213, 2500, 30_000, 38_730, 2500]);
    expect(CONTACTS.machejun?.desc).toContain('从桑塔纳一路排到进口豪车');
    if (round) enter(false);
    else {
      // The title page has the regular economy.
      setState(null);
      rwApplyMoneyTables();
    }
    expect(JSON.stringify(GAME)).toBe(regular);
  }
});

it('goes on with the other tables when one fails, and finds sums at any depth', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  rwRows([Object.freeze({ cost: 5000 as number })], { cost: [1] });
  const ladder = [9000, 90_000];
  rwSums(ladder, (_, step) => 100 * (step + 1));
  const events = [{ choices: [{ effects: { cash: -20_000, rep: 5000 } }], req: { worth: 300_000 } }];
  rwDeepSums(events, ['cash', 'worth'], rwMoney);
  enter(true);
  expect(log).toHaveBeenCalled();
  expect(ladder).toEqual([100, 200]);
  expect(events).toEqual([{ choices: [{ effects: { cash: -7746, rep: 5000 } }], req: { worth: 30_000 } }]);
  enter(false);
  expect([ladder[1], events[0]?.req.worth]).toEqual([90_000, 300_000]);
  log.mockRestore();
});

it('puts the live row in the place of a waiting event from a save, and its sum into the label', () => {
  const row = RICH_EVENTS()[0];
  const save = play({ realWorld: true, pendingRichEvent: JSON.parse(JSON.stringify(row)) });
  rw259SyncPendingEvents();
  expect(save.pendingRichEvent).toBe(row);
  expect(rw259ChoiceText('包下全场（¥ 2万，另赏￥5,000）', -7746)).toBe('包下全场（¥7,746，另赏¥7,746）');
  save.pendingRichEvent = { title: '街上的事' };
  rw259SyncPendingEvents();
  expect(save.pendingRichEvent.title).toBe('街上的事');
  play();
  expect(rw259ChoiceText('包下全场（¥2万）', -7746)).toBe('包下全场（¥2万）');
});
