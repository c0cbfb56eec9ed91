// Views of the events between two rooms: curio, pact, trader, encounter.
import { fmtMoney } from '../../../core/money';
import { Button } from '../../../page/parts';
import type { RogueRun, ShopGood } from '../../fields';
import type { TombDef } from '../../tombs.table';
import { MAX_CREW, MAX_CURIOS, propCap } from '../caps';
import { act } from '../desk';
import { footer, head, type View } from '../frame';
import { Choice } from '../parts';
import { CREW } from '../prepare/crew.table';
import { PROPS } from '../rings/supplies.table';
import { itemDef, kindLabel, PN } from '../rows';
import { type CurioDef, QNAME } from './curios.table';
import { leaveEncounter, optionFee, takeEncOpt } from './encounter';
import { replaceItem, skipPact, skipPick, takeItem, takePact } from './picks';
import { buyGoods, leaveShop, refreshFee, refreshShop } from './trader';
import './view-between.css';

export const rgTakeItem = act(takeItem);
export const rgReplace = act(replaceItem);
export const rgSkipPick = act(skipPick);
export const rgTakePact = act(takePact);
export const rgSkipPact = act(skipPact);
export const rgBuy = act(buyGoods);
export const rgRefreshShop = act(refreshShop);
export const rgLeaveShop = act(leaveShop);
export const rgTakeEncOpt = act(takeEncOpt);
export const rgLeaveEnc = act(leaveEncounter);

const Place = ({ picture, kicker, title, glyph }: PlaceProps) => (
  <div class="rg-tale" style={{ backgroundImage: `url(assets/tombs/met_${picture}.jpg)` }}>
    <small>
      {glyph && <span class="chop">{glyph}</span>}
      {kicker}
    </small>
    <h2>{title}</h2>
  </div>
);

interface PlaceProps {
  /** Name of the background image, without its prefix. */
  picture: string;
  kicker: string;
  title: string;
  glyph?: string;
}

/** The choice of one curio among three, or of the one to give up for a new one. */
export function viewPick(run: RogueRun, t: TombDef): View {
  const full = run.waitReplace;
  const kind = (row: Partial<CurioDef>) => `${row.q ? `${QNAME[row.q]} · ` : ''}${kindLabel(row)}`;
  return {
    name: 'pick',
    head: head(run, t),
    scene: <Place picture="pick" kicker="墓中拾遗" title={full ? '行囊有数，取舍有道' : '三物择一'} />,
    body: (
      <>
        <p class="rg-told sheet">
          {full ? (
            <>
              得到「{itemDef(run.replaceWith?.id ?? '').name}」，选择要替换的奇物。
              <br />
              <b>{itemDef(run.replaceWith?.id ?? '').desc}</b>
            </>
          ) : (
            <>
              挑一件改变后面墓室的走法。<b>永久</b>件持续到本局结束；<b>限次</b>件按标注次数用完即止；
              <b>触发</b>件满足条件才生效一次。
            </>
          )}
        </p>
        {full
          ? run.items.map(({ id, chargeLeft }, place) => (
              <Choice
                key={id}
                of={itemDef(id)}
                kicker={chargeLeft === undefined ? undefined : `余 ${chargeLeft} 次`}
                onPick={() => rgReplace(place)}
              >
                换下这件
              </Choice>
            ))
          : run.pickOpts?.map((row) => (
              <Choice key={row.id} of={row} onPick={() => rgTakeItem(row.id)}>
                {kind(row)}
              </Choice>
            ))}
        <Button kind="lacquer" wide onClick={rgSkipPick}>
          {run.returnPhase ? '放弃新奇物' : '放弃本次奇物，灯火 +10'}
        </Button>
      </>
    ),
    foot: footer(run, '请选择上方奇物'),
  };
}

