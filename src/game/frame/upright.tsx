import { draw } from '../../page/draw';
import { Button } from '../../page/parts';
import './upright.css';

/**
 * Asks whoever holds his phone sideways to turn it: the stage would be a narrow strip. The style sheet shows it on
 * low touch screens only, beneath the dialogs, which have a layout for that.
 */
export function askUpright(): void {
  const place = document.createElement('aside');
  place.id = 'upright';
  document.body.append(place);
  draw(
    'upright',
    <>
      <i class="upright-phone" />
      <div>
        <h2>请把手机竖过来</h2>
        <p>铺面是竖着盖的，横着瞧，只剩一条门缝。</p>
        <Button kind="brass" onClick={() => place.remove()}>
          就这么玩
        </Button>
      </div>
    </>,
  );
}
