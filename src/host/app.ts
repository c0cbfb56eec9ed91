import { getConsent } from './consent';

/** The phone app itself: rewarded videos, clipboard, pictures, leaving. */
export interface AndroidBridge {
  /** Starts one rewarded video; the answer arrives through `onGameReward260(id, ok, reason)`. */
  showRewardAdFor(id: string): unknown;
  /** Withdraws a request that got no answer. */
  cancelRewardAdFor(id: string): unknown;
  copyText(text: string): unknown;
  /** Saves a PNG picture, given as base64 text; the answer arrives through `__onSaveImage(ok, msg)`. */
  saveImageBase64(picture: string, fileName: string): unknown;
  /** Opens the store platform's community page. */
  openTapTap(): unknown;
  exitApp(): unknown;
}

/** The phone app's files behind the key-value store; every call answers at once. */
export interface KxSaveStore {
  /** The JSON text of one object: every stored key with its text. */
  loadAll(): string;
  /** Only the answer true means that the text was stored. */
  put(key: string, text: string): unknown;
  remove(key: string): unknown;
  usedBytes(): number | string;
}

/** Cloud save; the answers arrive through `TapTap.onCloudResult`. */
export interface CloudSaveBridge {
  cloudUpload(name: string, summary: string, data: string): unknown;
  cloudList(): unknown;
  cloudDownload(name: string): unknown;
  cloudDelete(name: string): unknown;
}

/** The store platform: login, achievements, leaderboards. */
export interface TapTapBridge {
  initSdk(): unknown;
  /** The text "true" or "false". */
  isLoggedIn(): unknown;
  login(): unknown;
  /** The JSON text of the player's public profile: {name}. */
  getProfile(): unknown;
  unlockAchievement(id: string): unknown;
  openAchievements(): unknown;
  submitNetWorth(score: number): unknown;
  submitCodex(score: number): unknown;
  submitGratitude(score: number): unknown;
  submitJade(score: number): unknown;
  /** Opens the platform's own page of a board. */
  openBoard(type: string): unknown;
  /** One page of a board, the first for an empty cursor; `TapTap.onRankPage` or `TapTap.onRankError` answers. */
  loadRank(type: string, cursor: string): unknown;
  /** The player's own place; `TapTap.onMyRank` answers. */
  loadMyRank(type: string): unknown;
}

/** How the app's file store is doing, for the messages about storage. */
export interface KxStoreStat {
  ready: boolean;
  /** Keys taken over from the web view's own store at this start. */
  migrated: number;
  writes: number;
  fails: number;
  lastErr: string;
  bytes: number;
  /** "file" while the app's files serve. */
  using: string;
  /** The app's files could not be read: nothing of the game is written to them until a restart. */
  sealed: boolean;
}

/** Stands in the app's files until the game has asked the browser's database, too, for what they take over. */
export const PENDING_DATABASE_SEARCH_KEY = 'store-database-unasked';

/** What the game's keys take up in the app's file store. */
export interface KxStoreFootprint {
  kb: number;
  keys: number;
  backups: number;
  fileKB: number;
  using: string;
  quota: number;
}

declare global {
  interface Window {
    AndroidBridge?: Partial<AndroidBridge>;
    KxSaveStore?: Partial<KxSaveStore>;
    /** These three are there only while the app's file store serves. */
    KxStoreStat?: KxStoreStat;
    kxStoreFlush?: () => void;
    kxStoreFootprint?: () => KxStoreFootprint;
    /** Told how many writes to the app's files have failed since the page was loaded. */
    __kxStoreFlushWarn?: (count: number) => void;
    CloudSaveBridge?: Partial<CloudSaveBridge>;
    TapTapBridge?: Partial<TapTapBridge>;
  }
}

/** The page's window: an empty one where rules run without a page. */
export const page = (): Partial<Window> => (typeof window === 'undefined' ? {} : window);

// Each object may be missing and each may lack methods, so a caller writes one question mark for
// both: `androidBridge().copyText?.(text)`. The calls may throw.
export const androidBridge = (): Partial<AndroidBridge> => page().AndroidBridge ?? {};
export const cloudSaveBridge = (): Partial<CloudSaveBridge> => page().CloudSaveBridge ?? {};
/** The store platform hears of a player only once he has agreed to the privacy policy: else it isn't there at all. */
export const isTapTapAvailable = (): boolean => !!page().TapTapBridge && getConsent() === 'granted';
export const tapTapBridge = (): Partial<TapTapBridge> => (isTapTapAvailable() && page().TapTapBridge) || {};
