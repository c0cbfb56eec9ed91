/** An odd job in the old street. */
export interface LaborJob {
  ic: string;
  name: string;
  pay: number;
  desc: string;
  /** Reputation that it earns. */
  rep?: number;
  /** First week in which it is available. */
  minDay?: number;
  /** It may bring a clue. */
  clue?: boolean;
}

/** Odd jobs of the real-world economy. Their pay isn't scaled. */
export const RW_LABOR_JOBS: readonly LaborJob[] = [
  {
    ic: '🚚',
    name: '码头搬货',
    pay: 380,
    desc: '跟车去码头扛一天箱子，工钱现结，骨头散了三天。',
  },
  {
    ic: '🏮',
    name: '替人守夜市',
    pay: 260,
    clue: true,
    desc: '帮相熟的摊主看一晚上摊子，人来人往，耳朵里能攒下不少话。',
  },
  {
    ic: '📋',
    name: '帮普查队打下手',
    pay: 180,
    rep: 1,
    minDay: 30,
    desc: '替文物普查队登记造册、搬抬器物，人家谢你一声"同志"。',
  },
];

/** The people of the old street. */
export const RW_FOLK = [
  {
    name: '老周',
    role: '隔壁杂货铺 · 三十年',
    art: 'assets/rw_npc_laozhou.webp',
    line: '「这路货水太深，年轻人。」',
  },
  { name: '孙阿姨', role: '房东', art: 'assets/rw_npc_sunayi.webp', line: '「房租不急，先把货理清。」' },
  {
    name: '小陈',
    role: '文物普查队',
    art: 'assets/rw_npc_xiaochen.webp',
    line: '「同志，有年头的都报上来。」',
  },
  { name: '何生', role: '港商', art: 'assets/rw_npc_hesheng.webp', line: '「老板，有没有路子？」' },
] as const;
