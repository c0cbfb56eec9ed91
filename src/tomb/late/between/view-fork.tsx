// The choice of a route before each room.

import { PERF } from '../../../page/effects/perf';
import { Facts } from '../../../page/parts';
import { viewChanged } from '../../../record/changed';
import type { RingOdds, RogueRun, Three } from '../../fields';
import type { TombDef } from '../../tombs.table';
import { desk, rgRender } from '../desk';
import { footer, head, type View } from '../frame';
import { tombPicture } from '../prepare/view-prep';
import { routePreview } from '../rings/odds';
import { goRoom } from '../rings/room';
import { roomMod } from '../rows';
import { ROUTES } from './routes.table';
import './view-fork.css';

/** How long the chosen tunnel is lit before the walk begins, and how long the walk takes, in ms. */
const TUNNEL_LIGHT_MS = 300;
const TUNNEL_WALK_MS = 650;

/** Enters the next room by a route: after the animation of the tunnel, or at once if `PERF.isCompact`. */
export function rgGoRoom(id: string): void {
  if (desk.way) return;
  if (PERF.isCompact) {
    goRoom(id);
    rgRender();
    return;
  }
  desk.way = id;
  viewChanged();
  setTimeout(() => {
    desk.way = null;
    goRoom(id);
    rgRender();
  }, TUNNEL_LIGHT_MS + TUNNEL_WALK_MS);
}

/** The guide's advice on the next room. */
function nextRoomAdvice({ lamp, nextMod }: RogueRun): string {
  if (lamp < 30) return '灯芯撑不住几次凶象了。先补灯油，或带上东西回头。';
  return roomMod(nextMod).whisper ?? '看好前面的形制。想保灯就避凶，想寻宝就聚吉。';
}

const share = (odds: Three<RingOdds>, part: 'g' | 'b'): string =>
  odds.map((ring) => `${ring[part]}%`).join(' / ');

/** The view with the two routes. */
export function viewRoute(run: RogueRun, t: TombDef): View {
  const next = roomMod(run.nextMod);
  const ways = run.routeOffer ?? [];
  const lit = desk.way ? ways.indexOf(desk.way) : -1;
  return {
    name: `route${lit < 0 ? '' : lit ? ' right' : ' left'}`,
    head: head(run, t),
    scene: (
      <>
        <i class="rg-place" style={{ backgroundImage: `url(${tombPicture(t.id)})` }} />
        <div class="rg-next">
          <h2>
            <small>下一室 · {run.room + 1}</small>
            {next.name}
            <span class="chop">{next.icon}</span>
          </h2>
          <p>{next.desc}</p>
        </div>
        <div class="rg-whisper sheet">
          <span class="photo">
            <img src="assets/tomb_char_scout.jpg" alt="引路人" />
          </span>
          <p>
            <b>引路人低语</b>
            {nextRoomAdvice(run)}
          </p>
        </div>
      </>
    ),
    body: (
      <div class="rg-fork">
        <div class="rg-cave">
          <i />
          <i />
          <i />
        </div>
        <h3 class="rg-heading">
          前路二择<small>效果仅限下一室</small>
        </h3>
        <div class="rg-ways">
          {ways.map((id) => {
            const route = ROUTES[id];
            const odds = routePreview(t, run, id);
            return (
              <button key={id} type="button" onClick={() => rgGoRoom(id)}>
                <span class="sheet">
                  <strong>
                    <span class="chop">{route?.seal}</span>
                    {route?.name}
                    <i>›</i>
                  </strong>
                  <span class="phrases">{route?.desc}</span>
                  <span class="rg-odds">
                    <Facts
                      first={
                        <>
                          三盘吉 <b class="good">{share(odds, 'g')}</b>
                        </>
                      }
                      dot="　· "
                      second={
                        <>
                          凶 <b class="bad">{share(odds, 'b')}</b>
                        </>
                      }
                    />
                  </span>
                </span>
              </button>
            );
          })}
        </div>
      </div>
    ),
    foot: footer(run, '请点选上方一条墓道'),
  };
}
