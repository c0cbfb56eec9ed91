import { Icon, Meter } from '../../../page/parts';
import { money } from '../../money';
import type { DuelHandResult } from '../match';
import { REASONS } from './score';
import './verdict.css';

/** Both scores as bars. */
export function Compared({ z }: { z: DuelHandResult }) {
  const [mine, his] = z.scores;
  if (mine === null || his === null) return null;
  const row = (name: string, points: number, lead: boolean) => (
    <div class={lead ? 'd-bar d-lead' : 'd-bar'}>
      {name}
      <Meter percent={points} />
      <b>{points}</b>
    </div>
  );
  return (
    <div>
      <h3>
        开匣评值<small>（赝品记 0 分 · 同分比估值）</small>
      </h3>
      {row('我方', mine, mine >= his)}
      {row('对席', his, his > mine)}
    </div>
  );
}

/** Explains a showdown: the deciding row of the table, a heading, and a sentence. */
export function verdictOf({ winner, reason, scores, values }: DuelHandResult) {
  const [a, b] = scores;
  const [va, vb] = values.map((value) => (value === null ? '—' : money(value)));
  const won = winner === 0;
  if (winner < 0)
    return {
      head: '两宝不分高下',
      text: '真伪、评值、估值三项全都相同——本局各归其主，投入原数退回。',
    };
  const who = won ? '你赢了' : '对席赢了';
  if (reason === REASONS.realWins || reason === REASONS.fakeLoses)
    return {
      key: '真伪',
      head: `${who} · 真伪定高下`,
      text: `赝品摊牌记 0 分，真伪优先于分数——${won ? '对席那件是赝品。' : '你那件是赝品。'}`,
    };
  if (reason === REASONS.lowScore)
    return {
      key: '评值',
      head: `${who} · 反题比低分`,
      text: `反题局，分低者胜：${won ? `我方 ${a} 分低于对席 ${b} 分` : `对席 ${b} 分低于我方 ${a} 分`}。`,
    };
  if (reason === REASONS.disputed)
    return {
      head: `${who} · 真伪两说`,
      text: `真伪、评值、估值全都相同。${won ? '对席' : '你'}那件是「真伪两说」，平局判负。`,
    };
  if (reason === REASONS.value || reason === REASONS.fakeValue)
    return {
      key: '估值',
      head: `${who} · 同分比估值`,
      text: `分数打平（${a} : ${b}），改比估值：${won ? `我方 ${va} 高于对席 ${vb}` : `对席 ${vb} 高于我方 ${va}`}。`,
    };
  return {
    key: '评值',
    head: `${who} · 分数定高下`,
    text: `分数定高下：${won ? `我方 ${a} 分高于对席 ${b} 分` : `对席 ${b} 分高于我方 ${a} 分`}。`,
  };
}

/** Table that shows why a showdown was won or lost. */
export function Verdict({ z }: { z: DuelHandResult }) {
  const { key, head, text } = verdictOf(z);
  const rows = [
    ['真伪', ...z.real.map((real) => (real ? '真品' : '赝品'))],
    ['评值', ...z.scores.map((points) => points ?? '—')],
    ['估值', ...z.values.map((value) => (value === null ? '—' : money(value)))],
  ] as const;
  return (
    <div class="d-why">
      <h3>
        <Icon name="scroll" size="small" />
        判定依据 · {head}
      </h3>
      <table>
        <tbody>
          {rows.map(([name, mine, his]) => (
            <tr key={name} class={name === key ? `d-key d-by${z.winner}` : undefined}>
              <td>{mine}</td>
              <th scope="row">{name}</th>
              <td>{his}</td>
            </tr>
          ))}
        </tbody>
      </table>
      <p class="phrases">{text}</p>
    </div>
  );
}
