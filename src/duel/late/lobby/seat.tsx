// Starts matches and buys items back, with the messages to the player.

import { isRealWorld } from '../../../money/realworld';
import { feedbackModal } from '../../../page/feedback';
import { settled } from '../../../record/changed';
import { save } from '../../../record/save';
import { game } from '../../../record/state';
import { dbGateNW, type GateRefusal } from '../../gate';
import { money } from '../../money';
import { notice, render, sheet, view } from '../desk';
import { ransomAll, ransomDo } from '../end/ransom';
import { tearOff } from '../motion';
import { Lines } from '../parts';
import { type DuelOpponent, OPPS } from '../rivals/opponents.table';
import { heldOf } from '../rivals/seating';
import { start } from './start';

/** Dialog that says what is missing to enter the duel. */
export function refuseGate({ nw, need }: GateRefusal): void {
  const gate = dbGateNW();
  const real = isRealWorld();
  feedbackModal(
    '门房不通报',
    <>
      <p>
        藏家私会不认生面孔。{real ? '入席需备齐藏品与周转资金，' : '桌上的筹码动辄百亿计，'}身家不足{' '}
        <b>{money(gate)}</b> 的，连门房那一关都过不去。
      </p>
      <p>
        {real && (
          <>
            正式局还需声望 50（当前 {game().rep}）；可先无损练习。
            <br />
          </>
        )}
        你眼下身家 <b>{money(nw)}</b>（门槛的 {Math.max(1, Math.round((nw / gate) * 100))}%），还差{' '}
        <b>{money(need)}</b>。
      </p>
      <p>把日子先过起来：收真品、抬声望、置下房产，身家到了自然有人递帖子。</p>
    </>,
    '知道了',
  );
}

/** Starts a match with the current selection. */
export function startMatch(practice: boolean): void {
  const match = start(practice, view);
  if ('refused' in match) {
    const { refused } = match;
    if (typeof refused === 'string') notice(refused);
    else if (refused) {
      refuseGate(refused);
      render();
    }
    return;
  }
  Object.assign(view, { page: 'run', notice: '' });
  // The shop under this overlay is redrawn when the player returns to it.
  render();
  if (practice) return;
  const { id, name, title } = OPPS[match.opp] as DuelOpponent;
  const kept = heldOf(id);
  if (kept.length) {
    sheet(
      '他还押着你的东西',
      <Lines
        text={`「${name}」手里还扣着你 ${kept.length} 件宝：${kept.map(({ card }) => card.name).join('、')}。\n\n赢下这一整场，东西一分钱不花、原样夺回。\n再输一次，它们还得留在他那儿——而且每局摊牌输掉，还会再添一件。`}
      />,
    );
  } else if (match.advisors.includes('ma')) {
    const { shown, bluffs } = match.memory;
    sheet(
      '马三递来消息',
      <Lines
        text={`「${name}」：${title}。\n与你交手公开摊牌 ${shown} 次，抓到你的赝品诈唬 ${bluffs} 次。\n他会记得你的公开打法；谨慎和大胆都不能一直重复。`}
      />,
    );
  }
}

/** Buys an item back. `stub` is the part of its slip to tear off, if it has one. */
export function buyBack(oppId: string, itemId: string, stub?: Element | null): void {
  const done = ransomDo(oppId, itemId);
  if (typeof done === 'string') notice(done);
  if (done !== true) return;
  // Redraw only when the stub's animation has ended.
  save();
  tearOff(stub, render);
  if (!stub) notice('已赎回 1 件');
}

/** Buys back as many items from an opponent as the cash allows. */
export function buyAllBack(oppId: string): void {
  const count = ransomAll(oppId);
  if (count) settled();
  render();
  notice(count ? `已赎回 ${count} 件` : '现钱不足，一件也没赎回来');
}
