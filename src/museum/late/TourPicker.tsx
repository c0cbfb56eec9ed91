import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import { allGreen } from '../../items/condition';
import type { Item } from '../../items/item';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, ButtonRow, Card, Casket, EmptyNote, Growing, Panel } from '../../page/parts';
import { game } from '../../record/state';
import { tourFreshnessMul } from '../tour-heat';
import { MAX_TOUR_ITEMS, tourCandidates, tourConfirmPick } from './tour-desk';

/** Opens the list of items that can join the tour. */
export function tourPickItem(): void {
  const { tourSetup: desk } = game();
  if (!desk || desk.items.length >= MAX_TOUR_ITEMS) return;
  showOverlay('tourPickerOverlay', () => <Picker />, closeTourPicker);
}

export const closeTourPicker = (): void => hideOverlay('tourPickerOverlay');

function pickIt(id: string): void {
  if (tourConfirmPick(id)) closeTourPicker();
}

function Picker() {
  const items = tourCandidates();
  return (
    <Panel
      title="📦 挑选参展藏品"
      foot={
        <Button wide onClick={closeTourPicker}>
          返回策展
        </Button>
      }
    >
      <p class="tip">
        仅可选已鉴定为真的藏品。选定后会暂时从仓库移入展台，巡展收官后自动归还并获得镀金加成。
      </p>
      {!items.length && (
        <EmptyNote icon="crate">
          仓库中暂时没有可参展的真品。
          <br />
          请先在仓库完成鉴定，确认真品后再回到巡展策展。
        </EmptyNote>
      )}
      <Growing list={items} first={12} step={14}>
        {(item) => <Candidate key={item.id} item={item} />}
      </Growing>
    </Panel>
  );
}

function Candidate({ item }: { item: Item }) {
  const { id, name, cat, era, trueValue, tourCount, tourGilded } = item;
  return (
    <Card
      picture={
        <Casket src={itemImg(item)} small>
          {tourGilded && <span class="gilded">🏅</span>}
        </Casket>
      }
      title={
        <>
          {allGreen(item) ? <span class="ribbon">✦ {name}</span> : name}
          {tourGilded && ' 🏅已巡展'}
        </>
      }
    >
      <p>
        {cat || '杂项'} · {era || '年代待考'} · 估值 {fmtMoney(trueValue)}
      </p>
      <p class="dim">
        {tourCount
          ? `已参展 ${tourCount} 次（这一件的热度降至 ${Math.round(tourFreshnessMul([item]) * 100)}%）`
          : '首次参展（热度拉满）'}
      </p>
      <ButtonRow>
        <Button onClick={() => pickIt(id)}>选定</Button>
      </ButtonRow>
    </Card>
  );
}
