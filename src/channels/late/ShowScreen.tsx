import { itemBusyElsewhere } from '../../items/busy';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { draw } from '../../page/draw';
import { Button, Casket, EmptyNote, Growing } from '../../page/parts';
import { viewChanged } from '../../record/changed';
import { game } from '../../record/state';
import { SHOW_TIERS, type ShowTier } from '../show.table';
import { availableTiers, canAppearOnShow, pickShowTier, showBanned, showCooldown } from './show';
import { openShow } from './show-appearance';
import './show.css';

/** Draws the television programmes, and the items that may go on stage. */
export function renderShow(): void {
  const { inv, showBuff } = game();
  const tier = pickShowTier(game().showTierSel);
  const pieces = inv.filter((item) => canAppearOnShow(item) && !itemBusyElsewhere(item.id, true));
  draw(
    'showBody',
    <>
      <section class="sheet show-rules">
        <h2>📺 鉴宝节目</h2>
        <p class="show-state">
          <Status />
          {showBuff > 0 && <b class="golden">黄金档加成 ×{showBuff}</b>}
        </p>
        <p>
          每月（四周）可带一件未鉴定的藏品上台，由栏目专家当场断真假。真品当场收购，栏目越大倍率越高；赝品当众敲碎。伪造品也能一试，露馅便封杀半月，落个「台上现眼」。你自己或机构鉴定过的物件不能参加。专家也会走眼：鉴定
          6 级以上，或你验过的物件，可据理力争。来路不明之物，当心镜头前被人盘问。
        </p>
      </section>
      <div class="bar">
        <h2>选择栏目</h2>：
      </div>
      <div class="show-shelf">
        {SHOW_TIERS.map((row) => (
          <Channel key={row.key} tier={row} on={row === tier} />
        ))}
      </div>
      <Pieces pieces={pieces} tier={tier} />
    </>,
  );
}

function Status() {
  const banned = showBanned();
  const wait = showCooldown();
  if (banned) return <b class="closed">被节目封杀中（剩 {banned} 周）</b>;
  return wait ? <b class="closed">距下次可上节目：{wait} 周</b> : <b>本月可上节目</b>;
}

/** Selects a programme. */
function selectShowTier(key: string): void {
  game().showTierSel = key;
  viewChanged();
}

/** A programme, drawn as a television set on the shelf; the selected one is switched on. */
function Channel({ tier: { key, name, base, rep }, on }: { tier: ShowTier; on: boolean }) {
  const open = availableTiers().some((tier) => tier.key === key);
  const [station, title] = name.split('《');
  return (
    <button
      type="button"
      class={on ? 'show-channel menu-item on' : 'show-channel menu-item'}
      aria-pressed={on}
      disabled={!open}
      onClick={() => selectShowTier(key)}
    >
      <span>
        {station}
        <b>《{title}</b>
        回收×{base}
        {!open && <small>（声望{rep}）</small>}
      </span>
    </button>
  );
}

function Pieces({ pieces, tier }: { pieces: Item[]; tier: ShowTier }) {
  if (!game().inv.length) return <EmptyNote icon="show">仓库空空，没有可带的藏品。先去收货吧。</EmptyNote>;
  if (!pieces.length) {
    return (
      <EmptyNote icon="show">
        仓库里没有可登台的藏品——节目只收<b>未鉴定</b>
        的物件，已鉴定的物件（无论真假）都不能参加。先去收货，或新到的物件别急着鉴定。
      </EmptyNote>
    );
  }
  const closed = showBanned() > 0 || showCooldown() > 0;
  return (
    <>
      <div class="bar">
        <h2>选择带哪件上台</h2>（{pieces.length} 件可登台）：
      </div>
      <Growing list={pieces} first={8} step={16}>
        {(item, place) => (
          <section key={item.id} class="sheet show-piece">
            <Casket src={itemImg(item)} small />
            <div class="grow">
              <h3 class="cut">{item.name}</h3>
              <p>
                {item.cat}
                {item.forged ? '（伪造品）' : '（未鉴定）'}
              </p>
            </div>
            <Button
              kind={place || closed ? 'paper' : 'primary'}
              disabled={closed}
              onClick={() => openShow(item.id, tier.key)}
            >
              {closed ? '本月已上过' : '带此物上台'}
            </Button>
          </section>
        )}
      </Growing>
    </>
  );
}
