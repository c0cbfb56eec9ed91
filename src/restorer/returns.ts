import type { Item, Verdict } from '../items/item';
import { game } from '../record/state';
import type { ItemDamage, RepairJob } from './fields';
import { rand } from './luck';
import { money261 } from './money';
import { log, stat } from './record';

/** The tag of an over-restored piece. */
const OVERDONE = {
  by: 'dim:修复',
  name: '修复',
  kind: 'bad',
  label: '修整过度',
  mod: -0.08,
} as const satisfies Verdict;

/** The gentlest method's name starts with this, for every material. */
const GENTLEST_METHOD = '清理与稳定';

/** Minimum share that is left intact. */
const MIN_INTACT_SHARE = 0.2;

/** Intact share after a failure, and after over-restoration. */
export const ratioAfterFailure = (ratio: number): number => Math.max(MIN_INTACT_SHARE, ratio - 0.04);
export const ratioAfterOverRestoration = (ratio: number): number => Math.max(MIN_INTACT_SHARE, ratio - 0.05);

/** The piece's tags, including that of an over-restored one. */
export function tagsWithOverRestoration({ tags }: Pick<Item, 'tags'>): NonNullable<Item['tags']> {
  const list = Array.isArray(tags) ? tags : [];
  const said = list.some((tag) => typeof tag === 'object' && tag?.by === OVERDONE.by);
  return said ? list : [...list, { ...OVERDONE }];
}

/** Value of the piece without its damage. Includes what a tour added while it was damaged. */
export function undamagedValue(item: Item, { originalTrue, ratio }: ItemDamage): number {
  const sound = money261(originalTrue);
  const hurt = Math.round(sound * ratio);
  return item.tourGilded && hurt ? sound * (money261(item.trueValue) / hurt) : sound;
}

const OUTCOMES = {
  over: '用力过猛，修整过度 —— 器形是齐了，行家一眼看得出新活',
  done: '修复完成，保留修补痕迹',
  failed: '干预未达预期，原貌略有受损',
} as const;

/** Returns a piece from the restorer to the warehouse, with the result applied. */
export function finishRepair(job: RepairJob): void {
  const save = game();
  const { item, ok, plan, mode, modeName, master, masterName } = job;
  const damage = item.damage261;
  const outcome = !ok ? 'failed' : money261(job.overP) > 0 && rand() < job.overP ? 'over' : 'done';
  const over = outcome === 'over';
  const result = OUTCOMES[outcome];

  if (damage) {
    const before = money261(damage.ratio);
    const sound = undamagedValue(item, { ...damage, ratio: before });
    const genuine = money261(damage.originalGenuine);
    const mended = Math.max(before, money261(job.beforeRatio316), money261(job.ratio));
    const ratio =
      outcome === 'done' ? mended : over ? ratioAfterOverRestoration(before) : ratioAfterFailure(before);
    const atLeast = (value: number) => (outcome === 'done' ? money261(value) : 0);
    item.trueValue = Math.max(atLeast(item.trueValue), Math.round(sound * ratio));
    item.genuineValue = Math.max(atLeast(item.genuineValue), Math.round(genuine * ratio));
    Object.assign(damage, {
      ratio,
      treated: true,
      plan,
      mode,
      modeName,
      master,
      over,
      doneWeek: save.day,
      result,
    });
  }
  if (over) item.tags = tagsWithOverRestoration(item);
  item.restoration261 = { plan, week: save.day, success: !!ok, over, mode, master, fee: money261(job.fee) };
  if (!save.inv.some(({ id }) => id === item.id)) save.inv.push(item);

  stat('repairFinished');
  if (outcome === 'done') {
    stat('restored');
    if (`${plan}`.startsWith(GENTLEST_METHOD)) stat('preserved');
  } else if (over) stat('overRestored');
  log(
    '修复交还',
    `${item.name}：${result}（${modeName || '标准'} · ${masterName || ''}）。已回仓，可继续鉴定、出售、送拍或收藏。`,
  );
}
