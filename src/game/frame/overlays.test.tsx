// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { play } from '../../items/items.fixture';
import { hideOverlay, isShown, showOverlay } from '../../page/overlay';
import { changed } from '../../record/changed';
import { game } from '../../record/state';
import { startFrame } from './start';

startFrame();

const text = (id: string) => document.getElementById(id)?.textContent;
const press = (key: string) =>
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
/** How long a busy machine may take to draw what is beneath a dialog, in ms. */
const PATIENCE = 10_000;
const cash = () => <b>{game().cash}</b>;

beforeEach(() => play({ cash: 1 }));
afterEach(() => {
  for (const id of ['rankModal', 'fbOverlay', 'hallOverlay', 'hallDeployMask'] as const) hideOverlay(id);
});

it('what lies over the stage follows the record, the dialog in front first', async () => {
  showOverlay('rankModal', cash);
  showOverlay('fbOverlay', cash);
  game().cash = 2;
  changed();
  await Promise.resolve();
  expect([text('fbOverlay'), text('rankModal')]).toEqual(['2', '1']);
  await vi.waitFor(() => expect(text('rankModal')).toBe('2'), PATIENCE);
  hideOverlay('fbOverlay');
  game().cash = 3;
  changed();
  await vi.waitFor(() => expect([text('fbOverlay'), text('rankModal')]).toEqual(['2', '3']), PATIENCE);
});

it('a dialog that can’t be drawn leaves those beneath it alone', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const warning = vi.spyOn(console, 'warn').mockImplementation(() => {});
  let broken = false;
  showOverlay('rankModal', cash);
  showOverlay('fbOverlay', () => {
    if (broken) throw new Error('纸破了');
    return '好';
  });
  broken = true;
  game().cash = 2;
  changed();
  await vi.waitFor(() => expect([text('fbOverlay'), text('rankModal')]).toEqual(['好', '2']), PATIENCE);
  log.mockRestore();
  warning.mockRestore();
});

it('Escape and a tap beside close what may be closed; beside a room rests the hand that holds the phone', () => {
  const beside = (id: string) => document.getElementById(id)?.click();
  const close = () => hideOverlay('hallDeployMask');
  const leave = () => hideOverlay('hallOverlay');
  showOverlay('hallOverlay', cash, leave);
  showOverlay('hallDeployMask', cash, close);
  press('Escape');
  expect([isShown('hallDeployMask'), isShown('hallOverlay')]).toEqual([false, true]);
  showOverlay('hallDeployMask', cash, close);
  beside('hallDeployMask');
  beside('hallOverlay');
  expect([isShown('hallDeployMask'), isShown('hallOverlay')]).toEqual([false, true]);
  press('Escape');
  expect(isShown('hallOverlay')).toBe(false);
  showOverlay('hallDeployMask', cash);
  press('Escape');
  beside('hallDeployMask');
  expect(isShown('hallDeployMask')).toBe(true);
});
