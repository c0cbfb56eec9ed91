import { openStreetGuide } from '../../economy/door';
import { isRealWorld } from '../../money/realworld';
import { canPlayVideos } from '../../page/ads';
import { STONE_GRADES } from '../crafts.table';
import { showSheet } from './desk';

/** Shows the workshop's help; the real-world economy has its own guide. */
export function help(): void {
  if (isRealWorld()) {
    openStreetGuide();
    return;
  }
  showSheet(
    '点石成金 · 玩法说明',
    <div class="rules">
      <p>
        <b>挑石头</b>
        分四档。蒙头料全凭手气；擦皮料贵三成，掌眼师傅告诉你底子好不好；开窗料两倍价，看得出大概切到哪个种，可窗内未必代表全石；明料三倍价，种水底裂都摆在面上，切垮的风险最低，低也不是零。石头分八等：
        {STONE_GRADES.join('、')}，越往后料价越高。
      </p>
      <p>
        <b>养石头</b>
        养的是五蕴：灵蕴提种水，固脉稳玉脉少切垮，丰实长体量，润泽提净度，映彩润色泽。点一下养一次，按住不放连着养
        {canPlayVideos() && '，「一养到底」一口气养三十次'}。体量管着能做什么：平安扣不挑，玉雕宝瓶要
        62，玉雕山子 94，弥勒佛 95，麒麟献瑞 98，盘龙玉雕 100。不养丰实，最多也就切出 68。
      </p>
      <p>
        <b>引韵</b>
        是让仓库里的老东西把灵韵让给石头，不占潜力，东西还在，只是不值钱了。倾力引韵长得多些（×1.35），也可能把石头震出裂隙，每点裂隙切垮率加
        0.3%。
      </p>
      <p>
        <b>切与琢</b>
        ：连着垮五刀，下一刀必出真料，不过是碎料，折价，最高冰种。每一百刀垮石里有一刀多点儿（1.2%）藏着石包玉，可以再切，估值七折，也可以当残石卖掉。切一刀，街上就有人说一句。料子带棉带绺，有两种琢法：避癖琢绕着走，工费
        ×1.3，按干净料算价，只是绕掉四分之一；俏色巧雕拿癖处做花样，工费不变，料价 ×1.1。
      </p>
      {canPlayVideos() && (
        <p>
          <b>看广告</b>
          能把切过的一刀退回去，不限次数；一块石头看过一次，往后重切就不用再看，重切必不切垮。「一养到底」看一次，永久能用。能无限重切的石头再看一次，就能「连切五十刀」：五十刀一齐摆出来，挑最好的五块，由你留一块。
        </p>
      )}
      <p class="small">
        场口从 10 万到 6 亿。每一刀里，高冰种最多 2.5%，玻璃种最多 1%。结果当场存档，退出去再进来也是这一刀。
      </p>
    </div>,
  );
}
