import { rwRows } from '../money/money-tables';
import { rwMoney } from '../money/realworld';

/** A route for exhibition tours. */
export interface TourRoute {
  id: string;
  name: string;
  desc: string;
  /** Paid when the tour starts. */
  cost: number;
  weeks: number;
  /** The categories that visitors on this route prefer. */
  pref: readonly string[];
  /** Required shop level and reputation. */
  reqLv: number;
  reqRep?: number;
}

// biome-ignore format: two lines a route
export const TOUR_ROUTES: Record<'national' | 'global', TourRoute[]> = {
  national: [
    { id: 'n1', name: '江南水乡线', cost: 20_000, weeks: 3, pref: ['字画', '文房'], reqLv: 4,
      desc: '苏杭一带文化底蕴深厚，偏好字画、文房。' },
    { id: 'n2', name: '西北大漠线', cost: 30_000, weeks: 4, pref: ['玉器', '青铜'], reqLv: 4,
      desc: '丝路重镇，偏好玉器、青铜。' },
    { id: 'n3', name: '京津冀大展', cost: 50_000, weeks: 4, pref: ['瓷器', '杂项'], reqLv: 5,
      desc: '藏龙卧虎之地，偏好瓷器、杂项。' },
  ],
  global: [
    { id: 'g1', name: '欧洲文艺线', cost: 150_000, weeks: 4, pref: ['瓷器', '织绣'], reqLv: 7, reqRep: 80,
      desc: '巴黎伦敦，对明清外销瓷与织绣趋之若鹜。' },
    { id: 'g2', name: '北美都会线', cost: 250_000, weeks: 5, pref: ['青铜', '造像'], reqLv: 8, reqRep: 85,
      desc: '纽约洛杉矶，对青铜器与佛教造像青睐有加。' },
    { id: 'g3', name: '东南亚特展', cost: 100_000, weeks: 3, pref: ['杂项', '印章'], reqLv: 7, reqRep: 75,
      desc: '新马泰华人圈，对寻根的杂项、印章情有独钟。' },
  ],
};

for (const routes of Object.values(TOUR_ROUTES)) rwRows(routes, { cost: rwMoney });
