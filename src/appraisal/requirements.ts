import { _galleryEver, _galleryN } from '../museum/shown';
import { CONTACTS } from '../people/contacts.table';
import { game } from '../record/state';
import type { Stats } from '../record/stats.table';
import { hasTool, ownedTierIdx, TOOL_LINES } from './tools';

/** A requirement for the next level of a skill. */
export interface Requirement {
  label: string;
  /** Whether it is met now. */
  ok: boolean;
  /** The current state, as text. */
  cur: string;
  hint?: string;
}

export const TOOL_LINE_IDS = Object.keys(TOOL_LINES);

/** Whether the player owns the best tool of this line. */
export function _lineMaxed(id: string): boolean {
  const tiers = TOOL_LINES[id]?.tiers;
  return !!tiers && ownedTierIdx(id) === tiers.length - 1;
}

/** Number of lines whose best tool is owned. */
export const _linesMaxedN = (): number => TOOL_LINE_IDS.filter(_lineMaxed).length;

export const _friendOf = (id: string): number => game().contacts[id]?.friend || 0;

export const _cName = (id: string): string => CONTACTS[id]?.name ?? id;

/** Number of friends of at least this level, among these contacts or all. */
export const _friendCntAtLeast = (level: number, ids = Object.keys(CONTACTS)): number =>
  ids.filter((id) => _friendOf(id) >= level).length;

/** Ids of the contacts who appraise. */
export const _apprExpertKeys = (): string[] => Object.keys(CONTACTS).filter((id) => CONTACTS[id]?.appr);

export const _st = (counter: keyof Stats): number => game().stats[counter] || 0;

/** Requires a number of at least `target`. */
export const _rq = (
  label: string,
  cur: number,
  target: number,
  fmt: (value: number) => string = String,
  hint = '',
): Requirement => ({ label: `${label} ≥ ${fmt(target)}`, ok: cur >= target, cur: `当前 ${fmt(cur)}`, hint });

/** Requires a tool of each of these lines, or the best one. */
export function _rqLines(label: string, ids: readonly string[], maxed = false): Requirement {
  const missing = ids.filter((id) => !(maxed ? _lineMaxed(id) : hasTool(id)));
  const names = missing.map((id) => TOOL_LINES[id]?.dim).join('、');
  return { label, ok: !names, cur: names ? `还缺：${names}` : '已备齐' };
}

/** Requires a friendship level. */
export const _rqFriend = (id: string, level: number): Requirement => ({
  label: `与${_cName(id)}${level >= 3 ? '情同手足（交情 3）' : `交情 ≥ ${level}`}`,
  ok: _friendOf(id) >= level,
  cur: `当前交情 ${_friendOf(id)}`,
});

/** Requires a number of different items displayed since the start of the game. */
export const _rqGallery = (target: number): Requirement => ({
  label: `藏馆入藏 ≥ ${target} 件`,
  ok: _galleryEver() >= target,
  cur: `累计 ${_galleryEver()} 件（陈列中 ${_galleryN()} 件）`,
  hint: '从开档至今入藏陈列过的不同藏品件数（含已撤展），同一件只计一次。展柜满 100 格后，撤下旧藏品再入藏新藏品即可继续累计。',
});
