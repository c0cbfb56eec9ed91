/** An action that may be done only a few times a week. */
interface Quota {
  max: number;
  /** The action's name in the message that refuses it. */
  label: string;
}

/** The weekly quotas. Friendship with the black-market dealer and rewarded videos raise some of them. */
export const DAY_LIMITS = {
  gamble: { max: 3, label: '赌石购石' },
  black: { max: 3, label: '黑市买卖' },
  auction: { max: 3, label: '拍卖参与' },
  live: { max: 2, label: '直播卖货' },
  regamble: { max: 1, label: '换一摊料' },
} as const satisfies Record<string, Quota>;

/** An action that has a quota. */
export type DayAct = keyof typeof DAY_LIMITS;
