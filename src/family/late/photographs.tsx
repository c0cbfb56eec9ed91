import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { WEALTH, type WealthEntry } from '../../money/wealth.table';
import type { IconName } from '../../page/icons.table';
import { Button, Growing, Picture } from '../../page/parts';
import { game } from '../../record/state';
import type { AssetCat } from './wealth';

/** Ids of everything the player had when the album was last drawn. Newer pictures appear with an animation. */
let known: ReadonlySet<string> = new Set();

/** Marks everything the player has as seen. */
export const markAlbumSeen = (): void => {
  known = new Set(belongings());
};

/** Whether the player got it after the album was last drawn. */
export const isNewInAlbum = (id: string): boolean => !known.has(id);

/** Ids of everything the player has, in display order: houses, cars, partners. */
const belongings = (): string[] => {
  const { estate, cars, loveM, loveF } = game().wealth;
  return [...estate, ...cars, ...loveM, ...loveF];
};

export const AlbumPhoto = ({
  row,
  icon,
  fresh,
}: {
  row: Pick<WealthEntry, 'img'>;
  icon: IconName;
  fresh?: boolean;
}) => (
  <span class={fresh ? 'fam-print fresh' : 'fam-print'}>
    <Picture src={row.img} icon={icon} small />
    <i />
  </span>
);

interface NegativeProps {
  row: WealthEntry;
  /** A partner whom the player hasn't met yet, shown only as a shadow. */
  stranger?: boolean;
  icon: IconName;
  /** Text on how to unlock it. */
  lock: string;
  action: string;
  onClick: () => void;
}

/** Something the player doesn't have yet, shown as a film negative. */
export const Negative = ({ row, stranger, icon, lock, action, onClick }: NegativeProps) => (
  <article class="fam-neg">
    <div class={stranger ? 'fam-strip stranger' : 'fam-strip'}>
      <Picture src={row.img} icon={icon} small />
      <em>🔒 {lock}</em>
    </div>
    <Name row={row} />
    <p>{row.desc}</p>
    <div class="row">
      <b class="grow">{fmtMoney(row.price)}</b>
      <Button disabled={game().cash < row.price} onClick={onClick}>
        {action}
      </Button>
    </div>
  </article>
);

export const Name = ({ row, children }: { row: WealthEntry; children?: ComponentChildren }) => (
  <h3>
    {row.name}
    {row.tier && <small>{row.tier}</small>}
    {children}
  </h3>
);

export const WEALTH_ICONS = { estate: 'shop', cars: 'tour', charity: 'gift' } as const;

const ROWS = new Map(
  Object.entries(WEALTH).flatMap(([cat, rows]) =>
    rows.map(
      (row) =>
        [
          row.id,
          { img: row.img, icon: cat in WEALTH_ICONS ? WEALTH_ICONS[cat as AssetCat] : 'family' },
        ] as const,
    ),
  ),
);

/** Pictures of everything the player has. */
export function Wall() {
  const pictures = belongings().flatMap((id) => ROWS.get(id) ?? []);
  if (!pictures.length) return null;
  return (
    <section class="fam-wall">
      <h3>
        🖼 我的资产墙 <small>{pictures.length}</small>
      </h3>
      <div>
        <Growing list={pictures} first={1} step={12}>
          {({ img, icon }, place) => <Picture key={place} src={img} icon={icon} small />}
        </Growing>
      </div>
    </section>
  );
}
