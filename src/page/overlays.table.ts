/**
 * Everything that can lie over the stage, in its layer. A later layer covers an earlier one, and
 * within a layer the order here decides. Whoever owns an overlay draws its panel and shows it.
 */
export const OVERLAYS = [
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
  ['confirmOverlay', 'ask'],
] as const;

export type OverlayId = (typeof OVERLAYS)[number][0];
