import { Button, Casket, Photo } from '../../../page/parts';
import type { DuelResult } from '../../fields';
import { money, signed } from '../../money';
import { buyAllBack } from '../lobby/seat';
import { toLobby } from '../lobby/ways';
import type { Page } from '../parts';
import { type Outcome, ResultStage } from '../result-stage';
import { OPPS } from '../rivals/opponents.table';
import { TABLES } from '../stakes.table';
import { Pledges } from './pledges';
import { pendingRansom, ransomOffer } from './ransom';
import './final.css';

const HEADS: Readonly<Record<string, string>> = {
  oppBroke: '赢光对席 · 提前收官',
  bothBroke: '筹码见底 · 提前收官',
  allIn: '最后一搏 · 就此收场',
};

const SEALS = { win: '落袋为安', loss: '此局留鉴', tie: '账目两清' };

function titleOf({ profit, abandoned }: DuelResult): string {
  if (profit >= 10_000_000_000) return '满载而归';
  if (profit > 0) return '赢得漂亮';
  if (profit < 0) return abandoned ? '收锋归去' : '金散宝仍在';
  return '平局收官';
}

/** Page of a finished match: the profit of each hand, items won back and items lost. */
export function renderFinal(result: DuelResult): Page {
  const { practice, profit, history, hands, endReason, hotBonus, heirloom } = result;
  const outcome: Outcome = profit > 0 ? 'win' : profit < 0 ? 'loss' : 'tie';
  const waiting = pendingRansom(result);
  const offer = ransomOffer(result.oppId);
  const avatar = OPPS.find(({ id }) => id === result.oppId)?.avatar;
  const early = {
    oppBroke: ['对席筹码见底', '你把他桌上的筹码赢光了，对方已无力再跟'],
    bothBroke: ['双方筹码见底', '两边都没筹码再开新局'],
  }[endReason as string];
  return {
    name: 'final',
    label: practice ? '练习结算' : '暗局收官',
    body: (
      <>
        <header>
          <section class="d-over">
            <Photo src={avatar} name={result.opp} />
            <div>
              <p>
                {result.opp} · {TABLES[result.table]?.name}
              </p>
              <h2>
                {result.abandoned ? '提前离席 · 当场结清' : (HEADS[endReason ?? ''] ?? '一席暗局 · 就此落定')}
              </h2>
            </div>
          </section>
          {early && (
            <aside class="d-news">
              <div>
                <strong>{early[0]}</strong>
                {early[1]}——本场提前收官，{hands} 局战果当场结清。
              </div>
            </aside>
          )}
        </header>
        <ResultStage
          outcome={outcome}
          title={titleOf(result)}
          net={profit}
          kicker={`${practice ? '练习' : '本场'}净收益 · ${hands} 局战果`}
          note={`已含场务费 ${money(result.entryFee)} · 各局礼金已计入`}
          seal={SEALS[outcome]}
        />
        <section class="sheet d-book">
          <div class="d-lines">
            <h3 class="ledger-head">
              {endReason ? '本场账本' : '五局账本'}
              <small>净收益</small>
            </h3>
            {history.map(({ hand, theme, net }) => (
              <p key={hand}>
                {hand + 1} · {theme}
                <b class={net < 0 ? 'bad' : 'good'}>{signed(net)}</b>
              </p>
            ))}
            {!hands && <p>尚未交锋 · 已结束本场</p>}
          </div>
          {hands > 0 && <Counts result={result} />}
        </section>
        <Pledges result={result} />
        {heirloom && (
          <>
            <h3 class="d-cap">
              三胜让宝<small>传家易主</small>
            </h3>
            <section class="sheet lucky d-home d-heir">
              <Casket src={heirloom.img} />
              <div>
                {result.opp} 让出传家宝<h4>{heirloom.name}</h4>
                {heirloom.desc}
              </div>
            </section>
          </>
        )}
        {hotBonus > 0 && (
          <p class="d-say">
            其中「来路不明」的货已出手，加成 <b>+{money(hotBonus)}</b> 计入今回收益
          </p>
        )}
        <p class="d-end">
          {practice
            ? '练习结束 · 现金与原物未变'
            : `${result.seized.length ? '被扣的宝可当场赎回，也可留着下次赢回来' : '六件宝完璧归匣'} · 余额 ${money(result.refund)} 已退回`}
        </p>
      </>
    ),
    foot: (
      <div class="btn-row">
        {waiting.length ? (
          <>
            <Button kind="brass" big onClick={() => buyAllBack(result.oppId)}>
              <span>
                全部赎回
                <br />
                <small>
                  {offer.ids.length ? `${offer.ids.length} 件 · ${money(offer.sum)}` : '现钱不足'}
                </small>
              </span>
            </Button>
            <Button kind="lacquer" big onClick={toLobby}>
              带着遗憾回大厅
            </Button>
          </>
        ) : (
          <Button kind="primary" big onClick={toLobby}>
            <span class="sign">收好宝匣，回大厅</span>
          </Button>
        )}
      </div>
    ),
  };
}

function Counts({ result: { history, hands } }: { result: DuelResult }) {
  const count = (fits: (winner: number) => boolean): number =>
    history.filter(({ winner }) => fits(winner)).length;
  const won = count((winner) => winner === 0);
  const best = history.reduce((top, hand) => (hand.net > top.net ? hand : top));
  return (
    <div class="d-counts">
      <span>
        <b>{won}</b>胜
      </span>
      <span>
        <b>{count((winner) => winner === 1)}</b>负
      </span>
      <span>
        <b>{count((winner) => winner < 0)}</b>和
      </span>
      <span>
        <b>{Math.round((won / hands) * 100)}%</b>胜率
      </span>
      <p class="phrases">
        最高单局 · 第 {best.hand + 1} 局「{best.theme}」<b>+{money(Math.max(0, best.net))}</b>
      </p>
    </div>
  );
}
