import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import { Button, InTurn, Line } from '../page/parts';
import { ZoneCard } from '../page/ZoneCard';
import { game } from '../record/state';
import { ShopPicture } from '../shop/ShopPicture';
import { shopLvInfo } from '../shop/shop';
import { SHOP_LEVELS, SHOP_NEED_REP, type ShopLevel } from '../shop/shop-levels.table';
import { buyDecor, decorCost, decorFull, decorOwned } from './fittings';
import { DECOR, type FittingKey } from './fittings.table';
import { econCfg, regularRent, storageCount, storageUnit } from './running-costs';
import { upgradeShop } from './upgrade-shop';
import './premises-zone.css';

/** The shop's premises, their next level, and the fittings for sale. */
export function PremisesZone() {
  const { lv, name, dayMax, sellMul, rep } = shopLvInfo();
  const next = SHOP_LEVELS[lv];
  return (
    <InTurn first={1}>
      <section class="sheet pad premises">
        <div class="shop-front">
          <ShopPicture frame={231} />
        </div>
        <h3>当前门面：{name}</h3>
        <div class="figures">
          <div>
            客流 <b>+{dayMax}</b>
          </div>
          <div>
            卖价 <b>+{fmtPercent(sellMul)}</b>
          </div>
          <div>
            声望 <b>+{rep}</b>
          </div>
        </div>
        {!next && <p class="tip">已是顶级门面，铺子够体面了——只剩馆藏与声望。</p>}
      </section>
      {next && <NextLevel {...next} />}
      <section class="sheet fittings">
        {(Object.keys(DECOR) as FittingKey[]).map((key) => (
          <button
            type="button"
            key={key}
            class="menu-item"
            disabled={decorFull(key)}
            onClick={() => buyDecor(key)}
          >
            <span class="grow">
              <strong>
                {decorOwned(key) > 0 && '✔ '}
                {DECOR[key].name}
              </strong>
              <small>
                {DECOR[key].fx}
                {key === 'storage' &&
                  ` · 仓储费第 ${econCfg().storageFree + 1} 件起每件每周 ${fmtMoney(storageUnit())}`}
              </small>
            </span>
            <b class={!decorFull(key) && decorCost(key) > game().cash ? 'dear' : undefined}>
              {fmtMoney(decorCost(key))}
            </b>
          </button>
        ))}
      </section>
    </InTurn>
  );
}

function NextLevel({ lv, name, cost, dayMax, sellMul, rep, desc }: ShopLevel) {
  const record = game();
  const need = SHOP_NEED_REP[lv] ?? 0;
  const missing = Math.max(0, cost - record.cash);
  return (
    <ZoneCard icon="hammer" title={`下一档：${name}`} tag={fmtMoney(cost)}>
      <p>
        客流+{dayMax} · 卖价+{fmtPercent(sellMul)} · 声望+{rep} · {desc}
        {record.rep < need && (
          <b class="bad">
            {' '}
            需声望 {need}（当前 {record.rep}）
          </b>
        )}
      </p>
      <Line label="每周店租" value={`${fmtMoney(regularRent())} → ${fmtMoney(regularRent(lv))}`} />
      <Line
        label="每周仓储费"
        note={`现存 ${storageCount()} 件，前 ${econCfg().storageFree} 件免收`}
        value={`每件 ${fmtMoney(storageUnit())} → ${fmtMoney(storageUnit(lv))}`}
      />
      <Line label="距扩店还差" value={fmtMoney(missing)} tone={missing ? 'bad' : 'good'} />
      <Button kind="primary" big wide disabled={missing > 0} onClick={upgradeShop}>
        扩店
      </Button>
    </ZoneCard>
  );
}
