import { draw } from '../../page/draw';

const ON_SHOW = 3400;

let hiding: ReturnType<typeof setTimeout> | undefined;
let shown = 0;

/** Shows a jade title for a moment. The animation starts again even if the last one is still visible. */
export function popTitle({ name, fresh }: { name: string; fresh: boolean }): void {
  let place = document.getElementById('jadeTitlePop');
  if (!place) {
    place = document.createElement('div');
    place.id = 'jadeTitlePop';
    document.body.append(place);
  }
  clearTimeout(hiding);
  draw(
    'jadeTitlePop',
    <div key={++shown}>
      <b>✦ {name} ✦</b>
      {fresh && <small>新称号到手！</small>}
    </div>,
  );
  hiding = setTimeout(() => draw('jadeTitlePop', null), ON_SHOW);
}
