import { attempt } from '../../core/attempt';
import { ITEM_DB } from '../../items/catalogue/catalogue.table';
import { type RelicRow, relicTables } from '../../items/catalogue/relics.table';
import type { ItemTemplate } from '../../items/item';
import { PLACES, type StoredItem } from '../../items/places';
import { baseRangeFor } from '../../items/price/range';
import { game } from '../../record/state';
import { CATEGORY_LINES, JADE_LINE, OTHER_LINE, PRICE_LINES, STONE_LINE } from './intro.table';

/** All valid catalogue rows. */
export const entries = (): readonly ItemTemplate[] => ITEM_DB.filter((row) => row?.name && row.cat);

/** How well the player knows an item, best first. */
export type Known = 'perfect' | 'owned' | 'seen' | 'unmet';
export const KNOWN_ORDER: readonly Known[] = ['perfect', 'owned', 'seen', 'unmet'];

export function knownOf({ name }: ItemTemplate): Known {
  const { ownedPerfect, owned, seen } = game();
  if (ownedPerfect?.[name]) return 'perfect';
  return owned?.[name] ? 'owned' : seen?.[name] ? 'seen' : 'unmet';
}

const HOLDING = ['warehouse', 'display', 'auction', 'tour', 'curatorsDesk'] as const;

/** Names of all items that the player owns now. */
export function codexHoldingNames(): Set<string> {
  const names = new Set<string>();
  for (const place of HOLDING) {
    attempt('图鉴持有', () => {
      const items = PLACES[place].items(game());
      if (!Array.isArray(items)) return;
      for (const item of items as (StoredItem | null)[]) {
        // Skips workshop jades: they have names given by the player, not the catalogue's.
        const name = !item?.dsJewel && (item?.type?.name || item?.name);
        if (name) names.add(name);
      }
    });
  }
  return names;
}

/** A short description of an item: what to look at, and its price level. */
export function itemIntro(template: ItemTemplate): string {
  if (template.intro) return template.intro;
  const { cat, jade, era } = template;
  const eye = cat === '玉器' ? (jade ? JADE_LINE : STONE_LINE) : (CATEGORY_LINES[cat] ?? OTHER_LINE);
  const [, top] = baseRangeFor(template);
  const price = PRICE_LINES.find(([from]) => top >= from)?.[1] ?? '';
  return `（${era.join('·') || '旧时'}）${eye}${price}`;
}

/** A one-of-a-kind relic, as the catalogue shows it. */
export interface Relic {
  name: string;
  era: string;
  desc: string;
  img: string;
  /** Where the player can get it. */
  src: string;
  grp: 'night' | 'tomb' | 'ms' | 'heir';
}

const sentence = (text: string | undefined): string => (text ? `${text}。` : '');
const rowsOf = (table: keyof typeof relicTables): [string, RelicRow][] =>
  Object.entries(relicTables[table]).filter(([, row]) => row?.name);

/** All rare relics, grouped by where they come from. */
export function relicList(): Relic[] {
  const night = entries()
    .filter(({ xs }) => xs)
    .map(
      ({ name, era, desc, art = '' }): Relic => ({
        name,
        era: era[0] ?? '—',
        desc: desc || '传奇之夜专属重器，此物只应天上有。',
        img: art,
        src: '传奇之夜 · 压轴拍位',
        grp: 'night',
      }),
    );
  const tombs = new Map<string, Relic>();
  // Relics of expeditions (`rg:`) come after those of the compass.
  const rows = rowsOf('tombs').sort(([a], [b]) => Number(a.startsWith('rg:')) - Number(b.startsWith('rg:')));
  for (const [, { name, era = '传世', sub, img = '' }] of rows) {
    const desc = `${sentence(sub)}七墓镇墓稀宝之一，须三盘连绿方有缘请回。`;
    if (!tombs.has(name)) tombs.set(name, { name, era, desc, img, src: '盗墓 · 镇墓稀宝', grp: 'tomb' });
  }
  const milestones = rowsOf('milestones').map(
    ([, { name, era = '传世', sub, slogan = '', img = '' }]): Relic => ({
      name,
      era,
      desc: sentence(sub) + slogan,
      img,
      src: '里程碑达成 · 限定',
      grp: 'ms',
    }),
  );
  const heirlooms = rowsOf('heirlooms').map(
    ([, { name, era = '传世', desc = '', owner, img = '' }]): Relic => ({
      name,
      era,
      desc: owner ? `${desc}（${owner}的传家宝）` : desc,
      img,
      src: `斗宝 · 三胜${owner ?? '对家'}所让`,
      grp: 'heir',
    }),
  );
  return [...night, ...tombs.values(), ...milestones, ...heirlooms];
}

/** Whether the player has owned the relic, seen it, or won it at the night auction. */
export function relicKnown(name: string): boolean {
  const { np, owned, seen } = game();
  const won = np?.meta?.xsGot;
  return !!(won?.[name] || owned?.[name] || seen?.[name]);
}
