import { feedbackModal } from '../../page/feedback';
import { Picture } from '../../page/parts';
import { StreetFolk } from './StreetFolk';

const ADVICE = [
  '进货利薄，先鉴定，后开价。手里至少压着四周店租再谈添货。名声好了，好客人自己找上门；工具和人脉，替你把真假分清。',
  '店里直接出货，回笼最快。送拍得等买家，还要抽佣。声望满 10 能开直播，卖掉才抽成；满 50 能进私拍，先交保证金。货都未必卖得掉。几处的加价也不叠着算。',
  '藏馆靠成色和门类招人，屋子就那么大，门票有个顶。铺面到了 Lv.4 才走得了巡展：讲究对路、新鲜、热闹，老几样再走一趟，票房就薄一截。',
  '「赌石」里的点石成金，和石摊合用一周三次的买石份额。切垮了，看段广告能重切，一块石头一回，一天至多三回；没有切到满意为止，也没有五十刀里挑最好。养石养的是品相，不包赚钱。',
  '探墓、斗宝是声望满 25、满 50 以后的事，还得身家够厚。探墓赏的是线索和收获，斗宝比的是配牌和看人，都有赔钱的时候。房子、车子、人脉、展柜、广告，生意用得上再一步步添。仓储、藏品养护和房车维护，打烊时一并收。',
];

/** Opens the guide to the real-world economy and the people of the street. */
export const openStreetGuide = (): void =>
  feedbackModal(
    '真实世界 · 经营须知',
    <div class="street-guide">
      <Picture src="assets/rw_street.webp" icon="lantern" />
      {ADVICE.map((text) => (
        <p key={text}>{text}</p>
      ))}
      <StreetFolk />
    </div>,
  );
