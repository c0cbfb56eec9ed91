/** The game's counters, all 0 in a new game. */
export const COUNTERS = [
  // bought
  'buys',
  'buysAuthentic',
  'fakes',
  'deals',
  'bigLoot',
  'hazeLoss',
  'bloodLoss',
  'blindBox',
  // sold
  'sells',
  'bestSell',
  'black',
  'auction',
  'privWin',
  // jade
  'cut',
  'win',
  'bestGrade',
  // television
  'shown',
  'showSell',
  'showBust',
  'showHero',
  'bestShowSell',
  'showFlip',
  'showBanCount',
  // craft and contacts
  'bounty',
  'fullAppr',
  'forged',
  'smashedFake',
  'smashedForged',
  // the street
  'borrowed',
  'rumorRead',
  'rumorSolved',
  'trickBusted',
  'events',
  'scams',
  'richEvents',
  'richSpend',
  'caughtTotal',
  // advertisements
  'gambleAdExtra',
  'rerollAds',
] as const;

/** The counters by name. Older saves hold further ones, which are kept. */
export type Stats = Record<(typeof COUNTERS)[number], number>;

/** Every counter at 0. */
export const freshStats = (): Stats =>
  Object.fromEntries(COUNTERS.map((name) => [name, 0])) as unknown as Stats;
