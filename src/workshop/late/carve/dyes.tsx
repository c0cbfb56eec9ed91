import { render } from 'preact';
import { JADE_COLORS, type JadeColor } from './colors.table';

/** Red, green and blue of a colour, from 0 to 1. */
const channels = (color: string): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16) / 255);

/** Finds the jade in a picture: green is what has more of it than of red, lavender what has more blue than green. */
const JADE = { green: '-9 9 0 0 0', lavender: '0 -7 7 0 0' } as const;
const LIGHTNESS = '.3 .5 .2 0 0 ';

/** Gives the jade of a picture another colour, from its shade to its shine; cord, mount and ground keep theirs. */
function Dye({ id, from, tones }: { id: string } & NonNullable<JadeColor['dye']>) {
  const [red, green, blue] = [0, 1, 2].map((channel) =>
    [0, ...tones.map((tone) => channels(tone)[channel])].join(' '),
  );
  return (
    <filter id={id} color-interpolation-filters="sRGB" x="0" y="0" width="1" height="1">
      <feColorMatrix values={LIGHTNESS.repeat(3) + JADE[from]} />
      <feComponentTransfer>
        <feFuncR type="table" tableValues={red} />
        <feFuncG type="table" tableValues={green} />
        <feFuncB type="table" tableValues={blue} />
      </feComponentTransfer>
      <feMerge>
        <feMergeNode in="SourceGraphic" />
        <feMergeNode />
      </feMerge>
    </filter>
  );
}

/** Dyes every picture on the page whose path asks for it, in whatever room a piece is shown. */
export function layDyes(): void {
  const dyes = JADE_COLORS.flatMap(({ dye }, color) =>
    dye ? [{ ...dye, color, id: `jade-dye-${color}` }] : [],
  );
  const rules = dyes.map(({ color, id }) => `img[src$='.webp#${color}']{filter:url(#${id})}`);
  const place = document.createElement('div');
  document.body.append(place);
  render(
    <>
      <style>{rules.join('')}</style>
      <svg width="0" height="0" style={{ position: 'absolute' }} aria-hidden="true">
        {dyes.map((dye) => (
          <Dye key={dye.id} {...dye} />
        ))}
      </svg>
    </>,
    place,
  );
}
