import { endWith } from '../page/in-front';
import { stage } from './book';

/** The game is over: its last page comes when the player has read what brought it about. */
export const comeToEnd = (): void => endWith(() => stage.showEnding());
