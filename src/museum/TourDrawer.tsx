import { useEffect, useState } from 'preact/hooks';
import { game } from '../record/state';
import { inMuseum } from './door';

/** Tour status for the drawer's label. */
export function tourSummary(): string {
  const { tour, pendingTourResult } = game();
  if (tour) {
    return `${tour.type === 'global' ? '全球' : '全国'}巡展进行中 (${tour.currentWeek}/${tour.weeks}周)`;
  }
  return pendingTourResult ? '巡展已收官（待结算）' : '未在巡展中';
}

/** The tours drawer, shown once its chunk has loaded. */
export function TourDrawer() {
  const [museum, setMuseum] = useState(inMuseum.there);
  useEffect(() => {
    if (!museum) inMuseum((part) => setMuseum(part));
  }, [museum]);
  return museum ? <museum.TourZone /> : null;
}
