// What the live room's door opens on.
export { renderLive } from './LiveScreen';
export { stopTick } from './live-run';
