import { afterEach, expect, it, vi } from 'vitest';
import { cloudPackSave, cloudUnpackSave } from './cloud-pack';

afterEach(() => vi.unstubAllGlobals());

it('packs a save to a fraction and reads packed and plain ones', async () => {
  const save = JSON.stringify({ player: '掌柜', inv: Array(4000).fill({ name: '青花缠枝碗' }) });
  const packed = await cloudPackSave(save);
  expect(packed).toMatch(/^GZ1:/);
  expect(packed.length).toBeLessThan(save.length / 10);
  expect([await cloudUnpackSave(packed), await cloudUnpackSave(save)]).toEqual([save, save]);
  expect(await cloudUnpackSave(packed.slice(0, -40))).toBeNull();

  vi.stubGlobal('CompressionStream', undefined);
  vi.stubGlobal('DecompressionStream', undefined);
  expect([await cloudPackSave(save), await cloudUnpackSave(packed)]).toEqual([save, null]);
});
