// State and components shared by the pages of the night auction.

import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { FX } from '../../page/effects/fx';
import { hideOverlay } from '../../page/overlay';
import { Icon } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { perGame } from '../../record/state';
import type { NightRun } from '../fields';
import { type NightEnd, npGoHome, tonight } from './night';
import { NIGHT_VENUES } from './night.table';
import { seatFee } from './night-car';

/** Result of the evening, shown when the player is back home. */
export const home = perGame((): { end: NightEnd | null } => ({ end: null }));

export function closeNightPanel(): void {
  hideOverlay('consignOverlay');
  SFX.close();
  if (tonight()) toast('门给你留着，这周里随时能回来');
}

export const Gate = ({ name }: { name: string }) => (
  <div class="night-gate">
    <b class={name.length > 4 ? 'long' : undefined}>{name}</b>
  </div>
);

export const NightTitle = ({ children }: { children: ComponentChildren }) => (
  <header class="room-title">
    <h1>{children}</h1>
    <button type="button" title="收起" onClick={closeNightPanel}>
      <Icon name="x" />
    </button>
  </header>
);

/** The doors of the four halls. Those that `seat` doesn't give access to are locked. */
export function Doors({ seat, at = -1 }: { seat: number; at?: number }) {
  return (
    <div class={at < 0 ? 'night-doors' : 'night-doors on-way'}>
      {NIGHT_VENUES.map(({ name }, venue) => (
        <div
          key={name}
          class={`night-door${venue >= seat ? ' shut' : ''}${venue === at ? ' here' : ''}${venue < at ? ' past' : ''}`}
        >
          <b>{name}</b>
          {venue < at ? (
            '坐过了'
          ) : venue >= seat ? (
            <>
              <Icon name="lock" size="inline" />
              座席差{['', '一', '两', '三'][venue + 1 - seat]}档
            </>
          ) : (
            fmtMoney(seatFee(venue))
          )}
        </div>
      ))}
    </div>
  );
}

export function goHome(run: NightRun): void {
  home.end = npGoHome(run);
  if (home.end.won.length) SFX.success();
  else SFX.close();
}

/** Plays the effects for a lot won; bigger ones for the headline lot. */
export function celebrateLot(crowned: boolean): void {
  if (crowned) {
    SFX.jackpot();
    FX.celebrate({ big: true });
  } else {
    SFX.gain();
    FX.gold(24);
  }
}
