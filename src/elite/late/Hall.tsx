import { fmtMoney } from '../../core/money';
import { allGreen } from '../../items/condition';
import { Button, Icon, InTurn, Seal } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { mgrPartnerObj } from '../../people/partners';
import { changed, viewChanged } from '../../record/changed';
import { game, perGame } from '../../record/state';
import type { NightLot, NightRun } from '../fields';
import { Exhibit } from './Exhibit';
import {
  askCompanion,
  askLawyer,
  concedeLot,
  currentLot,
  lawyerChecksLeft,
  npNext,
  npRaise,
  raiseAmount,
  raiseRefusal,
} from './night';
import { NIGHT_PADDLES, NIGHT_VENUES } from './night.table';
import { openingBid } from './night-lots';
import { celebrateLot, goHome, NightTitle } from './night-parts';
import { findPrivBuyer } from './private.table';

/** UI state that isn't saved. */
const view = perGame((): { mine: number | null; raised: number; whisper: string } => ({
  /** The player's own bid, until the rivals' answer is shown. */
  mine: null,
  raised: 0,
  whisper: '',
}));

const RIVAL_ANSWER_DELAY_MS = 520;
let answer: ReturnType<typeof setTimeout> | undefined;

function raise(run: NightRun, lot: NightLot): void {
  if (view.mine !== null) {
    // A tap during the delay only shows the answer, so that the player never bids at a price not yet seen.
    heard();
    return;
  }
  const refusal = raiseRefusal(lot);
  if (refusal) {
    toast(refusal);
    return;
  }
  const mine = lot.bid + raiseAmount(lot);
  const came = npRaise(run);
  view.raised++;
  view.whisper = '';
  SFX.bid();
  if (came === 'won') celebrateLot(!!lot.headline);
  else {
    view.mine = mine;
    answer = setTimeout(heard, RIVAL_ANSWER_DELAY_MS);
  }
}

function heard(): void {
  clearTimeout(answer);
  if (view.mine === null) return;
  view.mine = null;
  SFX.bid();
  viewChanged();
}

function letGo(run: NightRun): void {
  view.mine = null;
  view.whisper = '';
  concedeLot(run);
  SFX.fail();
}

const nameOf = (id: string): string => findPrivBuyer(id)?.name ?? '你';

/** A hall: the current lot, its price, the player's buttons and the rivals. */
export function Hall({ run }: { run: NightRun }) {
  const lot = currentLot(run);
  if (!lot) return null;
  const { item, headline, told } = lot;
  const bid = view.mine ?? lot.bid;
  const lead = view.mine === null ? lot.lead : 'me';
  const venue = NIGHT_VENUES[run.venue];
  const papers = lawyerChecksLeft(run);
  return (
    <>
      <InTurn first={6}>
        <div class={`night-stage hall${run.venue}`}>
          <i class="night-curtain" />
          <span key={item.id} class={headline ? 'night-lot crown' : 'night-lot'}>
            <Exhibit item={item} />
          </span>
          {lot.rivals.map(({ id }, place) => (
            <span key={id} class={`night-paddle seat${place}${id === lead && !lot.end ? ' up' : ''}`}>
              {NIGHT_PADDLES[id]}
            </span>
          ))}
        </div>
        <NightTitle>
          {venue?.name}
          {headline ? <Seal>压轴拍位</Seal> : <small>{run.at ? '第二件' : '头一件'}</small>}
        </NightTitle>
        <div class="night-cash">
          现金 <b>{fmtMoney(game().cash)}</b>
        </div>
        <div class="night-what">
          <h2 class={item.name.length > 7 ? 'long' : undefined}>
            {item.name}
            <small>
              {item.cat} · {item.era}
            </small>
          </h2>
          {headline ? (
            <p>{item.type.desc || item.tombDetail}</p>
          ) : (
            <div class="night-papers">
              <p>
                图录估价 {fmtMoney(lot.ref)}
                <small>同名真品的平常价，好坏能差几倍</small>
              </p>
              {told && (
                <Seal tone={item.authentic ? 'good' : undefined}>
                  {item.authentic ? '秦律师：对' : '秦律师：不对'}
                </Seal>
              )}
              {told && allGreen(item) && <Seal tone="good">八维全绿</Seal>}
              {!told && !lot.end && papers > 0 && (
                <Button
                  kind="lacquer"
                  onClick={() => {
                    askLawyer(run);
                    SFX.reveal();
                  }}
                >
                  托秦律师把关（{papers}）
                </Button>
              )}
            </div>
          )}
        </div>
        <Board lot={lot} bid={bid} lead={lead} />
        {lot.end ? <LotOutcome run={run} lot={lot} /> : <Hand run={run} lot={lot} />}
        <div class="night-foes">
          {lot.rivals.map(({ id, cap }) => {
            const top = id === lead;
            const out = !top && (cap < bid || !!lot.end);
            return (
              <div key={id} class={`night-foe${top ? ' top' : ''}${out ? ' out' : ''}`}>
                <img src={findPrivBuyer(id)?.img} alt="" />
                <b>{nameOf(id)}</b>
                {top ? (lot.end ? '拿走了' : '领先') : out ? '放下了' : '还在跟'}
              </div>
            );
          })}
        </div>
      </InTurn>
      {view.whisper && !lot.end && <p class="night-whisper">{view.whisper}</p>}
    </>
  );
}

