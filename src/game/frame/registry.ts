import { attempt } from '../../core/attempt';
import { type ActionId, type FrontId, type MoreId, SCREENS, type ScreenId } from './screens.table';

type Feature = ScreenId | ActionId | MoreId | FrontId;

/** Why an entry can't be used yet, where it can't. */
export type Lock = () => string | undefined;

const features = new Map<Feature, () => void>();
const locks = new Map<Feature, Lock>();

/** What a tap on the tab of the screen on show does: back to where that screen begins. */
export const screenResets: { [key in ScreenId]?: () => void } = {};

/** What a feature put behind a screen, a button of the frame or of the shop front. */
export const featureOf = (id: Feature): (() => void) | undefined => features.get(id);

export const registerFeature = (id: Feature, run: () => void, lock?: Lock): void => {
  features.set(id, run);
  if (lock) locks.set(id, lock);
};

/** Why the player can't use a feature yet, or nothing. */
export const lockOf = (id: Feature): string | undefined => attempt('门槛', () => locks.get(id)?.());

/** The screens that are there, with their renderers, in the order of a full render. */
export const registeredScreens = (ids?: readonly ScreenId[]) =>
  SCREENS.flatMap((screen) => {
    const render = features.get(screen.id);
    return render && (!ids || ids.includes(screen.id)) ? [{ screen, render }] : [];
  });
