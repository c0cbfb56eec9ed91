import type { NodeKind, OddsDelta } from '../../fields';
import { told } from '../row-texts';

/** A kind of room, with all its rules. */
export interface RoomModDef {
  id: string;
  name: string;
  icon: string;
  /** Weight in the random choice. */
  w: number;
  desc: string;
  /** Short description of its rule. */
  tip: string;
  /** Used for the last room only. */
  last?: true;
  deltas?: readonly OddsDelta[];
  /** Spins twice and keeps the better signs. */
  twice?: true;
  /** Multipliers of the lamp's damage, the worth of ordinary finds, and the chance of a relic. */
  damage?: number;
  budget?: number;
  relic?: number;
  /** Added to the worth of an ordinary find for each bad sign, in units of `costU`. */
  badBudget?: number;
  /** Has no ordinary finds. */
  bare?: true;
  /** Lamp oil gained for each good sign. */
  heal?: number;
  /** Event that always follows this room. */
  behind?: NodeKind;
  /** The guide's advice before the room is entered. */
  whisper?: string;
  /** Text shown on entering, instead of the default. */
  enter?: string;
}

/** Number of rooms in an expedition. */
export const ROOMS = 10;

/** The first row is used for the first room of every run. */
export const ROOM_MODS = told<RoomModDef>([
  {
    id: 'plain',
    name: '寻常室',
    icon: '门',
    w: 30,
    desc: '四壁青砖，案上落着半寸灰。灰上没有脚印，灯芯烧得直。',
    tip: '本室无特殊规则。',
  },
  {
    id: 'fog',
    name: '迷障室',
    icon: '雾',
    w: 12,
    desc: '冷雾齐腰，灯只照得见提灯的手。左边有人咳了一声，左边是墙。',
    tip: '冷雾蔽目 · 推演可查',
    enter: '雾气塞道，三盘概率暂不可见。',
  },
  {
    id: 'twin',
    name: '双壁室',
    icon: '双',
    w: 13,
    desc: '两面墙上各嵌一只铜盘，左边拨一下，右边隔一口气才响。本室付一次钱转两次盘，自动留下较好的一次。',
    tip: '起盘两次 · 自动取优',
    twice: true,
  },
  {
    id: 'dead',
    name: '绝地室',
    icon: '瘴',
    w: 11,
    desc: '灯焰缩成豆大，发青，铲尖带起来的土是甜腥味。本室灯火损耗 ×{damage}，普通物预算 ×{budget}。',
    tip: '灯火×{damage} · 预算×{budget}',
    damage: 1.35,
    budget: 1.7,
    whisper: '这里收获丰厚，瘴气却更伤灯。护好行囊，再决定走哪条路。',
  },
  {
    id: 'echo',
    name: '回音室',
    icon: '响',
    w: 11,
    desc: '拱顶是整块掏空的石头，说一声「走」，走出七步还听得见。搜寻之后，每有一个吉，灯火 +{heal}，不超上限。',
    tip: '每吉 +{heal} 灯火',
    heal: 10,
  },
  {
    id: 'coffin',
    name: '空棺室',
    icon: '空',
    w: 9,
    desc: '棺盖靠在墙边，棺里只剩一层朱砂，压出个人形。本室不出普通物；三吉时，还没请出的镇墓珍宝，机会由 50% 升到 100%。',
    tip: '无普通物 · 珍宝率×{relic}',
    bare: true,
    relic: 2.5,
    whisper: '这里已经没有随葬物。若要寻镇墓宝，就设法凑齐三吉。',
  },
  {
    id: 'caravan',
    name: '商队室',
    icon: '贾',
    w: 9,
    desc: '三块砖支着一只洋铁壶，炭是新烧的，壶嘴还冒气。搜完本室，必遇行商。',
    tip: '本室后必出行商',
    behind: 'shop',
  },
  {
    id: 'yincai',
    name: '积阴室',
    icon: '阴',
    w: 9,
    desc: '石缝渗水，一滴一滴落进铜盆，盆边的陪葬码得齐整，没人动过。本室三盘各平转凶 {n}；每转出一个凶，普通物预算 +{badBudget}U。',
    tip: '凶+{n} · 每凶 +{badBudget}U',
    deltas: [{ ring: 'all', from: 'p', to: 'b', n: 6 }],
    badBudget: 0.4,
  },
  {
    id: 'gate',
    name: '镇门室',
    icon: '镇',
    w: 0,
    desc: '两扇石门开了一人宽，门后有东西轻轻放下了。本室多一条镇门词条，灯火损耗 ×{damage}。',
    tip: '镇门词条',
    last: true,
    damage: 1.25,
  },
]);
