import { useLayoutEffect, useRef } from 'preact/hooks';
import { shorten } from './names';
import './NameField.css';

interface NameFieldProps {
  id: string;
  label: string;
  value: string;
  hint?: string;
  /** Focused at once, with its text selected. */
  first?: boolean;
  onText?: (text: string) => void;
  onEnter?: () => void;
}

/** A text field for a short name. Leaves the text alone during IME composition. */
export function NameField({ id, label, value, hint, first, onText, onEnter }: NameFieldProps) {
  const place = useRef<HTMLInputElement>(null);
  useLayoutEffect(() => {
    // In a microtask: after the sheet has remembered the previous focus, but still within the tap, as an iPhone opens
    // no keyboard later.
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

/** Not every browser focuses a field on `select()`. */
function focusAndSelect(field: HTMLInputElement | null): void {
  field?.focus({ preventScroll: true });
  field?.select();
}
