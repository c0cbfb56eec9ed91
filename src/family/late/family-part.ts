// Exports of the family's lazy-loaded chunk; see `door.ts`.
export { openShopMgrPanel } from './MgrPanel';
export { mgrShowLastReport } from './MgrReport';
export { openWealthModal } from './WealthPanel';
