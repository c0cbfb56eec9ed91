import { Spray } from '../../page/spray';
import { jadeGlowColor } from './draw';
import type { Cut } from './view';

/** What flies at a cut: the blade, the light that bursts out of the seam, water and stone dust. */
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
