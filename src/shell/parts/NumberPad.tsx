import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { Icon } from './Icon';

interface PadProps {
  /** The digits entered so far. */
  value: string;
  onInput: (value: string) => void;
  label: string;
  placeholder?: string;
  /** Beside the sum, at the right: what is in the purse, say. */
  note?: ComponentChildren;
  /** Beside the display: the buttons that use the sum. */
  children?: ComponentChildren;
  /** The last key, dark red. */
  refuse?: { text: string; onClick: () => void };
}

const DIGITS = 13;

/** The value after a key: a digit or "00…" is appended, leading zeros go, and it never grows beyond the display. */
export function padPress(value: string, key: string): string {
  if (key === '清空') return '';
  if (key === '⌫') return value.slice(0, -1);
  const zeros = { 千: '000', 万: '0000' }[key];
  const next = (value + (zeros ?? key)).replace(/^0+(?=\d)/, '');
  return next.length > DIGITS ? value : next;
}

/** The desk calculator on which sums are entered. */
export function NumberPad({ value, onInput, label, placeholder, note, children, refuse }: PadProps) {
  const press = (key: string) => () => onInput(padPress(value, key));
  const key = (text: string, kind = '') => (
    <button type="button" key={text} class={`key ${kind}`} aria-label={text} onClick={press(text)}>
      {text === '⌫' ? <Icon name="del" /> : text}
    </button>
  );
  return (
    <div class="calculator">
      <div class="pad-top">
        <div class={value.length > 8 ? 'pad-display long' : 'pad-display'}>
          <input value={value} readOnly placeholder={placeholder} aria-label={label} />
        </div>
        {children}
      </div>
      <div class="pad-note">
        <b>{value ? fmtMoney(Number(value)) : ''}</b>
        <span>{note}</span>
      </div>
      <div class="pad-keys">
        {[...'123456789'].map((digit) => key(digit))}
        {key('清空', 'plain')}
        {key('0')}
        {key('⌫', 'plain')}
        {key('千', 'unit')}
        {key('万', 'unit')}
        {refuse && (
          <button type="button" class="key refuse" onClick={refuse.onClick}>
            {refuse.text}
          </button>
        )}
      </div>
    </div>
  );
}
