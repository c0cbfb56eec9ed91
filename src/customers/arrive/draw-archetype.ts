import { pickWeighted } from '../../core/chance';
import { recentMem } from '../../record/no-repeat';
import { game } from '../../record/state';
import { ARCHETYPES, type Archetype, type ArchetypeId } from '../archetypes.table';
import type { WeightContext } from './weight';

const IDS = Object.keys(ARCHETYPES) as ArchetypeId[];

/** Picks a weighted random archetype for a walk-in. The last two picked are much less likely. */
export function pickArchetype(): Archetype {
  const { day, rep, contacts } = game();
  const now: WeightContext = { week: day, rep, knows: (id) => (contacts[id]?.friend ?? 0) >= 1 };
  const recent = recentMem('arch183');
  const id =
    pickWeighted(IDS, (one) => ARCHETYPES[one].weight(now) * (recent.includes(one) ? 0.35 : 1)) ?? 'normal';
  recent.push(id);
  recent.splice(0, recent.length - 2);
  return ARCHETYPES[id];
}
