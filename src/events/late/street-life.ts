export { SCAMS } from './scams';
export { SHOW_OFF, tellShowOff } from './show-off';
export { STREET } from './street';
export { BOOMS, DRAINS, RESCUES } from './traffic.table';
