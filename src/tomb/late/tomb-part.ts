// What lies behind the drawer "组队探墓".
export { rgOpen } from './panel';
