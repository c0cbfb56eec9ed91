import { attempt } from '../../core/attempt';
import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import { feedbackModal } from '../../page/feedback';
import { ResultCard, type ResultCardProps } from '../../page/ResultCard';
import { SFX } from '../../page/sounds/sfx';
import type { Customer } from '../customer';
import { adaptPronouns } from '../pronouns';
import { fallen, visiblePrice } from './prices';
import type { Move } from './voices';

const MOVES: Record<Move, readonly [title: string, seal: string]> = {
  cash: ['💵 当场现结 · 客人反应', '现结'],
  evidence: ['🔍 鉴定依据 · 客人反应', '依据'],
  rapport: ['🍵 谈交情 · 客人反应', '交情'],
};

/** Wording for a price drop, by its minimum in percent. */
const LEVELS = [
  [75, '一步到位'],
  [45, '松了一大截'],
  [18, '松了些'],
  [-Infinity, '几乎没松'],
] as const;

interface Reaction extends Pick<ResultCardProps, 'seal' | 'sealCls' | 'rows' | 'barPct'> {
  title: string;
  /** What the seller does while speaking, and a hint for the player. */
  does: string;
  hint: string;
}

/** Shows the seller's answer; the bargaining dialog stays open underneath. */
function show(customer: Customer, { title, rows, does, hint, ...card }: Reaction): void {
  const { item, name, lastLine } = customer;
  const told = (text: string) => adaptPronouns(customer, text);
  feedbackModal(
    told(title),
    <ResultCard
      {...card}
      seal={told(card.seal ?? '')}
      rows={rows?.map((row) => ({ ...row, label: told(row.label) }))}
      art={itemImg(item)}
      name={item.type.name || '此物'}
      cat={item.type.cat}
      era={item.era}
      note={
        <>
          <b>{name}</b> {does}
          <br />
          {lastLine}
          <small>{told(hint)}</small>
        </>
      }
    />,
    '继续商谈',
  );
}

/** Shows how a condition move changed the price. */
export function showActionReactionV191(customer: Customer, move: Move, before: number): void {
  attempt('客人反应', () => {
    const now = visiblePrice(customer);
    const drop = Math.max(0, before - now);
    const percent = (drop / before) * 100;
    const cls = drop > 0 ? 'up' : undefined;
    const [title, seal] = MOVES[move];
    SFX.bid();
    show(customer, {
      title,
      seal,
      sealCls: drop > 0 ? 'up' : 'warn',
      rows: [
        { label: '这番盘道砍下的虚水', value: drop > 0 ? `降 ${Math.round(percent)}%` : '没松动', cls },
        {
          label: '对方心理防线松动的成数',
          value: LEVELS.find(([from]) => percent >= from)?.[1] ?? '',
          cls,
        },
        { label: '他现在要价', value: fmtMoney(now) },
      ],
      barPct: percent,
      does: drop > 0 ? '松了口：' : '听完了：',
      hint: '他心里的那道坎还是不会告诉您，压到哪儿得自己试。',
    });
  });
}

/** Shows how the seller reacted to a refused offer. */
export function showOfferReactionV193(
  customer: Customer,
  price: number,
  extreme: boolean,
  before: number,
): void {
  attempt('客人反应', () => {
    const now = visiblePrice(customer);
    const percent = fallen(customer, before);
    const cls = percent > 0 ? 'up' : 'warn';
    const stood = extreme ? '要价未松' : '要价没动';
    show(customer, {
      title: extreme ? '😾 他有些不悦' : '💬 客人反应',
      // Even an insulting offer may change the price, down or up; the seal must then say so.
      seal: percent > 0 ? '他松了口' : percent < 0 ? '他反倒抬了价' : stood,
      sealCls: extreme ? 'warn' : cls,
      rows: [
        { label: '你出的价', value: fmtMoney(price) },
        { label: '对方眼下咬定的实盘要价', value: fmtMoney(now), cls },
        {
          label: '较原要价',
          value: percent ? `${percent > 0 ? '↓' : '↑'} ${Math.abs(percent)}%` : '没动',
          cls,
        },
      ],
      barPct: Math.max(0, percent),
      does: '听了你的价：',
      hint: extreme
        ? '这个数离他的想法太远，再这么报他会起身走人。'
        : '要么再往上加一点，要么直接接下他这个数。',
    });
  });
}
