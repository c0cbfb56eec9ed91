import type { ComponentChildren } from 'preact';
import { useState } from 'preact/hooks';
import type { IconName } from '../icons.table';
import { lightImageProps, thumbOf } from '../thumb';
import { Icon } from './Icon';

interface PictureProps {
  src?: string;
  /** Shown until the picture has loaded, or if it fails to. */
  icon?: IconName;
  initial?: string;
  /** Loads the thumbnail, and the full picture only if that is missing. */
  small?: boolean;
  alt?: string;
}

/** A picture with a placeholder beneath it: a missing file never shows as a broken image. */
export function Picture({ src, icon, initial, small, alt = '' }: PictureProps) {
  const [missing, setMissing] = useState<string>();
  const first = src && (small ? thumbOf(src) : lightImageProps(src).src);
  const retry = (event: Event) => {
    const image = event.currentTarget as HTMLImageElement;
    if (src && first !== src && image.getAttribute('src') !== src) image.src = src;
    else {
      image.hidden = true;
      setMissing(src);
    }
  };
  // In a list the icon is drawn only after the picture has failed: there are many pictures, and hardly any fails.
  const stands = !small || !src || missing === src;
  return (
    <span class="picture">
      {first && (
        <img
          key={first}
          loading={small ? 'lazy' : undefined}
          src={first}
          alt={alt}
          decoding="async"
          onLoad={(event) => event.currentTarget.classList.add('there')}
          onError={retry}
        />
      )}
      {icon && stands && <Icon name={icon} />}
      {initial && <span class="initial">{initial.slice(0, 1)}</span>}
    </span>
  );
}

interface CasketProps {
  src?: string;
  icon?: IconName;
  /** In a list or another small place. */
  small?: boolean;
  alt?: string;
  /** Marks on its corners. */
  children?: ComponentChildren;
}

/** An object in its brocade box. */
export const Casket = ({ src, icon = 'wh', small, alt, children }: CasketProps) => (
  <span class="casket">
    <Picture src={src} icon={icon} small={small} alt={alt} />
    {children}
  </span>
);

interface MarkProps {
  tone?: 'good' | 'bad';
  /** At the lower corner, red. */
  foot?: boolean;
  title?: string;
  children: ComponentChildren;
}

/** A short mark on a casket's corner. */
export const Mark = ({ tone, foot, title, children }: MarkProps) => (
  <span class={`mark${tone ? ` ${tone}` : ''}${foot ? ' foot' : ''}`} title={title}>
    {children}
  </span>
);

interface PersonProps {
  src?: string;
  name: string;
  /** A seal over the picture's edge, for special guests. */
  seal?: string;
}

/** A studio photograph with the name written under it. */
export const Portrait = ({ src, name, seal }: PersonProps) => (
  <span class="portrait">
    <Picture src={src} initial={name} small />
    <b class={name.length > 4 ? 'long' : undefined}>{name}</b>
    {seal && <span class="chop">{seal}</span>}
  </span>
);

interface PhotoProps {
  src?: string;
  name: string;
  /** Fills the screen, so the full picture is loaded. */
  large?: boolean;
}

/** A photograph alone; its place decides the size. */
export const Photo = ({ src, name, large }: PhotoProps) => (
  <span class="photo">
    <Picture src={src} initial={name} alt={name} small={!large} />
  </span>
);
