// Exports of the museum's lazy-loaded chunk; see `door.ts`.
export { renderCodex } from './CodexScreen';
export { renderGoals } from './GoalsScreen';
export { openHall, prerenderHall } from './hall';
export { renderLog } from './LogScreen';
export { TourZone } from './TourZone';
export { triggerTourEvent } from './tour-event';
