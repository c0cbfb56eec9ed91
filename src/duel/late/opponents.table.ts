import type { Dimension } from '../../items/dims.table';

export type PlayStyle = 'strong' | 'safe' | 'sniper' | 'sink' | 'reader' | 'mirror' | 'gamble';

export interface DuelOpponent {
  /** His key in the save: never changed. */
  id: string;
  name: string;
  title: string;
  avatar: string;
  /** He sits at the table below this number. */
  tier: 1 | 2 | 3 | 4;
  pick: PlayStyle;
  bluff: number;
  /** How loosely he calls; below zero he is tight. */
  call: number;
  /** How gladly he hides a strong piece. */
  trap: number;
  aggr: number;
  disc: number;
  /** How often his raise is a double one. */
  big: number;
}

/** The collectors who come to the tables. A match keeps the place: a new one goes to the end. */
export const OPPS: readonly DuelOpponent[] = [
  { id: 'shark', name: '煤老板', title: '敢跟，才有赢面', avatar: 'assets/priv_buyer_shark.webp', tier: 2, pick: 'strong', bluff: 0.12, call: 0.18, trap: 0.1, aggr: 0.78, disc: 0.16, big: 0.62 },
  { id: 'oldmoney', name: '老钱掌眼', title: '证据，比嗓门值钱', avatar: 'assets/priv_buyer_oldmoney.webp', tier: 3, pick: 'sniper', bluff: 0.1, call: -0.09, trap: 0.32, aggr: 0.32, disc: 0.72, big: 0.22 },
  { id: 'fundmgr', name: '私募经理', title: '每一注，都有价格', avatar: 'assets/priv_buyer_shark.webp', tier: 3, pick: 'safe', bluff: 0.2, call: 0, trap: 0.22, aggr: 0.48, disc: 0.8, big: 0.3 },
  { id: 'cangerdai', name: '藏二代', title: '这口气，我要赢回来', avatar: 'assets/priv_buyer_diaojia.webp', tier: 1, pick: 'strong', bluff: 0.24, call: 0.1, trap: 0.08, aggr: 0.8, disc: 0.12, big: 0.48 },
  { id: 'whiteglove', name: '白手套', title: '你看见的，是我让你看见的', avatar: 'assets/priv_buyer_pianke.webp', tier: 4, pick: 'mirror', bluff: 0.3, call: 0.02, trap: 0.4, aggr: 0.62, disc: 0.38, big: 0.55 },
  { id: 'judge', name: '灰市判官', title: '同一招，别用第二次', avatar: 'assets/priv_buyer_boss.webp', tier: 4, pick: 'reader', bluff: 0.25, call: 0.04, trap: 0.32, aggr: 0.44, disc: 0.7, big: 0.26 },
  { id: 'db01', name: '当铺朝奉', title: '死当活当，先看押金', avatar: 'assets/db_rival_db01.webp', tier: 2, pick: 'safe', bluff: 0.1, call: -0.05, trap: 0.35, aggr: 0.24, disc: 0.86, big: 0.14 },
  { id: 'db02', name: '盐商后人', title: '祖上的排面，不能输', avatar: 'assets/db_rival_db02.webp', tier: 1, pick: 'strong', bluff: 0.16, call: 0.12, trap: 0.12, aggr: 0.74, disc: 0.2, big: 0.42 },
  { id: 'db03', name: '老教授', title: '器物自己会说话', avatar: 'assets/db_rival_db03.webp', tier: 4, pick: 'reader', bluff: 0.08, call: 0.02, trap: 0.3, aggr: 0.34, disc: 0.66, big: 0.2 },
  { id: 'db04', name: '拍卖师', title: '一槌定音，从不失手', avatar: 'assets/db_rival_db04.webp', tier: 3, pick: 'sniper', bluff: 0.22, call: 0.05, trap: 0.28, aggr: 0.58, disc: 0.58, big: 0.38 },
  { id: 'db05', name: '古玩街泼皮', title: '输了？掀桌再算', avatar: 'assets/db_rival_db05.webp', tier: 1, pick: 'gamble', bluff: 0.34, call: 0.16, trap: 0.05, aggr: 0.92, disc: 0.04, big: 0.66 },
  { id: 'db06', name: '港岛藏家', title: '细细研究先', avatar: 'assets/db_rival_db06.webp', tier: 3, pick: 'safe', bluff: 0.14, call: -0.02, trap: 0.38, aggr: 0.28, disc: 0.74, big: 0.18 },
  { id: 'db07', name: '直播间主播', title: '家人们，看看这宝！', avatar: 'assets/db_rival_db07.webp', tier: 1, pick: 'mirror', bluff: 0.28, call: 0.2, trap: 0.06, aggr: 0.84, disc: 0.1, big: 0.56 },
  { id: 'db08', name: '退役军官', title: '军中无戏言', avatar: 'assets/db_rival_db08.webp', tier: 3, pick: 'safe', bluff: 0.06, call: 0.08, trap: 0.22, aggr: 0.52, disc: 0.52, big: 0.34 },
  { id: 'db09', name: '珠宝商', title: '克拉与包浆，我都要', avatar: 'assets/db_rival_db09.webp', tier: 2, pick: 'strong', bluff: 0.18, call: 0.1, trap: 0.26, aggr: 0.6, disc: 0.36, big: 0.38 },
  { id: 'db10', name: '退休干部', title: '我查过档案的', avatar: 'assets/db_rival_db10.webp', tier: 2, pick: 'safe', bluff: 0.12, call: 0.04, trap: 0.34, aggr: 0.38, disc: 0.72, big: 0.22 },
  { id: 'db11', name: '票号传人', title: '算盘响，账不乱', avatar: 'assets/db_rival_db11.webp', tier: 1, pick: 'sink', bluff: 0.09, call: -0.08, trap: 0.42, aggr: 0.26, disc: 0.88, big: 0.12 },
  { id: 'db12', name: '海归精英', title: '数据模型说了算', avatar: 'assets/db_rival_db12.webp', tier: 2, pick: 'sniper', bluff: 0.15, call: 0.06, trap: 0.24, aggr: 0.46, disc: 0.76, big: 0.3 },
  { id: 'db13', name: '佛系居士', title: '随缘，随缘', avatar: 'assets/db_rival_db13.webp', tier: 1, pick: 'safe', bluff: 0.05, call: 0, trap: 0.18, aggr: 0.16, disc: 0.6, big: 0.08 },
  { id: 'db14', name: '赌石大王', title: '一刀穷，一刀富', avatar: 'assets/db_rival_db14.webp', tier: 4, pick: 'gamble', bluff: 0.26, call: 0.22, trap: 0.1, aggr: 0.88, disc: 0.06, big: 0.72 },
  { id: 'db15', name: '前清遗老', title: '宫里的讲究，我门儿清', avatar: 'assets/db_rival_db15.webp', tier: 3, pick: 'reader', bluff: 0.2, call: -0.04, trap: 0.3, aggr: 0.4, disc: 0.68, big: 0.24 },
  { id: 'db16', name: '年轻验宝师', title: '仪器不会骗人', avatar: 'assets/db_rival_db16.webp', tier: 2, pick: 'safe', bluff: 0.13, call: 0.09, trap: 0.16, aggr: 0.44, disc: 0.62, big: 0.26 },
  { id: 'db17', name: '关外大汉', title: '规矩之内，刀在外', avatar: 'assets/db_rival_db17.webp', tier: 3, pick: 'strong', bluff: 0.3, call: 0.14, trap: 0.14, aggr: 0.76, disc: 0.24, big: 0.46 },
  { id: 'db18', name: '苏绣传人', title: '一针一线，都是心眼', avatar: 'assets/db_rival_db18.webp', tier: 1, pick: 'gamble', bluff: 0.19, call: 0.03, trap: 0.36, aggr: 0.5, disc: 0.46, big: 0.32 },
  { id: 'db19', name: '洋行买办', title: '洋人的钱，也是钱', avatar: 'assets/db_rival_db19.webp', tier: 2, pick: 'strong', bluff: 0.24, call: 0.08, trap: 0.2, aggr: 0.56, disc: 0.4, big: 0.36 },
  { id: 'db20', name: '无名老者', title: '我年轻那会儿，你还没出生', avatar: 'assets/db_rival_db20.webp', tier: 4, pick: 'sink', bluff: 0.2, call: 0.06, trap: 0.45, aggr: 0.36, disc: 0.82, big: 0.18 },
];

