import { attempt } from '../../core/attempt';
import { dropIdleStream, liveRefusal } from '../../items/live';
import { $, draw, showOnly } from '../../page/draw';
import { closeFeedbackSilently, results, showNextResult } from '../../page/feedback';
import type { IconName } from '../../page/icons.table';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, Heading, Icon } from '../../page/parts';
import { prerender } from '../../page/prerender';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { state } from '../../record/state';
import { updateQuestBadge } from './quest-badge';
import { featureOf, type Lock, lockOf, registeredScreens, registerFeature, screenResets } from './registry';
import { safeRender } from './render';
import {
  ACTIONS,
  type ActionId,
  type FrontId,
  MORE_ENTRIES,
  type MoreId,
  SCREENS,
  type ScreenId,
  type ScreenRow,
  TABS,
} from './screens.table';

/** The current screen of the running game; undefined before the first one. */
let current: ScreenId | undefined;

/**
 * Registers a screen; its tab or its entry in the tray "更多" appears with it. `home` resets the screen to its beginning,
 * for a tap on its tab while it is shown.
 */
export function registerScreen(id: ScreenId, render: () => void, home?: () => void): void {
  registerFeature(id, render);
  screenResets[id] = home;
  drawFrame();
}

/**
 * Registers the click handler of a button in the action bar, the tray "更多" or the shop front, and shows the button.
 * `lock` returns what the tray shows beside an entry that can't be used yet.
 */
export function registerEntry(id: ActionId | MoreId | FrontId, open: () => void, lock?: Lock): void {
  registerFeature(id, open, lock);
  drawFrame();
}

/** Creates the element of a registered screen, if it doesn't exist yet. Before the first game there is none. */
function buildScreen(id: ScreenId): void {
  const row: ScreenRow | undefined = SCREENS.find((screen) => screen.id === id);
  const bar = $('topbar');
  if (!row || !bar || $(id)) return;
  const screen = document.createElement('main');
  screen.id = id;
  screen.className = 'screen';
  screen.addEventListener('scroll', noteScroll, { passive: true });
  bar.before(screen);
  draw(
    id,
    <>
      {row.title && <Heading title={row.title} line={row.line} banner={row.banner} />}
      <div id={row.body} />
    </>,
  );
}

/** Removes the screens of a game: the next one starts with new ones. */
export function dropScreens(): void {
  current = undefined;
  for (const { id, body } of SCREENS) {
    const screen = $(id);
    if (!screen) continue;
    // The body is rendered separately, and must be unmounted for its cleanup.
    draw(body, null);
    draw(id, null);
    screen.remove();
  }
}

/** Makes this the one active screen, title page and creation page included. */
export function activateScreen(id: string): void {
  for (const { screen } of registeredScreens()) if (screen.id === id) buildScreen(id);
  const screen = $(id);
  if (screen && !screen.classList.contains('active')) revealFromTop(screen);
  showOnly(id);
}

/** Screens that the player has scrolled down. */
const scrolledScreens = new WeakSet<Element>();

/** Tracks the scroll position while scrolling: reading it later would force a layout. */
function noteScroll({ currentTarget }: Event): void {
  const screen = currentTarget as Element;
  if (screen.scrollTop) scrolledScreens.add(screen);
  else scrolledScreens.delete(screen);
}

/** Number of steps in which a long screen appears. */
const REVEAL_STEPS = 5;

/** Shows the top of a screen first and the rest step by step, one per frame, so that the tap is answered at once. */
function revealFromTop(screen: HTMLElement): void {
  const { dataset } = screen;
  if (scrolledScreens.has(screen) || dataset.part) return;
  dataset.part = '1';
  const next = () => {
    const part = Number(dataset.part) + 1;
    if (part > REVEAL_STEPS) {
      delete dataset.part;
      return;
    }
    dataset.part = String(part);
    requestAnimationFrame(next);
  };
  requestAnimationFrame(() => requestAnimationFrame(next));
}

