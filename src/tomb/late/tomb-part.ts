// What lies behind the drawer "组队探墓".
export { prerenderTombs, rgOpen } from './panel';
