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

/** A repair that may fail without harm to the others; after any other failure the save can't be used. */
const alone =
  (name: string, repair: Repair): Repair =>
  (save) =>
    attempt(name, () => repair(save));

/** Fields that stay away when they are absent: their owners read something into that. */
const FIELDS_WITHOUT_DEFAULT: readonly (keyof GameState)[] = [
  'realWorld',
  'rescueLabor',
  'storyCursor',
  'followups',
  'scamMastered',
  // Worked out by repairs of their own.
  'relicAuthFlipDone',
  'tools',
  'toolCurveVersion',
  'dayStartCash',
  'story',
];

/** Gives every field that is missing or of the wrong kind what a new game has. */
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
 * What every loaded save goes through, in this order. Each repair can run twice. A field that has got another name is
 * moved to it before `fillDefaults`, which would fill the new one.
 */
const REPAIRS: readonly Repair[] = [
  returnOldConsignments,
  // Names first: categories and pictures are found by them.
  alone('旧物更名', migrateDupItemNames),
  alone('稀世更名', migrateFixRenamedRelics),
  alone('稀世归类', migrateRelicCats),
  alone('稀世配图', migrateRelicArt),
  alone('藏品配图', migrateItemArt),
  alone('客人相貌', migrateCustomerSex),

  fillDefaults,
  // The week first: the others hold theirs against it.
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

/** Brings the save of any earlier version up to date, in place. It shows and stores nothing. */
export function migrate(save: GameState): GameState {
  for (const repair of REPAIRS) repair(save);
  return save;
}
