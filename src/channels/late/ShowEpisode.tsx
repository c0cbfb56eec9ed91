import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { Button, ButtonRow, Picture } from '../../page/parts';
import { SHOW_EXPERTS, type ShowTier } from '../show.table';
import { type ShowVerdict, verdictLabel } from './show';

/** The data of one television appearance. */
export interface Scene {
  item: Item;
  tier: ShowTier;
  verdict: ShowVerdict;
  /** The player has overturned the expert's verdict. */
  turned?: boolean;
  host: string;
  audience: string;
  twists: readonly string[];
  /** The outcome; missing while the player can still argue. */
  story?: string;
}

interface Props {
  scene: Scene;
  onAccept?: () => void;
  onArgue?: () => void;
  onEnd?: () => void;
}

/** The episode: a television set shows the scene, the paper below it has the text and the buttons. */
export function Episode({ scene, onAccept, onArgue, onEnd }: Props) {
  const { item, tier, verdict, host, audience, twists, story } = scene;
  const { ex } = verdict;
  return (
    <div class="panel show-set">
      <Television key={story ? 'after' : 'before'} scene={scene} />
      <section class="show-paper">
        <p>
          你带上「{item.name}」登上{tier.name}。{host}
        </p>
        <p>
          {ex.name}（{ex.spec === '通用' ? '资深鉴宝' : ex.spec}专家）端详良久：
          <span class="dim">"{ex.quirk}。"</span>
        </p>
        <p>{audience}</p>
        {twists.map((twist) => (
          <p key={twist}>{twist}</p>
        ))}
        {story ? (
          <p class="show-story">{story}</p>
        ) : (
          <p class="show-story open">你已鉴定过此物 / 眼力够硬，可据理力争翻盘。</p>
        )}
        <div class="panel-foot show-ways">
          {story ? (
            <Button kind="primary" big wide onClick={onEnd}>
              收场
            </Button>
          ) : (
            <ButtonRow>
              <Button onClick={onAccept}>接受专家结论</Button>
              <Button onClick={onArgue}>据理力争 · 翻盘</Button>
            </ButtonRow>
          )}
        </div>
      </section>
    </div>
  );
}

function Television({ scene: { item, tier, verdict, turned, story } }: { scene: Scene }) {
  const { ex, v } = verdict;
  const face = String(SHOW_EXPERTS.findIndex(({ name }) => name === ex.name) + 1).padStart(2, '0');
  const smashed = v === 'fake' && !!story;
  const src = itemImg(item);
  return (
    <div class={`show-tv ${v}${smashed ? ' smash' : ''}${turned ? ' turned' : ''}`}>
      <div class="show-tube">
        <div class="show-picture">
          <div class="show-thing">
            {smashed && SHARDS.map((style, i) => <Shard key={i} style={style} src={src} />)}
            <Picture src={src} />
          </div>
          <img class="show-expert" src={`assets/show_expert_${face}.webp`} alt="" />
          {v === 'fake' && <i class="show-mallet" />}
          <b class="show-station">{tier.name}</b>
          <p class="show-caption">
            专家结论：
            <strong>{verdictLabel(v)}</strong>
          </p>
        </div>
        <i class="show-flash" />
        <i class="show-glass" />
      </div>
    </div>
  );
}

const Shard = ({ style, src }: { style: Record<string, string>; src: string }) => (
  <i class="show-shard" style={style}>
    <i style={{ backgroundImage: `url(${src})` }} />
  </i>
);

/** Where the mallet hits, in per cent of the picture; the number of cracks, and the radii at which they are cut. */
const HIT = { x: 62, y: 42 };
const CRACKS = 8;
const RINGS = [0, 24, 120] as const;

/** The shards of the smashed picture: the part that each shows, and where it falls. */
const SHARDS = breakUp();

function breakUp(): Record<string, string>[] {
  // A fixed seed: the shards are always the same.
  let seed = 11;
  const uneven = () => {
    seed = (seed * 16_807) % 2_147_483_647;
    return seed / 2_147_483_647;
  };
  const rays = Array.from({ length: CRACKS }, (_, i) => ({
    angle: ((i + uneven() * 0.6) / CRACKS) * Math.PI * 2,
    reach: 0.8 + uneven() * 0.5,
  }));
  const at = ({ angle, reach }: (typeof rays)[number], ring: number): [number, number] => {
    const far = (RINGS[ring] as number) * (ring === 1 ? reach : 1);
    return [HIT.x + Math.cos(angle) * far, HIT.y + Math.sin(angle) * far];
  };
  return rays.flatMap((ray, i) => {
    const next = rays[(i + 1) % CRACKS] as typeof ray;
    return [0, 1].map((ring) => {
      const corners = [at(ray, ring), at(ray, ring + 1), at(next, ring + 1), at(next, ring)];
      const held = corners.map(([x, y]) => [Math.max(0, Math.min(100, x)), Math.max(0, Math.min(100, y))]);
      const x = held.reduce((sum, [one = 0]) => sum + one, 0) / 4;
      const y = held.reduce((sum, [, one = 0]) => sum + one, 0) / 4;
      const luck = uneven();
      const shape = `polygon(${corners.map(([a, b]) => `${a.toFixed(1)}% ${b.toFixed(1)}%`).join(',')})`;
      const fall = `translate(${((x - 54) * (1.5 + luck)).toFixed(0)}px,${(164 - luck * 30 - y * 2.04).toFixed(0)}px)`;
      return {
        clipPath: shape,
        transformOrigin: `${x}% ${y}%`,
        '--fall': `${fall} rotate(${(luck * 260 - 130).toFixed(0)}deg) scale(${(0.6 + luck * 0.25).toFixed(2)})`,
      };
    });
  });
}
