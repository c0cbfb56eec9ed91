// What the jade stall's door opens on.
export { renderGamble } from './GambleScreen';
export { gambleExtra, gambleReroll } from './videos';
