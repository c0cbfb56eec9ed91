import { afterEach, expect, it, vi } from 'vitest';
import { today } from '../../core/clock';
import { setConsent } from '../../host/consent';
import { play } from '../items.fixture';
import { submitCodex } from './codex-board';

afterEach(() => vi.unstubAllGlobals());

it('sends the catalogue score only for a real-world player who agreed, is logged in and gave today', () => {
  const sent: number[] = [];
  const bridge = { isLoggedIn: () => 'true', submitCodex: (score: number) => sent.push(score) };
  const submit = (score: number, changes: object = {}, platform: object = bridge) => {
    vi.stubGlobal('window', { TapTapBridge: platform });
    play({ realWorld: true, gratitudeDate: today(), gratitudeDay: 1, ...changes });
    submitCodex(score);
  };
  setConsent('declined');
  submit(11);
  setConsent('granted');
  submit(12);
  submit(1, { realWorld: false });
  submit(2, { gratitudeDay: 0 });
  submit(3, { gratitudeDate: '1995-01-01' });
  submit(4, {}, { ...bridge, isLoggedIn: () => 'false' });
  submit(5, {}, {});
  expect(sent).toEqual([12]);
});
