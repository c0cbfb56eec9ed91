// Exports of the jade stall's lazy-loaded chunk.
export { renderGamble } from './GambleScreen';
export { prepareStall } from './surface-pool';
export { gambleExtra, gambleReroll } from './videos';
