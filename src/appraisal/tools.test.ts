import { describe, expect, it } from 'vitest';
import type { Start } from '../record/fields';
import { fresh } from './fields';
import { lineOfTool, TOOL_LINES, toolRel } from './tools';

describe('tool lines', () => {
  it('bridge wide price gaps with steps that add up to the tool', () => {
    const counts = Object.values(TOOL_LINES).map(({ tiers }) => tiers.length);
    expect(counts).toEqual([10, 9, 11, 9, 9, 9, 9, 9]);
    const patina = TOOL_LINES.patina?.tiers ?? [];
    expect(patina[0]).toMatchObject({ id: 'magnifier', cost: 0, reliability: 0.5 });
    expect(patina[2]).toMatchObject({ id: 'patina_pro_step_1', name: '包浆精校·1阶' });
    expect(patina.slice(2).reduce((sum, { cost }) => sum + cost, 0)).toBe(20_000_000);
    expect(TOOL_LINES.liao?.tiers.map(({ id }) => id).slice(0, 3)).toEqual([
      'flashlight',
      'scale',
      'density_step_1',
    ]);
    expect(TOOL_LINES.liao?.tiers.slice(-4).map(({ reliability }) => reliability)).toEqual(
      Array(4).fill(0.97),
    );
  });

  it('keep each tool in its place, by which saves know it, or its players’ places are translated', () => {
    const places = Object.values(TOOL_LINES).map(({ tiers }) =>
      tiers.flatMap(({ id }, n) => (id.includes('_step_') ? [] : `${n + 1} ${id}`)).join(', '),
    );
    expect([fresh({ level: 1 } as Start).toolCurveVersion, ...places]).toEqual([
      1,
      '1 magnifier, 2 patina_lamp, 10 patina_pro',
      '1 loupe, 9 micro_seal',
      '1 flashlight, 2 scale, 7 density, 11 microscope',
      '1 work_loupe, 9 work_pro',
      '1 uv, 9 aging_pro',
      '1 handbook, 9 form_scan',
      '1 motif_book, 9 motif_pro',
      '1 era_basic, 6 era_pro, 9 era_master',
    ]);
  });

  it('price their reliability, and know their tools', () => {
    expect([250, 1500].map((cost) => toolRel(cost).toFixed(3))).toEqual(['0.556', '0.649']);
    expect([lineOfTool('loupe'), lineOfTool('c14')]).toEqual(['kuan', null]);
  });
});
