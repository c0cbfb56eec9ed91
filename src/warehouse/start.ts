import { registerScreen } from '../game/frame/screens';
import { watchLongPress } from './long-press';
import { renderWarehouse } from './WarehouseScreen';

/** Opens the warehouse: its screen, and the long press that locks what is in it. */
export function startWarehouse(): void {
  registerScreen('screen-wh', renderWarehouse);
  watchLongPress();
}
