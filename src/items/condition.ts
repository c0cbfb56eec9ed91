import { isRecord } from '../record/shape';
import { DIM_MOD_SCALE, DIM_STATES, DIMS, type Dimension, SOFT } from './dims.table';
import type { ConditionState, DimState, Dims, Item, Tone } from './item';

/** The states of a dimension, best first; empty for an unknown dimension. */
export const dimStates = (dimension: string): readonly ConditionState[] =>
  (DIMS as readonly string[]).includes(dimension) ? DIM_STATES[dimension as Dimension] : [];

/** States by dimension and id. Every price calculation looks up eight. */
const STATES = new Map<string, Map<string | null | undefined, ConditionState>>(
  DIMS.map((dim) => [dim, new Map(DIM_STATES[dim].map((state) => [state.id, state]))]),
);

/** The state with this id in this dimension, or null. */
export const dimStateObj = (dimension: string, id: string | null | undefined): ConditionState | null =>
  STATES.get(dimension)?.get(id) ?? null;

export const dimStateLabel = (dimension: string, id: string | null | undefined): string =>
  dimStateObj(dimension, id)?.label ?? '—';

export const dimStateTone = (dimension: string, id: string | null | undefined): Tone =>
  dimStateObj(dimension, id)?.tone ?? 'mid';

/** A state's price offset in the regular economy. */
export const dimStateMod = (dimension: string, id: string | null | undefined): number =>
  (dimStateObj(dimension, id)?.mod ?? 0) * DIM_MOD_SCALE;

/** Whether every true state of the item is good, whatever the player has read. */
export const allGreen = (item: Pick<Item, 'dims'> | null | undefined): boolean =>
  !!item?.dims && DIMS.every((dim) => dimStateTone(dim, item.dims?.[dim]?.trueState) === 'good');

/** Display text for an expert's speciality. */
export const softLabel = (speciality: { soft?: string; dim?: string } | null | undefined): string =>
  speciality?.soft ? (SOFT[speciality.soft] ?? speciality.soft) : (speciality?.dim ?? '');

const unread = (): DimState => ({ trueState: null, playerState: null, seen: false });

/** A map of the eight dimensions with nothing rolled and nothing read. */
export const initDims = (): Dims => Object.fromEntries(DIMS.map((dim) => [dim, unread()]));

/** Returns `item.dims`, created or completed in place. Existing values stay. */
export function ensureDimStruct(item: Pick<Item, 'dims'>): Dims {
  if (!isRecord(item.dims)) item.dims = initDims();
  const dims = item.dims;
  for (const dim of DIMS) {
    // Very old saves only have a boolean `real` per dimension.
    const entry: DimState & { real?: unknown } = isRecord(dims[dim]) ? dims[dim] : unread();
    dims[dim] = entry;
    entry.trueState ??= null;
    entry.playerState ??= null;
    entry.seen ??= false;
    if (entry.trueState === null && typeof entry.real === 'boolean') {
      const tone = entry.real ? 'good' : 'bad';
      entry.trueState = dimStates(dim).find((state) => state.tone === tone)?.id ?? null;
    }
  }
  return dims;
}
