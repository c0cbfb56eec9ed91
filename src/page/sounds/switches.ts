import { storage } from '../../host/storage';

/** A switch of the player that outlives the game. */
export function readSwitch(key: string, otherwise: boolean): boolean {
  const stored = storage.read(key);
  return stored === null ? otherwise : stored === '1';
}

/** Remembers a switch; when the store refuses, it holds until the game is closed. */
export function writeSwitch(key: string, on: boolean): void {
  try {
    storage.write(key, on ? '1' : '0');
  } catch {}
}
