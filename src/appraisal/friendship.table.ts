import { growing, rwSums } from '../money/money-tables';
import type { Contact } from '../people/contacts.table';

/** Prices of the friendship levels from the second on: for contacts who appraise, and for all others. */
export const APPR_FRIEND_COST = [
  50_000, 200_000, 600_000, 2_000_000, 6_000_000, 18_000_000, 50_000_000, 120_000_000, 250_000_000,
];
export const FUNC_FRIEND_COST = [
  300_000, 930_000, 2_870_000, 8_870_000, 27_400_000, 84_800_000, 262_000_000, 810_000_000, 2_500_000_000,
];

rwSums(APPR_FRIEND_COST, growing(3000, 1.72));
rwSums(FUNC_FRIEND_COST, growing(4500, 1.8));

/** The tabs of the contacts screen. */
export const CONTACT_GROUPS = [
  ['appr_paper', '纸绢文玩'],
  ['appr_gold', '金石玉器'],
  ['appr_ware', '陶瓷杂项'],
  ['appr_era', '掌眼通鉴'],
  ['channel', '出货渠道'],
  ['intel', '情报人脉'],
] as const;

export type ContactGroup = (typeof CONTACT_GROUPS)[number][0];

const PAPER = ['字画', '文房', '邮品', '织绣'];
const GOLD = ['玉器', '印章', '青铜', '造像', '钱币', '首饰'];

/** The tab that lists a contact. */
export function contactGroup({ appr, ...role }: Contact): ContactGroup {
  if (appr?.dim === '年代') return 'appr_era';
  if (appr)
    return PAPER.includes(appr.cat) ? 'appr_paper' : GOLD.includes(appr.cat) ? 'appr_gold' : 'appr_ware';
  if (role.sellBonus || role.sellMul || role.blackSafe) return 'channel';
  return role.carBoss || role.repGain || role.showPass ? 'intel' : 'appr_ware';
}
