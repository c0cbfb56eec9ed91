import { useLayoutEffect, useReducer } from 'preact/hooks';
import { forgeItem } from '../appraisal/forging';
import { openAppr } from '../appraisal/inspection';
import { normApprTag } from '../appraisal/tags';
import type { Bounty } from '../commissions/fields';
import { fmtMoney } from '../core/money';
import { dayActLeft } from '../events/quotas';
import { isRareItem, isUniqueTreasure } from '../items/catalogue/exclusive';
import { itemImg } from '../items/catalogue/picture';
import { type ButtonChannel, CHANNELS, type ChannelRow } from '../items/channels.table';
import { allGreen } from '../items/condition';
import type { Item } from '../items/item';
import { displayItem } from '../museum/display';
import { Button, ButtonRow, Card, Casket, Mark } from '../page/parts';
import { game } from '../record/state';
import { confirmDestroyItem } from './destroy';
import { rowRedrawers } from './lock';
import { sellItem } from './sell';
import { type AuthClass, whAuthOf } from './wh-class';
import { toggleWhSel } from './wh-select';
import { warehouseServices } from './wh-services';
import { whView } from './wh-view';

interface RowProps {
  item: Item;
  /** Sale price, or the price paid if the item isn't appraised yet. */
  value: number;
  /** The commission that this item would fulfil. */
  bounty?: Bounty;
}

/** One row of the warehouse. It can be redrawn alone, because the lock changes while a finger is still on the row. */
export function WarehouseRow({ item, value, bounty }: RowProps) {
  const [, redraw] = useReducer((n: number) => n + 1, 0);
  useLayoutEffect(() => {
    const update = () => redraw(undefined);
    rowRedrawers.set(item.id, update);
    return () => {
      if (rowRedrawers.get(item.id) === update) rowRedrawers.delete(item.id);
    };
  }, [item.id]);
  const { whMulti, whMultiSel } = whView;
  const ticked = whMulti && whMultiSel.has(item.id);
  const destroy = {
    icon: 'bin',
    title: '彻底销毁此物（不可恢复）',
    onClick: () => confirmDestroyItem(item.id),
  } as const;
  return (
    <div class={`wh-row${whMulti ? ' low' : ''}${ticked ? ' ticked' : ''}`} data-id={item.id}>
      <Card
        picture={<Thumbnail item={item} />}
        title={<Name item={item} />}
        corner={whMulti ? undefined : destroy}
      >
        <Worth item={item} value={value} />
        <Labels item={item} />
        {bounty && <p class="wanted">悬赏：求真品「{bounty.cat}」→ 掌眼确真后可「交付委托」</p>}
        {item.locked && <p class="lock-line">{WH_LOCK_TIP_TEXT}</p>}
        {whMulti ? (
          <button
            type="button"
            class="tick-all-over"
            aria-label={item.name}
            aria-pressed={ticked}
            onClick={() => toggleWhSel(item.id)}
          >
            <i class={ticked ? 'tick on' : 'tick'}>{ticked && '✓'}</i>
          </button>
        ) : (
          <Actions item={item} bounty={bounty} />
        )}
      </Card>
    </div>
  );
}

const WH_LOCK_TIP_TEXT = '🔒 已锁定 · 长按可解锁（不可出售/销毁/巡展/直播/拍卖等）';

const AUTH_CHIPS: Record<AuthClass, { text: string; tone?: 'good' | 'bad'; title?: string }> = {
  unappraised: { text: '未鉴定' },
  forged: { text: '伪造品', tone: 'bad', title: '伪造品 · 出货有被查风险（罚没+罚款+记案底）' },
  real: { text: '已确真', tone: 'good' },
  fake: {
    text: '已确假',
    tone: 'bad',
    title: '已确假 · 明知是假仍出手＝售假，有被查风险（罚没+罚款+记案底）',
  },
};

