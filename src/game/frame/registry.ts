import { attempt } from '../../core/attempt';
import { type ActionId, type FrontId, type MoreId, SCREENS, type ScreenId } from './screens.table';

type Feature = ScreenId | ActionId | MoreId | FrontId;

/** Returns why an entry can't be used yet; undefined if it can. */
export type Lock = () => string | undefined;

const features = new Map<Feature, () => void>();
const locks = new Map<Feature, Lock>();

/** Callbacks that reset a screen to its beginning, for a tap on its tab while it is shown. */
export const screenResets: { [key in ScreenId]?: () => void } = {};

/** The registered callback of a feature: a screen's renderer or a button's click handler. */
export const featureOf = (id: Feature): (() => void) | undefined => features.get(id);

export const registerFeature = (id: Feature, run: () => void, lock?: Lock): void => {
  features.set(id, run);
  if (lock) locks.set(id, lock);
};

/** Why the player can't use a feature yet, or nothing. */
export const lockOf = (id: Feature): string | undefined => attempt('门槛', () => locks.get(id)?.());

/** The registered screens with their renderers, in the order of a full render. */
export const registeredScreens = (ids?: readonly ScreenId[]) =>
  SCREENS.flatMap((screen) => {
    const render = features.get(screen.id);
    return render && (!ids || ids.includes(screen.id)) ? [{ screen, render }] : [];
  });
