import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { isRealWorld } from '../../money/realworld';
import { showOverlay } from '../../page/overlay';
import { Button, Icon, InTurn, Panel } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { game } from '../../record/state';
import { CRIT_GRACE } from '../cash-health';
import { debtCapOf, rwLoanCfg } from '../loan-terms';
import { RecoveryHint } from '../RecoveryHint';
import {
  closeRescue,
  emergencyLoan,
  friendRescue,
  hasFriend,
  laborPay,
  laborWork,
  pawnable,
  pawnItem,
  pawnPrice,
  rwLaborWork,
} from './rescue';
import { RW_LABOR_JOBS } from './rescue.table';
import { StreetFolk } from './StreetFolk';
import './rescue.css';

/** Opens the rescue dialog; the player can take one of its options. */
export function showRescue(): void {
  showOverlay('rescueOverlay', () => <Rescue />);
  SFX.page();
}

function Rescue() {
  return (
    <Panel
      title="江湖救急"
      foot={
        <Button big wide onClick={closeRescue}>
          先经营，我再想想
        </Button>
      }
    >
      <div id="rescueBody" class="rescue">
        <InTurn first={2}>
          <Grace />
          <PawnTicket />
          <FriendSlip />
          {isRealWorld() ? (
            <OddJobs />
          ) : (
            <Slip
              icon="🧰"
              title="街头帮工"
              text="出门跑腿打杂，当周结现，不挑本钱。"
              gain={`+ ${fmtMoney(laborPay(game()))} · 即时到手`}
              onTake={laborWork}
            />
          )}
          <LoanSlip />
          {isRealWorld() && <StreetFolk />}
          <p class="tip">救急只是缓手，真正翻身还得靠经营：多待客、出货回血、尽早还清欠款。</p>
        </InTurn>
      </div>
    </Panel>
  );
}

function Grace() {
  const left = Math.max(0, game().grace);
  const week = Math.min(CRIT_GRACE - left + 1, CRIT_GRACE);
  return (
    <header>
      <h3>资金链告急 · 翻盘窗口</h3>
      <p>
        这是第 {week} / {CRIT_GRACE} 周宽限。撑过去就不致关张——<b>宽限还剩 {left} 周</b>，选一条路翻盘：
      </p>
      <div class="grace" aria-hidden="true">
        {Array.from({ length: CRIT_GRACE }, (_, i) => (
          <i key={i} class={i < left ? 'lit' : undefined}>
            <Icon name="lantern" />
          </i>
        ))}
      </div>
      <p>
        <RecoveryHint />
      </p>
    </header>
  );
}

interface SlipProps {
  /** An emoji, drawn by the game's own font. */
  icon: string;
  title: string;
  text: ComponentChildren;
  /** What it brings, or why it isn't available. */
  gain: string;
  /** Missing while it isn't available. */
  onTake?: () => void;
}

/** One option of the rescue dialog, as a slip of paper. */
const Slip = ({ icon, title, text, gain, onTake }: SlipProps) => (
  <button type="button" class="slip" disabled={!onTake} onClick={onTake}>
    <i>{icon}</i>
    <span>
      <b>{title}</b>
      <small>{text}</small>
      <em>{gain}</em>
    </span>
  </button>
);

function PawnTicket() {
  const goods = pawnable(game());
  if (!goods.length) return null;
  return (
    <section class="slip">
      <i>🎟</i>
      <span>
        <b>当铺急当</b>
        <small>当掉库里真品换现钱（当铺杀价，仅出真价一半）。</small>
        {goods.map((item) => (
          <Button key={item.id} wide refuses={item.locked} onClick={() => pawnItem(item.id)}>
            <span class="cut">当掉「{item.name}」</span> <b class="good">+{fmtMoney(pawnPrice(item))}</b>
          </Button>
        ))}
      </span>
    </section>
  );
}

function FriendSlip() {
  const title = '熟人救急';
  const known = hasFriend(game());
  if (known && game().rescueFriendUsed < 1) {
    return (
      <Slip
        icon="🤝"
        title={title}
        text="开口向信得过的朋友拆借，免息垫付。"
        gain="+ ¥800 · 限 1 次"
        onTake={friendRescue}
      />
    );
  }
  return known ? (
    <Slip icon="🤝" title={title} text="这份人情已用在刀刃上，暂不能再借。" gain="已用过（¥800 免息）" />
  ) : (
    <Slip icon="🤝" title={title} text="还没结交可托付的朋友，平时多攒人情吧。" gain="暂无可托付的熟人" />
  );
}

function OddJobs() {
  const { day, rwLaborDay } = game();
  const done = rwLaborDay === day;
  return (
    <section>
      <h4 class="ledger-head">🧰 老街零活{done && ' · 本周已做'}</h4>
      <p class="tip">三条路都是辛苦钱，一周只做得了一次</p>
      {RW_LABOR_JOBS.map(({ ic, name, pay, desc, rep, clue, minDay = 0 }, i) => {
        const locked = day < minDay;
        const more = [rep && `声望 +${rep}`, clue && '或有机缘', done ? '本周已做' : '每周一次'];
        return (
          <Slip
            key={name}
            icon={ic}
            title={name}
            text={locked ? `第 ${minDay} 周后才听说有这条路子` : desc}
            gain={[`+ ${fmtMoney(pay)}`, ...more.filter(Boolean)].join(' · ')}
            onTake={locked || done ? undefined : () => rwLaborWork(i)}
          />
        );
      })}
    </section>
  );
}

function LoanSlip() {
  const title = '钱庄救命贷';
  const cap = fmtMoney(debtCapOf());
  const { unit, min } = rwLoanCfg();
  const room = debtCapOf() - game().debt;
  if (room < min) {
    return (
      <Slip icon="🏦" title={title} text="欠款已顶到上限，钱庄不肯再借了。" gain={`欠款已达上限 ${cap}`} />
    );
  }
  const amount = fmtMoney(Math.min(unit, room));
  return (
    <Slip
      icon="🏦"
      title={title}
      text={`向钱庄借一笔应急，计入欠款、按周息归还。${isRealWorld() ? `可借上限 ${cap}，随声望与口碑增长。` : ''}`}
      gain={`+ ${amount} · 欠款 +${amount}`}
      onTake={emergencyLoan}
    />
  );
}
