import type { MgrStyle } from '../../people/managers.table';

/** A manager's way of buying, as the player sees it. */
export const MGR_STYLE_NAME: Readonly<Record<MgrStyle, string>> = {
  safe: '稳健',
  balanced: '均衡',
  brave: '激进',
};
