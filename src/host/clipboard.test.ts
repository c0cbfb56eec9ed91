// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest';
import { copyText } from './clipboard';

afterEach(() => {
  vi.unstubAllGlobals();
  window.AndroidBridge = undefined;
});

/** Mocks the three ways to the clipboard; each works, refuses or throws. */
function ways(app: 'yes' | 'fails' | 'none', selection: boolean, clipboard: 'yes' | 'refuses' | 'none') {
  const took: string[] = [];
  if (app !== 'none') {
    window.AndroidBridge = {
      copyText: () => {
        if (app === 'fails') throw new Error('坏了');
        took.push('app');
      },
    };
  }
  document.execCommand = () => {
    took.push(`selection ${document.querySelector('textarea')?.value}`);
    return selection;
  };
  const writeText = async () => {
    if (clipboard === 'refuses') throw new Error('不许');
    took.push('clipboard');
  };
  vi.stubGlobal('navigator', { clipboard: clipboard === 'none' ? undefined : { writeText } });
  return took;
}

it.each([
  ['yes', true, 'yes', true, ['app']],
  ['fails', true, 'yes', true, ['selection 口令']],
  ['none', false, 'yes', true, ['selection 口令', 'clipboard']],
  ['none', false, 'refuses', false, ['selection 口令']],
  ['none', false, 'none', false, ['selection 口令']],
] as const)(
  'copies with the app %s, the page %s, the clipboard %s',
  async (app, page, clipboard, copied, used) => {
    const took = ways(app, page, clipboard);
    expect(await copyText('口令')).toBe(copied);
    expect(took).toEqual(used);
    expect(document.querySelector('textarea')).toBeNull();
  },
);

it('copies nothing where there is no text', async () => {
  const took = ways('yes', true, 'yes');
  expect(await copyText('')).toBe(false);
  expect(took).toEqual([]);
});
