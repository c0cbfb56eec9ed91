// Entry of the lazy-loaded chunk for the television show (`../show-door.ts`).
export { renderShow } from './ShowScreen';