/** The price board, whose characters flip over when they change. */
const Board = ({ lot, bid, lead }: { lot: NightLot; bid: number; lead: string }) => (
  <div class="night-board">
    <p>
      <span>起拍 {fmtMoney(openingBid(lot))}</span>
      <span>
        <b>{nameOf(lead)}</b> {lot.end ? '拿下了' : '举着牌'}
      </span>
    </p>
    <div class="night-cells" role="img" aria-label={fmtMoney(bid)}>
      {[...fmtMoney(bid)].map((sign, place, all) => (
        <i
          // The character is part of the key: a changed one is a new element, which plays the flip animation.
          key={`${all.length - place}${sign}`}
          class={/[.,]/.test(sign) ? 'dot' : /[万亿]/.test(sign) ? 'unit' : undefined}
        >
          {sign}
        </i>
      ))}
    </div>
  </div>
);

function Hand({ run, lot }: { run: NightRun; lot: NightLot }) {
  const comp = mgrPartnerObj(run.comp);
  const shown = view.mine ?? lot.bid;
  const step = raiseAmount(lot);
  return (
    <div class={`night-hand${view.raised ? (view.raised % 2 ? ' lift' : ' lift again') : ''}`}>
      <Button onClick={() => letGo(run)}>
        放手
        <small>让给他</small>
      </Button>
      <button
        type="button"
        class={shown + step > game().cash ? 'my-paddle dear' : 'my-paddle'}
        data-quick
        onClick={() => raise(run, lot)}
      >
        <span class="sign">加价</span>
        <b>{fmtMoney(shown + step)}</b>
        <small>+{fmtMoney(step)}</small>
      </button>
      <i class="my-stick" />
      {comp && (
        <Button
          disabled={run.asked}
          onClick={() => {
            view.whisper = askCompanion(run);
            changed();
          }}
        >
          问{comp.name}
          <small>一晚一回</small>
        </Button>
      )}
    </div>
  );
}

function LotOutcome({ run, lot }: { run: NightRun; lot: NightLot }) {
  const won = lot.end === 'won';
  const last = run.at + 1 >= run.lots.length;
  const over = last && run.venue + 1 >= NIGHT_VENUES.length;
  return (
    <div class="night-decided">
      <p>
        {won ? (
          <>
            <Icon name="auction" size="inline" /> {fmtMoney(lot.bid)}，归你了。
            {lot.told || NIGHT_VENUES[run.venue]?.genuine === 1 ? '' : '真假回去再看。'}
          </>
        ) : (
          `${nameOf(lot.lead)}拿走了，${fmtMoney(lot.bid)}。`
        )}
      </p>
      <div class="night-choice">
        <Button kind={over ? 'primary' : 'paper'} big onClick={() => goHome(run)}>
          回家
        </Button>
        {!over && (
          <Button kind="primary" big onClick={() => npNext(run)}>
            {last ? '下一道门' : '下一件'}
          </Button>
        )}
      </div>
    </div>
  );
}
