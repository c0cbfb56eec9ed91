import { $, draw } from '../../page/draw';
import { Icon } from '../../page/parts';
import type { LiveEvent } from './live-events.table';

const INCIDENT_POPUP_MS = 4200;

let hiding: ReturnType<typeof setTimeout> | undefined;

/** Shows an incident of the live room as a popup over any screen. It doesn't block the page. */
export function showLiveEvent({ type, name }: LiveEvent, note: string): void {
  draw(
    'liveEventPop',
    <>
      <Icon name={type === 'neg' ? 'warn' : 'star'} />
      <p>
        <b>{name}</b>
        {note}
      </p>
    </>,
  );
  const pop = $('liveEventPop');
  if (pop) pop.className = `live-pop show ${type}`;
  clearTimeout(hiding);
  hiding = setTimeout(hideLiveEvent, INCIDENT_POPUP_MS);
}

export function hideLiveEvent(): void {
  clearTimeout(hiding);
  $('liveEventPop')?.classList.remove('show');
}
