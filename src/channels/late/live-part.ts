// Entry of the lazy-loaded chunk for the live room (`../live-door.ts`).
export { renderLive } from './LiveScreen';
export { stopTick } from './live-run';
