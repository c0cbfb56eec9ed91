// What the studio's door opens on.
export { renderShow } from './ShowScreen';
