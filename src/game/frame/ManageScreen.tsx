import type { ComponentChildren, ComponentType } from 'preact';
import { registry } from '../../core/registry';
import { draw } from '../../page/draw';
import { Button, Chest, Drawer, Icon } from '../../page/parts';
import { scrollContentTop } from '../../page/scroll';
import { changed } from '../../record/changed';
import { game } from '../../record/state';
import { ZONES, type ZoneKey } from './zones.table';
import './manage.css';

/** What a feature keeps in its drawer of the management screen. */
interface Zone {
  /** What the label says of it, in a few words. */
  summary: () => ComponentChildren;
  /** What is in the drawer. */
  Content?: ComponentType;
  /** For a drawer that opens something else instead. */
  open?: () => void;
}

/** The drawers of the management screen. */
export const zones = registry<{ [key in ZoneKey]?: Zone }>({});

/** The one drawer that is open. Older saves may have left several open, or one that isn't there. */
function findOpenZone() {
  const record = game();
  record.mgOpen ??= {};
  const [first] = Object.keys(record.mgOpen).filter((key) => record.mgOpen?.[key]);
  record.mgOpen = first ? { [first]: true } : {};
  return ZONES.find(({ key }) => key === first && zones[key]?.Content);
}

/** Draws the chest of drawers, or what is in the open one. */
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

/** Pulls a drawer out and shuts all others, or shuts it again. */
export function openMg(key: ZoneKey): void {
  const record = game();
  record.mgOpen = record.mgOpen?.[key] ? {} : { [key]: true };
  changed();
  scrollContentTop(true);
}

/** Shuts every drawer. */
export function closeMg(): void {
  const record = game();
  if (!record.mgOpen) return;
  record.mgOpen = {};
  changed();
}
