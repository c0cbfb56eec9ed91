import type { ComponentChildren } from 'preact';
import { clamp } from '../../core/chance';
import { itemImg } from '../../items/catalogue/picture';
import { Casket } from '../../page/parts';
import type { TombLoot } from '../fields';
import type { TierId } from './rings/rings.table';
import './parts.css';

const SIGNS = {
  again: {
    line: 'M19.2 9.2A8 8 0 1 0 20 13',
    solid: 'M21.4 3.6l-.6 7.4-6.6-3.4z',
  },
  flask: {
    line: 'M9.2 3.4h5.6M10 3.6v4.2c-3.4 1.2-5.6 4-5.6 7.4 0 3.6 2.6 5.6 7.6 5.6s7.6-2 7.6-5.6c0-3.4-2.2-6.2-5.6-7.4V3.6',
    solid: 'M6.6 14.2h10.8c.2 3.2-1.8 4.6-5.4 4.6s-5.6-1.4-5.4-4.6z',
  },
  bag: {
    line: 'M8.2 7.2C3.4 10.8 2.6 20.6 6 20.6h12c3.4 0 2.6-9.8-2.2-13.4M8 3.4l1 3.8h6l1-3.8c-2.6 1.2-5.4 1.2-8 0z',
    solid: 'M9.4 12h5.2v4.8H9.4z',
  },
  ladder: {
    line: 'M7.4 3v18M16.6 3v18M7.4 6.6h9.2M7.4 17.4h9.2',
    solid: 'M7.4 10.4h9.2v3.2H7.4z',
  },
} as const;

/** An icon used only in the tombs. */
export const Sign = ({ name }: { name: keyof typeof SIGNS }) => (
  <svg class="icon small" viewBox="0 0 24 24" aria-hidden="true">
    <path class="line" d={SIGNS[name].line} />
    <path class="solid" d={SIGNS[name].solid} />
  </svg>
);

/** CSS class of a sign's colour. */
export const TONE: Readonly<Record<TierId, string>> = { G: 'good', P: 'mid', B: 'bad' };

const SHARES = { g: 'good', p: 'mid', b: 'bad' } as const;

/** One segment of a bar. */
export const gauge = (percent: number, tone: keyof typeof SHARES) => (
  <i class={SHARES[tone]} style={{ width: `${clamp(percent, 0, 100)}%` }} />
);

interface ChoiceProps {
  of: { name: string; desc: string };
  /** Character on the seal. Defaults to the first one of the name. */
  glyph?: string;
  /** A small line above the name. */
  kicker?: string;
  badge?: ComponentChildren;
  disabled?: boolean;
  /** Looks disabled, but a tap explains why it can't be used. */
  dim?: boolean;
  onPick: () => void;
  /** Label of the action. */
  children: ComponentChildren;
}

/** An option: seal, name, effect, and what a tap does. */
export const Choice = ({
  of: { name, desc },
  glyph = name[0],
  kicker,
  badge,
  disabled,
  dim,
  onPick,
  children,
}: ChoiceProps) => (
  <button type="button" class={dim ? 'rg-choice dim' : 'rg-choice'} disabled={disabled} onClick={onPick}>
    <span class="chop">{glyph}</span>
    <span class="rg-what">
      {kicker && <small>{kicker}</small>}
      <b>
        {name}
        {badge}
      </b>
      <span>{desc}</span>
    </span>
    <em>{children}</em>
  </button>
);

type Figure = readonly [label: string, value: string | number, low?: boolean];

/** Figures side by side, each with its label. Those marked `low` are highlighted. */
export const Figures = ({ list }: { list: readonly Figure[] }) => (
  <dl class="rg-figures">
    {list.map(([label, value, low], place) => (
      <div key={place}>
        <dt>{label}</dt>
        <dd class={low ? 'low' : undefined}>{value}</dd>
      </div>
    ))}
  </dl>
);

/** Picture of a find, before it is appraised. */
const lootArt = ({ rgRelic, warehouseType }: TombLoot): string =>
  rgRelic ? `assets/${rgRelic.art}.webp` : warehouseType ? itemImg({ type: warehouseType } as never) : '';

export const LootPicture = ({ loot, small = true }: { loot: TombLoot; small?: boolean }) => (
  <Casket src={lootArt(loot)} small={small} alt={loot.name} />
);
