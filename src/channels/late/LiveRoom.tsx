import type { VNode } from 'preact';
import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import { Button, Casket, Icon, InTurn, Picture } from '../../page/parts';
import { LIVE_PITCHES } from './live.table';
import { leaderName, ranking } from './live-floor';
import { fmtHot, getLovePartner, liveHeatShow, liveViewersShow } from './live-guests';
import { livePitchBoost, liveShill, liveShowResult } from './live-run';
import type { LiveBidder, LiveLine, LiveShow } from './live-show';
import { liveQualName } from './live-value';

interface Props {
  show: LiveShow;
}

/** The live room during a show: the lamps show the heat, the incense the time left, the paddles the bids. */
export function LiveRoom({ show }: Props) {
  return (
    <section class="live-room">
      <header class="live-osd">
        <b class="on-air">LIVE</b>
        <span>
          <Icon name="eye" size="small" />
          <b>{fmtHot(liveViewersShow(show))}</b> 人在看
        </span>
        {show.guestName && <span>🎤 {show.guestName}</span>}
        <span class="live-hot">
          🔥 热度 <b>{fmtHot(liveHeatShow(show))}</b>
        </span>
      </header>
      <InTurn first={1}>
        <Stage show={show} />
        <Desk show={show} />
        <Floor show={show} />
        <Talk show={show} />
        <Incense show={show} />
        <Pitches show={show} />
      </InTurn>
      {show.phase === 'ended' && <Ended show={show} />}
    </section>
  );
}

const Talk = ({ show: { hostPool, scriptIdx, guestName, guestLine, comments } }: Props) => (
  <>
    <section class="sheet live-says">
      <p>
        <b>📣 主播</b>
        <span class="cut">{hostPool[scriptIdx]}</span>
      </p>
      {guestName && (
        <p>
          <b>🎤 {guestName}</b>
          <span class="cut">{guestLine}</span>
        </p>
      )}
    </section>
    <Chat lines={comments} />
  </>
);

export const STAGE_BACKGROUND = { backgroundImage: 'url(assets/live_stage.webp)' };

const LAMPS = 13;

function Stage({ show: { item, result, guest, guestName, heat } }: Props) {
  // After a sale `show.item` is null, but the picture stays.
  const piece = item ?? result?.item;
  return (
    <div class="live-stage" style={STAGE_BACKGROUND}>
      <div class="live-lamps">
        <i style={{ width: `${Math.round((1 - Math.min(100, heat) / 100) * LAMPS) * 30}px` }} />
      </div>
      <div class="live-host">
        <Picture src="assets/live_host.webp" />
        <span>主播</span>
      </div>
      {guestName && (
        <div class="live-guest">
          <Picture src={getLovePartner(guest)?.img ?? 'assets/wealth/love_f_01.jpg'} initial={guestName} />
          <span>{guestName}</span>
        </div>
      )}
      <Casket src={itemImg(piece)} />
      <div class="live-tag">
        <b>{piece?.name}</b>
        {piece && [piece.era, piece.cat, liveQualName(piece)].filter(Boolean).join(' · ')}
      </div>
    </div>
  );
}

/** The current price on cards, and how it compares with what the shop itself would get. */
function Desk({ show }: Props) {
  const { item, result, high, leader, vstate, start, V } = show;
  const piece = item ?? result?.item;
  // Items not appraised when the show began are bid on by a random estimate, even if appraised since.
  const known = piece?.known && piece.liveEstimate258 !== V;
  const top = Math.max(V * 1.25, high, 1);
  const at = (sum: number) => Math.min(100, (sum / top) * 100);
  const tone = leader === 'shill' ? ' hollow' : known && high >= V ? ' gain' : '';
  return (
    <div class="live-desk">
      <div class="live-price">
        <Cards sum={high} tone={tone} />
        <p>
          当前最高
          <strong class="cut">{leaderName(show)}</strong>🙋 {vstate.length} 人参与竞价
        </p>
      </div>
      <div class="live-ruler">
        <i style={{ transform: `scaleX(${known ? at(high) / 100 : 0})` }} />
        {known && <u style={{ left: `${at(start)}%` }} />}
        {known && <u style={{ left: `${at(V)}%` }} />}
      </div>
      {known ? (
        <div class="live-marks">
          <span>起拍 {fmtMoney(start)}</span>
          <span style={at(V) < 60 ? { left: `${Math.max(32, at(V))}%` } : { right: `${99 - at(V)}%` }}>
            直接出货 {fmtMoney(V)}
          </span>
        </div>
      ) : (
        <div class="live-marks">🔒 未鉴定 · 行情未知，观众凭眼缘出价</div>
      )}
    </div>
  );
}

/** A sum on number cards. Only the cards that change turn over. */
function Cards({ sum, tone }: { sum: number; tone: string }) {
  const text = fmtMoney(sum).slice(1);
  return (
    <div class={`live-cards${tone}${text.length > 7 ? ' long' : ''}`}>
      <i>¥</i>
      {[...text].map((sign, place) => {
        const key = `${text.length - place}${sign}`;
        if (/\d/.test(sign)) return <b key={key}>{sign}</b>;
        return (
          <u key={key} class={/[.,]/.test(sign) ? 'point' : undefined}>
            {sign}
          </u>
        );
      })}
    </div>
  );
}

const PLACES = ['一', '二', '三'] as const;

