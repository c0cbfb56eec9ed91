/** Whether one of this room's videos is playing: blocks all its actions, and the end of the week. */
export const video = { busy: false };

export const isBusy = (): boolean => video.busy;
