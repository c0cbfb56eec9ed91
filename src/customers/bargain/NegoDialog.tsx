import { useLayoutEffect, useRef, useState } from 'preact/hooks';
import { fmtMoney } from '../../core/money';
import type { IconName } from '../../page/icons.table';
import { Button, ButtonRow, Icon, NumberPad, Panel, Photo, PriceTag, Toned } from '../../page/parts';
import { game } from '../../record/state';
import type { Customer, NegoSession } from '../customer';
import { customerEvidenceV183 } from './evidence';
import { canPlayConditionMove } from './haggle';
import { offer } from './offer-entry';
import { Estimate, PurchaseForecast } from './PurchaseForecast';
import { visiblePrice } from './prices';
import { customerInitNegoV183 } from './session';
import type { Move } from './voices';
import './nego-dialog.css';

interface DialogProps {
  customer: Customer;
  onMove: (move: Move) => void;
  onClose: () => void;
}

/** The bargaining dialog. The number pad in it is drawn separately, on every key press. */
export function NegoDialog({ customer, onMove, onClose }: DialogProps) {
  const { name, portrait, tell, heavyGuest, item } = customer;
  const damage = item.damage261;
  const price = visiblePrice(customer);
  return (
    <Panel title="🤝 议价 · 成交" onClose={onClose}>
      <div id="negoModalBody">
        <div class="nego-head">
          <Photo src={portrait || 'assets/cust_normal.webp'} name={name} />
          <div class="grow">
            <h3>{name}</h3>
            {tell && <p class={opening(tell)}>{tell}</p>}
          </div>
          <PriceTag label="客人要价" amount={price} dear={price > game().cash} />
          <Estimate customer={customer} />
        </div>
        {/* Remounted for each seller, and after the hidden pre-render, in which text overflow can't be measured. */}
        <Talk key={customer} story={customer.story} history={customerInitNegoV183(customer).history} />
        {damage && !damage.treated && (
          <p class="tip">
            <Toned tone="bad">⚠ 器物有伤：{damage.name}</Toned>（收下后可送「古董修复」处理）
          </p>
        )}
        {heavyGuest && (
          <p class="tip">
            🏺 这件是难得一见的<b>重器</b>，卖家眼界高、价码也高 —— 手头紧就先掌掌眼，攒够了再来谈。
          </p>
        )}
        <Moves customer={customer} onMove={onMove} />
        <PurchaseForecast {...customer} />
        <div id="offerPad" />
        <p class="tip phrases nego-tip">看清鉴定再下手；商谈状态不是保真承诺。成交后揭晓真实价值。</p>
        <Button wide onClick={onClose}>
          暂时收起商谈
        </Button>
      </div>
    </Panel>
  );
}

/** CSS class for a text that starts with a bracket, which hangs into the margin. */
const opening = (text: string): string | undefined => (/^[「（]/.test(text) ? 'quote' : undefined);

/**
 * The conversation so far. The latest lines are always fully visible. Earlier ones are collapsed into one line above
 * them, until the player expands it; the next line spoken collapses it again.
 */
function Talk({ story = '', history }: Pick<NegoSession, 'history'> & Pick<Customer, 'story'>) {
  const box = useRef<HTMLDivElement>(null);
  const [folded, fold] = useState(false);
  const [openedAt, open] = useState<object>();
  const last = history[history.length - 1];
  const opened = !!last && openedAt === last;
  // Text that doesn't fit wraps into a further column, which makes the box wider.
  useLayoutEffect(() => {
    if (box.current && box.current.scrollWidth > 1.5 * box.current.clientWidth) fold(true);
  }, [last]);
  return (
    <div class={opened ? 'nego-talk open' : 'nego-talk'}>
      {folded && (
        <button type="button" aria-expanded={opened} onClick={() => open(opened ? undefined : last)}>
          <span>{opened ? '收起' : story || history[0]?.text}</span>
          <Icon name="chev" size="inline" />
        </button>
      )}
      <div ref={box}>
        {history
          .filter(isLineVisible)
          .map(({ speaker, text }, i) => (
            <p key={i} class={speaker === '客人' ? 'quote' : speaker === '你' ? 'mine' : 'aside'}>
              {speaker === '客人' ? `「${text}」` : speaker === '你' ? text : stripAmount(text)}
            </p>
          ))
          .reverse()}
        {story && <p class={['story', opening(story)].filter(Boolean).join(' ')}>{story}</p>}
      </div>
    </div>
  );
}

/** Whether to show a line. Price drops after a move are hidden: the price on the price tag may not have changed. */
const isLineVisible = ({ speaker, text }: NegoSession['history'][number]): boolean =>
  speaker !== '让利' || !text.includes(' → ');

/** Cuts the amount off a note. */
const stripAmount = (note: string): string => note.replace(/[，：][^，：]*¥.*$/, '。');

const MOVES: readonly (readonly [move: Move, label: string, icon: IconName])[] = [
  ['cash', '当场现结', 'note'],
  ['evidence', '鉴定依据', 'tool'],
  ['rapport', '谈交情', 'cup'],
];

/** The three condition moves, of which the player may use one. */
function Moves({ customer, onMove }: Pick<DialogProps, 'customer' | 'onMove'>) {
  const session = customerInitNegoV183(customer);
  const open = canPlayConditionMove(customer, session);
  const proof = customerEvidenceV183(customer).length > 0;
  return (
    <fieldset class="nego-moves" aria-label="商谈方式">
      <ButtonRow>
        {MOVES.map(([move, label, icon]) => (
          <Button
            key={move}
            icon={session.actionUsed === move ? undefined : icon}
            disabled={!open || (move === 'evidence' && !proof)}
            onClick={() => onMove(move)}
          >
            <span>
              <b>{label}</b>
              {session.actionUsed === move && ' · 已选'}
            </span>
          </Button>
        ))}
      </ButtonRow>
    </fieldset>
  );
}

interface OfferPadProps {
  onKey: (key: string) => void;
  onOffer: () => void;
  onAccept: () => void;
  onReject: () => void;
}

/** The number pad with the offer typed so far. */
export function OfferPad({ onKey, onOffer, onAccept, onReject }: OfferPadProps) {
  const { cash } = game();
  const sum = Number(offer.text);
  return (
    <NumberPad
      id="offerInput"
      value={offer.text}
      onKey={onKey}
      label="你的报价（元）"
      placeholder="你的报价（元）"
      hint={<span id="offerHint">{sum > 0 && <Sum sum={sum} short={sum > cash} />}</span>}
      note={<span id="negoCashLine">现银 {fmtMoney(cash)}</span>}
      refuse={{ text: '送客', title: '不买了，直接送客（等同操作条上的「送客」）', onClick: onReject }}
    >
      <Button kind="primary" onClick={onOffer}>
        报价
      </Button>
      <Button onClick={onAccept}>接受要价</Button>
    </NumberPad>
  );
}

const Sum = ({ sum, short }: { sum: number; short: boolean }) =>
  short ? <span class="short">{`${fmtMoney(sum)}\u3000·\u3000现银不够`}</span> : <b>{fmtMoney(sum)}</b>;