/** What each of them likes to play, and where he looks first: it settles close choices. */
export const NPC_PERSONA: Readonly<Record<string, { cats: readonly string[]; dim: Dimension }>> = {
  shark: { cats: ['青铜', '家具'], dim: '料质' },
  oldmoney: { cats: ['瓷器', '字画'], dim: '老化' },
  fundmgr: { cats: ['钟表', '钱币'], dim: '做工' },
  cangerdai: { cats: ['玉器', '首饰'], dim: '纹饰' },
  whiteglove: { cats: ['字画', '玉器'], dim: '款识' },
  judge: { cats: ['青铜', '造像'], dim: '年代' },
  db01: { cats: ['杂项', '钱币'], dim: '料质' },
  db02: { cats: ['瓷器', '家具'], dim: '包浆' },
  db03: { cats: ['文房', '字画'], dim: '款识' },
  db04: { cats: ['瓷器', '字画'], dim: '形制' },
  db05: { cats: ['杂项', '青铜'], dim: '包浆' },
  db06: { cats: ['瓷器', '钟表'], dim: '做工' },
  db07: { cats: ['首饰', '玉器'], dim: '纹饰' },
  db08: { cats: ['青铜', '造像'], dim: '形制' },
  db09: { cats: ['首饰', '玉器'], dim: '料质' },
  db10: { cats: ['文房', '字画'], dim: '年代' },
  db11: { cats: ['钱币', '印章'], dim: '款识' },
  db12: { cats: ['钟表', '邮品'], dim: '做工' },
  db13: { cats: ['造像', '文房'], dim: '老化' },
  db14: { cats: ['玉器', '首饰'], dim: '料质' },
  db15: { cats: ['瓷器', '织绣'], dim: '年代' },
  db16: { cats: ['瓷器', '青铜'], dim: '老化' },
  db17: { cats: ['青铜', '家具'], dim: '形制' },
  db18: { cats: ['织绣', '字画'], dim: '纹饰' },
  db19: { cats: ['钟表', '漆器'], dim: '做工' },
  db20: { cats: ['印章', '文房'], dim: '包浆' },
};
