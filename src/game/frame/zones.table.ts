import type { IconName } from '../../page/icons.table';

interface ZoneRow {
  key: string;
  icon: IconName;
  title: string;
}

/** The drawers of the management screen, in their order. */
export const ZONES = [
  { key: 'tool', icon: 'tool', title: '柜台 · 鉴定道具' },
  { key: 'shop', icon: 'shelf', title: '货架 · 铺面装修' },
  { key: 'fame', icon: 'lantern', title: '门面 · 声望门面' },
  { key: 'debt', icon: 'ingot', title: '账房 · 钱庄借贷' },
  { key: 'study', icon: 'brush', title: '后堂 · 进修掌眼' },
  { key: 'live', icon: 'live', title: '直播带货' },
  { key: 'tour', icon: 'tour', title: '展会 · 巡展策展' },
  { key: 'rgTomb', icon: 'tomb', title: '组队探墓' },
] as const satisfies readonly ZoneRow[];

export type ZoneKey = (typeof ZONES)[number]['key'];
