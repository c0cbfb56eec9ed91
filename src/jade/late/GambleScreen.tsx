import { fmtMoney } from '../../core/money';
import { dayActLeft, dayActMax } from '../../events/quotas';
import { KXAdsExtra } from '../../page/ads';
import { $, draw } from '../../page/draw';
import { Button } from '../../page/parts';
import { game } from '../../record/state';
import { openDianShiChengJin } from '../../workshop/door';
import type { Stone } from '../fields';
import { gambleState, layOutStones } from '../stall';
import { STONE3D } from '../views';
import { sealOf, stoneArt } from './cut';
import { Hand } from './Hand';
import { startS3DLoop } from './loop';
import { collect } from './results';
import { StoneCanvas } from './StoneCanvas';
import { scene } from './scene';
import { buyPick, regamble } from './stall';
import { STALL_CANVAS_SIZES } from './surface-pool';
import { TenderCard } from './TenderCard';
import './gamble.css';

/** Draws the jade stall: cut stones to sell, the stone in hand, or three stones to choose from. */
export function renderGamble(): void {
  layOutStones();
  // The button for a rewarded video needs room in the banner.
  document.body.classList.toggle('has-videos', !!KXAdsExtra.gambleExtra);
  draw('gambleBody', <GambleScreen />);
  // The loop stops while the player is on another screen.
  startS3DLoop();
}

function GambleScreen() {
  const { stones, gongpan } = game();
  const won = stones.filter(({ cut }) => cut);
  const held = scene.cut ?? (won.length ? undefined : stones[0]);
  return (
    <>
      <TopCard />
      <div class={scene.cut ? 'yard cutting' : 'yard'}>
        {held ? <Hand key={held.id} stone={held} /> : won.length ? <Settlement won={won} /> : <Stall />}
      </div>
      {gongpan.length > 0 && <TenderCard lots={gongpan} />}
    </>
  );
}

function TopCard() {
  const { cash, jadeStreak, gongpan } = game();
  const { gambleExtra } = KXAdsExtra;
  return (
    <section class="gamble-top">
      <div class="ways">
        {gongpan.length > 0 && (
          <Button kind="brass" onClick={() => $('gongpanCard')?.scrollIntoView({ behavior: 'smooth' })}>
            翡翠公盘
          </Button>
        )}
        {gambleExtra && (
          <Button kind="lacquer" onClick={gambleExtra}>
            📺 看广告 · 本周购石 +1 次
          </Button>
        )}
        <Button id="dsEntry" kind="primary" onClick={openDianShiChengJin}>
          点石成金
        </Button>
      </div>
      <p class="pills">
        <span>💰 {fmtMoney(cash)}</span>
        <span>
          🎫 本周 {dayActLeft('gamble')}/{dayActMax('gamble')}
        </span>
        <span class={jadeStreak ? 'hot' : undefined}>🔥 连涨 {jadeStreak || 0}</span>
      </p>
    </section>
  );
}

function Stall() {
  const { cash } = game();
  return (
    <section class="stall">
      <h2>摊上三块蒙头料，挑一块下手</h2>
      {gambleState().picks.map((stone, place) => {
        const [width, height] = STALL_CANVAS_SIZES[place] ?? STALL_CANVAS_SIZES[0];
        return (
          <button
            type="button"
            key={stone.id}
            class={`pick at${place}${stone.cost > cash ? ' poor' : ''}`}
            onClick={(event) => choose(stone, event.currentTarget)}
          >
            <StoneCanvas stone={stone} width={width} height={height} />
            <span class="tie">
              <span class="tag">
                <i>{stone.originName}</i>
                <b>{fmtMoney(stone.cost)}</b>
              </span>
            </span>
          </button>
        );
      })}
      <div class="stall-foot">
        <p>价高不等于料好 · 看形看价凭眼缘 · 切开才见真章</p>
        <Reroll />
      </div>
    </section>
  );
}

/** Buys a stone, if possible, and keeps its position on the stall for the animation. */
function choose({ id }: Stone, tile: Element): void {
  const from = tile.querySelector('canvas')?.getBoundingClientRect();
  const turn = STONE3D.of[id]?.rotY;
  if (buyPick(id) && from && turn !== undefined) scene.lifted = { id, from, turn };
}

function Reroll() {
  const left = dayActLeft('regamble');
  const { gambleReroll } = KXAdsExtra;
  if (!left && gambleReroll) {
    return (
      <div class="once-more">
        <Button kind="lacquer" onClick={gambleReroll}>
          📺 再换一摊料
        </Button>
      </div>
    );
  }
  return (
    <Button kind="lacquer" wide disabled={!left} onClick={regamble}>
      🔄 换一摊料<small>{left ? `（本周剩 ${left} 次）` : '（本周已换）'}</small>
    </Button>
  );
}

/** Stones that are already open and can be sold. */
const Settlement = ({ won }: { won: readonly Stone[] }) => (
  <section class="won">
    {won.map((stone) => {
      const { id, cost, value, grade } = stone;
      const { seal, cls } = sealOf(stone);
      const profit = value - cost;
      return (
        <article key={id} id={`card_${id}`} class="sheet won-card">
          <span class={`won-seal ${cls}`}>{seal}</span>
          <div class="won-stone">
            <img
              src={stoneArt(stone)}
              alt=""
              onError={(event) => {
                event.currentTarget.hidden = true;
              }}
            />
          </div>
          <h3>{grade}</h3>
          <p>
            成本 {fmtMoney(cost)}
            <b class={profit >= 0 ? 'good' : 'bad'}>
              {profit >= 0 ? '+' : '-'}
              {fmtMoney(Math.abs(profit))}
            </b>
          </p>
          <Button kind="primary" wide onClick={() => collect(id)}>
            💰 收下 {fmtMoney(value)}
          </Button>
        </article>
      );
    })}
  </section>
);