/** Switches to a screen of the running game. */
export function showScreen(id: ScreenId): void {
  const [target] = registeredScreens([id]);
  if (!state || !target) return;
  const refusal = id === 'screen-live' && liveRefusal();
  if (refusal) {
    toast(refusal);
    return;
  }
  if (id !== 'screen-wh') {
    // A forgotten inspection would replace the customer at the counter.
    state.whAppr = null;
    hideOverlay('whFilterMask');
  }
  activateScreen(id);
  if (results.waiting.length) {
    closeFeedbackSilently();
    attempt('结果', showNextResult);
  }
  closeMore();
  current = id;
  drawFrame();
  updateQuestBadge();
  if (id === 'screen-live') dropIdleStream();
  safeRender(target.render, target.screen.label, target.screen.body);
  SFX.page();
}

/** Renders screens in advance, hidden, before the player first opens them. */
export function prerenderScreens(...ids: ScreenId[]): void {
  for (const { screen, render } of registeredScreens(ids)) {
    prerender(screen.id, () => {
      if (state && current !== screen.id) safeRender(render, screen.label, screen.body);
    });
  }
}

/** Opens the tray "更多". */
export const openMore = (): void => showOverlay('moreBackdrop', () => <MoreMenu />, closeMore);

const closeMore = (): void => hideOverlay('moreBackdrop');

/** Renders the tray in advance, hidden. */
export const prerenderMoreMenu = (): void => draw('moreBackdrop', <MoreMenu />);

/** The tray "更多". An entry that can't be used yet shows why. */
function MoreMenu() {
  return (
    <div id="moreSheet" class="tray">
      <div class="tray-head">
        <h2>更多功能</h2>
        <button type="button" onClick={closeMore}>
          收起 ✕
        </button>
      </div>
      <div class="nine">
        {MORE_ENTRIES.map((entry) => {
          const open =
            'screen' in entry
              ? featureOf(entry.screen) && (() => showScreen(entry.screen))
              : featureOf(entry.id);
          const locked = lockOf('id' in entry ? entry.id : entry.screen);
          return (
            open && (
              <button
                type="button"
                key={entry.text}
                id={'id' in entry ? entry.id : undefined}
                class={locked ? 'more-item locked' : 'more-item'}
                title={locked}
                onClick={() => {
                  closeMore();
                  open();
                }}
              >
                <Icon name={entry.icon} />
                {entry.text}
                {locked && <span class="more-badge">🔒 {locked}</span>}
              </button>
            )
          );
        })}
      </div>
    </div>
  );
}

/** Draws the tabs and the action bar with everything registered so far, once a game has its first screen. */
function drawFrame(): void {
  if (!current) return;
  for (const { screen } of registeredScreens()) buildScreen(screen.id);
  const tabs = TABS.filter(({ screen }) => featureOf(screen));
  const row: ScreenRow | undefined = SCREENS.find(({ id }) => id === current);
  const at = row?.tab ?? current;
  draw(
    'tabs',
    <>
      {tabs.map(({ screen, icon, text }) => (
        <Tab
          key={screen}
          target={screen}
          icon={icon}
          text={text}
          active={screen === at}
          onTap={() => {
            if (screen === current) screenResets[screen]?.();
            showScreen(screen);
          }}
        />
      ))}
      <Tab
        key="more"
        target="__more"
        icon="more"
        text="更多"
        active={tabs.every(({ screen }) => screen !== at)}
        onTap={openMore}
      />
    </>,
  );
  draw(
    'topbar',
    ACTIONS.filter(({ id }) => featureOf(id)).map(({ id, text }) => (
      <Button key={id} id={id} kind={id === 'btnNextDay' ? 'brass' : 'lacquer'} onClick={featureOf(id)}>
        {text}
        {id === 'btnQuests' && <span id="questBadge" />}
      </Button>
    )),
  );
}

interface TabProps {
  target: ScreenId | '__more';
  icon: IconName;
  text: string;
  active: boolean;
  onTap: () => void;
}

const Tab = ({ target, icon, text, active, onTap }: TabProps) => (
  <button type="button" class={active ? 'tab-btn active' : 'tab-btn'} data-screen={target} onClick={onTap}>
    <Icon name={icon} />
    <span>{text}</span>
  </button>
);
