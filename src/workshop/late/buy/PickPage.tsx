import { fmtMoney } from '../../../core/money';
import type { StoneOrigin, StoneTier, TierKey } from '../../../items/catalogue/rough-stones.table';
import { KXAdsExtra } from '../../../page/ads';
import { Button, InTurn } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { toast } from '../../../page/toast';
import { changed, settled } from '../../../record/changed';
import type { WorkshopOffer, WorkshopState } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { DropDown } from '../DropDown';
import { desk, tap } from '../desk';
import { model } from '../model';
import { offerArt, offerShown } from '../pictures';
import { Stage, Tags } from '../Stage';
import { focusHeldStone, HELD_ST, heldCount } from '../stone';
import type { View } from '../view';
import { buy, cashGate, gate, tierOf, tierPrice } from './offers';
import { SOURCE_DATA } from './source.table';
import { showPickPage } from './stall';
import './PickPage.css';

const NUMBERS = ['壹号原石', '贰号原石', '叁号原石'] as const;

/** The page where stones are bought. */
export function pickView(record: WorkshopState): View {
  const { venue } = record;
  const slots = record.offers[venue] ?? [];
  const offer = slots[desk.choice];
  const origin = SOURCE_DATA.STONE_ORIGINS.find(({ key }) => key === venue);
  const tier = tierOf(desk.tierKey);
  const locked = record.rep < tier.minRep;
  const held = heldCount(record);
  const most = RUVE_CONFIG.maxHeldStones;
  const entry = gate(record, venue);
  const shown = offer ? offerShown(offer, venue) : undefined;
  const open = RUVE_CONFIG.venues.filter(({ key }) => gate(record, key).ok).length;
  return {
    main: (
      <>
        <Stage
          shown={shown}
          top={
            <>
              选择场口
              <VenueList record={record} />
              {record.stones.some(({ status }) => HELD_ST.includes(status)) && (
                <Button kind="lacquer" onClick={tap(returnToStone)}>
                  回到原石
                </Button>
              )}
            </>
          }
        >
          {shown ? (
            <>
              <div>
                <h2>
                  {origin?.name} · {tier.name}
                </h2>
                {tier.key === 'rough' ? plainDesc(origin) : tier.desc}
              </div>
              <Tags shown={shown} tag="盲挑成缘" />
            </>
          ) : (
            <p class="sold-out">本批已售完，下一批原石待启。</p>
          )}
        </Stage>
        <InTurn first={1}>
          <div class="offers">
            {slots.map((slot, place) => (
              <OfferButton key={NUMBERS[place]} slot={slot} place={place} venue={venue} tier={tier} />
            ))}
          </div>
          <section class="sheet leaf">
            <h3>料型 · 相玉</h3>
            <div class="tiers">
              {SOURCE_DATA.STONE_TIERS.map((one) => {
                const shut = record.rep < one.minRep;
                return (
                  <button
                    type="button"
                    key={one.key}
                    class={one === tier ? 'on' : undefined}
                    disabled={shut || !offer}
                    onClick={tap(() => chooseTier(one.key))}
                  >
                    <b>{one.name}</b>
                    {shut
                      ? `声望 ${one.minRep}`
                      : [`×${one.costMul}`, offer && fmtMoney(tierPrice(offer, one))]
                          .filter(Boolean)
                          .join(' · ')}
                  </button>
                );
              })}
            </div>
          </section>
          <section class="sheet leaf advice">
            <h3>先择璞石，再慢慢温养</h3>
            <p class="small">
              {origin?.name} · {entry.need ? `进场需银两 ${fmtMoney(entry.need)}` : '无银两门槛'} · 在养{' '}
              {held} / {most}
            </p>
            <p>购入后揭晓等级与潜力，可直接转售或切石。</p>
            <p>前期花钱细养，后期取古董灵韵润石。</p>
            <p>
              <b>原石不会保证出货，养成也可能一刀切垮。</b>
            </p>
            <p>手上同时最多持 {most} 块原石，卖出或处理掉旧的才腾得出位置。</p>
          </section>
          <Pity record={record} />
          {KXAdsExtra.gambleExtra && (
            <p class="ledge">
              次数
              <Button kind="lacquer" onClick={tap(watchExtraStoneVideo)}>
                📺 看广告 · 本周购石 +1 次
              </Button>
            </p>
          )}
        </InTurn>
      </>
    ),
    foot:
      held >= most ? (
        <Button kind="primary" big disabled>
          {`在养已满 ${held} / ${most}`}
        </Button>
      ) : offer ? (
        <Button kind="primary" big disabled={locked} onClick={tap(buyStone)}>
          {`购入${tier.name} · ${fmtMoney(tierPrice(offer, tier))}`}
        </Button>
      ) : (
        <Button kind="primary" big onClick={tap(restock)}>
          开启下一批
        </Button>
      ),
    note: `银两 ${fmtMoney(record.cash)} · 可进场口 ${open} / ${RUVE_CONFIG.venues.length} · 在养 ${held} / ${most} 块${
      entry.ok ? '' : ` · ${entry.reason}`
    }`,
  };
}

