import { Picture } from '../page/parts';
import { game } from '../record/state';
import { shopLvInfo } from './shop';
import { SHOP_FACE_PLAQUES, type Signboard } from './shop-faces.table';
import './shop-picture.css';

const HEIGHT = 130;

/**
 * The picture of the shop's level, with the shop's name lettered to fit on its signboard. In a frame that is
 * narrower than the picture, it is moved so that the whole board shows.
 */
export function ShopPicture({ frame }: { frame: number }) {
  const { shop, decor } = game();
  const { lv } = shopLvInfo();
  const board = SHOP_FACE_PLAQUES[lv - 1] as Signboard;
  const { x, y, w, h, ink, goldInk = ink, shift = 0, width = 231 } = board;
  const moved = Math.min((width * shift) / 100, (width - frame) / 2);
  const room = Math.min(HEIGHT * (h / 100) * 0.56, (width * (w / 100) * 0.8) / [...shop].length);
  return (
    <span class="shop-picture" style={{ width: `${width}px`, marginLeft: `${moved - width / 2}px` }}>
      <Picture src={`assets/shop_lv${lv}.webp`} icon="shop" />
      <b
        class={decor.sign ? 'shop-name cut gilt' : 'shop-name cut'}
        style={{
          left: `${x - w / 2}%`,
          top: `${y - h / 2}%`,
          width: `${w}%`,
          lineHeight: `${(HEIGHT * h) / 100}px`,
          fontSize: `${Math.max(7, Math.min(13, room)).toFixed(1)}px`,
          color: decor.sign ? goldInk : ink,
        }}
      >
        {shop}
      </b>
    </span>
  );
}