/** The item's picture with its marks: status at the left, tour medal at the right, "new" and rarity at the bottom. */
function Thumbnail({ item }: { item: Item }) {
  const auth = AUTH_CHIPS[whAuthOf(item)];
  const worthOnce = fmtMoney(item.dsOriginalValue || item.trueValue || 0);
  const { damage261: hurt } = item;
  return (
    <Casket src={itemImg(item)} small>
      <span class="marks">
        <Mark tone={auth.tone} title={auth.title}>
          {auth.text}
        </Mark>
        {item.dsDrained && (
          <Mark title={`灵韵已被点石成金引走 · 原值 ${worthOnce}，现已散尽 · 不可再引韵`}>灵韵已散</Mark>
        )}
        {item.risky && (
          <Mark tone="bad" title="来路不明 · 出货有被查风险（罚没+罚款+记案底），严打期更高">
            来路不明
          </Mark>
        )}
        {item.auctionFlopped && <Mark>流拍</Mark>}
        {item.known && hurt && !hurt.treated && (
          <Mark tone="bad" title={`${hurt.name || '有伤'} · 可送修复坊`}>
            有伤
          </Mark>
        )}
      </span>
      {item.tourGilded && <span class="gilded">🏅</span>}
      <span class="marks foot">
        {item.gotDay === game().day && (
          <Mark foot title="本周新获得">
            NEW
          </Mark>
        )}
        {isUniqueTreasure(item) ? (
          <span class="mark rare" title="绝世孤品">
            👑绝世孤品
          </span>
        ) : (
          isRareItem(item) && (
            <span class="mark rare" title="稀世珍宝">
              💎稀世
            </span>
          )
        )}
      </span>
      {item.locked && <span class="lock-veil">🔒</span>}
    </Casket>
  );
}

const Name = ({ item }: { item: Item }) =>
  allGreen(item) ? (
    <span class="ribbon" title={`八维全绿 · 品相无瑕 · ${item.name}`}>
      ✦ {item.name}
    </span>
  ) : (
    <span title={item.name}>{item.name}</span>
  );

function Worth({ item, value }: { item: Item; value: number }) {
  const paid = Number(item.buy) || 0;
  return (
    <p>
      {item.era} · 收价 {fmtMoney(paid)} →{' '}
      {item.known ? (
        <>
          预估 <b class={value < paid ? 'bad' : 'good'}>{fmtMoney(value)}</b>
        </>
      ) : (
        '待掌眼'
      )}
      {item.endorsedBy && (
        <>
          {' '}
          <span class="inscribed">{item.endorsedBy}题跋</span>
        </>
      )}
      {!!item.tourCount && ` · 已参展 ${item.tourCount} 次`}
    </p>
  );
}

/** Verdicts of experts and events, and the material of a jade item. */
function Labels({ item }: { item: Item }) {
  const { jade } = item;
  const stone =
    jade?.kindName || jade?.origin
      ? [
          jade.kindName && `💠${jade.kindName}`,
          jade.origin && `⛰${jade.origin}`,
          jade.colorName && `🎨${jade.colorName}`,
        ]
      : (item.jadeTags ?? []).map((label) => label && `💠${label}`);
  const labels = stone.filter(Boolean);
  const tags = Array.isArray(item.tags) ? item.tags.map(normApprTag) : [];
  if (!tags.length && !labels.length) return null;
  return (
    <p class="labels">
      {tags.map((tag, i) => (
        <span key={i} class={tag.kind}>
          {tag.kind === 'bad' ? '⚠️' : '✅'}
          {tag.name}
          {!tag.isStr && tag.label && `：${tag.label}`}
        </span>
      ))}
      {labels.map((label) => (
        <span key={label}>{label}</span>
      ))}
    </p>
  );
}

interface Action {
  text: string;
  act: (id: string) => void;
  offered?: boolean;
  disabled?: boolean;
}

const BUTTONS = (Object.entries(CHANNELS) as [ButtonChannel, ChannelRow][]).flatMap(
  ([channel, { button }]) => (button ? { channel, ...button } : []),
);

/** Buttons for the other sales channels: those that pay at once, or those that pay later. */
function waysToSell(item: Item, payLater: boolean): Action[] {
  const { sellThrough } = warehouseServices;
  if (!sellThrough) return [];
  return BUTTONS.filter(({ later, offered }) => !!later === payLater && offered(item)).map(
    ({ channel, text, quota }) => ({
      text,
      act: (id) => sellThrough(channel, id),
      disabled: !!quota && dayActLeft(quota) <= 0,
    }),
  );
}

function Actions({ item, bounty }: Pick<RowProps, 'item' | 'bounty'>) {
  const { fulfillBounty } = warehouseServices;
  const auth = whAuthOf(item);
  const actions: Action[] = [
    { text: '掌眼', act: openAppr },
    { text: '出货', act: sellItem, offered: !!item.forged || !item.risky },
    ...waysToSell(item, false),
    { text: '入藏', act: displayItem, offered: auth === 'real' },
    ...waysToSell(item, true),
    { text: '造假', act: forgeItem, offered: auth === 'fake' },
  ];
  if (bounty && fulfillBounty) actions.push({ text: '交付', act: (id) => fulfillBounty(bounty.id, id) });
  return (
    <ButtonRow>
      {actions.map(
        ({ text, act, offered = true, disabled }) =>
          offered && (
            <Button key={text} disabled={disabled} onClick={() => act(item.id)}>
              {text}
            </Button>
          ),
      )}
    </ButtonRow>
  );
}
