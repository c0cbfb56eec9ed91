import type { ComponentChildren, ComponentType } from 'preact';
import { registry } from '../../core/registry';
import { draw } from '../../page/draw';
import { Button, Chest, Drawer, Icon } from '../../page/parts';
import { scrollContentTop } from '../../page/scroll';
import { changed } from '../../record/changed';
import { game } from '../../record/state';
import { ZONES, type ZoneKey } from './zones.table';
import './manage.css';

/** A feature's drawer (section) on the management screen. */
interface Zone {
  /** A few words for the drawer's label. */
  summary: () => ComponentChildren;
  Content?: ComponentType;
  /** Opens something else instead of `Content`. */
  open?: () => void;
}

/** The drawers of the management screen. */
export const zones = registry<{ [key in ZoneKey]?: Zone }>({});

/** Returns the open drawer, if any. Older saves may have several open, or one that no longer exists. */
function findOpenZone() {
  const record = game();
  record.mgOpen ??= {};
  const [first] = Object.keys(record.mgOpen).filter((key) => record.mgOpen?.[key]);
  record.mgOpen = first ? { [first]: true } : {};
  return ZONES.find(({ key }) => key === first && zones[key]?.Content);
}

/** Draws the overview of all drawers, or the content of the open one. */
export function renderManage(): void {
  const open = findOpenZone();
  const Content = open && zones[open.key]?.Content;
  draw(
    'manageBody',
    open && Content ? (
      <section key={open.key} class="zone">
        <header class="zone-head">
          <button type="button" class="zone-label" onClick={() => openMg(open.key)}>
            <Icon name={open.icon} />
            <strong>{open.title}</strong>
          </button>
          <Button kind="lacquer" onClick={closeMg}>
            返回 ▴
          </Button>
        </header>
        <Content />
      </section>
    ) : (
      <Overview key="all" />
    ),
  );
}

const Overview = () => (
  <Chest>
    {ZONES.map(({ key, icon, title }) => {
      const zone = zones[key];
      return (
        zone && (
          <Drawer
            key={key}
            icon={icon}
            label={title}
            summary={zone.summary()}
            onClick={zone.open ?? (() => openMg(key))}
          />
        )
      );
    })}
  </Chest>
);

/** Opens a drawer and closes all others; closes it if it was open. */
export function openMg(key: ZoneKey): void {
  const record = game();
  record.mgOpen = record.mgOpen?.[key] ? {} : { [key]: true };
  changed();
  scrollContentTop(true);
}

/** Closes all drawers. */
export function closeMg(): void {
  const record = game();
  if (!record.mgOpen) return;
  record.mgOpen = {};
  changed();
}
