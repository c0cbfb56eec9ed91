import type { ConditionState, Tone } from './item';

/** The eight dimensions of condition, in their fixed order. */
export const DIMS = ['包浆', '款识', '料质', '做工', '老化', '形制', '纹饰', '年代'] as const;

export type Dimension = (typeof DIMS)[number];

/** Factor on a state's `mod` for prices in the regular economy. */
export const DIM_MOD_SCALE = 2.2;

const state = (id: string, label: string, tone: Tone, mod: number): ConditionState => ({
  id,
  label,
  tone,
  mod,
});

/** The states of each dimension, best first. Compare them by id: labels repeat. */
export const DIM_STATES: Record<Dimension, readonly ConditionState[]> = {
  包浆: [
    state('bao_perfect', '宝光内蕴', 'good', 0.14),
    state('bao_natural', '包浆温润', 'good', 0.07),
    state('bao_plain', '包浆平淡', 'mid', 0),
    state('bao_faked', '人工做旧', 'bad', -0.12),
    state('bao_bare', '贼光无浆', 'bad', -0.18),
  ],
  款识: [
    state('kuan_fine', '款识精到', 'good', 0.1),
    state('kuan_neat', '款识工整', 'good', 0.05),
    state('kuan_plain', '款识平庸', 'mid', 0),
    state('kuan_weak', '款识绵软', 'bad', -0.08),
    state('kuan_fake', '款识摹仿', 'bad', -0.14),
  ],
  料质: [
    state('liao_top', '料质上乘', 'good', 0.13),
    state('liao_fine', '料质精良', 'good', 0.06),
    state('liao_plain', '料质平常', 'mid', 0),
    state('liao_poor', '料质欠佳', 'bad', -0.1),
    state('liao_sub', '以次充好', 'bad', -0.16),
  ],
  做工: [
    state('work_master', '鬼斧神工', 'good', 0.12),
    state('work_fine', '做工精绝', 'good', 0.06),
    state('work_plain', '做工规整', 'mid', 0),
    state('work_coarse', '做工粗率', 'bad', -0.1),
    state('work_bad', '做工拙劣', 'bad', -0.16),
  ],
  老化: [
    state('age_natural', '老化自然', 'good', 0.1),
    state('age_mellow', '岁月留痕', 'good', 0.05),
    state('age_plain', '老化平平', 'mid', 0),
    state('age_faked', '人工做旧', 'bad', -0.12),
    state('age_worn', '残老失修', 'bad', -0.16),
  ],
  形制: [
    state('form_perfect', '形制规度', 'good', 0.1),
    state('form_fit', '形制合度', 'good', 0.05),
    state('form_plain', '形制寻常', 'mid', 0),
    state('form_off', '形制失准', 'bad', -0.09),
    state('form_altered', '后世改款', 'bad', -0.15),
  ],
  纹饰: [
    state('motif_fine', '纹饰精妙', 'good', 0.1),
    state('motif_elegant', '纹饰典雅', 'good', 0.05),
    state('motif_plain', '纹饰平实', 'mid', 0),
    state('motif_stiff', '纹饰板滞', 'bad', -0.09),
    state('motif_fake', '纹饰仿摹', 'bad', -0.14),
  ],
  年代: [
    state('era_daodai', '到代', 'good', 0.1),
    state('era_houfang', '后仿', 'mid', -0.06),
    state('era_xinfang', '新仿', 'bad', -0.3),
  ],
};

/** Qualities that only an expert can judge, with their text on the card. */
export const SOFT: Record<string, string> = {
  神韵: '气韵生动，仿品有形无神',
  玉性: '老玉熟旧、沁色入骨自然',
  锈韵: '锈色入骨、传世熟美',
  痕理: '痕迹逻辑、做旧破绽',
  裱韵: '装裱岁月、纸绢包浆',
  窑神: '釉面宝光、贼光与否',
  皮壳: '老家具皮壳、木性沉稳',
  走韵: '走时稳健、机芯老气',
  纸韵: '纸质岁月、品相温润',
  文气: '文房气韵、包浆自然',
  石韵: '石质温润、钮工老到',
  漆韵: '漆色温润、螺钿生光',
  绣韵: '针法老到、绣色入丝',
  法相: '法相庄严、开脸老到',
  铜韵: '铜韵沉稳、锈色入骨',
};
