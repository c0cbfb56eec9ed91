import { fmtMoney, fmtRange } from '../../core/money';
import { debtCapOf } from '../../economy/loan-terms';
import { storageCount, storageFee } from '../../economy/running-costs';
import { weeklyOperatingCosts316 } from '../../economy/weekly-costs';
import { withOneNetWorth } from '../../items/price/net-worth';
import { itemSellPrice } from '../../items/price/sell-price';
import type { IconName } from '../../page/icons.table';
import { Button, ButtonRow, NumberPad, Panel, Photo, PriceTag, Toned } from '../../page/parts';
import { game } from '../../record/state';
import type { Customer, NegoSession } from '../customer';
import { customerEvidenceV183 } from './evidence';
import { mayMove, warningOf } from './haggle';
import { hasOnePrice } from './mechanisms';
import { offer } from './offer-entry';
import { visiblePrice } from './prices';
import { customerInitNegoV183 } from './session';
import type { Move } from './voices';
import './nego-dialog.css';

interface DialogProps {
  customer: Customer;
  onMove: (move: Move) => void;
  onClose: () => void;
}

/** The bargain with the seller at the counter. The number pad in it is drawn by itself, at every key. */
export function NegoDialog({ customer, onMove, onClose }: DialogProps) {
  const { name, portrait, tell, ask, heavyGuest, item } = customer;
  const damage = item.damage261;
  const price = visiblePrice(customer);
  const dear = price > game().cash;
  return (
    <Panel title="🤝 议价 · 成交" onClose={onClose}>
      <div id="negoModalBody">
        <div class="nego-head">
          <Photo src={portrait || 'assets/cust_normal.webp'} name={name} />
          <div class="grow">
            <h3>{name}</h3>
            {tell && <p class={opening(tell)}>{tell}</p>}
          </div>
          <PriceTag label="客人要价" amount={price} was={ask} dear={dear} />
          <Estimate {...customer} />
        </div>
        <Talk story={customer.story} history={customerInitNegoV183(customer).history} />
        {damage && !damage.treated && (
          <p class="tip">
            <Toned tone="bad">⚠ 器物有伤：{damage.name}</Toned>（收下后可送「古董修复」处理）
          </p>
        )}
        {heavyGuest && dear && (
          <p class="tip">
            🏺 这件是难得一见的<b>重器</b>，卖家眼界高、价码也高 —— 手头紧就先掌掌眼，攒够了再来谈。
          </p>
        )}
        <Moves customer={customer} onMove={onMove} />
        <Funding {...customer} />
        <div id="offerPad" />
        <p class="tip phrases nego-tip">看清鉴定再下手；商谈状态不是保真承诺。成交后揭晓真实价值。</p>
        <Button wide onClick={onClose}>
          暂时收起商谈
        </Button>
      </div>
    </Panel>
  );
}

/** How a text begins: a bracket hangs out into the margin. */
const opening = (text: string): string | undefined => (/^[「（]/.test(text) ? 'quote' : undefined);

/** What has been said since he came in, the newest in sight and the rest a swipe away. */
const Talk = ({ story, history }: Pick<NegoSession, 'history'> & Pick<Customer, 'story'>) => (
  <div class="nego-talk">
    <div>
      {story && <p class={['story', opening(story)].filter(Boolean).join(' ')}>{story}</p>}
      {history.map(({ speaker, text }, i) => (
        <p key={i} class={speaker === '客人' ? 'quote' : speaker === '你' ? 'mine' : 'aside'}>
          {speaker === '客人' ? `「${text}」` : briefly(text)}
        </p>
      ))}
    </div>
  </div>
);

/** A price that a move brought down is always noted in the same sentence: of that only the sums are shown. */
const briefly = (note: string): string => note.replace(/^客人紧绷.*(要价.*)（.*/, '$1');

const MOVES: readonly (readonly [move: Move, label: string, icon: IconName])[] = [
  ['cash', '当场现结', 'note'],
  ['evidence', '鉴定依据', 'tool'],
  ['rapport', '谈交情', 'cup'],
];

/** The three conditions, of which the player may put one. */
function Moves({ customer, onMove }: Pick<DialogProps, 'customer' | 'onMove'>) {
  const session = customerInitNegoV183(customer);
  const open = mayMove(customer, session);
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

/** The range that the player expects the object to sell for, once he has judged it. */
function estimateOf({ selfVerdict }: Customer): readonly [low: number, high: number] | null {
  const { estLow = NaN, estHigh = NaN } = selfVerdict ?? {};
  return estLow >= 0 && estHigh >= estLow && Number.isFinite(estHigh) ? [estLow, estHigh] : null;
}

function Estimate(customer: Customer) {
  const range = estimateOf(customer);
  return (
    <section class="nego-estimate" aria-label="鉴定预估价">
      你的鉴定预估价
      {range ? <b>{fmtRange(...range)}</b> : <span>尚未自行鉴定</span>}
    </section>
  );
}

/** Whether what lies in the warehouse would bring this sum today. */
const stockFetches = (sum: number): boolean =>
  withOneNetWorth(() => {
    let left = sum;
    return game().inv.some((item) => {
      if (item.known && !item.locked) left -= itemSellPrice(item).price;
      return left <= 0;
    });
  });

/** What the purchase would leave in the purse, and what it should bring. */
function Funding(customer: Customer) {
  const price = visiblePrice(customer);
  const reserve = 4 * weeklyOperatingCosts316({ reserve: true }).total;
  const range = estimateOf(customer);
  const gains = range && { least: range[0] - price, most: range[1] - price };
  const missing = price - game().cash;
  // Nobody is sent for money for a piece that he takes to be worth less.
  const worthIt = missing > 0 && (!gains || gains.most > 0) && !customer.heavyGuest;
  const help =
    (worthIt && stockFetches(missing) && '去「仓库」出货') ||
    (worthIt && debtCapOf() - game().debt >= missing && '去「经营」账房借');
  const warning = warningOf(customer);
  const storage = storageFee(storageCount() + 1) - storageFee();
  return (
    <p class="tip">
      {warning && (
        <>
          <Toned tone="bad">{warning}</Toned>
          <br />
        </>
      )}
      {hasOnePrice(customer.arch) && (
        <>
          这位卖家明示一口价，接受或放弃即可。
          <br />
        </>
      )}
      按当前要价收货后现银 <Signed sum={game().cash - price} /> · 四周经营预留参考 {fmtMoney(reserve)}
      （按当前规模常态费用，含仓储、养护、工资与利息）
      {help && (
        <>
          <br />
          还差 {fmtMoney(missing)}：先还价，不够{help}，客人等着。
        </>
      )}
      {storage > 0 && (
        <>
          <br />
          再收一件，每周<Toned tone="bad">多付仓储 {fmtMoney(storage)}</Toned>。
        </>
      )}
      {gains && (
        <>
          <br />
          按你的鉴定，出货差额约 <Signed sum={gains.least} />
          {gains.most !== gains.least && (
            <>
              {' '}
              ～ <Signed sum={gains.most} />
            </>
          )}
          （未扣经营费用，判断可能有误）。
        </>
      )}
    </p>
  );
}

/** A sum in red ink when it is below zero. */
const Signed = ({ sum }: { sum: number }) => (
  <Toned tone={sum < 0 ? 'bad' : undefined}>{fmtMoney(sum)}</Toned>
);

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
