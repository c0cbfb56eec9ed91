/** Running costs of a shop in one of the two economies. */
export interface EconomyConfig {
  /** A week's rent for each shop level. */
  rentByLv: readonly number[];
  /** Number of items stored for free, and the weekly fee for each further one at the first level. */
  storageFree: number;
  storageUnit: number;
  /** What each further level adds to that fee, as a share of it. */
  storageLvStep: number;
}

export const ECON_NORMAL: EconomyConfig = {
  rentByLv: [80, 500, 1200, 3000, 8000, 30_000, 100_000, 350_000, 1_000_000],
  storageFree: 5,
  storageUnit: 1500,
  storageLvStep: 0.35,
};

export const ECON_RW: EconomyConfig = {
  rentByLv: [35, 120, 300, 650, 1300, 4000, 9000, 22_000, 55_000],
  storageFree: 5,
  storageUnit: 150,
  storageLvStep: 0.35,
};

/** A shop manager's weekly wage by rank, in the real-world economy; the regular economy pays ten times as much. */
export const MGR_WAGE_TIERS = [
  600, 1200, 2500, 4500, 8000, 14_000, 24_000, 40_000, 68_000, 110_000, 170_000, 250_000,
];
