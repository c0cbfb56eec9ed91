import type { ComponentChildren } from 'preact';
import { attempt } from '../core/attempt';
import { fmtMoney } from '../core/money';
import { goodTierCapOf, goodTierMinWorth, goodTierOf } from '../items/price/good-tiers';
import { GOOD_TIERS } from '../items/price/good-tiers.table';
import { netWorth } from '../items/price/net-worth';
import {
  MERIT_CAUGHT,
  MERIT_CHARITY_FIRST,
  MERIT_DONATE_MUSEUM,
  MERIT_SALE_FAKE,
  MERIT_SALE_WEEK_CAP,
} from '../items/price/reputation';
import { MERIT_MAX, meritOf } from '../items/price/standing';
import { partyCostOf } from '../money/realworld';
import { Button, InTurn } from '../page/parts';
import { ZoneCard } from '../page/ZoneCard';
import { game } from '../record/state';
import { AD_NEED_REP, AD_TIERS } from './advertising.table';
import { buyAd, buyEstate, donateGuild, guildCost, hostParty } from './fame';
import { ESTATES } from './residences.table';
import { reputationVisitorCap } from './week';
import './fame-zone.css';

/** Everything that makes the shop and its owner better known: advertising, guild, merit, parties and residence. */
export const FameZone = () => (
  <InTurn first={2}>
    <Advertising />
    <Guild />
    <Merit />
    <Party />
    <Residence />
  </InTurn>
);

function Advertising() {
  const { adTier, adToday = 0, rep } = game();
  const total = AD_TIERS.length;
  const next = AD_TIERS[adTier];
  const need = AD_NEED_REP[adTier] ?? 0;
  return (
    <ZoneCard icon="horn" title={next ? `广告投放 · 当前：${next.name}` : '广告投放'}>
      <Offer price={next?.price} done="已满级" onBuy={buyAd}>
        <p>
          {next
            ? `点此投放并自动升级下一档 · 本周客流 +${next.gain}（已铺 ${adTier}/${total}，累计 +${adToday}）`
            : `全渠道已铺开，累计客流 +${adToday}（${total}/${total}）`}
          {rep < need && (
            <b class="bad">
              {' '}
              需声望 {need}（当前 {rep}）
            </b>
          )}
        </p>
        <p class="tip">
          当前声望可支撑客流上限 <b>{reputationVisitorCap()}</b>（声望越高名气越大，客流随之放开）
        </p>
      </Offer>
    </ZoneCard>
  );
}

function Guild() {
  const { guild } = game();
  return (
    <ZoneCard icon="museum" title="捐建行会" tag={guild && '已捐建'}>
      <Offer price={guildCost()} taken={guild} onBuy={donateGuild}>
        <p>声望 +15，行内人人敬三分</p>
      </Offer>
    </ZoneCard>
  );
}

/** The shop's `merit`, and the tier of goods that it attracts. */
function Merit() {
  const tier = goodTierOf();
  return (
    <ZoneCard icon="talk" title="口碑" tag={`${meritOf(game())} / ${MERIT_MAX}`}>
      <p>
        交付悬赏委托 +1 · 真品出货 +1（每周上限 {MERIT_SALE_WEEK_CAP}）· 慈善 +{MERIT_CHARITY_FIRST} ·
        藏馆入藏 +{MERIT_DONATE_MUSEUM}；假货出货 −{-MERIT_SALE_FAKE} · 被查 −{-MERIT_CAUGHT}。
      </p>
      <p>
        当前可接触的好货档位 <b>{GOOD_TIERS[tier - 1]?.label ?? '尚未达标'}</b>
      </p>
      {tier > 0 && (
        <p>
          上门客人能带来的真货档位上限 <b>{fmtMoney(goodTierCapOf(tier))}</b>
          （品相 · 年代 · 传承还会再抬价）
        </p>
      )}
      <p class="tip">{goodTierAdvice(tier)}</p>
    </ZoneCard>
  );
}

/** What the player needs for the next tier of goods. */
function goodTierAdvice(tier: number): string {
  const record = game();
  const { rep } = record;
  const merit = meritOf(record);
  const means = attempt('身家', () => netWorth(record)) ?? 0;
  const worth = fmtMoney(means);
  const shut = GOOD_TIERS.find(
    (row) => rep >= row.rep && merit >= row.merit && means < goodTierMinWorth(row.tier),
  );
  if (shut)
    return `「${shut.label}」的声望 / 口碑已达标，但身价不够：需 ${fmtMoney(goodTierMinWorth(shut.tier))}（当前 ${worth}）—— 这一档的好货现在还拿不到，先把手里的买卖做大。`;
  const next = GOOD_TIERS[tier];
  if (!next) return '已是最高档，好货大门全开';
  const gate = fmtMoney(goodTierMinWorth(next.tier));
  return `下一档「${next.label}」需 声望 ${next.rep} · 口碑 ${next.merit} · 身价 ${gate}（当前 ${rep} / ${merit} / ${worth}）`;
}

function Party() {
  const { day, partyCollector, partyCollectorWeek, partyLastWeek } = game();
  const [status, taken] = partyCollector
    ? [`已约第 ${partyCollectorWeek || day + 1} 周登门；尚未接待则保留预约`, '已预约']
    : partyLastWeek === day
      ? ['本周已举办，下周可再办', '本周已举办']
      : ['每周限一次；下周来一位大藏家携藏登门', undefined];
  return (
    <ZoneCard icon="cup" title="办雅集">
      <Offer price={taken ? undefined : partyCostOf()} done={taken} onBuy={hostParty}>
        <p>{status}</p>
      </Offer>
    </ZoneCard>
  );
}

function Residence() {
  const { estate } = game();
  const next = ESTATES[estate];
  return (
    <ZoneCard icon="shop" title="宅邸" tag={ESTATES[estate - 1]?.name ?? '尚未置产'}>
      <Offer price={next?.cost} done="满级" onBuy={buyEstate}>
        <p>{next ? `下一档：${next.name}（声望+${next.rep}）` : '已是顶级宅邸'}</p>
      </Offer>
    </ZoneCard>
  );
}

interface OfferProps {
  /** Missing if there is nothing to buy. */
  price?: number;
  /** The button's text in that case. */
  done?: string;
  /** Already bought, and not available again. */
  taken?: boolean;
  onBuy: () => void;
  children: ComponentChildren;
}

/** An offer with its price. The button works without enough cash too: the purchase then says what is missing. */
const Offer = ({ price, done, taken, onBuy, children }: OfferProps) => (
  <div class="offer">
    <div class="grow">{children}</div>
    <Button
      kind="brass"
      dear={!taken && price !== undefined && price > game().cash}
      disabled={taken || price === undefined}
      onClick={onBuy}
    >
      {price === undefined ? done : fmtMoney(price)}
    </Button>
  </div>
);
