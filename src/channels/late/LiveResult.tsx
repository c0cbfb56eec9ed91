import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import { Button, ButtonRow, Casket } from '../../page/parts';
import { game } from '../../record/state';
import { liveClose, liveNext } from './live-run';
import type { LiveShow } from './live-show';

/** The result page of a show, laid out like a bill. */
export function LiveResultPage({ show }: { show: LiveShow }) {
  const { result, guestName, guestRole } = show;
  if (!result) return null;
  const { type, title, note, item } = result;
  const guest = guestName ? [['直播嘉宾', `${guestName}（${guestRole}）`] as const] : [];
  const pending = Number(game().live.pendingNet) || 0;
  return (
    <section class={type === 'sold' ? 'sheet live-bill lucky' : 'sheet live-bill'}>
      <div class="live-bill-head">
        <Casket src={itemImg(item)} />
        <div>
          <h2 class={type}>{title}</h2>
          <p>{item.name}</p>
        </div>
      </div>
      <p>{note}</p>
      <dl>
        {[...guest, ...result.rows].map(([label, value]) => (
          <div key={label} class={value.length > 16 ? 'long' : undefined}>
            <dt>{label}</dt>
            <dd class={value.startsWith('-') ? 'bad' : undefined}>{value}</dd>
          </div>
        ))}
      </dl>
      <ButtonRow>
        <Button onClick={liveClose}>收摊记账</Button>
        <Button kind="primary" onClick={liveNext}>
          下一件
        </Button>
      </ButtonRow>
      <p class="tip">
        本场直播已结束。可继续上架或收摊返回经营。
        {pending > 0 && (
          <>
            💰 直播货款待结算 <b>{fmtMoney(pending)}</b>，<b>本周打烊到账</b>。
          </>
        )}
      </p>
    </section>
  );
}
