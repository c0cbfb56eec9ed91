import { Spray } from '../../page/spray';
import { jadeGlowColor } from './draw';
import type { Cut } from './view';

/** Effects of a cut: the blade, light from the seam, water and stone dust. */
export const CutScene = ({ found }: Pick<Cut, 'found'>) => (
  <>
    {found?.win && <i class="spill" style={{ color: jadeGlowColor(found.kind, found.color) }} />}
    <i class="seam" />
    <span class="saw">
      <i />
    </span>
    <Spray />
  </>
);
