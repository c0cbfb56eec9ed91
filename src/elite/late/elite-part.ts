// What lies behind the auction house.
export { openNightAuction } from './NightRoom';
export { openPrivateAuction } from './PrivateRoom';
