import { extendable } from '../core/extendable';
import type { ScreenId } from '../game/frame/screens.table';

/** Switches to one of the game's screens, for the buttons of any room that lead there. */
export const goTo = extendable((_screen: ScreenId): void => {});
