import { Picture } from '../../page/parts';
import type { Companion } from './private';

interface Props {
  people: readonly Companion[];
  chosen: string | null;
  onPick: (id: string | null) => void;
}

/** The choice of tonight's companion, as a row of photos. Shows nothing if nobody is available. */
export function Mates({ people, chosen, onPick }: Props) {
  if (!people.length) return null;
  return (
    <>
      <h2 class="room-ask at-mates">带谁去</h2>
      <div class="mates">
        <button type="button" class={chosen ? 'solo' : 'solo on'} onClick={() => onPick(null)}>
          一个
          <br />
          人去
        </button>
        {people.map(({ id, name, img }) => (
          <button
            type="button"
            key={id}
            class={id === chosen ? 'on' : undefined}
            aria-pressed={id === chosen}
            onClick={() => onPick(id)}
          >
            <Picture src={img} initial={name} small />
            <span class="cut">{name}</span>
          </button>
        ))}
      </div>
    </>
  );
}
