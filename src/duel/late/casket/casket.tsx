import { useMemo } from 'preact/hooks';
import type { Item } from '../../../items/item';
import { Button, Growing, Icon } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { game } from '../../../record/state';
import { money } from '../../money';
import { notice, render, sheet, view } from '../desk';
import { startMatch } from '../lobby/seat';
import { toLobby } from '../lobby/ways';
import { travel } from '../motion';
import { CardFace, CardPicture, Lines, type Page, ThemeStrip } from '../parts';
import { ADVISORS, available, entryFee, MOST_ADVISORS, portrait } from '../rivals/advisors';
import { themesNow } from '../rivals/seating';
import { TABLES } from '../stakes.table';
import { autoPick, cardOf, type PickerList, pickerList, pickRefusal, RARE_CATS } from './picker';
import { DB_REVEAL_PREP, deckValid, pickGuard } from './pieces';
import './casket.css';

/** Cards per page, four to a row. */
const PICK_PER = 12;

function toggle(id: string, card?: EventTarget | null): void {
  if (view.selected.includes(id)) {
    view.selected = view.selected.filter((other) => other !== id);
    SFX.click();
    render();
    return;
  }
  const refusal = pickRefusal(id, view.selected);
  if (refusal) sheet(refusal[0], <Lines text={refusal[1]} />);
  if (refusal !== undefined) return;
  const from = (card as Element | undefined)?.querySelector('.db-frame')?.getBoundingClientRect();
  view.selected = [...view.selected, id];
  SFX.seal();
  render();
  if (from) requestAnimationFrame(() => animateIntoSlot(from));
}

/** Animates the item chosen last into its slot. */
function animateIntoSlot(from: DOMRect): void {
  const bed = document.querySelectorAll('.d-bed')[view.selected.length - 1];
  const picture = bed?.querySelector<HTMLElement>('.db-frame');
  if (picture) travel(picture, from);
}

function fill(): void {
  const { selected, notice: text } = autoPick();
  view.selected = selected;
  notice(text);
}

function turn(by: number): void {
  view.pageNo += by;
  render();
}

/** An item to choose. Memoized, so that a tap redraws only the cards it changes. */
const Choice = ({ item, selected }: { item: Item; selected: boolean }) =>
  useMemo(
    () => (
      <CardFace
        card={cardOf(item)}
        selected={selected}
        onClick={(event) => toggle(item.id, event.currentTarget)}
      />
    ),
    [item, selected],
  );

/** A chosen item in its slot. */
const CasketSlot = ({ item }: { item: Item }) =>
  useMemo(
    () => (
      <button type="button" class="d-bed" title={item.name} onClick={() => toggle(item.id)}>
        <CardPicture card={cardOf(item)} />
        <b class="cut">{item.name}</b>
      </button>
    ),
    [item],
  );

export function renderPicker(): Page {
  const list = pickerList(view.cat, view.selected);
  view.selected = list.selected;
  return casketPage(list);
}

