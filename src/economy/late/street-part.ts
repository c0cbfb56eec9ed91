// What the street's door opens on.
export { showRescue } from './RescueDialog';
export { openStreetGuide } from './street-guide';
