/**
 * All overlays, each with its layer. A later layer covers an earlier one; within a layer, a later row covers an earlier
 * one. The module that owns an overlay opens it with `showOverlay`.
 */
export const OVERLAYS = [
  ['moreBackdrop', 'box'],
  ['jailOverlay', 'box'],
  ['consignOverlay', 'box'],
  ['yearbookOverlay', 'box'],
  ['questOverlay', 'box'],
  ['rescueOverlay', 'box'],
  ['closeOverlay', 'box'],
  ['breakOverlay', 'box'],
  ['sponsorOverlay', 'box'],
  ['kxTurnOverlay', 'box'],
  ['shareCardOverlay', 'box'],
  ['consentOverlay', 'box'],
  ['policyOverlay', 'box'],
  ['negoModal', 'box'],
  ['rankModal', 'box'],
  ['hallOverlay', 'page'],
  ['hallDeployMask', 'page'],
  ['wealthModal', 'page'],
  ['whFilterMask', 'page'],
  ['dbOverlay', 'page'],
  ['tombOverlay', 'page'],
  ['rgOverlay', 'page'],
  ['fw261', 'page'],
  ['eventOverlay', 'story'],
  ['endingOverlay', 'story'],
  ['storyOverlay', 'story'],
  ['avatarZoom', 'story'],
  ['fbOverlay', 'result'],
  ['achPop', 'fest'],
  ['guideModal', 'guide'],
  ['tourPickerOverlay', 'guide'],
  ['kxSlotDialog', 'guide'],
  ['confirmOverlay', 'ask'],
] as const;

export type OverlayId = (typeof OVERLAYS)[number][0];

/** Any overlay, including the stone workshop ('dsOverlay'), whose element is inside the stage. */
export type Shown = OverlayId | 'dsOverlay';

/** Overlays that hide the screens completely. */
export const FULL_SCREEN_OVERLAYS: readonly Shown[] = [
  'hallOverlay',
  'dbOverlay',
  'rgOverlay',
  'fw261',
  'dsOverlay',
];

/** Overlays that a tap beside them doesn't close: in landscape the thumbs that hold the phone rest there. */
export const STAY_ON_OUTSIDE_TAP: readonly Shown[] = [...FULL_SCREEN_OVERLAYS, 'kxSlotDialog'];

/**
 * Overlays that always ignore taps until the player can have read them, even when they answer a tap: they open unasked,
 * or ask for a fortune at once.
 */
export const ALWAYS_IGNORE_EARLY_TAPS: readonly Shown[] = [
  'jailOverlay',
  'rescueOverlay',
  'breakOverlay',
  'eventOverlay',
  'endingOverlay',
  'achPop',
  'rgOverlay',
];
