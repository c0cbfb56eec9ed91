import { shorten } from './names';
import './NameField.css';

interface NameFieldProps {
  id: string;
  label: string;
  value: string;
  hint?: string;
  onText?: (text: string) => void;
  onEnter?: () => void;
}

/** A field for a short name. What is still being composed is left alone until it stands. */
export function NameField({ id, label, value, hint, onText, onEnter }: NameFieldProps) {
  const take = (field: HTMLInputElement) => {
    const text = shorten(field.value);
    if (text !== field.value) field.value = text;
    onText?.(text);
  };
  return (
    <input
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
