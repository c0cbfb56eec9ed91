import type { Tone } from '../../../items/item';

/** A card's trait, such as its provenance or a repair. */
export interface DuelTrait {
  id: string;
  name: string;
  desc: string;
  tone: Tone;
  /** Points added to the history score. */
  hist?: number;
  /** Further history points if the theme asks for provenance. */
  prov?: number;
  /** Points added to the total; can be negative. */
  score?: number;
  flag?: 'verify' | 'tieLoss' | 'noCat' | 'hot' | 'noEra' | 'cheap';
}

/** The traits. Cards draw them by position: adding or moving one changes the traits of every item. */
export const TRAITS: readonly DuelTrait[] = [
  { id: 'prov', name: '名家递藏', tone: 'good', hist: 2, desc: '履历 +2' },
  { id: 'palace', name: '宫旧藏', tone: 'good', hist: 1, prov: 6, desc: '履历 +1；题眼考传承时再 +6' },
  { id: 'catalog', name: '著录在册', tone: 'good', hist: 1, prov: 4, desc: '履历 +1；题眼考传承时再 +4' },
  { id: 'exhibit', name: '展览过', tone: 'good', hist: 2, prov: 3, desc: '履历 +2；题眼考传承时再 +3' },
  { id: 'overseas', name: '海外回流', tone: 'good', hist: 1, score: 2, desc: '履历 +1 · 评值 +2' },
  { id: 'annotation', name: '旧藏家批注', tone: 'good', hist: 3, desc: '履历 +3' },
  { id: 'press', name: '报刊报道过', tone: 'good', hist: 2, desc: '履历 +2' },
  {
    id: 'excavated',
    name: '出土有据',
    tone: 'good',
    score: -2,
    flag: 'verify',
    desc: '本局验宝 +1；评值 −2',
  },
  { id: 'disputed', name: '真伪两说', tone: 'mid', score: 6, flag: 'tieLoss', desc: '评值 +6；平局判你负' },
  {
    id: 'undecided',
    name: '馆方未定',
    tone: 'mid',
    score: 4,
    flag: 'noCat',
    desc: '评值 +4；不吃题眼的品类加成',
  },
  {
    id: 'unclear',
    name: '来路不明',
    tone: 'mid',
    score: 3,
    flag: 'hot',
    desc: '评值 +3；亮它赢下的局 现金 +15%，被扣时赎回价 +50%',
  },
  {
    id: 'doubtful',
    name: '断代存疑',
    tone: 'mid',
    score: -2,
    flag: 'noEra',
    desc: '评值 −2；本局它的「年代」维对双方都看不清（不能亮证 / 读不到）',
  },
  {
    id: 'repaired',
    name: '有修补',
    tone: 'bad',
    score: -6,
    flag: 'cheap',
    desc: '评值 −6；任一方呈上修补器，本局双方底注 −20%（不叠加）',
  },
  { id: 'restored', name: '曾修复', tone: 'bad', score: -3, desc: '评值 −3' },
  { id: 'chipped', name: '有磕碰', tone: 'bad', score: -4, desc: '评值 −4' },
  { id: 'uncleaned', name: '未清理', tone: 'bad', score: -2, desc: '评值 −2' },
];

export const TRAIT_MAP: ReadonlyMap<string, DuelTrait> = new Map(TRAITS.map((trait) => [trait.id, trait]));
