import type { OddsDelta } from '../fields';

/** The points that a row moves between the signs, in the order in which they stand in it. */
function pointsIn(part: unknown): number[] {
  if (!part || typeof part !== 'object') return [];
  return 'from' in part ? [(part as OddsDelta).n] : Object.values(part).flatMap(pointsIn);
}

/**
 * Rows whose texts say the rows' own figures: "{damage}" is what stands under `damage`, without its sign, and each
 * "{n}" the points of the next change of the odds.
 */
export const told = <Row extends object>(rows: readonly Row[]): readonly Row[] =>
  rows.map((row) => {
    const fill = (text: string): string => {
      const points = pointsIn(row);
      return text.replace(/\{(\w+)\}/g, (_, key) =>
        String(key === 'n' ? points.shift() : Math.abs(Number(row[key as keyof Row]))),
      );
    };
    const cells = Object.entries(row).map(([key, cell]) => [
      key,
      typeof cell === 'string' ? fill(cell) : cell,
    ]);
    return Object.fromEntries(cells) as Row;
  });
