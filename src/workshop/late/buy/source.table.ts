import { JADE_BASES, JADE_CRACKS } from '../../../items/catalogue/jade-grades.table';
import { STONE_ORIGINS, STONE_TIERS } from '../../../items/catalogue/rough-stones.table';
import { DIMS } from '../../../items/dims.table';

/** Description of the `clear` tier in this room, where its cut can still fail. */
const CLEAR_TIER_DESC = '全明，色种底裂尽在眼前，切垮风险最低，贵但稳。';

/** The stone workshop's data tables. */
export const SOURCE_DATA = {
  DIMS,
  /** In display order; finished pieces store the index. */
  STONE_ORIGINS,
  STONE_TIERS: STONE_TIERS.map((tier) => (tier.key === 'clear' ? { ...tier, desc: CLEAR_TIER_DESC } : tier)),
  JADE_BASES,
  JADE_CRACKS,
};
