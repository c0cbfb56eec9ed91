/** After this many weeks without a special guest, the next one is guaranteed. */
export const SPECIAL_GUARANTEE_WEEKS = 15;

const CHANCES = [
  { until: 15, chance: 0.09 },
  { until: 30, chance: 0.08 },
  { until: 60, chance: 0.07 },
  { until: 90, chance: 0.06 },
  { until: 120, chance: 0.05 },
];

/** Chance that a week brings a special guest. */
export const specialCustChance = (week: number): number =>
  CHANCES.find(({ until }) => week <= until)?.chance ?? 0.04;
