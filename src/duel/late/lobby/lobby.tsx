import { isRealWorld } from '../../../money/realworld';
import { Button, Icon, Photo } from '../../../page/parts';
import { game } from '../../../record/state';
import { dbGateNW, type GateRefusal, gatePractice, gateStrict, gateTerms, nwNow } from '../../gate';
import { money, signed } from '../../money';
import { heldTotal, meta, playedThisWeek, run } from '../../record';
import { DB_REVEAL_PREP } from '../casket/pieces';
import { notice, render, showReport, view } from '../desk';
import { type Page, ThemeStrip } from '../parts';
import { entryFee } from '../rivals/advisors';
import { HEIR_WINS, heirOf, heirProgress } from '../rivals/heirlooms';
import { type DuelOpponent, OPPS } from '../rivals/opponents.table';
import { TIER_NAME, themesNow, weekOpp } from '../rivals/seating';
import { TABLES } from '../stakes.table';
import { showHeldItems } from './stash';
import { openTutorial, practise, prepare, resume } from './ways';
import './lobby.css';

const SEALS = ['一', '二', '三', '天'];

const choose = (table: number): void => {
  view.table = table;
  render();
};

function GateRibbon() {
  const refusal = gateStrict();
  if (!refusal)
    return (
      <p class="d-gate">
        身家 <b>{money(nwNow())}</b> · 已过正式局门槛
      </p>
    );
  return (
    <p class="d-gate d-shut">
      正式局 {money(dbGateNW())}
      {isRealWorld() && ' / 声望 50'} · 你眼下 <b>{money(refusal.nw)}</b>，还差 {money(refusal.need)}
    </p>
  );
}

function Rival({ opp }: { opp: DuelOpponent }) {
  const progress = heirProgress(opp.id);
  return (
    <section class="d-opp">
      <Photo key={opp.id} src={opp.avatar} name={opp.name} />
      <div class="grow">
        <small>本周对席 · {TIER_NAME[opp.tier - 1]}</small>
        <h2>{opp.name}</h2>
        <p>
          {opp.title}
          {heirOf(opp.id) && (
            <span>
              {meta().heir[opp.id]
                ? ' · 已得他所让的传家宝'
                : ` · 三胜可得他压箱底的一件传家宝（${progress}/${HEIR_WINS}）`}
            </span>
          )}
        </p>
      </div>
      <Button kind="lacquer" onClick={() => choose((view.table + 1) % TABLES.length)}>
        另择一桌
      </Button>
    </section>
  );
}

/** The lobby's buttons. `shut`: why no formal match may begin. `away`: number of items that opponents keep. */
function lobbyRail(shut: GateRefusal | null, away: number) {
  const { day, cash } = game();
  const { last } = meta();
  const open = run();
  const used = playedThisWeek();
  return (
    <>
      <div class="d-purse">
        <span>
          现钱<b>{money(cash)}</b>
        </span>
        <span>{used ? '本周已赴正式赛' : `场务 ${money(entryFee(view.table))}`}</span>
      </div>
      {shut && <p class="d-terms">{gateTerms()}。</p>}
      {open ? (
        <Button kind="primary" big wide onClick={resume}>
          <span class="sign">继续未完的暗局</span>
        </Button>
      ) : used ? (
        <Button kind="primary" big wide disabled>
          <span class="sign">下周开启</span>
          <small>第 {day + 1} 周 · 本周帖子已用</small>
        </Button>
      ) : (
        <Button kind="primary" big wide disabled={!!shut} onClick={prepare}>
          备宝赴局
        </Button>
      )}
      <div class="btn-row">
        <Button kind="lacquer" disabled={!away} onClick={showHeldItems}>
          在外未归{away > 0 && ` ${away}`}
        </Button>
        <Button kind="lacquer" onClick={openTutorial}>
          新人教学
        </Button>
        <Button kind="lacquer" disabled={!!open || !!gatePractice()} onClick={practise}>
          无损练习
        </Button>
        <Button kind="lacquer" onClick={() => (last ? showReport(last) : notice('尚无斗宝战报'))}>
          最近战报
        </Button>
      </div>
    </>
  );
}

/** The lobby: the four tables, this week's opponent and themes. */
export function renderLobby(): Page {
  const { day } = game();
  const { played, wins, profit, held } = meta();
  const shut = gateStrict();
  const away = heldTotal();
  const keepers = Object.values(held).filter((list) => list.length).length;
  const opp = OPPS[weekOpp(view.table)] as DuelOpponent;
  return {
    name: 'lobby',
    label: `第 ${day} 周 · 藏家私会`,
    body: (
      <>
        <section class="d-hall">
          <div class="d-invite">
            <small>古玩行 · 私会请帖</small>
            <h2>
              藏锋于匣
              <br />
              <em>胜负在人</em>
            </h2>
            <small>六宝五局，一席千金。</small>
            <span class="d-stamp">
              雅集
              <br />
              斗宝
            </span>
            <i class="d-cover" />
          </div>
          <i class="d-lamp" />
        </section>
        <GateRibbon />
        <h3 class="d-cap">
          择席入局<small>每局底注 · 游戏现金</small>
        </h3>
        <section class="d-seats">
          {TABLES.map((table, place) => (
            <button
              type="button"
              key={table.name}
              class={place === view.table ? 'd-on' : undefined}
              aria-pressed={place === view.table}
              onClick={() => choose(place)}
            >
              <u>{SEALS[place]}</u>
              <h3>{table.name}</h3>
              <b>{money(table.ante)}</b>
              <i>底注</i>
              <span>上限 {money(table.cap)}</span>
              <span>备 {money(table.buy)}</span>
            </button>
          ))}
        </section>
        <Rival opp={opp} />
        <p class="d-say">
          对席由本周的帖子定下，<b>不能挑人</b>——想换个对手，就换一桌：桌子越高，来的人越硬。
        </p>
        <ThemeStrip ids={themesNow()} reveal={DB_REVEAL_PREP} />
        <p class="d-say">
          今夜只放出前 {DB_REVEAL_PREP} 局题眼，后两局入局后逐局揭晓——带谁同行，决定你能看破多少。
        </p>
        <section class="d-record">
          <div>
            <b>{played}</b>赴局
          </div>
          <div>
            <b>{wins}</b>胜场
          </div>
          <div>
            <b class={profit < 0 ? 'd-down' : 'd-up'}>{signed(profit)}</b>累计净收益
          </div>
        </section>
        {away > 0 && (
          <p class="d-away">
            <Icon name="warn" size="small" />
            在外未归 {away} 件 · 押在 {keepers} 位对家手里
          </p>
        )}
      </>
    ),
    foot: lobbyRail(shut, away),
  };
}
