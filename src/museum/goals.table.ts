import { ownedCount } from '../items/catalogue/collection';
import { countContacts } from '../people/acquaintances';
import type { GameState } from '../record/state';
import { allDone, counter, field, gate, type Step, withGateDesc, yuan } from './steps';

/** A goal of the main line. */
export interface Goal {
  name: string;
  desc: string;
  check: (save: GameState) => boolean;
  steps: readonly Step[];
  /** A hint on what to do next. */
  hint: string;
}

const goal = (name: string, desc: string, hint: string, ...steps: Step[]): Goal => ({
  name,
  desc,
  hint,
  steps,
  check: (save) => allDone(steps, save),
});

const friends = (need: number, what?: string): Step => ({ have: countContacts, need, what });

/** Number of appraisal tools that the player owns. */
export const toolCount = ({ tools }: GameState): number =>
  Object.values(tools ?? {}).filter((level) => Number(level) > 0).length;

/**
 * The main-line goals, in order. Saves store only how many were reached, so add new goals at the end, and never move or
 * remove one. A shop that had reached them all keeps its win and title, and gets the new goal next.
 */
// biome-ignore format: two lines a goal
export const GOALS: Goal[] = [
  goal('开门红', '完成 3 笔收购', '在柜台跟来客议价，谈拢了就收下。',
    counter('deals', 3)),
  goal('站稳脚跟', '累计净赚 ¥5,000', '收来的东西到「仓库」出货，卖价高过收价才算赚。',
    yuan(field('totalProfit', 5000))),
  goal('置办家伙', '拥有 4 件鉴定道具', '「经营」里拉开柜台的抽屉，一件一件置办。',
    { have: toolCount, need: 4 }),
  goal('小有名气', '声望≥20 且 鉴定≥Lv.5', '真品入藏、卖个好价都长声望；鉴定在「经营」的后堂进修。',
    field('rep', 20, '声望'), field('level', 5, '鉴定 Lv.')),
  goal('广结善缘', '结交 5 位人脉', '到「更多 · 人脉」送礼，头一份礼就算结交。',
    friends(5)),
  withGateDesc(
    goal('开张大店', '手中现金 ≥ ¥50,000', '压箱底的货该出手了，只数手里的现钱。',
      yuan(field('cash', gate('cashGate1', 50_000)))),
    '手中现金 ≥ ', 'cashGate1'),
  goal('博古通今', '经手过 24 种不同古玩', '没收过的先收。「更多 · 图鉴」里写着「见过未藏」的，还会再来。',
    { have: ownedCount, need: 24 }),
  goal('鉴宝名家', '鉴定满级 且 结交≥3位人脉', '「经营」的后堂接着进修，一级一级学到顶。',
    field('level', 10, '鉴定 Lv.'), friends(3, '人脉')),
  goal('荧屏初体验', '上 1 次鉴宝节目', '带一件没掌过眼的货，到「更多 · 鉴宝」去。',
    counter('shown', 1)),
  goal('电视红人', '上 5 次节目 且 节目卖出 ≥¥30,000', '没掌过眼的货才上得了台。碰上真品，节目组当场高价收。',
    counter('shown', 5, '上节目'), yuan(counter('showSell', 30_000, '卖出'))),
  goal('私人博物馆', '铺面 Lv.7 且馆藏 30 件真品 且 声望≥72（通关）', '真品在「仓库」点入藏，撤下换新的，一样算数。',
    field('shopLv', 7, '铺面 Lv.'), field('galleryEver', 30, '馆藏'), field('rep', 72, '声望')),
];
