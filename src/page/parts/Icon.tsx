import { type Drawing, ICONS, type IconName } from '../icons.table';

interface Props {
  name: IconName;
  /** 16 px instead of 20; "inline" stands in a line of text. */
  size?: 'small' | 'inline';
}

/** A drawn icon in the colour of the text around it. */
export function Icon({ name, size }: Props) {
  const { line, solid }: Drawing = ICONS[name];
  return (
    <svg class={size ? `icon ${size}` : 'icon'} viewBox="0 0 24 24" aria-hidden="true">
      {line && <path class="line" d={line} />}
      {solid && <path class="solid" d={solid} />}
    </svg>
  );
}
