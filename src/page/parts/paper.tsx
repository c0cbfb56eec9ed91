import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import type { IconName } from '../icons.table';
import { lightImageProps } from '../thumb';
import { Icon } from './Icon';

type Tone = 'good' | 'mid' | 'bad';

interface SheetProps {
  /** Gold-flecked: good fortune only. */
  lucky?: boolean;
  children: ComponentChildren;
}

/** A sheet of paper with space around its text. */
export const Sheet = ({ lucky, children }: SheetProps) => (
  <section class={`sheet pad${lucky ? ' lucky' : ''}`}>{children}</section>
);

interface CardProps extends SheetProps {
  /** A Casket, Portrait or Photo. */
  picture?: ComponentChildren;
  title?: ComponentChildren;
  /** A small round button in the upper corner. */
  corner?: { icon: IconName; title: string; onClick: () => void };
}

/** One thing of a list: picture, name, a line of facts, a row of buttons. */
export const Card = ({ picture, title, corner, lucky, children }: CardProps) => (
  <article class={`sheet card${lucky ? ' lucky' : ''}`}>
    {picture}
    <div class="grow">
      {title && <h3 class="cut">{title}</h3>}
      {children}
    </div>
    {corner && (
      <button type="button" class="corner" title={corner.title} onClick={corner.onClick}>
        <Icon name={corner.icon} />
      </button>
    )}
  </article>
);

/** Placeholder for an empty list. */
export const EmptyNote = ({ icon = 'wh', children }: { icon?: IconName; children: ComponentChildren }) => (
  <div class="empty-note phrases">
    <Icon name={icon} />
    {children}
  </div>
);

interface FactsProps {
  first: ComponentChildren;
  second: ComponentChildren;
  /** The separator between them. */
  dot?: string;
}

/** Two facts in one line. If the second one wraps to a new line, the separator disappears. */
export const Facts = ({ first, second, dot = '　·　' }: FactsProps) => (
  <span class="facts">
    <span>
      <span>{first}</span>
      <span>
        <i>{dot}</i>
        {second}
      </span>
    </span>
  </span>
);

/** A seal's impression: red, green for good, grey for so-so. */
export const Seal = ({ tone, children }: { tone?: 'good' | 'dull'; children: ComponentChildren }) => (
  <span class={tone ? `chop ${tone}` : 'chop'}>{children}</span>
);

/** Text on paper, in the colour of its tone. */
export const Toned = ({ tone, children }: { tone?: Tone; children: ComponentChildren }) => (
  <span class={tone}>{children}</span>
);

interface LineProps {
  icon?: IconName;
  label: ComponentChildren;
  note?: ComponentChildren;
  value: ComponentChildren;
  tone?: Tone;
  /** Styled as the total of the lines above. */
  sum?: boolean;
}

/** A line of a ledger: what it is, a note below, the figure at the right. */
export const Line = ({ icon, label, note, value, tone, sum }: LineProps) => (
  <div class={sum ? 'line-row sum' : 'line-row'}>
    {icon && <Icon name={icon} />}
    <span>
      {label}
      {note && <small>{note}</small>}
    </span>
    <b class={tone}>{value}</b>
  </div>
);

/** The framed result at the end of a bill. */
export const Total = ({ label, value, tone }: Pick<LineProps, 'label' | 'value' | 'tone'>) => (
  <div class="total">
    <span>{label}</span>
    <b class={tone}>{value}</b>
  </div>
);

/** A bar filled to a percentage, clamped to 0 to 100. */
export const Meter = ({ percent, down }: { percent: number; down?: boolean }) => (
  <div class={down ? 'meter down' : 'meter'}>
    <i style={{ width: `${Math.max(0, Math.min(100, percent || 0))}%` }} />
  </div>
);

interface PriceTagProps {
  label: string;
  amount: number;
  /** More than the player's cash. */
  dear?: boolean;
}

/** An amount on a tag of card. */
export const PriceTag = ({ label, amount, dear }: PriceTagProps) => (
  <div class={dear ? 'price-tag dear' : 'price-tag'}>
    <small>{label}</small>
    <b>{fmtMoney(amount)}</b>
  </div>
);

interface DrawerProps {
  icon: IconName;
  label: string;
  /** A short summary of its content. */
  summary: ComponentChildren;
  onClick: () => void;
}

/** A menu that looks like a chest of drawers; its entries are `Drawer`s. */
export const Chest = ({ children }: { children: ComponentChildren }) => <div class="chest">{children}</div>;

export const Drawer = ({ icon, label, summary, onClick }: DrawerProps) => (
  <button type="button" class="drawer menu-item" onClick={onClick}>
    <span class="drawer-label">
      <Icon name={icon} />
      <strong>{label}</strong>
      <small class="cut">{summary}</small>
    </span>
    <svg class="handle" viewBox="0 0 44 26" aria-hidden="true">
      <path d="M12 3.5h20l-2 5H14z" fill="#8d6426" />
      <path d="M12 3.5h20l-.6 1.5H12.6z" fill="#efcf8a" />
      <path d="M14 7c-1 9 3 14.5 8 14.5S31 16 30 7" fill="none" stroke="#3a2308" stroke-width="5" />
      <path d="M14 6.5c-1 9 3 14.5 8 14.5S31 15.5 30 6.5" fill="none" stroke="#c3924a" stroke-width="3" />
      <path d="M14.6 12c1 5 3.6 8 7.4 8" fill="none" stroke="#f3d999" />
    </svg>
  </button>
);

interface HeadingProps {
  title: string;
  line?: ComponentChildren;
  /** A picture behind it. */
  banner?: string;
  /** A button at its right. */
  children?: ComponentChildren;
}

/** A screen's heading: a sign over a picture, or on the bare lacquer. */
export const Heading = ({ title, line, banner, children }: HeadingProps) =>
  banner ? (
    <div class="banner">
      <img {...lightImageProps(banner)} loading="lazy" alt="" />
      <div>
        <h1>{title}</h1>
        <span class="grow phrases">{line}</span>
        {children}
      </div>
    </div>
  ) : (
    <div class="top-sign">
      <h1>{title}</h1>
      {line}
    </div>
  );

interface BarProps {
  title?: string;
  count?: ComponentChildren;
  children?: ComponentChildren;
}

/** A small heading within a screen, with its buttons at the right. */
export const Bar = ({ title, count, children }: BarProps) => (
  <div class="bar">
    {title && <h2>{title}</h2>}
    {count !== undefined && <span class="count">{count}</span>}
    <span class="grow" />
    {children}
  </div>
);
