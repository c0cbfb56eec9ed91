import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { withCachedNetWorth } from '../../items/price/net-worth';
import { itemSellPrice } from '../../items/price/sell-price';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, Casket, Growing, Panel } from '../../page/parts';
import { toast } from '../../page/toast';
import { game } from '../../record/state';
import { displayItem } from '../display';
import { galleryThroneItem, setGalleryThrone } from './throne';

/** Lets the player choose an item for a free slot or the centrepiece's seat. `onDone` runs after a choice. */
export function showHallDeploy(onDone: () => void, target?: 'throne'): void {
  const { inv, gallery } = game();
  const stock = inv.filter(({ known, authentic }) => known && authentic);
  const seated = galleryThroneItem();
  const shown = target ? gallery.items.filter((item) => item !== seated) : [];
  if (!stock.length && !shown.length) {
    toast(target ? '还没有别的真品可晋为镇馆之宝（仓库与馆内都算上）' : '仓库里尚无真品可入藏，先去鉴宝');
    return;
  }
  const priced = withCachedNetWorth(() =>
    [...shown, ...stock].map((item) => ({ item, price: itemSellPrice(item).price })),
  );
  if (target) priced.sort((a, b) => b.price - a.price);
  const picker = () => (
    <Panel
      title={target ? '镇馆之宝 · 选一件真品晋为首席' : '布展 · 选一件真品入藏'}
      foot={
        <Button wide onClick={closeHallDeploy}>
          取消
        </Button>
      }
    >
      <Growing list={priced} first={20} step={14}>
        {({ item, price }) => (
          <Candidate
            key={item.id}
            item={item}
            price={price}
            shown={shown.includes(item)}
            onPick={() => {
              hallDeployPick(item.id, target);
              onDone();
            }}
          />
        )}
      </Growing>
    </Panel>
  );
  showOverlay('hallDeployMask', picker, closeHallDeploy);
}

interface CandidateProps {
  item: Item;
  price: number;
  shown: boolean;
  onPick: () => void;
}

const Candidate = ({ item, price, shown, onPick }: CandidateProps) => (
  <button type="button" class="deploy-row" onClick={onPick}>
    <Casket src={itemImg(item)} icon="museum" small />
    <b class="cut">
      {item.name || '未名'}
      {shown && <small>（已陈列）</small>}
    </b>
    <span>{fmtMoney(price)}</span>
  </button>
);

function hallDeployPick(id: string, target?: 'throne'): void {
  closeHallDeploy();
  if (target) setGalleryThrone(id);
  else displayItem(id);
}

const closeHallDeploy = (): void => hideOverlay('hallDeployMask');
