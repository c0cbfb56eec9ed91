import { consignPanelDark } from '../../channels/back-rooms';
import type { Item } from '../../items/item';
import { showOverlay } from '../../page/overlay';
import { Icon } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { game } from '../../record/state';
import { privAuctionTidy } from '../private-end';
import { Exhibit } from './Exhibit';
import { Entry, enter, Terms } from './PrivateEntry';
import { Ending, resumePrivateAuction, skipToLastRaise, Table } from './PrivateTable';
import { closeRoom, room, seats, standing } from './private-parts';
import './private.css';

/** Opens the private auction: its terms on the first visit, a running auction, or the choice of an item. */
export function openPrivateAuction(): void {
  privAuctionTidy();
  const { privAuction } = game();
  Object.assign(room, { raises: [], said: '', end: null });
  if (!privAuction.seen) room.page = 'terms';
  else if (privAuction.active) resumePrivateAuction();
  else if (!enter()) return;
  consignPanelDark(true);
  showOverlay('consignOverlay', () => <Room />);
  SFX.page();
}

function Room() {
  const { page, item } = room;
  return (
    <div class={`lamp-room on-${page}`} onClickCapture={skipToLastRaise}>
      <Scene item={item} />
      <header class="room-title">
        <h1>私密竞拍{item && page !== 'terms' && <small class="cut">{item.name}</small>}</h1>
        {page !== 'end' && (
          <button type="button" title="收起" onClick={closeRoom}>
            <Icon name="x" />
          </button>
        )}
      </header>
      {page === 'terms' && <Terms />}
      {page === 'entry' && <Entry />}
      {page === 'table' && <Table />}
      {page === 'end' && <Ending />}
    </div>
  );
}

const ROOM = 'assets/priv_auction_bg.jpg';

function Scene({ item }: { item: Item | null }) {
  const lead = room.page === 'table' || room.page === 'end' ? standing().lead : null;
  return (
    <div class="table-scene">
      <img src={ROOM} alt="" />
      {seats().map(({ row, out }, place) => (
        <span
          key={row.id}
          class={`sitter chair${place}${row.id === lead ? ' leads' : ''}${out ? ' gone' : ''}`}
        >
          <img src={row.img} alt="" />
        </span>
      ))}
      <img class="table-top" src={ROOM} alt="" />
      <i class="lamp-beam" />
      {item && (
        <span key={item.id} class="lamp-piece">
          <Exhibit item={item} />
        </span>
      )}
    </div>
  );
}
