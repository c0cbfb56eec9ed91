import type { ComponentChildren } from 'preact';
import type { IconName } from './icons.table';
import { Icon } from './parts';
import './zone-card.css';

interface Props {
  icon: IconName;
  title: ComponentChildren;
  /** Status text, right of the title. */
  tag?: ComponentChildren;
  children: ComponentChildren;
}

/** A card for one topic in a drawer of the management screen. */
export const ZoneCard = ({ icon, title, tag, children }: Props) => (
  <section class="sheet pad zone-card">
    <h3>
      <Icon name={icon} />
      <span class="grow">{title}</span>
      {tag && <small>{tag}</small>}
    </h3>
    {children}
  </section>
);
