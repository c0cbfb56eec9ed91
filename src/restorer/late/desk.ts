// Handles button presses on the open pages. While a sheet, a question or the help is open, only the actions in
// `ALLOWED_WHILE_OPEN` work.

import { Refusal } from '../../core/refusal';
import type { Item } from '../../items/item';
import { findInWarehouse } from '../../items/stock';
import { goTo } from '../../page/go-to';
import { hideOverlay } from '../../page/overlay';
import { SFX } from '../../page/sounds/sfx';
import { viewChanged } from '../../record/changed';
import { perGame } from '../../record/state';
import type { Commission } from '../fields';
import { data } from '../record';
import { video } from '../video';
import { accept, cancel, deliver } from './commissions';
import { curMaster, curMode, startRepair } from './repair';
import { ui } from './ui';

/** UI state of the open pages. */
export const desk = perGame(() => ({
  tab: 'repair' as string,
  /** The page has a help text. */
  helps: false,
  /** Error message of the last button press. */
  complaint: '',
  /** A delivered piece, while the collector's box closes over it. */
  sealed: null as { contract: Commission; item: Item } | null,
}));

/** Time after a deal in which no other is accepted, in ms: against accidental double taps. */
const DEAL_COOLDOWN_MS = 400;
/** How long the collector's box takes to close, in ms. */
const BOX_CLOSING_MS = 1600;

let restUntil = 0;

const closeSheets = (): void => void Object.assign(ui, { sheet: '', detail: false, news: false, cancel: '' });

export function leave(): void {
  desk.sealed = null;
  hideOverlay('fw261');
}

const choose =
  (field: 'repair' | 'plan' | 'master' | 'mode' | 'contract' | 'delivery') =>
  (id: string): void => {
    ui[field] = id;
    closeSheets();
  };

const ACTIONS = {
  close: leave,
  tab(id: string): void {
    desk.tab = id;
    closeSheets();
  },
  detail(): void {
    ui.detail = !ui.detail && desk.helps;
    ui.news = false;
  },
  notice(): void {
    ui.detail = ui.news = true;
  },
  'contract-select': choose('contract'),
  'delivery-select': choose('delivery'),
  'repair-select': choose('repair'),
  'plan-select': choose('plan'),
  'master-select': choose('master'),
  'mode-select': choose('mode'),
  'picker-open'(id: string): void {
    ui.sheet = id as typeof ui.sheet;
  },
  'picker-close'(): void {
    ui.sheet = '';
  },
  history(id: string): void {
    ui.page += Number(id);
  },
  cancel(id: string): void {
    ui.cancel = id;
  },
  'keep-contract'(): void {
    ui.cancel = '';
  },
  'confirm-cancel'(id: string): void {
    ui.cancel = '';
    cancel(id);
  },
  accept(id: string): void {
    ui.contract = accept(id).id;
  },
  deliver(id: string): void {
    const item = findInWarehouse(ui.delivery);
    deliver(id, ui.delivery);
    const contract = data().contracts.find((other) => other.id === id);
    if (!contract || !item) return;
    const sealed = { contract, item };
    desk.sealed = sealed;
    setTimeout(() => {
      if (desk.sealed !== sealed) return;
      desk.sealed = null;
      viewChanged();
    }, BOX_CLOSING_MS);
  },
  repair(id: string): void {
    startRepair(id, ui.plan, curMode().id, curMaster().id);
  },
  warehouse(): void {
    leave();
    goTo('screen-wh');
  },
};

export type Action = keyof typeof ACTIONS;

const DEALS: readonly Action[] = ['repair', 'accept', 'deliver'];

/** Sounds of the actions; the others are silent. */
const SOUNDS: { [action in Action]?: () => void } = {
  tab: SFX.page,
  history: SFX.page,
  repair: SFX.coin,
  accept: SFX.seal,
  deliver: SFX.sell,
};

/** Actions that still work while something is open over the page. */
const ALLOWED_WHILE_OPEN: readonly (readonly [open: () => unknown, through: readonly Action[]])[] = [
  [() => ui.cancel, ['keep-contract', 'confirm-cancel', 'tab', 'close']],
  [() => ui.detail, ['detail', 'tab', 'close']],
  [() => ui.sheet, ['picker-close', 'repair-select', 'master-select', 'mode-select', 'plan-select', 'close']],
];

/** Runs a button's action, or shows why it isn't possible. */
export function perform(action: Action, id = ''): void {
  const deal = DEALS.includes(action);
  const shut = ALLOWED_WHILE_OPEN.find(([open]) => open());
  if (video.busy || (shut && !shut[1].includes(action)) || (deal && performance.now() < restUntil)) return;
  desk.complaint = '';
  desk.sealed = null;
  try {
    ACTIONS[action](id);
    if (deal) restUntil = performance.now() + DEAL_COOLDOWN_MS;
    SOUNDS[action]?.();
  } catch (error) {
    if (!(error instanceof Refusal)) console.error('[修复坊]', error);
    SFX.fail();
    desk.complaint = error instanceof Refusal ? error.message : '没办成，再点一次试试';
  }
  viewChanged();
}
