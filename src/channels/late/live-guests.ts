import { rw257Price } from '../../money/realworld';
import { WEALTH, type WealthEntry } from '../../money/wealth.table';
import { mgrPartnerObj } from '../../people/partners';
import { state } from '../../record/state';
import {
  GUEST_AFF_REQ,
  GUEST_RANKS,
  type GuestHeatProfile,
  HEAT_SHOW_TABLE,
  VIEWERS_SHOW_TABLE,
} from './live.table';
import type { LiveShow } from './live-show';

/** The partner with this id. */
export const getLovePartner = mgrPartnerObj;

/** The heat and viewers that a partner brings to a show, by price. */
export const guestHeatProfile = ({ price }: Pick<WealthEntry, 'price'>): GuestHeatProfile =>
  GUEST_RANKS.find((rank) => Math.max(0, price || 0) >= rw257Price(rank.price)) as GuestHeatProfile;

export interface GuestCandidate extends WealthEntry {
  aff: number;
  gender: '♂' | '♀';
  prof: GuestHeatProfile;
}

/** Partners who accept an invitation, the highest price first. */
export function liveGuestCandidates(): GuestCandidate[] {
  const { loveM = [], loveF = [], loveAff = {} } = state?.wealth ?? {};
  const met = new Set([...loveM, ...loveF]);
  const of = (partners: readonly WealthEntry[], gender: GuestCandidate['gender']) =>
    partners
      .filter(({ id }) => met.has(id) && (loveAff[id] || 0) >= GUEST_AFF_REQ)
      .map((partner) => ({
        ...partner,
        gender,
        aff: loveAff[partner.id] ?? 0,
        prof: guestHeatProfile(partner),
      }));
  return [...of(WEALTH.loveM, '♂'), ...of(WEALTH.loveF, '♀')].sort((a, b) => b.price - a.price);
}

/** How many followers a partner of this rank has, in displayed figures. */
export const guestFollowers = (prof: GuestHeatProfile | null): number =>
  GUEST_RANKS.find(({ label }) => label === prof?.label)?.fame ?? 0;

/** How many viewers a partner with this many followers brings. */
export const viewersFromFollowers = (fame: number): number => Math.round(fame * 0.35);

/** Converts an internal figure to the displayed one: linear interpolation between the rows of its table. */
export function _mapShow(value: number, table: readonly (readonly [number, number])[]): number {
  const v = Math.max(0, Number(value) || 0);
  for (let i = 1; i < table.length; i++) {
    const [from, low] = table[i - 1] as readonly [number, number];
    const [to, high] = table[i] as readonly [number, number];
    if (v <= to) return Math.round(to === from ? high : low + ((v - from) / (to - from)) * (high - low));
  }
  return table.length ? (table[table.length - 1] as readonly [number, number])[1] : Math.round(v);
}

/** The heat of a show as displayed. */
export const liveHeatShow = ({ heat, guestProf }: LiveShow): number =>
  _mapShow(heat, HEAT_SHOW_TABLE) + guestFollowers(guestProf);

/** The viewers of a show as displayed: at most 75 % of the displayed heat. */
export function liveViewersShow(show: LiveShow): number {
  const viewers =
    _mapShow(show.viewers, VIEWERS_SHOW_TABLE) + viewersFromFollowers(guestFollowers(show.guestProf));
  return Math.min(viewers, Math.round(liveHeatShow(show) * 0.75));
}

const commas = (n: number): string => String(n).replace(/\B(?=(\d{3})+$)/g, ',');

/** Formats a large count briefly: "3,120", "12.5万", "1.5亿". */
export function fmtHot(count: number): string {
  const n = Math.max(0, Math.round(count) || 0);
  if (n >= 100_000_000) return `${Number((n / 100_000_000).toFixed(2))}亿`;
  if (n < 10_000) return commas(n);
  const wan = n / 10_000;
  return `${wan >= 1000 ? commas(Math.round(wan)) : commas(Number(wan.toFixed(1)))}万`;
}
