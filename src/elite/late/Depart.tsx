import { fmtPercent } from '../../core/figures';
import { fmtMoney } from '../../core/money';
import { Button, Icon, Picture } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { viewChanged } from '../../record/changed';
import { game, perGame } from '../../record/state';
import { Mates } from './Mates';
import { getNightState, kitsCost, npDepart } from './night';
import { NP_KITS } from './night.table';
import { accessibleHallCount, carsTonight, starsOf } from './night-car';
import { BID_CUT_PER_STAR } from './night-lots';
import { Doors, Gate, NightTitle } from './night-parts';
import { partnersForTheEvening } from './private';

/** The car, companion and kits selected for tonight. */
const load = perGame((): { car: string | null; comp: string | null; kits: string[] } => ({
  car: null,
  comp: null,
  kits: [],
}));

/** Preselects the last evening's car, companion and kits, as far as they are still available and affordable. */
export function restoreNightChoices(): void {
  const { last } = getNightState();
  const cars = carsTonight();
  load.car = (cars.find(({ id }) => id === last.car) ?? cars[0])?.id ?? null;
  load.comp = partnersForTheEvening().find(({ id }) => id === last.comp)?.id ?? null;
  const kits = NP_KITS.map(({ id }) => id).filter((id) => load.car && last.kits.includes(id));
  load.kits = kitsCost(kits) <= game().cash ? kits : [];
}

function selectAdjacentCar(by: number): void {
  const cars = carsTonight();
  const at = cars.findIndex(({ id }) => id === load.car);
  load.car = cars[(at + by + cars.length) % cars.length]?.id ?? null;
  SFX.click();
  viewChanged();
}

function toggleKit(id: string): void {
  if (!load.car) {
    toast('先得有辆车');
    return;
  }
  load.kits = load.kits.includes(id) ? load.kits.filter((other) => other !== id) : [...load.kits, id];
  SFX.click();
  viewChanged();
}

function depart(): void {
  const car = carsTonight().find(({ id }) => id === load.car);
  if (npDepart(car, load.comp, load.kits)) SFX.leave();
  else toast('现金不够置办这些');
}

const STARS = [1, 2, 3, 4, 5];
const SEATS = ['', '一', '二', '三', '四'];

/** The preparation for the evening: car, kits and companion. Selected kits are shown beside the car. */
export function npRenderDepart() {
  const cars = carsTonight();
  const car = cars.find(({ id }) => id === load.car);
  const { kits, comp } = load;
  const stars = starsOf(car?.price ?? 0, kits.length);
  const seat = accessibleHallCount(car?.price ?? 0);
  const cost = kitsCost(kits);
  const has = (id: string) => (kits.includes(id) ? ' on' : '');
  return (
    <>
      {!car && <Gate name={game().shop} />}
      <div class="kerb" hidden={!car}>
        {car && <Picture key={car.id} src={car.img} initial={car.name} alt={car.name} />}
        <i class={`kerb-carpet${has('carpet')}`} />
        <i class={`kerb-wax${has('wax')}`} />
        <img class={`kerb-driver${has('driver')}`} src="assets/night_driver.webp" alt="" />
      </div>
      <NightTitle>夜拍 · 出门</NightTitle>
      <div class="night-ride">
        {cars.length > 1 && (
          <button type="button" title="上一辆" onClick={() => selectAdjacentCar(-1)}>
            <Icon name="chev" />
          </button>
        )}
        <div>
          <h2>{car?.name ?? '走着去'}</h2>
          <p>
            {car
              ? `${fmtMoney(car.price)} · ${car.lent ? '马老板借的' : '自家的车'}`
              : '家里没车，也没人借你'}
          </p>
        </div>
        {cars.length > 1 && (
          <button type="button" title="下一辆" onClick={() => selectAdjacentCar(1)}>
            <Icon name="chev" />
          </button>
        )}
      </div>
      <div class="night-pomp">
        今晚排场
        <span>
          {STARS.map((star) => (
            <i key={star} class={star <= stars ? 'on' : undefined}>
              <Icon name="star" />
            </i>
          ))}
        </span>
        座席{SEATS[seat]}档
      </div>
      <div class={car ? 'night-kits' : 'night-kits shut'}>
        {NP_KITS.map(({ id, name, price, desc }) => (
          <button
            type="button"
            key={id}
            class={kits.includes(id) ? 'on' : undefined}
            aria-pressed={kits.includes(id)}
            onClick={() => toggleKit(id)}
          >
            {name}
            <small>{desc}</small>
            <small>{fmtMoney(price)}</small>
          </button>
        ))}
      </div>
      <p class="night-kits-tip">
        {stars < STARS.length ? (
          <>每添一颗星，跟你抬价的人早 {fmtPercent(BID_CUT_PER_STAR)} 松手</>
        ) : (
          '五颗星满了，再置办也不加'
        )}
      </p>
      <Mates
        people={partnersForTheEvening()}
        chosen={comp}
        onPick={(id) => {
          load.comp = id;
          viewChanged();
        }}
      />
      <Doors seat={seat} />
      <div class="room-foot">
        <Button kind="primary" big dear={cost > game().cash} onClick={depart}>
          <span class="sign">出发</span>
          {cost > 0 && <small>置办 {fmtMoney(cost)}</small>}
        </Button>
      </div>
    </>
  );
}
