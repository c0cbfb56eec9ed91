import { attempt } from '../core/attempt';
import { fmtMoney } from '../core/money';
import { isUniqueTreasure } from './catalogue/exclusive';
import type { Item } from './item';
import { itemSellPrice } from './price/sell-price';

/** Text of the confirm dialog before a rare treasure is sold or destroyed. */
export function rareConfirmText(
  item: Item,
  verb: '卖出' | '销毁' | '出手',
  question = `确定要${verb}它吗？`,
): string {
  const value = attempt('估值', () => itemSellPrice(item).price) ?? 0;
  const worth = value > 0 ? `（估值 ${fmtMoney(value)}）` : '';
  const [title, warning] = isUniqueTreasure(item)
    ? [
        '👑 这是一件绝世孤品',
        `绝世孤品每个品类全游戏只有一件，只能靠兑换码得来，${verb}之后也不会再出现在任何地方（不会回到传奇之夜，也没有第二条获得途径）。`,
      ]
    : [
        '💎 这是一件稀世珍宝',
        `稀世珍宝全图鉴只有三十余件，是藏馆套系、通关目标与身家的关键件，${verb}之后很难再遇到第二件。`,
      ];
  return [title, `「${item.name || '无名之物'}」${worth}`, warning, question].join('\n\n');
}
