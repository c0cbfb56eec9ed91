import { type ActionId, type FrontId, type MoreId, SCREENS, type ScreenId } from './screens.table';

type Feature = ScreenId | ActionId | MoreId | FrontId;

const features = new Map<Feature, () => void>();

/** What a feature put behind a screen, a button of the frame or of the shop front. */
export const featureOf = (id: Feature): (() => void) | undefined => features.get(id);

export const keepFeature = (id: Feature, run: () => void): void => void features.set(id, run);

/** The screens that are there, with their renderers, in the order of a full render. */
export const screensThere = (ids?: readonly ScreenId[]) =>
  SCREENS.flatMap((screen) => {
    const render = features.get(screen.id);
    return render && (!ids || ids.includes(screen.id)) ? [{ screen, render }] : [];
  });