/** The bidders: the top three with raised paddles, all of them as heads. */
function Floor({ show }: Props) {
  const ranked = ranking(show);
  return (
    <div class="live-floor">
      {!ranked.length && (
        <p class="live-hush">
          <b>🏆 出价榜</b>
          <br />
          暂无人出价
        </p>
      )}
      {PLACES.map((place, i) => {
        const bidder = ranked[i];
        return (
          bidder && (
            <div key={i ? place : bidder.nick} class={`live-paddle p${i + 1}`}>
              <em>
                榜
                <br />
                {place}
              </em>
              <p class="cut">
                {bidder.emoji} {bidder.nick || bidder.tag}
              </p>
              <strong>{fmtMoney(bidder.bid)}</strong>
            </div>
          )
        );
      })}
      <div class="live-seats">
        {show.vstate.map((bidder, i) => (
          <Head key={i} bidder={bidder} shape={i % HEADS.length} first={bidder === ranked[0]} />
        ))}
      </div>
    </div>
  );
}

const HEADS = [
  'M0 48c1-9 8-13 18-14-6-4-8-10-7-17 1-9 9-15 19-15s18 6 19 15c1 7-1 13-7 17 10 1 17 5 18 14z',
  'M0 48c1-9 8-13 19-15-5-4-7-9-7-15l-5-2c3-3 6-4 8-5C18 4 24 2 31 2c9 0 16 5 18 14 0 7-2 13-7 17 10 2 17 6 18 15z',
  'M0 48c1-9 7-12 15-13-4-6-4-13-2-20 2-6 6-9 11-10-1-5 13-6 12 0 5 1 9 5 11 10 2 7 2 14-2 20 8 1 14 4 15 13z',
  'M0 48c1-8 6-11 12-12-5-4-6-9-3-12-3-4-1-9 3-10 0-6 5-9 9-8 4-5 14-5 18 0 5-1 9 3 9 8 4 1 6 6 3 10 3 4 2 9-3 12 6 1 11 4 12 12z',
] as const;

const Head = ({ bidder, shape, first }: { bidder: LiveBidder; shape: number; first: boolean }) => (
  <span class={first ? 'first' : undefined}>
    <svg viewBox="0 0 60 48" aria-hidden="true">
      <path d={HEADS[shape]} />
    </svg>
    {bidder.emoji}
  </span>
);

const CHAT_KEPT = 40;

/** Caches chat lines: each is rendered only once. */
const drawn = new WeakMap<LiveLine, VNode>();

function lineOf(line: LiveLine, number: number): VNode {
  const known = drawn.get(line);
  if (known) return known;
  const { e, t, x, kind } = line;
  const row = (
    <li key={number} class={kind}>
      <em>
        {e} {t}
      </em>
      {x}
    </li>
  );
  drawn.set(line, row);
  return row;
}

/** The newest chat lines. The list follows them, unless the player has scrolled back. */
function Chat({ lines }: { lines: readonly LiveLine[] }) {
  const first = Math.max(0, lines.length - CHAT_KEPT);
  return (
    <div class="live-chat">
      <ul>{lines.slice(first).map((line, i) => lineOf(line, first + i))}</ul>
    </div>
  );
}

/** Seconds that a full incense stick stands for: the length of the longest show. */
const FULL_INCENSE_SECONDS = 30;

const Incense = ({ show: { elapsed, maxTime } }: Props) => (
  <div class={elapsed >= maxTime - 2 ? 'live-incense last' : 'live-incense'}>
    <i />
    <div>
      <b
        style={{
          transform: `translateX(${(Math.max(0, maxTime - elapsed) / FULL_INCENSE_SECONDS - 1) * 100}%)`,
        }}
      />
    </div>
    <span>
      ⏱ <b>{elapsed}s</b> / {maxTime}s
    </span>
  </div>
);

function Pitches({ show: { pitchUsed, shillLeft, riskFlag, phase } }: Props) {
  const over = phase !== 'bidding';
  return (
    <div class="live-pitches">
      {LIVE_PITCHES.map(({ key, name, icon }) => (
        <Button key={key} quick disabled={over || !!pitchUsed[key]} onClick={() => livePitchBoost(key)}>
          <i>{icon}</i>
          {name}
        </Button>
      ))}
      <Button quick disabled={over || shillLeft <= 0 || riskFlag} onClick={liveShill}>
        <i>🤝</i>
        小号抬价 ({shillLeft})
      </Button>
    </div>
  );
}

function Ended({ show }: Props) {
  const { result, high, vstate } = show;
  const price = result?.finalBid || high;
  return (
    <section class="live-ended">
      <h2>📴 直播已结束</h2>
      <dl>
        <div>
          <dt>🔥 最终热度</dt>
          <dd>{fmtHot(liveHeatShow(show))}</dd>
        </div>
        <div>
          <dt>👁 围观人数</dt>
          <dd>{fmtHot(liveViewersShow(show))}</dd>
        </div>
        <div>
          <dt>🙋 参与竞价</dt>
          <dd>{vstate.length} 人</dd>
        </div>
        <div>
          <dt>💰 最高出价</dt>
          <dd>{price > 0 ? fmtMoney(price) : '无人出价'}</dd>
        </div>
      </dl>
      <p>核对一下战况，准备好再查看成交结果。</p>
      <Button kind="primary" big wide onClick={liveShowResult}>
        📊 查看成交结果
      </Button>
    </section>
  );
}
