import { dayActLeft } from '../events/quotas';
import { goTo } from '../page/go-to';
import { Button } from '../page/parts';
import './live-drawer.css';

/** The drawer's label: how many live shows are left this week. */
export const liveSummary = (): string => `直播 剩 ${dayActLeft('live')} 场`;

/** The drawer with the button to the live room. A player who may not go live yet is told why when tapping it. */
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
