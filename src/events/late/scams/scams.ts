import { once } from '../../../core/once';
import { rwDeepSums } from '../../../money/money-tables';
import { rwMoney } from '../../../money/realworld';
import type { ScamChoice, ScamScript, ScamStep } from '../../scams';
import { SCAM_EVENTS_V2 } from './scams-chains.table';
import { OVERSEAS, type Overseas } from './scams-overseas.table';
import { DEALS, DEEDS, type Deal, ROUNDS, type Round } from './scams-rounds.table';

const nth = <T>(list: readonly T[], i: number): T => list[i % list.length] as T;

/** Positions of the right answer, used in turn for all rounds, so that the player can't learn them by heart. */
const RIGHT_ANSWER_POSITIONS = [0, 2, 1, 2, 0, 1, 2, 2, 1, 1, 2];

/** Builds the scam for a deal. Deals of a kind share their rounds; no two have more than one wording in common. */
function dealOf(row: Deal, at: number): ScamScript {
  const { title, kind, card, intro } = row;
  const i = DEALS.filter((other) => other.kind === kind).indexOf(row);
  const deal = title.replace(/·\d+$/, '');
  const deed = nth(DEEDS[kind], i);
  const lines = deed.lines.map(([label, value]) => [label, value.replace('{deal}', deal)] as const);
  return {
    title,
    intro,
    papers: { card, deed: { ...deed, lines } },
    rounds: ROUNDS[kind].map((wordings, round) =>
      roundOf(
        nth(wordings, i + round * (1 + Math.floor(i / wordings.length))),
        nth(RIGHT_ANSWER_POSITIONS, at * 3 + round),
      ),
    ),
  };
}

function roundOf({ scene, right, wrong }: Round, place: number): ScamStep {
  const choices: ScamChoice[] = wrong.map((t) => ({ t, ok: false }));
  choices.splice(place, 0, { t: right, ok: true });
  return { scene, choices };
}

/** The sums start over after this many rows; otherwise they would grow beyond what anybody can pay. */
const SUM_CYCLE_LENGTH = 12;
const wan = (yuan: number): string => `¥${yuan / 10_000}万`;

function overseasOf(
  { title, papers, intro, scenes: [first, second, third] }: Overseas,
  at: number,
): ScamScript {
  const i = at + 1;
  const sum = (at % SUM_CYCLE_LENGTH) + 1;
  const eyes = 4 + (i % 6);
  const social = 2 + Math.floor((i % 9) / 3);
  const deposit = 300_000 + 370_000 * sum;
  const more = 400_000 + 530_000 * sum;
  const payout = 800_000 + 710_000 * sum;
  const clue = (what: string) => ({ clue: `${title}·${what}` });
  return {
    title,
    intro,
    papers,
    scenes: [
      {
        scene: first[0],
        choices: [
          { t: `${first[1]} · ${wan(deposit)}`, effects: { cash: -deposit }, next: 1 },
          { t: first[2], next: 1 },
          { t: first[3], req: { eyes }, reqEff: { rep: 2, ...clue('当场识破') }, next: 2 },
        ],
      },
      {
        scene: second[0],
        choices: [
          { t: `${second[1]} · ${wan(more)}`, effects: { cash: -more }, next: 2 },
          { t: second[2], effects: clue('留证'), next: 2 },
          { t: second[3], req: { social }, reqEff: clue('线人印证'), next: 2 },
        ],
      },
      {
        scene: third[0],
        choices: [
          { t: third[1], effects: { rep: 3, ...clue('端掉') }, next: 99 },
          { t: third[2], req: { eyes }, reqEff: { cash: payout, rep: 1 }, next: 99 },
          { t: third[3], effects: { rep: 2, ...clue('扬名') }, next: 99 },
        ],
      },
    ],
  };
}

/** All scams, in the order of the three tables. */
export const SCAM_EVENTS_ALL = once((): readonly ScamScript[] => {
  const scams = [...DEALS.map(dealOf), ...SCAM_EVENTS_V2, ...OVERSEAS.map(overseasOf)];
  rwDeepSums(scams, ['cash', 'worth'], rwMoney);
  return scams;
});
