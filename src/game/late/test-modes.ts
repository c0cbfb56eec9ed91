// Test modes for what a shop reaches only after many weeks. Their changes to the save are permanent.
import { settled } from '../../record/changed';
import { state } from '../../record/state';
import { bgQuestList } from '../../story/quest-list';
import { openCompass } from '../../tomb/door';
import { showScreen } from '../frame/screens';
import { continueGame } from '../lifecycle';

const SHOP_POLL_MS = 80;

const inShop = (): boolean => !!document.querySelector('#app.started');

/** Calls `then` once the player is in the shop; gives up after `looks` checks. */
function whenInShop(looks: number, then: () => void): void {
  if (state && inShop()) then();
  else if (looks > 1) setTimeout(() => whenInShop(looks - 1, then), SHOP_POLL_MS);
}

function enter(looks: number, then: () => void): void {
  if (state && !inShop()) continueGame();
  if (state) whenInShop(looks, then);
  else if (looks > 1) setTimeout(() => enter(looks - 1, then), SHOP_POLL_MS);
}

/** Gives the player cash and reputation, and opens the classic compass. */
export const tombTest = (): void =>
  enter(50, () => {
    if (!state) return;
    state.cash = Math.max(state.cash, 500_000_000);
    state.rep = Math.max(state.rep, 120);
    settled();
    showScreen('screen-manage');
    setTimeout(openCompass, SHOP_POLL_MS);
  });

/** Opens the first quest of the player's origin, due in three weeks, and provides the cash that it may cost. */
export const questTest = (): void =>
  enter(200, () => {
    if (!state) return;
    const [quest] = bgQuestList();
    if (quest) {
      quest.deadline = 3;
      state.story.avail[quest.id] = true;
      state.story.due[quest.id] = state.day + 3;
    }
    state.cash = Math.max(state.cash, 99_999_999);
    settled();
    showScreen('screen-shop');
  });
