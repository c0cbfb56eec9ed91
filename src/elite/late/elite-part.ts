// What lies behind the auction house.
export { openPrivateAuction } from './PrivateRoom';
