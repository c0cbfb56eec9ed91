import type { ComponentChildren } from 'preact';
import { feedbackModal } from './feedback';
import './fanfare.css';

export interface Fanfare {
  title?: string;
  /** What the crest shows: a sign, or a contact's portrait. */
  icon?: string;
  crest?: ComponentChildren;
  lv?: number;
  lvMax?: number;
  name: string;
  /** What the new level brings: the words at the left, the figure at the right. */
  rows?: readonly (readonly [label: string, value: string | number])[];
  story?: string;
  storyTitle?: string;
  /** The grand style of the late levels. */
  tier?: 'big';
}

/** Celebrates a tool, a skill, the shop or a friendship that has risen by a level. */
export function upgradeFanfare({ title = '升级', tier, ...more }: Fanfare): void {
  const { icon = '✦', crest, lv, lvMax, name, rows = [], story, storyTitle = '一段交情' } = more;
  const grand = tier === 'big';
  feedbackModal(
    title,
    <div class={grand ? 'fanfare grand' : 'fanfare'}>
      {grand && <span class="fortune" />}
      {crest ?? <span class="crest">{icon}</span>}
      {lv !== undefined && (
        <p class="level">
          Lv.{lv}
          {lvMax !== undefined && <small> / {lvMax}</small>}
        </p>
      )}
      <h3>{name}</h3>
      <dl>
        {rows.map(([label, value]) => (
          <div key={label}>
            <dt>{label}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
      {story && (
        <section>
          <h4>{storyTitle}</h4>
          <p>{story}</p>
        </section>
      )}
      <p class="last">{grand ? '这一级，来之不易。' : '继续。'}</p>
    </div>,
    grand ? '收下' : '好',
  );
}
