// What the museum's door opens on.
export { renderCodex } from './CodexScreen';
export { renderGoals } from './GoalsScreen';
export { openHall, prerenderHall } from './hall';
export { renderLog } from './LogScreen';
export { TourZone } from './TourZone';
export { triggerTourEvent } from './tour-event';
