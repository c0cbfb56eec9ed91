import { androidBridge } from '../../host/app';
import { copyText } from '../../host/clipboard';
import type { Item } from '../../items/item';
import { draw } from '../../page/draw';
import { hideOverlay, isShown, showOverlay } from '../../page/overlay';
import { Button } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { game, state } from '../../record/state';
import { drawCard } from './card-picture';
import { captionOf } from './card-text';
import './share-card.css';

declare global {
  interface Window {
    /** The callback for `saveImageBase64`, called by the phone app. */
    __onSaveImage?: (ok: boolean, msg?: string) => void;
  }
}

/** The player's own object with this id, or else the one under inspection; never a customer's. */
function owned(id?: string): Item | undefined {
  const { inv, gallery, whAppr } = game();
  const own = id && [...inv, ...(gallery?.items ?? [])].find((item) => item.id === id);
  return own || whAppr?.item;
}

/** Opens the share card of an item: a page of the shop's catalogue, which can be saved as a picture. */
export async function shareAntiqueCard(id?: string): Promise<void> {
  const item = state && owned(id);
  if (!item) return;
  SFX.click();
  const record = state;
  show(item);
  const picture = await drawCard(item);
  if (state === record && isShown('shareCardOverlay')) show(item, picture);
}

const close = (): void => {
  hideOverlay('shareCardOverlay');
  draw('shareCardOverlay', null);
};

function show(item: Item, picture?: HTMLCanvasElement): void {
  const src = picture?.toDataURL('image/png');
  const { openTapTap } = androidBridge();
  const page = () => (
    <div class="share-card">
      <div class="share-sheet">{src && <img src={src} alt={captionOf(item)} />}</div>
      <div class="share-does">
        <Button kind="primary" disabled={!src} onClick={() => src && savePicture(src)}>
          保存图片
        </Button>
        <Button kind="lacquer" onClick={() => copyCaption(item)}>
          复制文案
        </Button>
        {openTapTap && (
          <Button kind="lacquer" onClick={() => androidBridge().openTapTap?.()}>
            去社区晒宝
          </Button>
        )}
        <Button kind="lacquer" onClick={close}>
          关闭
        </Button>
      </div>
    </div>
  );
  showOverlay('shareCardOverlay', page, close);
}

/** Saves the picture to the phone's gallery; in a browser it is downloaded. */
function savePicture(src: string): void {
  const name = `langhuan-${game().day}-${Date.now()}.png`;
  const app = androidBridge();
  if (!app.saveImageBase64) {
    const link = document.createElement('a');
    Object.assign(link, { href: src, download: name }).click();
    // A long press on the picture works even where downloads are blocked, as in the browsers within other apps.
    toast('长按图片也能保存');
    return;
  }
  window.__onSaveImage = (ok, msg) =>
    toast(ok === true ? '图片已存进相册' : `图片没能存下${msg ? `：${msg}` : ''}`);
  try {
    app.saveImageBase64(src.slice(src.indexOf(',') + 1), name);
  } catch (error) {
    console.error('[图录]', error);
    toast('图片没能存下');
  }
}

async function copyCaption(item: Item): Promise<void> {
  toast((await copyText(captionOf(item))) ? '文案已复制' : '这里不让复制，没能复制上');
}
