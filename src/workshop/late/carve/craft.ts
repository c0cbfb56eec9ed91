import { clamp } from '../../../core/chance';
import { now } from '../../../core/clock';
import { pay } from '../../../core/money';
import { refuse } from '../../../core/refusal';
import { DIMS } from '../../../items/dims.table';
import { pruneCollection } from '../../collection';
import type { CraftMode, WorkshopJewel, WorkshopState, WorkshopStone } from '../../fields';
import { SOURCE_DATA } from '../buy/source.table';
import { RUVE_CONFIG } from '../config.table';
import { uid } from '../draw';
import { flawMul } from '../material';
import { ensureCashBridge } from '../model';
import { normalizeName } from '../names';
import { stone } from '../stone';

/** The age dimension: antiques fed to the stone improve it only through `dimFullGrace`. */
const AGE = '年代';

/** By dimension: the chance that the antiques fed to the stone give its piece a good condition. */
export function jadeDimLuck({ feedDims }: WorkshopStone): Record<string, number> {
  const luck: Record<string, number> = {};
  for (const dim of DIMS) {
    const { good = 0, mid = 0 } = feedDims?.[dim] ?? {};
    const p = clamp(0.08 * good + 0.03 * mid, 0, 0.55);
    if (p > 0 && dim !== AGE) luck[dim] = p;
  }
  return luck;
}

/** Number of good antiques fed with full force, in the dimension with the fewest. */
export const graceCount = ({ feedDims }: WorkshopStone): number =>
  Math.min(...DIMS.map((dim) => feedDims?.[dim]?.gs ?? 0));

/** Whether they are enough to make every dimension of a piece good; the jade must be `isGlass` too. */
export const dimFullGrace = (s: WorkshopStone): boolean => graceCount(s) >= RUVE_CONFIG.dimGraceN;

/** Whether the stone's jade is of the best kind. */
export const isGlass = ({ material }: WorkshopStone): boolean => material?.kind === RUVE_CONFIG.glassKind;

export function craftFee({ cost }: WorkshopStone, type: number, mode?: CraftMode): number {
  const fee = Math.round(cost * (RUVE_CONFIG.crafts[type]?.fee ?? 0));
  return mode === 'avoid' ? Math.round(fee * RUVE_CONFIG.craftAvoid.feeMul) : fee;
}

/** Value of a piece before its condition is known; 0 if it can't be made. */
export function craftAdjustedValue(
  { cost, material }: WorkshopStone,
  type: number,
  mode?: CraftMode,
): number {
  const craft = RUVE_CONFIG.crafts[type];
  if (!craft || !material) return 0;
  let { value } = material;
  if (mode === 'avoid') value = Math.round((value / flawMul(material)) * RUVE_CONFIG.craftAvoid.recover);
  if (mode === 'follow') value = Math.round(value * RUVE_CONFIG.craftFollow.valueMul);
  return Math.min(cost * RUVE_CONFIG.payoutCap, Math.round(value * craft.mul));
}

/** Carves the material in hand, and charges the fee. */
export function craft(
  record: WorkshopState,
  type: number,
  name: string,
  opts: { mode?: CraftMode } = {},
): WorkshopJewel {
  ensureCashBridge(record);
  const s = stone(record);
  const row = RUVE_CONFIG.crafts[type];
  if (s?.status !== 'material' || !s.material || !row) return refuse('暂无可用玉料');
  if (s.material.size < row.minSize) refuse('玉料体量不足，无法制作此款');
  const mode = opts.mode ?? 'plain';
  const fee = craftFee(s, type, mode);
  if (record.cash < fee) refuse('银两不足支付工费');

  pay(record, fee);
  s.spent += fee;
  const jewel = jewelOf(s, s.material, type, name, mode);
  record.collection.push(jewel);
  pruneCollection(record.collection, jewel.id);
  s.status = 'crafted';
  record.active = null;
  return jewel;
}

function jewelOf(
  s: WorkshopStone,
  material: NonNullable<WorkshopStone['material']>,
  type: number,
  name: string,
  mode: CraftMode,
): WorkshopJewel {
  const { kind, color, colorName, variant } = material;
  const kindName = RUVE_CONFIG.kinds[kind] ?? '';
  const cuts = s.attempt ?? 1;
  return {
    id: uid(),
    name: normalizeName(name) || '未名玉器',
    type,
    material: {
      ...material,
      ...(mode === 'avoid' && { base: 0, crack: 0, avoided: true }),
      ...(mode === 'follow' && { qiaodiao: true }),
    },
    value: craftAdjustedValue(s, type, mode),
    sourceName: s.name,
    sourceId: s.id,
    origin: s.origin,
    feeds: s.feeds,
    spent: s.spent + s.absorbed,
    createdAt: now(),
    variant,
    exhibited: true,
    craftMode: mode,
    cuts,
    revives: s.revives ?? 0,
    stoneGrade: s.grade,
    attempt: cuts,
    jade: {
      kind,
      kindName,
      color,
      colorName,
      origin: s.origin,
      originKey: s.venue,
      originIdx: SOURCE_DATA.STONE_ORIGINS.findIndex(({ key }) => key === s.venue),
      craft: RUVE_CONFIG.crafts[type]?.name ?? '',
    },
    jadeTags: [kindName, s.origin],
    dimLuck: jadeDimLuck(s),
    feedDims: copyTallies(s.feedDims),
    dimForce: dimFullGrace(s) && isGlass(s),
  };
}

const copyTallies = (tallies: WorkshopStone['feedDims']): WorkshopJewel['feedDims'] =>
  tallies ? Object.fromEntries(Object.entries(tallies).map(([dim, tally]) => [dim, { ...tally }])) : null;
