// Entry point of the lazy-loaded chunk behind `inTheStreet`.
export { showRescue } from './RescueDialog';
export { openStreetGuide } from './street-guide';
