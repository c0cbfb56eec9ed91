// What the jade stall's door opens on.
export { renderGamble } from './GambleScreen';
export { prepareStall } from './surface-pool';
export { gambleExtra, gambleReroll } from './videos';
