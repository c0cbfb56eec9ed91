import { fmtMoney } from '../../core/money';
import { itemDbByName } from '../../items/catalogue/catalogue';
import { CAT_ART } from '../../items/catalogue/categories.table';
import { JADE_TITLE_MAP } from '../../items/catalogue/jade-grades.table';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Casket, EmptyNote, Panel } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { own } from '../../record/shape';
import { game } from '../../record/state';
import type { AuctionLogEntry } from '../fields';
import './yearbook.css';

const SHOWN = 30;

function closeYearbook(): void {
  hideOverlay('yearbookOverlay');
  SFX.close();
}

/** Opens the yearbook: the player's sales at auction, the dearest first. */
export const showYearbook = (): void => showOverlay('yearbookOverlay', () => <Yearbook />, closeYearbook);

function Yearbook() {
  const { auctionLog, titles } = game();
  const ranked = [...auctionLog].sort((a, b) => b.hammer - a.hammer);
  return (
    <Panel title="拍卖年鉴" onClose={closeYearbook} closeId="yearbookClose">
      <div class="yearbook">
        <p class="yearbook-cover">🏆 落槌之战 · 一眼尽览</p>
        {ranked[0] ? (
          <>
            <Totals log={ranked} />
            <BestSale {...ranked[0]} />
            {!!titles.length && (
              <p class="earned">
                称号
                {titles.map((title) => (
                  <b key={title}>{nameOf(title)}</b>
                ))}
              </p>
            )}
            {ranked.slice(0, SHOWN).map((sale, place) => (
              <Sale key={place} {...sale} place={place} />
            ))}
          </>
        ) : (
          <EmptyNote icon="scroll">
            还没有成交记录
            <br />
            把仓库里确属真品的尖货送拍，落槌后会自动入册。
          </EmptyNote>
        )}
      </div>
    </Panel>
  );
}

/** The name of a title; titles of the jade stall are stored by id. */
const nameOf = (title: string): string =>
  Object.values(JADE_TITLE_MAP).find(({ id }) => id === title)?.name ?? title;

const signed = (net: number): string => `${net >= 0 ? '+' : ''}${fmtMoney(net)}`;

const pictureOf = ({ name, cat }: AuctionLogEntry): string | undefined =>
  itemDbByName(name)?.art ?? own(CAT_ART, cat);

function Totals({ log }: { log: readonly AuctionLogEntry[] }) {
  const sum = (field: 'hammer' | 'net') => log.reduce((total, sale) => total + (Number(sale[field]) || 0), 0);
  const net = sum('net');
  return (
    <div class="figures">
      <div>
        上拍件数<b>{log.length}</b>
      </div>
      <div>
        槌价合计<b>{fmtMoney(sum('hammer'))}</b>
      </div>
      <div class={net < 0 ? 'down' : 'up'}>
        净入腰包<b>{fmtMoney(net)}</b>
      </div>
    </div>
  );
}

const BestSale = (sale: AuctionLogEntry) => (
  <section class="sheet lucky best-sale">
    <Casket src={pictureOf(sale)} />
    <div class="grow">
      <small>🥇 最高单笔成交</small>
      <h3>{sale.name}</h3>
      <b>{fmtMoney(sale.hammer)}</b>
      <p>
        {sale.venue} · 第{sale.day}周 · 净得 {signed(sale.net)}
      </p>
    </div>
  </section>
);

const MEDALS = ['🥇', '🥈', '🥉'];

const Sale = ({ place, ...sale }: AuctionLogEntry & { place: number }) => (
  <div class="past-sale">
    <i class={place < MEDALS.length ? `medal${place}` : undefined}>{MEDALS[place] ?? place + 1}</i>
    <Casket src={pictureOf(sale)} small />
    <span class="grow">
      <strong class="cut">{sale.name}</strong>
      {sale.venue} · 第{sale.day}周
    </span>
    <span class="takings">
      <b>{fmtMoney(sale.hammer)}</b>
      <span class={sale.net >= 0 ? 'good' : 'bad'}>净 {signed(sale.net)}</span>
    </span>
  </div>
);
