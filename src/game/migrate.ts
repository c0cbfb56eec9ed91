import { migrateApprTagMods } from '../appraisal/expertmod';
import { guard } from '../core/guard';
import type { GameState } from '../record/state';
import { fillDefaults } from './repairs/defaults';
import { migrateDupItemNames, migrateFixRenamedRelics, migrateRelicCats } from './repairs/names';
import { migrateItemArt, migrateRelicArt } from './repairs/pictures';
import { migrateCustomerSex, rebaseSellers, repairCounter } from './repairs/sellers';
import {
  dropRetired,
  repairApprentice,
  repairPending,
  repairPeople,
  repairStanding,
  repairStory,
  repairWeeks,
  trimLists,
} from './repairs/shop';
import {
  purgeMarket,
  repairDisplay,
  repairInventory,
  repairRelicAppraisals,
  repairStones,
  repairThrone,
  repairTours,
  returnOldConsignments,
} from './repairs/stock';
import { repairTools } from './repairs/tools';

type Repair = (save: GameState) => void;

/** A repair that may fail without harm to the others; after any other failure the save can't be used. */
const alone =
  (name: string, repair: Repair): Repair =>
  (save) =>
    guard(name, () => repair(save));

/** What every loaded save goes through, in this order. Each repair can run twice. */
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
  repairPending,
  repairStanding,
  trimLists,
  repairStory,
  repairWeeks,
  repairApprentice,
  repairPeople,
  repairTools,
  dropRetired,

  alone('市集清货', purgeMarket),
  repairInventory,
  repairDisplay,
  repairRelicAppraisals,
  repairStones,
  repairCounter,
  alone('鉴定签', migrateApprTagMods),
  repairTours,
  repairThrone,
  alone('客人报价', rebaseSellers),
];

/** Brings the save of any earlier version up to date, in place. It shows and stores nothing. */
export function migrate(save: GameState): GameState {
  for (const repair of REPAIRS) repair(save);
  return save;
}
