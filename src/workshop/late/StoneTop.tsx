import { fmtMoney } from '../../core/money';
import { Button } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { changed } from '../../record/changed';
import type { WorkshopState, WorkshopStone } from '../fields';
import { showPickPage } from './buy/stall';
import { JADE_COLORS } from './carve/colors.table';
import { FORM_DRAWINGS } from './carve/forms.table';
import { RUVE_CONFIG } from './config.table';
import { DropDown } from './DropDown';
import { cancel, desk, showSheet, tap } from './desk';
import { NameField } from './NameField';
import { normalizeName } from './names';
import { stoneShown } from './pictures';
import { Stage, Tags } from './Stage';
import { HELD_ST, total } from './stone';

/** The list of the player's stones, also failed and `hidden` ones, and a button to the page where stones are bought. */
function Head({ record, s }: { record: WorkshopState; s: WorkshopStone }) {
  const stones = record.stones.filter(({ status }) => HELD_ST.includes(status));
  return (
    <>
      在养原石
      <DropDown
        dark
        id="dsStone"
        label="选择在养原石"
        text={captionOf(s)}
        value={s.id}
        entries={() => stones.map((one) => ({ value: one.id, text: captionOf(one) }))}
        onPick={(id) => {
          record.active = id;
          desk.feedback = '';
        }}
      />
      <Button kind="lacquer" onClick={tap(pickAnother)}>
        另挑一块
      </Button>
    </>
  );
}

function captionOf({ name, origin, status, grade }: WorkshopStone): string {
  const states = { failed: '切垮待处理', material: '已出玉料', hidden: '石包玉' } as Record<string, string>;
  return [name, origin, states[status] ?? RUVE_CONFIG.grades[grade]].join(' · ');
}

/** Goes to the page where stones are bought. */
export function pickAnother(): void {
  desk.choice = 0;
  showPickPage();
  SFX.click();
  changed();
}

/** How deep the torch shines into a stone, up to 1. Rounded, so that not every nourishing step redraws the bench. */
export const torchDepth = (s: WorkshopStone): number =>
  Math.min(1, 0.16 + Math.round((21 * total(s)) / s.potential) / 25);

/** Colour of the light from a cut stone; that of clear jade while its jade is `hidden`. */
const shineOf = ({ status, material }: WorkshopStone): string | undefined =>
  material ? JADE_COLORS[material.color]?.shine : status === 'hidden' ? JADE_COLORS[0].shine : undefined;

/** The top of every stone's page. */
export function StoneTop({ record, s }: { record: WorkshopState; s: WorkshopStone }) {
  const shown = stoneShown(s);
  const raw = s.status === 'raw';
  return (
    <Stage
      shown={shown}
      depth={raw ? torchDepth(s) : 0}
      shine={shineOf(s)}
      top={<Head record={record} s={s} />}
      mark={desk.craft >= 0 ? FORM_DRAWINGS[RUVE_CONFIG.crafts[desk.craft]?.id ?? ''] : undefined}
    >
      <div>
        <h2>
          {s.name}
          <button type="button" onClick={tap(() => rename(s))}>
            命名
          </button>
        </h2>
        {s.origin} · 购入 {fmtMoney(s.cost)} · {s.revived ? `已重切 ${s.revives || 1} 次` : '未重切'}
      </div>
      <Tags shown={shown} tag={`${RUVE_CONFIG.grades[s.grade] ?? ''} · +${Math.floor(total(s) / 10)}`} />
    </Stage>
  );
}

function rename(s: WorkshopStone): void {
  const keep = () => {
    const field = document.getElementById('dsName') as HTMLInputElement | null;
    s.name = normalizeName(field?.value ?? '') || '未名玉胎';
    SFX.seal();
    desk.sheet = null;
    changed();
  };
  showSheet(
    '为原石命名',
    <NameField
      id="dsName"
      label={`原石名称（最多 ${RUVE_CONFIG.nameMax} 字）`}
      value={s.name}
      first
      onEnter={tap(keep)}
    />,
    <>
      <Button onClick={cancel}>取消</Button>
      <Button kind="primary" onClick={tap(keep)}>
        落款
      </Button>
    </>,
  );
}
