import type { ComponentChildren } from 'preact';
import type { IconName } from '../icons.table';
import { Icon } from './Icon';

interface ButtonProps {
  /**
   * primary: the main action, one per view. paper: any other button on paper.
   * brass: time, money, examination. lacquer: controls on the dark frame.
   */
  kind?: 'primary' | 'paper' | 'brass' | 'lacquer';
  /** Taller; a text of up to 4 characters is set in the sign font. */
  big?: boolean;
  /** As wide as its container. */
  wide?: boolean;
  /** Costs more than the player's cash: the text is red. */
  dear?: boolean;
  /** Tapped repeatedly while its text changes: `stopSecondTaps` never blocks it. */
  quick?: boolean;
  icon?: IconName;
  id?: string;
  title?: string;
  disabled?: boolean;
  /** Looks disabled, but a tap still says why. */
  refuses?: boolean;
  onClick?: (event: MouseEvent) => void;
  children?: ComponentChildren;
}

export function Button({
  kind = 'paper',
  big,
  wide,
  dear,
  quick,
  refuses,
  icon,
  children,
  ...rest
}: ButtonProps) {
  const sign = big && typeof children === 'string' && children.length <= 4;
  const looks = [big && ' big', wide && ' wide', dear && ' dear'].filter(Boolean).join('');
  return (
    <button
      type="button"
      class={`btn ${kind}${looks}`}
      data-quick={quick || undefined}
      aria-disabled={refuses || undefined}
      {...rest}
    >
      {icon && <Icon name={icon} size="small" />}
      {sign ? <span class="sign">{children}</span> : children}
    </button>
  );
}

/** Buttons of equal width side by side. */
export const ButtonRow = ({ children }: { children: ComponentChildren }) => (
  <div class="btn-row">{children}</div>
);

interface ChoiceProps<T extends string | number> {
  options: readonly (readonly [value: T, text: string])[];
  value: T;
  onPick: (value: T) => void;
}

/** One choice among several, as separate tiles that wrap. */
export function Chips<T extends string | number>({ options, value, onPick }: ChoiceProps<T>) {
  return (
    <div class="chips">
      {options.map(([key, text]) => (
        <button
          type="button"
          key={key}
          class={key === value ? 'chip active' : 'chip'}
          aria-pressed={key === value}
          onClick={() => onPick(key)}
        >
          {text}
        </button>
      ))}
    </div>
  );
}

/** One choice among two to four, as index tabs in one strip. */
export function Segments<T extends string | number>({ options, value, onPick }: ChoiceProps<T>) {
  return (
    <div class="segs">
      {options.map(([key, text]) => (
        <button
          type="button"
          key={key}
          class={key === value ? 'seg active' : 'seg'}
          aria-pressed={key === value}
          onClick={() => onPick(key)}
        >
          {text}
        </button>
      ))}
    </div>
  );
}

interface ToolProps {
  icon: IconName;
  children: ComponentChildren;
  /** It is switched on. */
  on?: boolean;
  /** Dark red, for tools that deal with a problem in the list. */
  alert?: boolean;
  /** A number in the corner; 0 shows none. */
  count?: number;
  title?: string;
  onClick: () => void;
}

/** The tools above a list: an icon over a word. */
export const Tools = ({ children }: { children: ComponentChildren }) => <div class="tools">{children}</div>;

export function Tool({ icon, children, on, alert, count, ...rest }: ToolProps) {
  return (
    <button type="button" class={`tool menu-item${on ? ' on' : ''}${alert ? ' alert' : ''}`} {...rest}>
      <Icon name={icon} />
      {children}
      {count ? <span class="count-bubble">{count}</span> : null}
    </button>
  );
}
