// What the family's door opens on.
export { openShopMgrPanel } from './MgrPanel';
export { mgrShowLastReport } from './MgrReport';
export { openWealthModal } from './WealthPanel';
