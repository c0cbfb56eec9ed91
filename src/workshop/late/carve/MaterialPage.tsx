// The page of jade found in a stone: its value, and the crafts to choose from.

import { fmtMoney } from '../../../core/money';
import { isRealWorld } from '../../../money/realworld';
import { Button } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { changed } from '../../../record/changed';
import type { WorkshopMaterial, WorkshopState, WorkshopStone } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { canUndo, recutLeft } from '../cut/revive';
import { MultiCutButtons, multiCutNote } from '../cut/trying';
import { desk, tap } from '../desk';
import { NameField } from '../NameField';
import { StoneTop } from '../StoneTop';
import { askSale } from '../selling';
import type { View } from '../view';
import { askReroll } from '../watching';
import { askCraft, flawsOf } from './carving';
import { craftFee } from './craft';
import { FORM_DRAWINGS } from './forms.table';
import './MaterialPage.css';

export function materialView(record: WorkshopState, s: WorkshopStone, material: WorkshopMaterial): View {
  const { crafts, kinds, grades, nameMax } = RUVE_CONFIG;
  if ((crafts[desk.craft]?.minSize ?? Infinity) > material.size) desk.craft = -1;
  const form = crafts[desk.craft];
  const left = recutLeft(record, s.id);
  const { gradeMul = 1, size } = material;
  return {
    main: (
      <>
        <StoneTop record={record} s={s} />
        <section class="sheet leaf jade-card">
          <p>
            玉料种水<b>{kinds[material.kind]}</b>
          </p>
          <p>
            颜色 / 净度
            <b>
              {material.colorName} / {material.purity}
            </b>
          </p>
          <p>
            底绺<b>{flawsOf(material)}</b>
          </p>
          <p>
            玉料估值<b class="good">{fmtMoney(material.value)}</b>
          </p>
          {gradeMul >= 1.2 && (
            <p class="bad whole">
              原石品级
              <b>
                {grades[material.fromGrade] ?? '凡石'} · 料价 ×{gradeMul.toFixed(2)}
              </b>
            </p>
          )}
        </section>
        <section class="sheet leaf">
          <h3>
            择器成玉<small>先选器型，制作后揭晓成品</small>
          </h3>
          <div class="forms">
            {crafts.map(({ id, name, minSize }, type) => {
              const small = size < minSize;
              return (
                <button
                  type="button"
                  key={id}
                  class={type === desk.craft ? 'on' : undefined}
                  aria-pressed={type === desk.craft}
                  disabled={small}
                  onClick={tap(() => chooseForm(type))}
                >
                  <svg viewBox="0 0 100 100" aria-hidden="true">
                    <path d={FORM_DRAWINGS[id]} />
                  </svg>
                  <b>{name}</b>
                  {small ? `体量需 ${minSize}` : `工费 ${fmtMoney(craftFee(s, type))}`}
                </button>
              );
            })}
          </div>
          <NameField
            key={s.id}
            id="dsJewelName"
            label="首饰名称"
            hint={`为即将诞生的作品命名（可选，最多 ${nameMax} 字）`}
            value={s.draftName ?? ''}
            onText={(text) => {
              s.draftName = text;
            }}
          />
          <p class="hint-line">
            {form
              ? `${[form.name, kinds[material.kind], material.colorName].join(' · ')}，制作后展示专属成品图。`
              : '选择一款器型，匠人将按种水与色泽配玉成器。'}
          </p>
        </section>
      </>
    ),
    foot: (
      <>
        <Button kind="lacquer" onClick={tap(askSale)}>
          出售玉料
        </Button>
        {!isRealWorld() && canUndo(left) && (
          <Button kind="lacquer" onClick={tap(askReroll)}>
            重切这一刀
          </Button>
        )}
        <MultiCutButtons s={s} />
        <Button kind="primary" disabled={!form} onClick={tap(askCraft)}>
          {form ? `制作${form.name} · 入藏` : '请先选择器型'}
        </Button>
      </>
    ),
    note: isRealWorld()
      ? '切割不可撤销 · 出售回笼资金，或成器后用于藏馆、巡展和斗宝。'
      : `可用体量 ${size} / 100${
          !canUndo(left)
            ? ''
            : left
              ? ` · 不满意可重切（看广告；再看 ${left} 次解锁本石无限重切）`
              : ' · 重切已解锁本石（不再看广告）'
        }${multiCutNote(s)}`,
  };
}

function chooseForm(type: number): void {
  desk.craft = type;
  SFX.click();
  changed();
}
