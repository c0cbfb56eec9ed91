import type { MgrStyle } from '../../people/managers.table';

/** Display names of the buying styles. */
export const MGR_STYLE_NAME: Readonly<Record<MgrStyle, string>> = {
  safe: '稳健',
  balanced: '均衡',
  brave: '激进',
};
