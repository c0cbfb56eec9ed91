import type { ItemTemplate } from '../../items/item';
import { playVideoForReward } from '../../page/ads';
import { feedbackModal } from '../../page/feedback';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { game, state } from '../../record/state';

/** What the news brief needs to know of a good. */
interface Good {
  id: string;
  authentic: boolean;
  trueValue: number;
  price: number;
  type: Pick<ItemTemplate, 'name'>;
}

/** The goods of the black market, and their week. */
function stall(): { week: string | number; goods: readonly Good[] } {
  const { marketStore, blackGoods, day } = game();
  const goods = marketStore?.goods?.black;
  return goods?.length ? { week: marketStore?.day ?? day, goods } : { week: day, goods: blackGoods ?? [] };
}

/** The text of the brief: the number of genuine goods, the best one, and a fake to avoid. */
export function briefOf(goods: readonly Good[]): string {
  const genuine = goods.filter(({ authentic }) => authentic);
  const gain = ({ trueValue, price }: Good) => trueValue / Math.max(1, price);
  const best = genuine.reduce<Good | undefined>((a, b) => (a && gain(a) >= gain(b) ? a : b), undefined);
  const fake = goods.find(({ authentic }) => !authentic);
  return [
    '昨晚卸货，老秦在边上看着。',
    genuine.length
      ? `摊上 ${goods.length} 件，到代的有 ${genuine.length} 件。`
      : `摊上 ${goods.length} 件，没有一件到代。`,
    best &&
      (best.trueValue > best.price
        ? `要买就买「${best.type.name}」，这个价买得过。`
        : `「${best.type.name}」东西对，价钱要高了，您自己掂量。`),
    fake && `「${fake.type.name}」别碰，是新做的。`,
  ]
    .filter(Boolean)
    .join('\n');
}

const show = (text: string): void =>
  feedbackModal(
    '行内快讯',
    <div class="phrases">
      {text.split('\n').map((line) => (
        <p key={line}>{line}</p>
      ))}
    </div>,
    '知道了',
  );

/** Shows the week's news brief about the black market. It costs one rewarded video; after that it can be reread. */
export async function blackBrief(): Promise<void> {
  if (!state) {
    toast('请先进入游戏');
    return;
  }
  const { week, goods } = stall();
  const last = state.blackBrief;
  if (last?.text && last.week === week) {
    show(last.text);
    return;
  }
  if (!goods.length) {
    toast('黑市这周没货，没什么可打听的');
    return;
  }
  await playVideoForReward('black_brief', () => {
    const now = stall();
    const text = briefOf(now.goods);
    game().blackBrief = { week: now.week, text };
    settled();
    show(text);
  });
}
