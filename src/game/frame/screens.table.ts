import type { IconName } from '../../page/icons.table';

export interface ScreenRow {
  id: `screen-${string}`;
  /** The element that the screen's renderer fills. */
  body: string;
  /** The screen's name on the error card. */
  label: string;
  /** Heading, subtitle and background; without a title the renderer draws the whole screen. */
  title?: string;
  line?: string;
  banner?: string;
  /** The tab that leads to it, where that isn't its own or "更多". */
  tab?: `screen-${string}`;
}

/** The game's screens, in the order in which a full render draws them. */
// biome-ignore format: one screen to a line
export const SCREENS = [
  { id: 'screen-shop', body: 'shopBody', label: '店铺' },
  { id: 'screen-wh', body: 'warehouseBody', label: '仓库', title: '仓库', line: '收货在库 · 择机出货 / 交付委托', banner: 'assets/bg_wh.png' },
  { id: 'screen-gamble', body: 'gambleBody', label: '赌石坊', title: '赌石坊', line: '一刀穷 · 一刀富', banner: 'assets/bg_gamble.png' },
  { id: 'screen-black', body: 'blackBody', label: '黑市' },
  { id: 'screen-auction', body: 'auctionBody', label: '拍卖行', title: '拍卖行', line: '— 竞价溢价，捡漏淘珍 —', banner: 'assets/bg_auction.png' },
  { id: 'screen-codex', body: 'codexBody', label: '图鉴' },
  { id: 'screen-manage', body: 'manageBody', label: '经营', title: '经营', line: '— 铺面内景 · 点区域打理生意 —' },
  { id: 'screen-contacts', body: 'contactsBody', label: '人脉', title: '人脉', line: '— 送礼结交，解锁掌眼与渠道 —', banner: 'assets/bg_contacts.png' },
  { id: 'screen-goals', body: 'goalsBody', label: '目标成就' },
  { id: 'screen-log', body: 'logBody', label: '账本' },
  { id: 'screen-show', body: 'showBody', label: '鉴宝节目', title: '鉴宝节目', line: '— 四周一秀，真品高价回收，赝品当场敲碎 —', banner: 'assets/bg_show.png' },
  { id: 'screen-live', body: 'liveBody', label: '直播卖货', tab: 'screen-manage' },
] as const satisfies readonly ScreenRow[];

export type ScreenId = (typeof SCREENS)[number]['id'];

interface Entry {
  icon: IconName;
  text: string;
}

/** The tab bar; "更多" stands at its end. */
export const TABS: readonly (Entry & { screen: ScreenId })[] = [
  { screen: 'screen-shop', icon: 'shop', text: '店铺' },
  { screen: 'screen-wh', icon: 'wh', text: '仓库' },
  { screen: 'screen-manage', icon: 'manage', text: '经营' },
  { screen: 'screen-auction', icon: 'auction', text: '拍卖' },
  { screen: 'screen-gamble', icon: 'gamble', text: '赌石' },
];

/** The tray "更多": entries that open a screen, and entries with a click handler of their own. */
export const MORE_ENTRIES: readonly (Entry & ({ screen: ScreenId } | { id: MoreId }))[] = [
  { id: 'moreRestore', icon: 'restore', text: '古董修复' },
  { id: 'moreDoubao', icon: 'duel', text: '斗宝' },
  { screen: 'screen-black', icon: 'bazaar', text: '市集' },
  { screen: 'screen-show', icon: 'show', text: '鉴宝' },
  { screen: 'screen-contacts', icon: 'contacts', text: '人脉' },
  { screen: 'screen-goals', icon: 'goals', text: '目标' },
  { screen: 'screen-codex', icon: 'codex', text: '图鉴' },
  { screen: 'screen-log', icon: 'log', text: '账本' },
  { id: 'moreGuide', icon: 'guide', text: '开店须知' },
];

export type MoreId = 'moreRestore' | 'moreDoubao' | 'moreGuide';

/** The action bar above the tabs. */
export const ACTIONS = [
  { id: 'btnNextDay', text: '打烊 · 进入下周' },
  { id: 'btnSponsor', text: '赞助' },
  { id: 'btnLoad', text: '读档' },
  { id: 'btnQuests', text: '任务' },
  { id: 'btnExit', text: '退出' },
] as const;

export type ActionId = (typeof ACTIONS)[number]['id'];

/** The entrances on the shop's front: the museum hall, the family, the real world's rules. */
export type FrontId = 'sfHall' | 'sfFamily' | 'sfRules';
