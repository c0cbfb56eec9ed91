import type { TierKey } from '../../items/catalogue/rough-stones.table';
import type { WorkshopMaterial, WorkshopOffer, WorkshopStone } from '../fields';
import { JADE_COLORS } from './carve/colors.table';
import { RUVE_CONFIG } from './config.table';
import { total } from './stone';

const DS_ART_ROOT = 'dianshi/art/';

/** Pictures of an uncut stone, by `stoneStage`. */
const DS_STAGES = ['rough', 'rough-stage2', 'rough-stage3', 'rough-stage4'] as const;
const TIER_STAGES: Readonly<Partial<Record<TierKey, readonly string[]>>> = {
  wipe: ['rough-wiped', 'rough-wiped-s2', 'rough-wiped-s3', 'rough-wiped-s4'],
  window: ['rough-window', 'rough-window-s2', 'rough-window-s3', 'rough-window-s4'],
  clear: ['rough-cleared', 'rough-cleared-s2', 'rough-cleared-s3', 'rough-cleared-s4'],
};

/** The rind of a venue's stones. */
const RIND_MAP: Readonly<Record<string, string>> = {
  daomokan: 'rind-yellow',
  muna: 'rind-yellow',
  pagang: 'rind-yellow',
  modemo: 'rind-black',
  geyingjiao: 'rind-black',
  huika: 'rind-wax',
  houjiang: 'rind-wax',
  nanqi: 'rind-coarse',
  buchang: 'rind-coarse',
};

/** The cut face of clear jade, by its kind. */
const BY_KIND = [
  'cut-coarse',
  'cut-cloudy',
  'cut-cloudy',
  'cut-ice',
  'cut-ice',
  'jade-highice',
  'jade-glass',
] as const;

/** Overlays on the cut face: cotton or dirt in the ground, a fine or a long crack. */
const BASE_VEIL = [undefined, 'ov-cotton', 'ov-dirty'] as const;
const CRACK_VEIL = [undefined, 'ov-crack-s', 'ov-crack-l'] as const;

const file = (name: string): string => `${DS_ART_ROOT}${name}-v3.webp`;

export const offerArt = (venue: string): string => file(RIND_MAP[venue] ?? 'rind-coarse');

/** How far a stone has been nourished, from 0 to 3. */
export function stoneStage(s: WorkshopStone): number {
  const rate = total(s) / s.potential;
  return [0.25, 0.5, 0.8].filter((from) => rate >= from).length;
}

export const stageFigure = (s: WorkshopStone): string =>
  file((TIER_STAGES[s.tier] ?? DS_STAGES)[stoneStage(s)] ?? DS_STAGES[0]);

function materialArt({ kind, color }: WorkshopMaterial): string {
  return (
    RUVE_CONFIG.assets.materialOverrides[`${kind}-${color}`] ??
    file(JADE_COLORS[color]?.face ?? BY_KIND[kind] ?? DS_STAGES[0])
  );
}

export function stoneArt(s: WorkshopStone): string {
  if (s.status === 'raw') return stageFigure(s);
  if (s.status === 'hidden') return file('jade-stonewrap');
  if (s.status === 'failed') return file('cut-failed');
  return s.material ? materialArt(s.material) : file(DS_STAGES[0]);
}

/** Overlay pictures for the flaws of the cut face. */
const flawOverlays = ({ status, material }: WorkshopStone): string[] =>
  status === 'material' && material
    ? [BASE_VEIL[material.base], CRACK_VEIL[material.crack]].flatMap((name) => (name ? [file(name)] : []))
    : [];

const TIER_NAMES: Readonly<Partial<Record<TierKey, string>>> = {
  wipe: '擦皮料',
  window: '开窗料',
  clear: '明料',
};

/** A kind of jade with its colour. */
export const jadeName = ({ kind, colorName }: WorkshopMaterial): string =>
  [RUVE_CONFIG.kinds[kind], colorName].filter(Boolean).join(' · ');

/** Picture and texts of a stone on the bench. */
export interface Shown {
  /** Identifies the picture. */
  key: string;
  art: string;
  veils: string[];
  label: string;
  line: string;
  seal: string;
  tip: string;
  /** One of three poses, 0 to 2; a cut stone always has 0. */
  pose: number;
}

const UNCUT_STONE_TEXTS = { line: '璞 石 藏 玉', seal: '静候玉成', tip: '外形不暗示种水' };

export const offerShown = ({ id, visual }: WorkshopOffer, venue: string): Shown => ({
  ...UNCUT_STONE_TEXTS,
  key: `${id}--raw`,
  art: offerArt(venue),
  veils: [],
  label: '蒙头原石',
  pose: visual % 3,
});

export function stoneShown(s: WorkshopStone): Shown {
  const shown = { art: stoneArt(s), veils: flawOverlays(s), pose: 0, key: `${s.id}-${s.status}` };
  if (s.status === 'raw') {
    return {
      ...shown,
      ...UNCUT_STONE_TEXTS,
      key: `${shown.key}-raw-st${stoneStage(s)}`,
      label: TIER_NAMES[s.tier] ?? '蒙头原石',
      pose: s.visual % 3,
    };
  }
  if (s.status === 'failed') {
    return { ...shown, label: '切垮 · 裂脉断玉', line: '一 刀 定 局', seal: '憾失美玉', tip: '切面鉴赏' };
  }
  if (s.status === 'hidden') {
    const tip = '石皮已溃 · 内相未明';
    return { ...shown, label: '石包玉 · 皮溃见玉', line: '石 中 藏 玉', seal: '绝处逢生', tip };
  }
  const label = s.material ? jadeName(s.material) : '';
  return { ...shown, label, line: '玉 出 石 中', seal: '一石成珍', tip: '切面鉴赏' };
}
