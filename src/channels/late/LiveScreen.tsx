import { withCachedNetWorth } from '../../items/price/net-worth';
import { draw } from '../../page/draw';
import { LivePrepare } from './LivePrepare';
import { LiveResultPage } from './LiveResult';
import { LiveRoom } from './LiveRoom';
import { onLiveChange } from './live-redraw';
import { liveShow, prepareShow } from './live-show';
import './live.css';

/** Draws the live screen for the show's current phase. During a show only what has changed is updated. */
export function renderLive(): void {
  const show = liveShow() ?? prepareShow();
  if (show.phase === 'prepare')
    withCachedNetWorth(() => draw('liveBody', <LivePrepare key="prepare" show={show} />));
  else if (show.phase === 'result') draw('liveBody', <LiveResultPage key="result" show={show} />);
  else draw('liveBody', <LiveRoom key="room" show={show} />);
}

onLiveChange(renderLive);
