import { migrateApprTagMods } from '../appraisal/expertmod';
import { repair as repairAppraisal } from '../appraisal/fields';
import { repairTools } from '../appraisal/repair-tools';
import {
  removeTreasuresFromStalls,
  repair as repairChannels,
  returnOldConsignments,
} from '../channels/fields';
import { repair as repairCommissions } from '../commissions/fields';
import { attempt } from '../core/attempt';
import { lowerOutdatedPrices, migrateCustomerSex, repairCounter } from '../customers/arrive/repair-sellers';
import { repair as repairCustomers } from '../customers/fields';
import { repair as repairDuel } from '../duel/fields';
import { repair as repairEconomy } from '../economy/fields';
import { repair as repairElite } from '../elite/fields';
import { repair as repairEvents } from '../events/fields';
import { repair as repairFamily } from '../family/fields';
import {
  migrateDupItemNames,
  migrateFixRenamedRelics,
  migrateRelicCats,
} from '../items/catalogue/repair-names';
import { migrateItemArt, migrateRelicArt } from '../items/catalogue/repair-pictures';
import { repairInventory, repairRelicAppraisals, repairWords } from '../items/repair-stock';
import { repair as repairJade } from '../jade/fields';
import { repair as repairMuseum } from '../museum/fields';
import { repairDisplay, repairThrone, repairTours } from '../museum/repair-hall';
import { repairOrigin } from '../people/origins';
import { repair as repairRecord } from '../record/fields';
import { fill } from '../record/shape';
import type { GameState } from '../record/state';
import { repair as repairWorkroom } from '../restorer/fields';
import { repair as repairStory } from '../story/fields';
import { repair as repairTombs } from '../tomb/fields';
import { repairTombVisuals } from '../tomb/finds';
import { repair as repairStoneWorkshop } from '../workshop/fields';
import { freshRecord } from './fresh';

type Repair = (save: GameState) => void;

/** Wraps a repair that may fail without harm to the others; if any other repair fails, the save can't be used. */
const alone =
  (name: string, repair: Repair): Repair =>
  (save) =>
    attempt(name, () => repair(save));

/** Fields without a default: their absence has a meaning. */
const FIELDS_WITHOUT_DEFAULT: readonly (keyof GameState)[] = [
  'realWorld',
  'rescueLabor',
  'storyCursor',
  'followups',
  'scamMastered',
  // Set by repairs of their own.
  'relicAuthFlipDone',
  'tools',
  'toolCurveVersion',
  'dayStartCash',
  'story',
];

/** Gives every field that is missing or of the wrong type the default of a new game. */
function fillDefaults(save: GameState): void {
  const standard: Partial<GameState> = freshRecord({
    player: '掌柜',
    shop: '聚宝斋',
    bg: 'xiagang',
    realWorld: false,
    cash: 3000,
    rep: 10,
    level: 1,
  });
  for (const field of FIELDS_WITHOUT_DEFAULT) delete standard[field];
  fill(save, standard);
}

/**
 * The migrations of every loaded save, in this order. Each must be idempotent. A renamed field has to be moved before
 * `fillDefaults`, which would fill the new name with a default.
 */
const REPAIRS: readonly Repair[] = [
  returnOldConsignments,
  // Names first: categories and pictures are looked up by them.
  alone('旧物更名', migrateDupItemNames),
  alone('稀世更名', migrateFixRenamedRelics),
  alone('稀世归类', migrateRelicCats),
  alone('稀世配图', migrateRelicArt),
  alone('藏品配图', migrateItemArt),
  alone('客人相貌', migrateCustomerSex),

  fillDefaults,
  // First, because it repairs the week, with which the others compare theirs.
  repairRecord,
  repairOrigin,
  repairEconomy,
  repairAppraisal,
  repairTools,
  repairCustomers,
  repairMuseum,
  repairChannels,
  repairEvents,
  repairStory,
  repairFamily,
  repairJade,
  repairElite,
  repairDuel,
  repairWorkroom,
  repairTombs,
  repairStoneWorkshop,

  repairCommissions,

  alone('市集清货', removeTreasuresFromStalls),
  repairWords,
  repairInventory,
  repairDisplay,
  repairRelicAppraisals,
  repairCounter,
  alone('鉴定签', migrateApprTagMods),
  repairTours,
  repairThrone,
  alone('客人报价', lowerOutdatedPrices),
  alone('墓中旧物', repairTombVisuals),
];

/** Migrates a save of any earlier version, in place. Neither draws nor saves anything. */
export function migrate(save: GameState): GameState {
  for (const repair of REPAIRS) repair(save);
  return save;
}
