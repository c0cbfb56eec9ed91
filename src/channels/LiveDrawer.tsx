import { dayActLeft } from '../events/quotas';
import { goTo } from '../page/go-to';
import { Button } from '../page/parts';
import './live-drawer.css';

/** What the drawer's label says of the live room. */
export const liveSummary = (): string => `直播 剩 ${dayActLeft('live')} 场`;

/** The drawer from which the player goes on the air; who may not yet, hears why when he tries. */
export const LiveDrawer = () => (
  <section class="sheet pad live-drawer">
    <p>
      直播间变现：挑一件藏品开播，靠话术与观众热度把价格炒上去。热度越高直播越久、出价人越多、成交价越高（最长
      30 秒）。
    </p>
    <Button kind="primary" wide onClick={() => goTo('screen-live')}>
      进入直播间（本周剩 {dayActLeft('live')} 场）
    </Button>
  </section>
);
