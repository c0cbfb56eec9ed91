import { pick } from '../../core/chance';
import { own } from '../../record/shape';
import { game } from '../../record/state';
import type { ShopMgrReport } from '../report';
import { type MgrMood, SHOP_MGR_REPORT } from './manager-lines.table';

/** Lines for partners without their own. */
const MGR_MOOD_FALLBACK: Readonly<Record<MgrMood, string>> = {
  absent: '「老板，这周我实在抽不开身……客人都在门口候着，您自个儿掌眼吧。」店长在电话那头连连道歉。',
  half: '「前半个星期我都在，后面实在赶不上通告了。」店长把账本推给你，有点不好意思。',
  loss: '「老板……我对不住你。」店长低着头，眼圈有点红。',
  profit: '「你回来啦！今天这几件，我可都替你磨过价了。」店长献宝似的把东西捧出来。',
  empty: '「一整天没一件入得了眼的，我都替你打发走了。」店长给你倒了杯茶。',
  ok: '「该收的收了，该推的推了，账我都记着呢。」店长把围裙解下来。',
};

/** The manager's mood after a week. */
function moodOf({ absent, half, fakes, estProfit, bought }: ShopMgrReport): MgrMood {
  if (absent) return 'absent';
  if (half) return 'half';
  if (fakes > 0 && estProfit < 0) return 'loss';
  if (estProfit > 0 && bought > 0) return 'profit';
  return bought ? 'ok' : 'empty';
}

/** The current manager's comment on a week. */
export function mgrMoodLine(rep: ShopMgrReport): string {
  const mood = moodOf(rep);
  return pick(own(SHOP_MGR_REPORT, game().shopMgr.id ?? '')?.[mood] ?? []) ?? MGR_MOOD_FALLBACK[mood];
}
