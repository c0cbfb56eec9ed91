// What comes to a shop that has made its way: the tables and their rules.
export { maybeTriggerScam, showScamEvent } from './scam-run';
export { maybeTriggerRichEvent, showRichEvent } from './spending';
export { maybeTriggerTrafficEvent, showTrafficEvent } from './street-traffic';
