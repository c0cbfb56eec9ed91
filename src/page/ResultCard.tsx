import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../core/money';
import { Casket, Meter } from './parts';
import './result-card.css';

type ResultTone = 'up' | 'down' | 'warn' | 'neutral';

interface Figure {
  label: string;
  value: string | number;
  cls?: 'up' | 'down' | 'warn';
}

export interface ResultCardProps {
  /** The object's picture, name, category and era. */
  art?: string;
  name?: string;
  cat?: string;
  era?: string;
  /** Text of the stamp over the card's upper edge; `sealCls` sets its colour. */
  seal?: string;
  sealCls?: ResultTone;
  badge?: string;
  badgeCls?: 'high' | 'low';
  /** Up to three figures side by side. */
  rows?: readonly Figure[];
  note?: ComponentChildren;
  /** Fills a bar to this percentage. */
  barPct?: number;
  barDown?: boolean;
  /** Shows the picture as a stone that splits open, on its own stage instead of in a brocade box. */
  split?: boolean;
}

/** Figures of a deal: its sums, then the gain or loss, told apart by label and colour instead of a minus sign. */
export const dealFigures = (
  sums: Readonly<Record<string, number>>,
  gain: number,
  won: string,
  lost: string,
): Figure[] => [
  ...Object.entries(sums).map(([label, sum]) => ({ label, value: fmtMoney(sum) })),
  gain < 0
    ? { label: lost, value: fmtMoney(-gain), cls: 'down' }
    : { label: won, value: fmtMoney(gain), cls: 'up' },
];

/** Body of a result dialog: the outcome of a deal, a sale or a stone cut. A gain gets gold-flecked paper. */
export function ResultCard(card: ResultCardProps) {
  const { art, name, cat, era, seal, sealCls = 'neutral', badge, badgeCls, rows, note, barPct } = card;
  return (
    <div class={card.split ? 'result-card split' : 'result-card'}>
      {sealCls === 'up' && <span class="fortune" />}
      {seal && <span class={`stamp ${sealCls}${seal.length > 3 ? ' long' : ''}`}>{seal}</span>}
      {seal === '大捡漏' && <span class="honour" />}
      <div class={card.split ? 'on-stone' : undefined}>
        {art && (card.split ? <Stage art={art} /> : <Casket src={art} alt={name} />)}
        {/* The sign font draws 料 like a different character. */}
        <h3 class={name?.includes('料') ? 'plain' : undefined}>{name}</h3>
        {cat && <p class="meta">{era ? `${cat} · ${era}` : cat}</p>}
        {badge && <span class={`badge ${badgeCls ?? ''}`}>{badge}</span>}
      </div>
      <div class="outcome">
        {!!rows?.length && (
          <div class="figures">
            {rows.map(({ label, value, cls }, place) => (
              <div key={place} class={cls}>
                {label}
                <b>{value}</b>
              </div>
            ))}
          </div>
        )}
        {barPct !== undefined && <Meter percent={barPct} down={card.barDown} />}
        {note && <p class="note phrases">{note}</p>}
      </div>
    </div>
  );
}

const Stage = ({ art }: { art: string }) => (
  <div class="stone-stage result-stage">
    <img
      class="result-art"
      src={art}
      alt=""
      onError={(event) => {
        event.currentTarget.hidden = true;
      }}
    />
  </div>
);
