import { contactPortrait } from '../../../appraisal/contact-portrait';
import { isRealWorld } from '../../../money/realworld';
import { CONTACTS } from '../../../people/contacts.table';
import { game } from '../../../record/state';
import { TABLES } from '../stakes.table';

export const ADVISORS = [
  ['sun', '孙掌眼', '请老法师上手做一次全方位掌眼断代；需耗费本周延请名额并占用牌桌上一个验宝窗口。'],
  [
    'expert',
    '品类专家',
    '有此门类行家随行坐镇，入场即可洞悉自家每件参斗器物的精确评值底数（否则仅能粗略估出压题/合题/平题/偏题四档）；对局交锋时更可一眼看穿对家器物的两项核心维度，仅耗用一个验宝窗口。',
  ],
  ['ma', '马三', '开局前托茶博士与熟人摸清对家掌柜的出牌脾气，以及此人过往在斗宝局上虚张声势的诈唬旧账。'],
  [
    'shen',
    '沈记者',
    '携文献方家随行助阵，入席便能摸透自家每件宝物的流传履历加分（名门出处/大展著录/泰斗题跋）；局中交锋时更可当场核验对家器物的一项传承底细，消耗一个验宝窗口。',
  ],
  [
    'lin',
    '林小姐',
    '施展袖里乾坤之术暗中验看对家器物，隐去你所查验的具体维度方向；然对家亦是老江湖，仍能察觉你已动过手脚。',
  ],
  [
    'wang',
    '王经理',
    '凭老街行会的人脉面子将本场茶水场务费直接砍半，唯牌桌上真刀真枪对赌的现钞筹码仍须自家备足。',
  ],
] as const;

export const MOST_ADVISORS = 2;

/** The player's friendship with a contact. */
export const friend = (id: string): number => game().contacts[id]?.friend || 0;

/** Id of the first befriended expert, of category `cat` if given; empty if there is none. */
export const expert = (cat?: string): string =>
  Object.keys(game().contacts).find((id) => {
    const appr = CONTACTS[id]?.appr;
    return friend(id) > 0 && !!appr && appr.dim !== '年代' && (!cat || appr.cat === cat);
  }) ?? '';

/** Whether an advisor can be invited. */
export const available = (id: string): boolean => (id === 'expert' ? !!expert() : friend(id) > 0);

/** The picture of an advisor. */
export const portrait = (id: string): string =>
  contactPortrait(id === 'expert' ? expert() || 'zhou' : id) || 'assets/contact_sun.webp';

/** Entry fee for a formal match at a table. */
export const entryFee = (table: number, advisors: readonly string[] = []): number =>
  Math.round(
    ((TABLES[table]?.buy ?? 0) * (isRealWorld() ? 15 : 1)) / 1000 / (advisors.includes('wang') ? 2 : 1),
  );
