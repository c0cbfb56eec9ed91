import { attempt } from '../../core/attempt';
import { clamp } from '../../core/chance';
import { isRealWorld } from '../../money/realworld';
import { mgrAbility, mgrActive } from '../../people/manager';
import { game } from '../../record/state';
import { type Curve, RISK_CURVES } from './odds.table';

/** Value of a curve at a week: linear between its points, constant before the first and after the last. */
export function customerCurveV183(week: number, curve: Curve): number {
  const next = curve.findIndex(([at]) => at >= week);
  const [to, high] = curve.at(next) as Curve[number];
  if (next <= 0) return high;
  const [from, low] = curve[next - 1] as Curve[number];
  return low + ((high - low) * (week - from)) / (to - from);
}

/** Chance that a walk-in's item is a fake (`total`), and that the seller also knows it (`scam`). */
export function customerRiskV183(): { total: number; scam: number } {
  const { day, fakeMul, shopMgr } = game();
  const bias = attempt('店长眼力', () => (mgrActive() && mgrAbility(shopMgr.id)?.fakeBias) || 1) ?? 1;
  const times = (1 + ((fakeMul || 1) - 1) * 0.4) * (1 + (bias - 1) * 0.4);
  const total = isRealWorld()
    ? clamp(customerCurveV183(day, RISK_CURVES.fakeRealWorld) * times, 0.08, 0.36)
    : clamp(customerCurveV183(day, RISK_CURVES.fake) * times, 0.04, 0.14);
  return { total, scam: Math.min(customerCurveV183(day, RISK_CURVES.scam), total * 0.25) };
}
