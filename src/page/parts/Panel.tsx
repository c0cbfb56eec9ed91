import type { ComponentChildren } from 'preact';
import { Icon } from './Icon';

interface PanelProps {
  title: ComponentChildren;
  /** Adds a close button to the head. */
  onClose?: () => void;
  closeTitle?: string;
  closeId?: string;
  /** Sticky footer below the scrolling content, for the final decision. */
  foot?: ComponentChildren;
  /** The middle is a printed form with a rosette. */
  ledger?: boolean;
  children: ComponentChildren;
}

/** The panel of a dialog: a wooden head with the title as a shop sign, paper below. */
export function Panel({ title, onClose, closeTitle = '关闭', closeId, foot, ledger, children }: PanelProps) {
  const long = typeof title === 'string' && title.length > 9;
  return (
    <div class="panel">
      <div class="panel-head">
        <h2 class={long ? 'long' : undefined}>{title}</h2>
        {onClose && (
          <button type="button" id={closeId} class="panel-x" title={closeTitle} onClick={onClose}>
            <Icon name="x" />
          </button>
        )}
      </div>
      <div class={ledger ? 'panel-body ledger' : 'panel-body'}>{children}</div>
      {foot && <div class="panel-foot">{foot}</div>}
    </div>
  );
}
