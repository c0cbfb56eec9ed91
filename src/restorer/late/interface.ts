import { FW261 } from '../../items/fw261';
import { viewChanged } from '../../record/changed';
import { dmgLevelOf, matKind } from '../damage';
import { DMG_LEVELS, MAT_DAMAGE, MAT_OF } from '../damage.table';
import { fwScale } from '../money';
import { data } from '../record';
import { isBusy } from '../video';
import { tick } from '../week';
import { ad } from './ad';
import { available } from './available';
import { kinds } from './collectors.table';
import {
  accept,
  board,
  cancel,
  contractAssessment316,
  contractRulesText316,
  deliver,
  match,
} from './commissions';
import { MAT_PLAN } from './craft.table';
import { MAT_NAME, plans, REPAIR_MASTERS, REPAIR_MODES } from './methods.table';
import { repairOptions, startRepair } from './repair';
import { buy, endTrip, inspect, negotiate, routeLock, skip, startTrip } from './trips';
import { routes } from './trips.table';

/** The restorer's interface for other rooms. Buying trips can only be started from here: no page offers them. */
export const RESTORER = Object.assign(FW261, {
  render: (): void => viewChanged(),
  tick,
  data,
  routes: routes.map((route) => ({ ...route, img: `assets/fw_route_${route.id}.webp` })),
  plans,
  kinds,
  routeLock,
  repairOptions,
  startRepair,
  startTrip,
  inspect,
  negotiate,
  buy,
  skip,
  endTrip,
  board,
  accept,
  deliver,
  cancel,
  match,
  available,
  ad,
  isBusy,
  contractAssessment316,
  contractRulesText316,
  fwScale,
  MAT_OF,
  MAT_NAME,
  MAT_DAMAGE,
  MAT_PLAN,
  DMG_LEVELS,
  REPAIR_MODES,
  REPAIR_MASTERS,
  matKind,
  dmgLevelOf,
});
