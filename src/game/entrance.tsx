// What a player meets before the rest of the game is there: the title page, the question about the privacy policy,
// and for a newcomer the creation page. What only the game can do waits for it.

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

/** What the game does when these buttons are tapped. */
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

/** The origin that is marked on the creation page. */
let chosen = FIRST_ORIGIN;
let game: Game | undefined;
let waiting: ((game: Game) => void) | undefined;

/** Does something with the game, as soon as it is there; of several taps the last one counts. */
function ask(step: (game: Game) => void): void {
  if (game) step(game);
  else waiting = step;
}

/** Gives the title page its buttons, and asks for the player's consent the first time. Answers whether he is new here. */
export function openEntrance(): boolean {
  addOverlay('consentOverlay');
  addOverlay('policyOverlay');
  const version = document.querySelector('.title-ver');
  if (version) version.textContent = GAME_VERSION;
  $('btnPolicy')?.addEventListener('click', () => openPolicy());
  $('btnContinue')?.addEventListener('click', () => ask(({ goOn }) => goOn()));
  $('btnStart')?.addEventListener('click', () => {
    chosen = FIRST_ORIGIN;
    // Nothing has to be brought to safety before a newcomer's first game: he need not wait.
    if (!game && isNewcomer() && getConsent()) showCreate();
    ask(({ startNew }) => startNew());
  });
  ensurePrivacyConsent(() => {});
  return isNewcomer();
}

/** The game is there: from now on it does what is asked of it. */
export function setGameHandlers(there: Game): void {
  game = there;
}

/** Does what was asked while the game was on its way. */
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

/** Draws the creation page unseen while the player looks at the title. */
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
