import { fmtMoney } from '../../core/money';
import { isRareItem } from '../../items/catalogue/exclusive';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { rareConfirmText } from '../../items/rare-confirm';
import { findInWarehouse } from '../../items/stock';
import { appConfirm } from '../../page/confirm';
import { feedbackModal } from '../../page/feedback';
import { hideOverlay } from '../../page/overlay';
import { Button, Casket, EmptyNote, Growing } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { changed, viewChanged } from '../../record/changed';
import { game } from '../../record/state';
import { Mates } from './Mates';
import { resumePrivateAuction, watch } from './PrivateTable';
import {
  getPrivAuctionCompanions,
  offerableItems,
  privateDoorRefusal,
  privateRefusal,
  startPrivateAuction,
} from './private';
import { closeRoom, PlaceCards, room } from './private-parts';
import { PRIV_TERMS } from './private-terms';

/** Opens the choice of an item. If the player can't enter, says why and returns false. */
export function enter(): boolean {
  const why = privateDoorRefusal();
  if (why) {
    hideOverlay('consignOverlay');
    feedbackModal('私密竞拍', why);
    return false;
  }
  const stock = offerableItems();
  const open = stock.find(({ shut }) => !shut);
  const comp = getPrivAuctionCompanions().some(({ id }) => id === room.comp) ? room.comp : null;
  Object.assign(room, { page: 'entry', stock, item: open?.item ?? null, comp });
  return true;
}

function readTerms(): void {
  game().privAuction.seen = true;
  changed();
  if (game().privAuction.active) resumePrivateAuction();
  else enter();
}

/** Starts a private auction of an item, once the player has confirmed the deposit. */
export function initPrivateAuction(itemId: string): void {
  const item = findInWarehouse(itemId);
  const refusal = item && privateRefusal(item);
  if (!item || refusal) {
    if (refusal) toast(refusal);
    return;
  }
  const terms = `保证金 ${fmtMoney(PRIV_TERMS.PRIV_AUC_FEE)}，成交流拍都不退。关门开拍？`;
  appConfirm(
    isRareItem(item) ? rareConfirmText(item, '卖出', terms) : `带「${item.name}」进去。\n\n${terms}`,
    () => {
      const late = findInWarehouse(itemId) === item ? privateRefusal(item) : '东西不在库里了';
      if (late) {
        toast(late);
        return;
      }
      const raises = startPrivateAuction(item, room.comp);
      Object.assign(room, { page: 'table', item, said: '' });
      watch(raises);
    },
    undefined,
    { yes: '关门开拍', no: '再想想' },
  );
}

/** The terms, shown on the first visit. */
export function Terms() {
  const fee = fmtMoney(PRIV_TERMS.PRIV_AUC_FEE);
  return (
    <div class="room-paper">
      <h2>这屋里的规矩</h2>
      <p>一周开一场，一场只上一件。东西得验明了，铺子里能卖到 {fmtMoney(PRIV_TERMS.PRIV_AUC_MIN_VAL)}。</p>
      <p>进门交保证金 {fee}，成交流拍都不退。</p>
      <p>买主四位，坐得下三位。各人只看两样，对了路子，出手就大。</p>
      <p>
        没人加价了，你还能开三回口。有时候再涨一截，有时候把领先的说走；身边带着人，话好接些。什么时候落槌，你定。
      </p>
      <Button kind="primary" big wide onClick={readTerms}>
        明白了
      </Button>
    </div>
  );
}

/** The choice of an item and a companion. */
export function Entry() {
  const { stock, item, comp } = room;
  if (!stock.length) {
    return (
      <div class="room-paper">
        <EmptyNote>
          仓库里没有够格的东西。要验明的真品或伪造品，能卖到 {fmtMoney(PRIV_TERMS.PRIV_AUC_MIN_VAL)}。
        </EmptyNote>
        <Button wide onClick={closeRoom}>
          回去
        </Button>
      </div>
    );
  }
  return (
    <>
      <PlaceCards />
      <h2 class="room-ask at-pieces">带哪一件进去</h2>
      <div class="piece-strip">
        <Growing list={[...stock]} first={6} step={8}>
          {({ item: one, price, shut }) => (
            <button
              type="button"
              key={one.id}
              class={one === item ? 'on' : shut ? 'shut' : undefined}
              title={one.name}
              aria-pressed={one === item}
              onClick={() => choose(one)}
            >
              <Casket src={itemImg(one)} small />
              {fmtMoney(price)}
            </button>
          )}
        </Growing>
      </div>
      <Mates
        people={getPrivAuctionCompanions()}
        chosen={comp}
        onPick={(id) => {
          room.comp = id;
          viewChanged();
        }}
      />
      <div class="room-foot">
        <Button kind="primary" big disabled={!item} onClick={() => item && initPrivateAuction(item.id)}>
          <span class="sign">入场</span>
          <small>保证金 {fmtMoney(PRIV_TERMS.PRIV_AUC_FEE)}</small>
        </Button>
      </div>
    </>
  );
}

function choose(item: Item): void {
  const refusal = privateRefusal(item);
  if (refusal) {
    toast(refusal);
    return;
  }
  room.item = item;
  SFX.click();
  viewChanged();
}
