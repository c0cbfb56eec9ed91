import type { ComponentChildren } from 'preact';
import { useMemo } from 'preact/hooks';
import { Icon } from './Icon';

interface PadProps {
  /** The digits on the display. */
  value: string;
  /** Called with every key: a digit, "千", "万", "⌫" or "清空". */
  onKey: (key: string) => void;
  id?: string;
  label: string;
  placeholder?: string;
  /** Below the display: the amount as text, and at the right (`note`) the player's cash. */
  hint?: ComponentChildren;
  note?: ComponentChildren;
  /** Beside the display: the buttons that use the amount. */
  children?: ComponentChildren;
  /** The last key, dark red. */
  refuse?: { text: string; title?: string; onClick: () => void };
}

const KEYS: readonly (readonly [key: string, kind?: string, title?: string])[] = [
  ...[...'123456789'].map((digit) => [digit] as const),
  ['清空', 'plain'],
  ['0'],
  ['⌫', 'plain'],
  ['千', 'unit', '点击在当前报价后加三个零（即一千）'],
  ['万', 'unit', '点击在当前报价后加四个零（即一万）'],
];

/** Keeps a clicked key from taking the focus, so that Enter still confirms the amount. */
const keepFocus = (event: Event): void => event.preventDefault();

/** Number pad for entering amounts, styled as a desk calculator. The phone's on-screen keyboard never opens. */
export function NumberPad({ value, onKey, id, label, placeholder, hint, note, children, refuse }: PadProps) {
  // Memoised: a digit changes only the display.
  const keys = useMemo(() => <Keys onKey={onKey} refuse={refuse} />, [onKey, refuse?.text, refuse?.onClick]);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys inside are the controls
    <div class="calculator" onMouseDown={keepFocus}>
      <div class="pad-top">
        <div class={value.length > 8 ? 'pad-display long' : 'pad-display'}>
          <input
            id={id}
            value={value}
            readOnly
            tabIndex={-1}
            placeholder={placeholder}
            aria-label={label}
            onFocus={(event) => event.currentTarget.blur()}
          />
        </div>
        {children}
      </div>
      <div class="pad-note">
        {hint}
        <span class="grow" />
        {note}
      </div>
      {keys}
    </div>
  );
}

const Keys = ({ onKey, refuse }: Pick<PadProps, 'onKey' | 'refuse'>) => (
  <div class="pad-keys">
    {KEYS.map(([key, kind = '', title]) => (
      <button
        type="button"
        key={key}
        class={`key ${kind}`}
        title={title}
        aria-label={key}
        onClick={() => onKey(key)}
      >
        {key === '⌫' ? <Icon name="del" /> : key}
      </button>
    ))}
    {refuse && (
      <button type="button" class="key refuse" title={refuse.title} onClick={refuse.onClick}>
        {refuse.text}
      </button>
    )}
  </div>
);
