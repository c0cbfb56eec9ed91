import { fmtPercent } from '../core/figures';
import { fmtMoney, pay } from '../core/money';
import { markRichBeat } from '../items/highlight';
import { addFullRep } from '../items/price/standing';
import { FX } from '../page/effects/fx';
import { upgradeFanfare } from '../page/fanfare';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { game } from '../record/state';
import { ShopPicture } from '../shop/ShopPicture';
import { shopLvInfo } from '../shop/shop';
import { SHOP_LEVELS, SHOP_NEED_REP } from '../shop/shop-levels.table';

/** Buys the shop's next level, or says what is missing for it. */
export function upgradeShop(): void {
  const record = game();
  const next = SHOP_LEVELS[shopLvInfo().lv];
  if (!next) {
    toast('已是顶级门面');
    return;
  }
  const { lv, name, cost, desc, dayMax, sellMul, rep } = next;
  const need = SHOP_NEED_REP[lv] ?? 0;
  if (record.rep < need) {
    toast(`名气不够：升「${name}」需声望 ${need}（当前 ${record.rep}）`);
    return;
  }
  if (record.cash < cost) {
    toast(`现金不够，还差 ${fmtMoney(cost - record.cash)}`);
    return;
  }
  pay(record, cost);
  record.shopLv = lv;
  addFullRep(record, rep);
  markRichBeat('升级');

  const price = fmtMoney(cost);
  const better = fmtPercent(sellMul);
  pushLog(
    '铺面',
    `斥资 ${price} 将铺面扩为「${name}」！${desc}（客流+${dayMax}，卖价+${better}，声望+${rep}）`,
  );
  upgradeFanfare({
    title: '铺面 · 开张大吉',
    crest: (
      <span class="shop-front opening">
        <ShopPicture frame={231} />
      </span>
    ),
    lv,
    lvMax: SHOP_LEVELS.length,
    name,
    rows: [
      ['客流上限', `+${dayMax}`],
      ['卖价加成', `+${better}`],
      ['声望', `+${rep}`],
      ['斥资', price],
    ],
    tier: lv >= 6 ? 'big' : undefined,
  });
  SFX.success();
  FX.celebrate({ big: true });
  settled();
  progressChecks();
}
