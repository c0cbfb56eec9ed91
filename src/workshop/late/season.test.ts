import { afterEach, describe, expect, it, vi } from 'vitest';
import { piece, play } from '../../items/items.fixture';
import { itemSellPrice } from '../../items/price/sell-price';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { maxDisplaySlots } from '../../museum/slots';
import { game } from '../../record/state';
import type { CraftMode, WorkshopState, WorkshopStone } from '../fields';
import { buy } from './buy/offers';
import { carve } from './carve/carve';
import { craftAdjustedValue, craftFee } from './carve/craft';
import { RUVE_GALLERY } from './carve/gallery';
import { RUVE_CONFIG } from './config.table';
import { cut, recut } from './cut/cut';
import { model } from './model';
import { autofeed } from './nourish/nourish';
import { sell } from './sell';
import { total } from './stone';
import { seededLuck, workshop } from './workshop.fixture';

// Set WORKSHOP_WEEKS=5000 to play that many weeks at each venue and print the profits.
const WEEKS = Number(process.env.WORKSHOP_WEEKS) || 80;

/** Stones per week: the limit on purchases in the real-world economy, on stones held in the regular one. */
const STONES = 3;

type Work = readonly [type: number, mode: CraftMode];
type Player = (record: WorkshopState, s: WorkshopStone) => Promise<unknown>;

/** Cuts a stone as it comes and sells what is in it. */
const hasty: Player = async (record, s) => {
  cut(record);
  if (s.status !== 'failed') sell(record);
};

/** Nourishes a stone up to 80% of its potential, against failure first, and has the jade carved. */
const patient: Player = async (record, s) => {
  for (const axis of [2, 0]) {
    // Stands for nourishing by hand, which needs no video in the real-world economy.
    record.autoCredits260 = 1000;
    while ((s.stats[axis] ?? 0) < 100 && total(s) < 0.8 * s.potential) autofeed(record, axis, 1);
  }
  cut(record);
  if (s.status === 'hidden') recut(record);
  if (!s.material) return;
  const { base, crack, size } = s.material;
  const modes: readonly CraftMode[] = base || crack ? ['avoid', 'follow'] : ['plain'];
  const gain = ([type, mode]: Work): number => craftAdjustedValue(s, type, mode) - craftFee(s, type, mode);
  const works = RUVE_CONFIG.crafts.flatMap(({ minSize }, type) =>
    minSize <= size ? modes.map((mode): Work => [type, mode]) : [],
  );
  const [type, mode] = works.reduce((a, b) => (gain(b) > gain(a) ? b : a));
  await carve(record, type, { mode });
  const save = game();
  for (const item of save.inv.splice(0)) save.cash += itemSellPrice(item).price;
};

/** Average profit of a week, as a multiple of the venue's base price. */
async function weekly(venue: string, player: Player): Promise<number> {
  const save = game();
  const before = save.cash;
  for (let week = 1; week <= WEEKS; week++) {
    save.day = week;
    for (let n = 0; n < STONES; n++) {
      const record = model();
      if (record.offers[venue]?.every((offer) => !offer)) delete record.offers[venue];
      const s = buy(record, venue, 0);
      // Always the cheapest stone of a batch.
      delete record.offers[venue];
      await player(record, s);
      if (s.status !== 'crafted' && s.status !== 'sold') s.status = 'lost';
    }
  }
  const base = RUVE_CONFIG.venues.find(({ key }) => key === venue)?.base ?? 1;
  return (save.cash - before) / WEEKS / base;
}

afterEach(() => {
  vi.restoreAllMocks();
  play();
  rwApplyMoneyTables();
});

describe.each([
  ['regular', false],
  ['real-world', true],
])('in the %s economy', (economy, realWorld) => {
  it.each(['nanqi', 'houjiang', 'daomokan', 'muna', 'geyingjiao'])(
    'patience with the stones of %s pays, and more than haste',
    async (venue) => {
      vi.spyOn(RUVE_GALLERY, 'resolve').mockResolvedValue({ art: 'a.webp', key: 'a' });
      seededLuck(1995);
      workshop({ realWorld, cash: 1e14 });
      // Fill the hall, so that carved pieces go into the warehouse.
      while (game().gallery.items.length < maxDisplaySlots()) game().gallery.items.push(piece());
      const careless = await weekly(venue, hasty);
      const careful = await weekly(venue, patient);
      if (process.env.WORKSHOP_WEEKS) {
        const base = RUVE_CONFIG.venues.find(({ key }) => key === venue)?.base ?? 0;
        const told = [careless, careful].map((n) => `${n.toFixed(2)} stones = ${Math.round(n * base)} yuan`);
        console.log(economy, venue, 'a week: hasty', told[0], '· patient', told[1]);
      }
      expect(careful).toBeGreaterThan(Math.max(0, careless));
    },
    600_000,
  );
});
