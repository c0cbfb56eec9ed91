import { fmtPercent } from '../../../core/figures';
import { fmtMoney } from '../../../core/money';
import { Button } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { changed, settled } from '../../../record/changed';
import { state } from '../../../record/state';
import type { CraftMode } from '../../fields';
import { SOURCE_DATA } from '../buy/source.table';
import { RUVE_CONFIG } from '../config.table';
import { crowdPick, crowdTitle } from '../cut/crowd';
import { showOnlookerSheet } from '../cut/street';
import { cancel, desk, hideSheet, showSheet, tap } from '../desk';
import { model } from '../model';
import { stone } from '../stone';
import { carve, craftDimRange, craftPriceRange } from './carve';
import { craftAdjustedValue, craftFee } from './craft';

const flawName = (list: readonly { name: string }[], place: number, none: string): string =>
  list[place]?.name ?? none;

/** Names of a material's ground and cracks. */
export const flawsOf = ({ base, crack }: { base: number; crack: number }): string =>
  `${flawName(SOURCE_DATA.JADE_BASES, base, '底净')} · ${flawName(SOURCE_DATA.JADE_CRACKS, crack, '无裂')}`;

/** The range of the piece's final price, with an explanation. */
function Range({ value, materialValue }: { value: number; materialValue: number }) {
  const { down, up } = craftDimRange();
  const { low, high, floor } = craftPriceRange(value, materialValue);
  return (
    <p class="small">
      成器价 = 基础价 × 八维品相（本档 −{fmtPercent(down)} ~ +{fmtPercent(up)}，成器那一刻按成品八维落定）⇒
      实收约{' '}
      <b class="sum">
        {fmtMoney(low)} ~ {fmtMoney(high)}
      </b>
      {floor > 0 && `；八维再差也有成器保底（不低于直接卖料的 ${fmtMoney(floor)}）`}。
      <br />
      想把八维抬上去：先用八维全绿的古董「引韵」，成器时按品相逐维改善成品。
    </p>
  );
}

/** Asks for confirmation before carving, with the fee and the price. */
export function askCraft(): void {
  SFX.click();
  const s = stone(model());
  const type = desk.craft;
  if (!s?.material || !RUVE_CONFIG.crafts[type]) return;
  const { material } = s;
  const flawed = material.base > 0 || material.crack > 0;
  const way = (mode: CraftMode) => ({
    fee: <b class="sum">{fmtMoney(craftFee(s, type, mode))}</b>,
    value: <b class="sum">{fmtMoney(craftAdjustedValue(s, type, mode))}</b>,
  });
  const plain = way('plain');
  const avoid = way('avoid');
  const follow = way('follow');
  showSheet(
    '匠心琢玉 · 下刀之前',
    <>
      {flawed ? (
        <>
          <p>这块料带 {flawsOf(material)}——成器之前，先定琢法：</p>
          <p>
            · 避癖琢：工费 {avoid.fee}，匠人避开棉绺，基础价 {avoid.value}。
            <br />· 俏色巧雕：工费 {follow.fee}，癖处做成花样，基础价 {follow.value}。
          </p>
        </>
      ) : (
        <p>
          工费 {plain.fee}，成品基础价 {plain.value}。这块料干净，放心下刀。
        </p>
      )}
      <Range value={craftAdjustedValue(s, type)} materialValue={material.value} />
    </>,
    <>
      <Button onClick={cancel}>再想想</Button>
      {flawed ? (
        <>
          <Button kind="primary" onClick={tap(() => craftActual('avoid'))}>
            避癖琢
          </Button>
          <Button kind="primary" onClick={tap(() => craftActual('follow'))}>
            俏色巧雕
          </Button>
        </>
      ) : (
        <Button kind="primary" onClick={tap(() => craftActual('plain'))}>
          确认成器
        </Button>
      )}
    </>,
  );
}

/** Carves the piece. The fee is charged only once its picture has loaded. */
async function craftActual(mode: CraftMode): Promise<void> {
  const record = model();
  const owner = state;
  showSheet('匠心琢玉', <p>正在依种水与色泽配玉成器……</p>, <Button disabled>请稍候</Button>);
  desk.busy = true;
  try {
    desk.finished = await carve(record, desk.craft, { mode });
  } catch (error) {
    if (state !== owner) return;
    desk.busy = false;
    hideSheet();
    throw error;
  } finally {
    if (state === owner) desk.busy = false;
  }
  Object.assign(desk, { pane: 'finished', sheet: null, craft: -1 });
  settled();
  SFX.seal();
  SFX.success();
  showCraftResult();
}

function showCraftResult(): void {
  const { finished } = desk;
  const line = crowdPick(model(), 'craft');
  if (!finished || !line) return;
  const { name, where, value } = finished;
  showOnlookerSheet(
    crowdTitle('craft'),
    line,
    <>
      「{name}」成器入{where === 'hall' ? '藏馆' : '仓库'}，估值 <b class="good">{fmtMoney(value)}</b>。
    </>,
  );
  changed();
}
