/** One of the workshop's own videos is playing: nothing happens there meanwhile, and the week can't end. */
export const video = { busy: false };

export const isBusy = (): boolean => video.busy;
