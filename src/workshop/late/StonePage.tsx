import { fmtMoney } from '../../core/money';
import { isRealWorld } from '../../money/realworld';
import { Button } from '../../page/parts';
import type { WorkshopState, WorkshopStone } from '../fields';
import { materialView } from './carve/MaterialPage';
import { probabilities } from './cut/cut';
import { askCut } from './cut/cutting';
import { Clue, Odds } from './cut/Odds';
import { failedView, hiddenView, realFailedView } from './cut/SplitPage';
import { LastMultiCutButton } from './cut/trying';
import { desk, tap } from './desk';
import { Cultivation } from './nourish/Cultivation';
import { RenderOnChange } from './nourish/RenderOnChange';
import { stoneShown } from './pictures';
import { StoneTop, torchDepth } from './StoneTop';
import { askSale } from './selling';
import { luckOf, total } from './stone';
import type { View } from './view';

/** The page of a stone, by its status. */
export function stoneView(record: WorkshopState, s: WorkshopStone): View {
  const { status, material } = s;
  if (status === 'raw') return rawView(record, s);
  if (status === 'hidden') return hiddenView(record, s);
  if (status === 'material' && material) return materialView(record, s, material);
  return isRealWorld() ? realFailedView(record, s) : failedView(record, s);
}

/** `as` for `RenderOnChange`: everything that the top of the page depends on. */
const stoneTopRenderKey = ({ stones }: WorkshopState, s: WorkshopStone): string =>
  [
    ...[s.id, s.name, s.revives, stoneShown(s).key, torchDepth(s), Math.floor(total(s) / 10)],
    ...[desk.held, desk.scene, desk.menu, stones.length],
  ].join();

const rawView = (record: WorkshopState, s: WorkshopStone): View => ({
  main: (
    <>
      <RenderOnChange as={stoneTopRenderKey(record, s)}>
        {() => <StoneTop record={record} s={s} />}
      </RenderOnChange>
      <Clue s={s} />
      <RenderOnChange as={[...probabilities(s), luckOf(record)].join()}>
        {() => <Odds s={s} record={record} />}
      </RenderOnChange>
      <Cultivation s={s} record={record} />
      <p class="status" role="status">
        {desk.feedback || '点按一次温养，长按连续温养，松手即停。'}
      </p>
    </>
  ),
  foot: (
    <>
      <Button kind="lacquer" onClick={tap(askSale)}>
        转售原石
      </Button>
      {!isRealWorld() && <LastMultiCutButton s={s} />}
      <Button kind="primary" big onClick={tap(askCut)}>
        一刀切
      </Button>
    </>
  ),
  note: `本石投入 ${fmtMoney(s.spent)} · 古董灵韵价值 ${fmtMoney(s.absorbed)}`,
});
