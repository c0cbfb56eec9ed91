import type { Dimension } from '../items/dims.table';

/** Id, name, icon and price of a tool. */
export type ToolRow = readonly [id: string, name: string, icon: string, cost: number];

/**
 * The tools of each dimension, from worst to best. Saves store a tool by its position in its line, and the intermediate
 * tiers between two tools depend on their prices. So whoever adds a tool or changes a price must raise
 * `toolCurveVersion` and convert the positions in `repairTools`, or players lose tools that they have paid for.
 */
export const TOOL_ROWS = {
  patina: {
    dim: '包浆',
    tools: [
      ['magnifier', '放大镜', '🔍', 0],
      ['patina_lamp', '包浆观测灯', '🪔', 400],
      ['patina_pro', '包浆多光谱仪', '🌈', 20_000_000],
    ],
  },
  kuan: {
    dim: '款识',
    tools: [
      ['loupe', '款识镜', '🔎', 500],
      ['micro_seal', '显微字口仪', '🔬', 20_000_000],
    ],
  },
  liao: {
    dim: '料质',
    tools: [
      ['flashlight', '强光手电', '🔦', 250],
      ['scale', '电子秤+卡尺', '⚖️', 1000],
      ['density', '比重液折光仪', '🧫', 500_000],
      ['microscope', '便携显微镜', '🔬', 30_000_000],
    ],
  },
  work: {
    dim: '做工',
    tools: [
      ['work_loupe', '微距做工镜', '🔍', 800],
      ['work_pro', '工艺比对仪', '🛠️', 20_000_000],
    ],
  },
  aging: {
    dim: '老化',
    tools: [
      ['uv', '紫光灯', '🟣', 800],
      ['aging_pro', '老化痕迹仪', '⏳', 25_000_000],
    ],
  },
  form: {
    dim: '形制',
    tools: [
      ['handbook', '故宫图录', '📖', 400],
      ['form_scan', '形制三维扫描', '📐', 20_000_000],
    ],
  },
  motif: {
    dim: '纹饰',
    tools: [
      ['motif_book', '纹饰图典', '📜', 600],
      ['motif_pro', '纹饰比对仪', '🎨', 20_000_000],
    ],
  },
  era: {
    dim: '年代',
    tools: [
      ['era_basic', '年代测定仪', '🕰️', 1500],
      ['era_pro', '年代测定仪·进阶', '⏳', 800_000],
      ['era_master', '年代测定仪·专业', '🔭', 30_000_000],
    ],
  },
} as const satisfies Record<string, { dim: Dimension; tools: readonly ToolRow[] }>;

/** Tools that only exist in older saves, and the line of each. */
export const RETIRED_TOOLS: Readonly<Record<string, string>> = {
  c14: 'era',
  tl: 'era',
  xrf: 'era',
  era_w: 'era',
  era_c: 'era',
  era_j: 'era',
};
