// Runs first: the title page takes taps while the rest of the game is still on its way.

// What old web views lack comes before anything that may use it.
import './core/fallbacks';
import { guard } from './core/guard';
import { afterFrame } from './core/quiet';
import { openEntrance } from './game/entrance';

window.__KX_BOOTED__ = true;

guard('门口', openEntrance);
afterFrame(() => void import('./main'));
