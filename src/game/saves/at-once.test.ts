// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { befriend } from '../../appraisal/befriend';
import { appraiseContact } from '../../appraisal/experts';
import { doForge } from '../../appraisal/forging';
import { openAppr } from '../../appraisal/inspection';
import { studyLevel } from '../../appraisal/study';
import { buyTool } from '../../appraisal/tool-shop';
import { setRandom } from '../../core/chance';
import { buyAd, buyEstate, donateGuild, hostParty } from '../../economy/fame';
import { buyDecor } from '../../economy/fittings';
import { pawnItem } from '../../economy/late/rescue';
import { borrowMoney, repayDebt } from '../../economy/loans';
import { upgradeShop } from '../../economy/upgrade-shop';
import { loadStreet } from '../../events/content';
import { MemoryStore } from '../../host/memory-store';
import { setStorage } from '../../host/storage';
import { piece, play } from '../../items/items.fixture';
import { cutStone } from '../../jade/late/cut';
import { genGamblePicks } from '../../jade/stall';
import { SAVE_KEY, saveNow } from '../../record/save';
import type { GameState } from '../../record/state';
import { payBail } from '../../story/arrest';
import { doSellBatch } from '../../warehouse/batch';
import { destroyItem } from '../../warehouse/destroy';
import { sellItem } from '../../warehouse/sell';
import { nextDay } from '../../week/settlement';
import { startFrame } from '../frame/start';

// Loaded here, because a new week would start loading it and finish after the test.
await loadStreet();
vi.useFakeTimers();
startFrame();

const store = new MemoryStore();
const stored = () => JSON.parse(store.getItem(SAVE_KEY) as string);
const holdings = ({ cash, day, inv }: GameState) => ({
  cash,
  day,
  stock: inv.map(({ id, tags }) => [id, tags]),
});

beforeEach(() => {
  setStorage(store);
  setRandom(() => 0.99);
});

it.each<[string, (record: GameState) => void]>([
  ['a sale', ({ inv }) => sellItem(inv[0]?.id as string)],
  ['a batch sale', ({ inv }) => doSellBatch(inv.map(({ id }) => id))],
  ['a forgery that broke', ({ inv }) => doForge(inv[1]?.id as string)],
  ['a pawned piece', ({ inv }) => pawnItem(inv[0]?.id as string)],
  ['a cut', ({ stones }) => void cutStone(stones[0]?.id as string)],
  ['bail', payBail],
  ['a loan', () => borrowMoney(1000)],
  ['a debt paid back', () => repayDebt(1000)],
  ['a closed week', nextDay],
  ['a gift', () => befriend('zhou')],
  ['a tool', () => buyTool('aging')],
  ['a lesson', studyLevel],
  ['a fitting', () => buyDecor('storage')],
  ['a larger shop', upgradeShop],
  ['advertising', buyAd],
  ['a hall for the guild', donateGuild],
  ['a party', hostParty],
  ['a residence', buyEstate],
  ['a destroyed piece', ({ inv }) => destroyItem(inv[0]?.id as string)],
  [
    'the first verdict on a fake',
    ({ inv, contacts }) => {
      Object.assign(contacts, { gu: { friend: 1 } });
      openAppr(inv[1]?.id as string);
      appraiseContact('gu');
    },
  ],
])('%s is stored before the app can be closed over it', (_, act) => {
  const record = play({
    day: 9,
    cash: 50_000_000,
    rep: 150,
    debt: 3000,
    inv: [piece(), piece({ authentic: false })],
  });
  record.stones = genGamblePicks().slice(0, 1);
  saveNow();
  const before = holdings(stored());
  act(record);
  // `saveDeferred` would take 1200 ms.
  vi.advanceTimersByTime(300);
  expect(holdings(stored())).toEqual(holdings(record));
  expect(holdings(record)).not.toEqual(before);
});
