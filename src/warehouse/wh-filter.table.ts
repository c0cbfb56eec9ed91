import type { Category } from '../items/catalogue/categories.table';

/** A chip of the warehouse filter. */
interface FilterRow {
  key: string;
  /** Icon, space and text. */
  label: string;
  title: string;
}

/** Filters by authenticity, and for items of unclear origin. Only one can be active. */
export const WH_FLT_AUTH = [
  { key: 'unappraised', label: '❓ 待掌眼', title: '尚未鉴定，估值未知' },
  { key: 'real', label: '✅ 已确真', title: '已鉴定且为真品' },
  { key: 'fake', label: '❌ 已确假', title: '已鉴定且为赝品' },
  { key: 'forged', label: '🎭 伪造品', title: '自己做过旧的伪造品' },
  { key: 'risky', label: '⚠️ 来路不明', title: '来路不正，只能销赃' },
] as const satisfies readonly FilterRow[];

/** Filters by state. An item must match all that are active. */
export const WH_FLT_FLAGS = [
  { key: 'locked', label: '🔒 已锁定', title: '长按锁定过，不可出货 / 销毁' },
  {
    key: 'busy',
    label: '🚫 占用中',
    title: '正在巡展 / 拍卖 / 直播 / 斗宝，暂时动不了（勾了它才知道"为什么出不了货"）',
  },
  { key: 'g8', label: '🌟 八维全绿', title: '八维品相全绿（需已鉴定）' },
] as const satisfies readonly FilterRow[];

export type AuthKey = (typeof WH_FLT_AUTH)[number]['key'];
export type FlagKey = (typeof WH_FLT_FLAGS)[number]['key'];

export const WH_CAT_ICON: Readonly<Record<Category, string>> = {
  瓷器: '🏺',
  字画: '🖼',
  玉器: '💠',
  钱币: '🪙',
  杂项: '📦',
  邮品: '📮',
  邮票: '✉️',
  钟表: '⏱',
  家具: '🪑',
  青铜: '🥉',
  文房: '🖌',
  漆器: '🎨',
  织绣: '🧵',
  印章: '🔖',
  造像: '🗿',
  首饰: '💍',
};
