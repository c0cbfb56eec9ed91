import { perGame } from '../../record/state';

/** The cash as the status bar has it: what it showed last, and where its count-up has settled. Nothing before the first drawing. */
export const cashShown = perGame((): { last: number | null; settled: number | null } => ({
  last: null,
  settled: null,
}));
