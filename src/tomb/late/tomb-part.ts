// What lies behind the drawer "组队探墓".
export { rehearseTombs, rgOpen } from './panel';