/** The offer of a curio that comes with a drawback for the rest of the run. */
export function viewPact(run: RogueRun, t: TombDef): View {
  const offer = run.pactOffer;
  return {
    name: 'pact',
    head: head(run, t),
    scene: <Place picture="pact" kicker="墓中遗契" title="先按手印" />,
    body: offer && (
      <>
        <div class="rg-deal sheet">
          <p>
            <small>你得到 · {kindLabel(offer.item)}</small>
            <b>{offer.item.name}</b>
            <span class="good">{offer.item.desc}</span>
          </p>
          <p>
            <small>你应下 · 到出墓为止</small>
            <b>{offer.pact.name}</b>
            <span class="bad">{offer.pact.desc}</span>
          </p>
        </div>
        <Button kind="lacquer" wide onClick={rgSkipPact}>
          不按，原样放回
        </Button>
      </>
    ),
    foot: footer(run, '按下手印 · 取物', rgTakePact),
  };
}

const KIND = { crew: '人', item: '物', prop: '囊' } as const;

function goodOf({ kind, id }: ShopGood) {
  if (kind === 'item') return itemDef(id);
  const row = (kind === 'crew' ? CREW : PROPS).find((one) => one.id === id);
  return { name: row?.name ?? PN(id), desc: row?.desc ?? '' };
}

const Badge = ({ row }: { row?: Partial<CurioDef> }) => (
  <i class={`rg-badge ${row?.k ?? 'c'}`}>{row ? kindLabel(row) : '一次性'}</i>
);

/** The trader's goods. */
export const viewShop = (run: RogueRun, t: TombDef): View => ({
  name: 'shop',
  head: head(run, t),
  scene: <Place picture="shop" kicker="灯下交易" title="墓道行商" />,
  body: (
    <>
      <p class="rg-told sheet">钱在身外，灯在眼前。看准效果和空位再买。</p>
      {run.shop?.map((good, place) => {
        const row = goodOf(good);
        return (
          <Choice
            key={`${good.kind}${good.id}${place}`}
            of={row}
            glyph={KIND[good.kind]}
            badge={good.kind !== 'crew' && <Badge row={good.kind === 'item' ? row : undefined} />}
            disabled={!!good.bought}
            onPick={() => rgBuy(place)}
          >
            {good.bought ? '已购' : fmtMoney(good.price)}
          </Choice>
        );
      })}
      <p class="rg-hint">
        同行 {run.crew.length}/{MAX_CREW}　奇物 {run.items.length}/{MAX_CURIOS}　道具 {run.props.length}/
        {propCap(run)}
      </p>
      <Button kind="lacquer" wide onClick={rgRefreshShop}>
        换一批货 · {fmtMoney(refreshFee(run))}
      </Button>
    </>
  ),
  foot: footer(run, '交易完毕 · 前行', rgLeaveShop),
});

/** An encounter: its choices, then its outcome. */
export function viewEncounter(run: RogueRun, t: TombDef): View {
  const { encOffer: offer, encResult: result } = run;
  return {
    name: `enc${offer ? '' : ' told'}`,
    head: head(run, t),
    scene: (
      <Place
        picture={offer?.id ?? run.encSeen[run.encSeen.length - 1] ?? 'pick'}
        kicker="墓中异闻"
        title={offer?.name ?? result?.name ?? '尘埃落定'}
        glyph={offer?.icon}
      />
    ),
    body: (
      <>
        <p class="rg-told sheet">{offer?.text ?? '你的抉择，已随脚印永远留在了这座幽暗地宫之中。'}</p>
        {offer?.opts.map((option, place) => (
          <Choice
            key={option.label}
            of={{ name: option.label, desc: option.desc }}
            badge={!!option.cashMul && <i class="rg-badge">{fmtMoney(optionFee(run, option))}</i>}
            onPick={() => rgTakeEncOpt(place)}
          >
            选择
          </Choice>
        ))}
        {!offer && (
          <div class="rg-outcome sheet">
            <b>{result?.label ?? '继续前行'}</b>
            <p>{result?.msg.join(' · ') || '没有额外影响'}</p>
          </div>
        )}
      </>
    ),
    foot: offer ? footer(run, '请决定如何应对') : footer(run, '记下此事 · 前行', rgLeaveEnc),
  };
}
