import { fresh as appraisal } from '../appraisal/fields';
import { fresh as channels } from '../channels/fields';
import { fresh as commissions } from '../commissions/fields';
import { fresh as customers } from '../customers/fields';
import { fresh as economy } from '../economy/fields';
import { fresh as elite } from '../elite/fields';
import { fresh as events } from '../events/fields';
import { fresh as family } from '../family/fields';
import { fresh as items } from '../items/fields';
import { fresh as jade } from '../jade/fields';
import { fresh as museum } from '../museum/fields';
import { fresh as record, type Start } from '../record/fields';
import type { GameState } from '../record/state';
import { fresh as story } from '../story/fields';

/** The whole record of a new game, before its first week is rolled: what every room begins with. */
export const freshRecord = (start: Start): GameState => ({
  ...record(start),
  ...items(start),
  ...appraisal(start),
  ...economy(start),
  ...customers(),
  ...commissions(),
  ...museum(),
  ...channels(),
  ...events(),
  ...story(),
  ...family(),
  ...jade(),
  ...elite(),
});
