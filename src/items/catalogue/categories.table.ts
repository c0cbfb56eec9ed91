const pictures = {
  瓷器: 'assets/art_ciqi.webp',
  字画: 'assets/art_zihua.webp',
  玉器: 'assets/art_yuqi.webp',
  钱币: 'assets/art_qianbi.webp',
  杂项: 'assets/art_zaxiang.webp',
  邮品: 'assets/art_youpin.webp',
  钟表: 'assets/art_zhongbiao.webp',
  家具: 'assets/art_jiaju.webp',
  青铜: 'assets/art_qingtong.webp',
  文房: 'assets/art_wenfang.webp',
  漆器: 'assets/art_qi.webp',
  织绣: 'assets/art_zhixiu.webp',
  印章: 'assets/art_yubi.webp',
  造像: 'assets/art_zaoxiang.webp',
  首饰: 'assets/art_diancui_toumian.webp',
  邮票: 'assets/art_yp_youpiao.webp',
} as const;

export type Category = keyof typeof pictures;

/** Default pictures by category, for items without their own. */
export const CAT_ART: Readonly<Record<string, string | undefined>> = pictures;

/** The sixteen categories in their fixed order. */
export const ALL_CATS = Object.keys(pictures) as Category[];
