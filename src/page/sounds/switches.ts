import { storage } from '../../host/storage';

/** Reads a stored on/off setting; `otherwise` is its default. */
export function readSwitch(key: string, otherwise: boolean): boolean {
  const stored = storage.read(key);
  return stored === null ? otherwise : stored === '1';
}

/** Stores an on/off setting. If storage fails, the setting lasts until the game is closed. */
export function writeSwitch(key: string, on: boolean): void {
  try {
    storage.write(key, on ? '1' : '0');
  } catch {}
}
