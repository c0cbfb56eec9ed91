/**
 * Everything that can lie over the stage, in its layer. A later layer covers an earlier one, and
 * within a layer the order here decides. Whoever owns an overlay shows it with its view.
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

/** What can lie over the stage: the stone workshop stands in the stage itself. */
export type Shown = OverlayId | 'dsOverlay';

/** These hide the screens altogether. */
export const FULL_SCREEN_OVERLAYS: readonly Shown[] = [
  'hallOverlay',
  'dbOverlay',
  'rgOverlay',
  'fw261',
  'dsOverlay',
];

/** A tap beside these does nothing: beside a whole room rest the thumbs that hold the phone sideways. */
export const STAY_ON_OUTSIDE_TAP: readonly Shown[] = [...FULL_SCREEN_OVERLAYS, 'kxSlotDialog'];

/**
 * Nothing on these is pressed before anybody can have read it, also where they answer a tap: they come without having
 * been called for, or want a fortune at once.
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
