import type { OpenRecord } from '../record/state';

/** An investment scam. Its title names it in saves, so no two scams share one. */
export interface ScamScript extends OpenRecord {
  title: string;
}

/** Scams of three scored rounds. */
export const SCAM_EVENTS: ScamScript[] = [];

/** Scams that branch from scene to scene. */
export const SCAM_EVENTS_V2: ScamScript[] = [];
export const SCAM_EVENTS_V3: ScamScript[] = [];