export function casketPage(list: PickerList): Page {
  const { chosen } = list;
  const pages = Math.max(1, Math.ceil(list.items.length / PICK_PER));
  view.pageNo = Math.min(pages - 1, Math.max(0, view.pageNo));
  const shown = list.items.slice(view.pageNo * PICK_PER, (view.pageNo + 1) * PICK_PER);
  const broken = deckValid(chosen);
  return {
    name: 'pick',
    label: `备宝 · ${chosen.length}/6`,
    body: (
      <>
        <ThemeStrip ids={themesNow()} reveal={DB_REVEAL_PREP} />
        <p class="d-rules">
          {pickGuard(chosen).map(([kept, text]) => (
            <span key={text.slice(0, 2)} class={kept ? undefined : 'd-no'}>
              {kept ? '✓' : '✕'} {text}
            </span>
          ))}
        </p>
        {list.hidden > 0 && (
          <p class="d-say">
            同名藏品已各留<b>估值最高的一件</b>，另外 {list.hidden} 件同名件不再列出（同估值再比斗宝评分）。
          </p>
        )}
        <p class="d-say">后两局题眼未放，别只押一题——留几件通吃的硬货。</p>
        <div class="d-sift">
          <label>
            <select
              aria-label="筛选藏品品类"
              value={view.cat}
              onChange={(event) => {
                view.cat = event.currentTarget.value;
                view.pageNo = 0;
                render();
              }}
            >
              {list.cats.map((cat) => (
                <option key={cat} value={cat}>
                  {cat === RARE_CATS ? '稀世' : cat}
                </option>
              ))}
            </select>
            <Icon name="chev" />
          </label>
          <Button kind="brass" onClick={fill}>
            配匣
          </Button>
        </div>
        {shown.length ? (
          <section class="d-grid">
            <Growing list={shown} first={4} step={4}>
              {(item) => <Choice key={item.id} item={item} selected={list.selected.includes(item.id)} />}
            </Growing>
          </section>
        ) : (
          <section class="d-nothing">
            <b>暂无可用藏品</b>
            <p>请先鉴明、解锁或取回正在展出 / 委托的藏品。</p>
            <p>也可回大厅体验无损练习。</p>
          </section>
        )}
        <div class="d-pager">
          <Button kind="lacquer" disabled={!view.pageNo} onClick={() => turn(-1)}>
            ‹ 上页
          </Button>
          <span>
            {view.pageNo + 1} / {pages} 页 · 共 {list.items.length}件
          </span>
          <Button kind="lacquer" disabled={view.pageNo >= pages - 1} onClick={() => turn(1)}>
            下页 ›
          </Button>
        </div>
      </>
    ),
    foot: (
      <>
        <section class="d-chest">
          {Array.from({ length: 6 }, (_, place) => {
            const item = chosen[place];
            return item ? (
              <CasketSlot key={item.id} item={item} />
            ) : (
              <span key={place} class="d-bed">
                <span class="d-pic" />
                <b>待选</b>
              </span>
            );
          })}
        </section>
        <p class="d-state">{broken ? `还差一步：${broken}` : '六件藏品已齐，可安排随行班底'}</p>
        <div class="btn-row">
          <Button kind="lacquer" big onClick={toLobby}>
            返回
          </Button>
          <Button
            kind="primary"
            big
            disabled={!!broken}
            onClick={() => {
              view.page = 'crew';
              render();
            }}
          >
            <span class="sign">随行班底 →</span>
          </Button>
        </div>
      </>
    ),
  };
}

function invite(id: string): void {
  if (!available(id)) return;
  if (view.advisors.includes(id)) view.advisors = view.advisors.filter((other) => other !== id);
  else if (view.advisors.length < MOST_ADVISORS) view.advisors = [...view.advisors, id];
  else {
    notice('最多两位同行');
    return;
  }
  SFX.click();
  render();
}

export function renderCrew(): Page {
  const fee = entryFee(view.table, view.advisors);
  const buy = TABLES[view.table]?.buy ?? 0;
  const short = game().cash < buy + fee;
  return {
    name: 'crew',
    label: `随行 · ${view.advisors.length}/${MOST_ADVISORS}`,
    body: (
      <>
        <section class="sheet d-lesson">
          <h2>赴局，也要选对同行人</h2>
          <p>最多两位。能力不叠成必胜，关键在何时使用。</p>
        </section>
        {ADVISORS.map(([id, name, text]) => {
          const along = view.advisors.includes(id);
          const free = available(id);
          return (
            <button
              type="button"
              key={id}
              class={along ? 'sheet d-mate d-on' : 'sheet d-mate'}
              aria-pressed={along}
              disabled={!free}
              onClick={() => invite(id)}
            >
              <img src={portrait(id)} alt="" />
              <span>
                <b>
                  {name}
                  <em>{along ? '已随行 ✓' : free ? '可邀同行' : '尚未结交'}</em>
                </b>
                {text}
              </span>
            </button>
          );
        })}
        <section class="sheet d-lesson d-bill">
          <p>
            本场托管现金<b>{money(buy)}</b>
          </p>
          <p>
            场务费<b>{money(fee)}</b>
          </p>
          <small>开匣输掉的藏品归对席押着，可以赎；其余收官归还。余额不足下一局底注时提前收官。</small>
        </section>
      </>
    ),
    foot: (
      <>
        <p class="d-state">{short ? '现钱不足，可返回大厅选择更低档位。' : '开局即占用本周正式赛名额。'}</p>
        <div class="btn-row">
          <Button
            kind="lacquer"
            big
            onClick={() => {
              view.page = 'pick';
              render();
            }}
          >
            返回选宝
          </Button>
          <Button kind="primary" big disabled={short} onClick={() => startMatch(false)}>
            封匣入席
          </Button>
        </div>
      </>
    ),
  };
}
