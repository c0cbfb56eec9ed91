// What the open pages do when something is pressed. One thing at a time: an open sheet, a question or the help lets
// only its own buttons through.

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

/** The open pages, until they are closed or another game begins. */
export const desk = perGame(() => ({
  tab: 'repair' as string,
  /** The page has something to explain. */
  helps: false,
  /** What the last press was refused with. */
  complaint: '',
  /** A piece over which its collector's box is closing. */
  sealed: null as { contract: Commission; item: Item } | null,
}));

/** After a deal the same finger, still tapping, makes no second one. */
const DEAL_COOLDOWN_MS = 400;
/** So long the collector's box takes to close. */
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

/** What is heard of them; where nothing stands the page changes in silence. */
const SOUNDS: { [action in Action]?: () => void } = {
  tab: SFX.page,
  history: SFX.page,
  repair: SFX.coin,
  accept: SFX.seal,
  deliver: SFX.sell,
};

/** What still answers while something lies over the page. */
const ALLOWED_WHILE_OPEN: readonly (readonly [open: () => unknown, through: readonly Action[]])[] = [
  [() => ui.cancel, ['keep-contract', 'confirm-cancel', 'tab', 'close']],
  [() => ui.detail, ['detail', 'tab', 'close']],
  [() => ui.sheet, ['picker-close', 'repair-select', 'master-select', 'mode-select', 'plan-select', 'close']],
];

/** Does what a button stands for, or says why not. */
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
