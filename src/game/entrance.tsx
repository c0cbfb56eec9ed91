// What works before the rest of the game is loaded: the title page, the privacy consent and, for a new player, the
// creation page. A tap that needs the game waits for it.

import { GAME_VERSION } from '../core/title';
import { startEntering } from '../head/entering';
import { getConsent } from '../host/consent';
import { storage } from '../host/storage';
import { $, draw, showOnly } from '../page/draw';
import { addOverlay } from '../page/overlay';
import { prerender } from '../page/prerender';
import { CreateScreen, FIRST_ORIGIN } from './CreateScreen';
import { openPolicy } from './policy';
import { ensurePrivacyConsent } from './policy-question';

/** The game's handlers for these buttons. */
interface Game {
  /** "开始游戏" */
  startNew(): void;
  /** "继续游戏" */
  goOn(): void;
  /** "开张大吉" on the creation page, with the chosen origin. */
  begin(bg: string): void;
  /** "返回" on the creation page. */
  back(): void;
}

/** The origin selected on the creation page. */
let chosen = FIRST_ORIGIN;
let game: Game | undefined;
let waiting: ((game: Game) => void) | undefined;

/** Runs a step with the game's handlers, as soon as they are loaded; of several taps until then, the last one. */
function ask(step: (game: Game) => void): void {
  if (game) step(game);
  else waiting = step;
}

/** Connects the title page's buttons, and asks once for privacy consent. Returns whether the player is new. */
export function openEntrance(): boolean {
  addOverlay('consentOverlay');
  addOverlay('policyOverlay');
  const version = document.querySelector('.title-ver');
  if (version) version.textContent = GAME_VERSION;
  $('btnPolicy')?.addEventListener('click', () => openPolicy());
  $('btnContinue')?.addEventListener('click', () => ask(({ goOn }) => goOn()));
  $('btnStart')?.addEventListener('click', () => {
    chosen = FIRST_ORIGIN;
    // A new player has no saves that must be secured first: no need to wait for the game.
    if (!game && isNewcomer() && getConsent()) showCreate();
    ask(({ startNew }) => startNew());
  });
  ensurePrivacyConsent(() => {});
  return isNewcomer();
}

/** Connects the loaded game's handlers. */
export function setGameHandlers(there: Game): void {
  game = there;
}

/** Runs the tap that was waiting for the game to load. */
export function runWaitingTap(): void {
  const step = waiting;
  waiting = undefined;
  if (game) step?.(game);
}

function isNewcomer(): boolean {
  try {
    const kept = storage.keys().some((key) => key.startsWith('kexuan_lanqiao_save'));
    return !kept && !window.KxStoreStat?.sealed;
  } catch {
    return false;
  }
}

/** Shows the creation page. */
export function showCreate(): void {
  putUpCreate();
  showOnly('screen-create');
}

/** Renders the creation page in advance, hidden, while the player looks at the title. */
export const prerenderCreate = (): void => prerender('screen-create', putUpCreate);

function putUpCreate(): void {
  if (!$('screen-create')) {
    const screen = document.createElement('main');
    screen.id = 'screen-create';
    screen.className = 'screen';
    $('screen-title')?.after(screen);
  }
  drawCreate(chosen);
}

function drawCreate(bg: string): void {
  chosen = bg;
  draw('screen-create', <CreateScreen bg={bg} onPick={drawCreate} onStart={begin} onBack={back} />);
}

function begin(): void {
  if (game) {
    game.begin(chosen);
    return;
  }
  startEntering();
  waiting = (there) => {
    there.startNew();
    if ($('screen-create')?.classList.contains('active')) begin();
  };
}

function back(): void {
  waiting = undefined;
  if (game) game.back();
  else showOnly('screen-title');
}