/** A venue's description without its entry condition, which the player has met. */
const plainDesc = (origin?: StoneOrigin): string => origin?.desc.replace(/需声望.*进场。/, '') ?? '';

function VenueList({ record }: { record: WorkshopState }) {
  const entries = () =>
    SOURCE_DATA.STONE_ORIGINS.map(({ key, name, minRep }) => {
      const { ok } = gate(record, key);
      const why = record.rep < minRep ? `声望需 ${minRep}` : `需银两 ${fmtMoney(cashGate(key))}`;
      return { value: key, text: ok ? name : `${name} · ${why}`, disabled: !ok };
    });
  return (
    <DropDown
      dark
      id="dsVenue"
      label="选择场口"
      text={SOURCE_DATA.STONE_ORIGINS.find(({ key }) => key === record.venue)?.name ?? '— 选择场口 —'}
      value={record.venue}
      entries={entries}
      onPick={(venue) => {
        record.venue = venue;
        desk.choice = 0;
        showPickPage();
      }}
    />
  );
}

interface OfferProps {
  slot: WorkshopOffer | null;
  place: number;
  venue: string;
  tier: StoneTier;
}

const OfferButton = ({ slot, place, venue, tier }: OfferProps) =>
  slot ? (
    <button
      type="button"
      class={`on-sale${place === desk.choice ? ' on' : ''}`}
      aria-pressed={place === desk.choice}
      onClick={tap(() => choose(place))}
    >
      <span class={`small-stone pose${slot.visual % 3}`}>
        <img
          src={offerArt(venue)}
          alt=""
          onError={(event) => {
            event.currentTarget.hidden = true;
          }}
        />
      </span>
      <b>{NUMBERS[place]}</b>
      <em>{fmtMoney(tierPrice(slot, tier))}</em>
      {slot.look}
    </button>
  ) : (
    <button type="button" class="on-sale gone" disabled>
      <b>已结缘</b>
      本批已售出
    </button>
  );

function Pity({ record }: { record: WorkshopState }) {
  const needed = RUVE_CONFIG.pityXuanqiong;
  const count = Math.max(0, record.pityXQ ?? 0);
  const next = count + 1 >= needed;
  return (
    <p class={next ? 'ledge next' : 'ledge'}>
      玄穹保底
      <i>
        <i style={{ width: `${(count / needed) * 100}%` }} />
      </i>
      {count} / {needed}
      {next && ' · 下一块必出玄穹'}
    </p>
  );
}

function choose(place: number): void {
  desk.choice = place;
  SFX.stonePick();
  changed();
}

function chooseTier(key: TierKey): void {
  desk.tierKey = key;
  SFX.click();
  changed();
}

const CLUES = [
  '全凭手气一刀。',
  '掌眼师傅已看过皮壳，线索见下方。',
  '开窗所见只是采样，窗内未必代表全石。',
  '全明料：色种底裂尽在眼前，切垮风险最低。',
] as const;

function buyStone(): void {
  const record = model();
  const { grade, potential, reveal = 0 } = buy(record, record.venue, desk.choice, desk.tierKey);
  SFX.stonePick();
  desk.pane = 'stone';
  desk.feedback = `购入${RUVE_CONFIG.grades[grade]}，潜力 ${potential}。${CLUES[reveal] ?? CLUES[0]}`;
  settled();
}

function restock(): void {
  const record = model();
  delete record.offers[record.venue];
  desk.choice = 0;
  showPickPage();
  SFX.stoneWipe();
  changed();
}

function returnToStone(): void {
  focusHeldStone(model());
  // The last feedback may be about another stone.
  Object.assign(desk, { pane: 'stone', feedback: '' });
  SFX.click();
  changed();
}

function watchExtraStoneVideo(): void {
  try {
    KXAdsExtra.gambleExtra?.();
  } catch (error) {
    console.error('[点石成金]', error);
    toast('广告暂时不可用');
  }
}
