import { isRecord } from '../../record/shape';
import type { GameState, OpenRecord } from '../../record/state';
import { freshRecord } from '../fresh';

/** Fields that stay away when they are absent: their owners read something into that. */
const ABSENT_SAYS_SOMETHING: readonly (keyof GameState)[] = [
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

/** What a save gets for the fields it lacks: what a new game has, and some that a new game gets later. */
function defaults(): Partial<GameState> {
  const fresh: Partial<GameState> = freshRecord({
    player: '掌柜',
    shop: '聚宝斋',
    bg: 'xiagang',
    realWorld: false,
    cash: 3000,
    rep: 10,
    level: 1,
  });
  for (const field of ABSENT_SAYS_SOMETHING) delete fresh[field];
  return {
    ...fresh,
    nextEvent: null,
    rumorIntel: null,
    rumorIntelUsed: {},
    rumorIntelLast: {},
    custCapLoss: 0,
    custCapLossEff: 0,
    trafficBoom: { n: 0, until: 0 },
    partyLastWeek: -1,
    specialRoundDay: 0,
    spRollWeek: 0,
    spRollHit: false,
    gambleVenue: null,
    gambleStake: 1,
    redeemUsed: {},
    lastShenDay: 0,
    jail: { active: false, enterWeek: 0, releaseWeek: 0, weeks: 0, times: 0, events: [] },
    jailTimes: 0,
    bailedOnce: false,
    karmaPenaltyActive: false,
    lastKarmaStrikeWeek: 0,
  };
}

/** Gives every field that is missing or of the wrong kind its default. */
export const fillDefaults = (save: GameState): void => fill(save, defaults());

/** Gives every field of a record that is missing or of another kind than the standard's the standard value. */
export function fill(target: object, standard: object): void {
  const record = target as OpenRecord;
  for (const [field, value] of Object.entries(standard)) record[field] = filled(record[field], value);
}

function filled(value: unknown, standard: unknown): unknown {
  if (standard === null) return value || null;
  if (typeof standard === 'number') return Number.isFinite(value) ? value : standard;
  if (typeof standard === 'boolean') return value === undefined ? standard : !!value;
  if (typeof standard === 'string') return (typeof value === 'string' && value) || standard;
  if (Array.isArray(standard)) return Array.isArray(value) ? value : standard;
  if (!isRecord(value)) return standard;
  fill(value, standard as object);
  return value;
}
