// Exports of the tombs' lazy-loaded chunk, which the button "组队探墓" opens.
export { prerenderTombs, rgOpen } from './panel';
