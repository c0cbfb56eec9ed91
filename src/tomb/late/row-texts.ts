import type { OddsDelta } from '../fields';

/** Lists the points of all odds changes in a row, in the order in which they appear. */
function pointsIn(part: unknown): number[] {
  if (!part || typeof part !== 'object') return [];
  return 'from' in part ? [(part as OddsDelta).n] : Object.values(part).flatMap(pointsIn);
}

/**
 * Fills in the placeholders in the texts of table rows: "{damage}" becomes the row's `damage` without its sign, and
 * each "{n}" the points of its next odds change.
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
