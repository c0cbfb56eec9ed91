// Exports of the lazy-loaded chunk with the private and the night auction.
export { openNightAuction } from './NightRoom';
export { openPrivateAuction } from './PrivateRoom';
