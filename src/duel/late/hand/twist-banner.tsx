import { RichText } from '../../../page/parts';
import type { DuelMatch } from '../match';
import { twistOf } from './twists';

/** Banner that explains the hand's twist, if it has one. */
export function TwistBanner({ r }: { r: DuelMatch }) {
  const { title, text, whose } = twistOf(r.twist);
  if (!text) return null;
  return (
    <aside class="d-news">
      <svg class="icon" viewBox="0 0 24 24" aria-hidden="true">
        <path class="solid" d="M13.6 2.6L5.4 13.4h5.2l-1.4 8 8.4-11.2h-5.3z" />
      </svg>
      <div>
        <strong>匣中惊变 · {title}</strong>
        <RichText text={text + (whose?.(r) ?? '')} />
      </div>
    </aside>
  );
}
