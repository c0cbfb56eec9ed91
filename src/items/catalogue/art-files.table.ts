const folder = (path: string, names: string): string[] =>
  names
    .trim()
    .split(/\s+/)
    .map((name) => `assets/${path}${name}`);

/** "name_01.jpg", "name_02.jpg" and so on. */
const numbered = (name: string, count: number): string =>
  Array.from({ length: count }, (_, n) => `${name}_${String(n + 1).padStart(2, '0')}.jpg`).join(' ');

/** Pictures that are still PNG or JPEG; all others have been converted to WebP. */
export const ART_KEEP_LIST: readonly string[] = [
  ...folder(
    '',
    `app_icon.png bg_auction.png bg_blackmarket.png bg_codex.png bg_contacts.png bg_gamble.png
    bg_goals.png bg_log.png bg_shop.png bg_show.png bg_wh.png card_paper.png create_bg.png
    db_hall_bg.jpg db_legend_bg.jpg game_bg.png ic_auction.png ic_black.png ic_codex.png
    ic_contacts.png ic_debt.png ic_fame.png ic_gamble.png ic_goals.png ic_live.png ic_log.png
    ic_manage.png ic_more.png ic_shelf.png ic_shop.png ic_show.png ic_tomb.png ic_tool.png ic_wh.png
    noble/noble_bg.jpg priv_auction_bg.jpg red_brocade.png stone_clear.png stone_rough.png
    stone_window.png stone_wipe.png title_bg.png title_logo.png tomb_chamber_banner.jpg
    tomb_char_master.jpg tomb_char_scholar.jpg tomb_char_scout.jpg tool_aging.png tool_era.png
    tool_form.png tool_kuan.png tool_liao.png tool_motif.png tool_patina.png tool_work.png
    wood_dark.png yuanbao.png`,
  ),
  ...folder('tombs/tomb_', 'dragon.jpg fox.jpg mirror.jpg salt.jpg seven.jpg suspend.jpg vermilion.jpg'),
  ...folder(
    'wealth/',
    `${numbered('car', 12)} ${numbered('charity', 12)} ${numbered('estate', 12)}
    ${numbered('love_f', 10)} ${numbered('love_m', 12)} orient_both.jpg orient_f.jpg orient_m.jpg`,
  ),
];

/** Deleted pictures. A save that refers to one counts as having no picture there. */
export const ART_DEAD_SET: ReadonlySet<string> = new Set(
  folder('', 'art_houmuwu_ding.webp art_yuewang_jian.webp art_zo_zhaoling_liumu.webp'),
);
