/**
 * Money thresholds of a real-world save in yuan. A regular save has its own, much higher ones,
 * which each rule hands to `rwG` itself.
 */
export const RW_GATE = {
  // goals, achievements, omens
  cashGate1: 8000,
  cashGate2: 30_000,
  showSell: 50_000,
  richSpend: 300_000,
  hazeLoss: 20_000,
  achRich: 5_000_000,
  bestSell: 500_000,
  taskNw: 50_000,

  // charity, and bad luck for players who give nothing
  charityWatch: 300_000,
  charityRelic: 5_000_000,
  karmaTaxFloor: 800,
  karmaGongshangFloor: 200,
  karmaPengciFloor: 120,
  karmaTheftFloor: 80,
  karmaRelativesFloor: 160,
  karmaBlackmailFloor: 240,

  // endings
  endLegend: 2_000_000,
  endCollector: 300_000,
  endDay200: 500_000,
  tycoonEnd: 3_000_000,

  // events and the daily business
  rwEvent: 2000,
  scamGate: 20_000,
  bailCost: 800,
  debtCap: 600,
  debtIntCap: 8,
  partyCost: 320,
  liveGate: 400,

  // the night auction, private auctions, the duel, the tombs
  nightEnter: 30_000,
  nightXs: 2_000_000,
  star5: 2_000_000,
  star4: 300_000,
  star3: 30_000,
  star2: 5000,
  seat4: 2_000_000,
  seat3: 30_000,
  seat2: 5000,
  privBidTitle: 300_000,
  doubao: 1_000_000,
  tomb: 80_000,

  // the television show
  rarityHi: 2000,
  rarityMid: 480,
  legitDiv: 1600,
} as const;

/** What a seat at each venue of the night auction costs in a real-world save. */
export const RW_SEAT_FEE = [300, 600, 5000, 20_000] as const;

/** Net worth that triggers a hidden omen, by its tier, in a real-world save. */
export const RW_OMEN_WORTH = { A: 100_000, B: 3_000_000, C: 30_000_000 } as const;
