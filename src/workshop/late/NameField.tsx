import { useLayoutEffect, useRef } from 'preact/hooks';
import { shorten } from './names';
import './NameField.css';

interface NameFieldProps {
  id: string;
  label: string;
  value: string;
  hint?: string;
  /** It has the keyboard at once, and what is typed takes the place of its text. */
  first?: boolean;
  onText?: (text: string) => void;
  onEnter?: () => void;
}

/** A field for a short name. What is still being composed is left alone until it stands. */
export function NameField({ id, label, value, hint, first, onText, onEnter }: NameFieldProps) {
  const place = useRef<HTMLInputElement>(null);
  useLayoutEffect(() => {
    // After the sheet has noted who had the keyboard, but within the tap: an iPhone shows no keys later than that.
    if (first) Promise.resolve().then(() => focusAndSelect(place.current));
  }, [first]);
  const take = (field: HTMLInputElement) => {
    const text = shorten(field.value);
    if (text !== field.value) field.value = text;
    onText?.(text);
  };
  return (
    <input
      ref={place}
      id={id}
      class="ds-name"
      type="text"
      autocomplete="off"
      aria-label={label}
      placeholder={hint}
      defaultValue={value}
      onInput={(event) => {
        if (!event.isComposing) take(event.currentTarget);
      }}
      onCompositionEnd={(event) => take(event.currentTarget)}
      onKeyDown={(event) => {
        if (event.key === 'Enter' && !event.isComposing) onEnter?.();
      }}
    />
  );
}

/** Not every browser moves the keyboard to a text that is selected. */
function focusAndSelect(field: HTMLInputElement | null): void {
  field?.focus({ preventScroll: true });
  field?.select();
}
