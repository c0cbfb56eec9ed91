import { useLayoutEffect, useMemo, useRef } from 'preact/hooks';
import { fmtMoney } from '../../core/money';
import { Button } from '../../page/parts';
import { game } from '../../record/state';
import type { Stone } from '../fields';
import { STONE3D } from '../views';
import { CutScene } from './CutScene';
import { S3D_H, S3D_W } from './mask';
import { isRead, prepCost, type Read, readoutData, roughBuyback } from './reads';
import { STONE_FEE } from './reads.table';
import { resell, stoneCut } from './results';
import { StoneCanvas } from './StoneCanvas';
import { scene } from './scene';
import { isSpent, setStoneMode, stonePointerHandlers } from './tools';
import type { StoneMode, View } from './view';

const HINT: Readonly<Record<StoneMode, string>> = {
  observe: '按住拖动转石头',
  light: '点击石头位置打灯',
  wipe: '点击石头位置擦皮',
  window: '点击石头位置开窗',
};

/** The one stone in hand: turn it, read it, sell it on, or cut it. */
export function Hand({ stone }: { stone: Stone }) {
  const { id, originName, cost } = stone;
  const stage = useRef<HTMLDivElement>(null);
  const torch = useRef<HTMLElement>(null);
  const placeTorch = ({ lightX, lightY }: View) => {
    if (!torch.current) return;
    const lean = 56 * Math.max(-1, Math.min(1, (0.5 - lightX) * 9));
    torch.current.style.transform = `translate(${lightX * 390}px, ${lightY * 308}px) rotate(${lean}deg)`;
  };
  const finger = useMemo(() => stonePointerHandlers(stone, placeTorch), [stone]);
  const lifted = scene.lifted?.id === id ? scene.lifted : null;
  useLayoutEffect(() => {
    scene.lifted = null;
    const canvas = stage.current?.querySelector('canvas');
    if (lifted && canvas) setDown(canvas, lifted.from);
    const view = STONE3D.of[id];
    if (view) placeTorch(view);
  }, []);

  const mode = STONE3D.of[id]?.mode ?? 'observe';
  const tool = isSpent(stone, mode) ? 'observe' : mode;
  const fee = tool === 'observe' ? '' : `（工费 ${fmtMoney(STONE_FEE[tool])}）`;
  const fees = (['light', 'wipe', 'window'] as const).map((read) => fmtMoney(STONE_FEE[read]));
  return (
    <section id={`card_${id}`} class="hand">
      <div id={`stage_${id}`} class={`stage mode-${mode}`} ref={stage}>
        <div class="grip" {...finger}>
          <StoneCanvas stone={stone} width={S3D_W} height={S3D_H} turn={lifted?.turn} />
        </div>
        {scene.cut && <CutScene found={STONE3D.of[id]?.cut?.found} />}
        <Readout stone={stone} />
        <PeerPrice stone={stone} />
        <i class="s3d-torch" ref={torch} />
        <div class="over" id={`over_${id}`} />
        <p class="hint">
          {HINT[tool]}
          {fee} · ⚔一刀定生死
        </p>
      </div>
      <div class="kit">
        <div class="row">
          <ToolButton stone={stone} mode="light" icon="🔦" label="打灯" />
          <ToolButton stone={stone} mode="wipe" icon="🪨" label="擦皮" />
          <ToolButton stone={stone} mode="window" icon="⬜" label="开窗" />
        </div>
        <div class="row last">
          <Button onClick={() => resell(id)}>
            <span class="glyph">↩</span>转手
          </Button>
          <Button kind="primary" big onClick={() => stoneCut(id)}>
            <span class="glyph">⚔</span>
            <span class="sign">一刀切</span>
          </Button>
        </div>
        <p>
          「{originName}」蒙头料 · 入手价 {fmtMoney(cost)}
        </p>
        <p>
          读相工费 · 🔦打灯 {fees[0]} · 🪨擦皮 {fees[1]} · ⬜开窗 {fees[2]}
          <br />
          （点石即扣，已读相不再收费）
        </p>
      </div>
    </section>
  );
}

/** Animates a newly bought stone from its place on the stall, set down like something heavy. */
function setDown(canvas: HTMLCanvasElement, from: DOMRect): void {
  const to = canvas.getBoundingClientRect();
  const points = canvas.offsetWidth / (to.width || 1);
  const x = (from.left + from.width / 2 - to.left - to.width / 2) * points;
  const y = (from.top + from.height / 2 - to.top - to.height / 2) * points;
  if (!canvas.animate || matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  canvas.animate(
    [
      { transform: `translate(${x}px, ${y}px) scale(${from.height / to.height})` },
      { offset: 0.62, transform: 'translateY(-16px) scale(1.03)', easing: 'cubic-bezier(.5,0,.9,.6)' },
      { offset: 0.86, transform: 'translateY(3px) scale(1)' },
      { transform: 'none' },
    ],
    { duration: 620, easing: 'cubic-bezier(.3,.7,.4,1)' },
  );
}

function Readout({ stone }: { stone: Stone }) {
  const rows = readoutData(stone);
  return (
    <div class="reads" id={`read_${stone.id}`}>
      {rows.map(({ read, label, detail, tone }) => (
        <div key={read} class={tone}>
          <small>{label}</small>
          <b>{detail}</b>
        </div>
      ))}
      {!rows.length && (
        <p>
          蒙头料 · 尚未读相
          <br />
          打灯 / 擦皮 / 开窗
          <br />
          以观其相
        </p>
      )}
    </div>
  );
}

/** What another dealer pays for the uncut stone now. A new price restarts the number's animation. */
function PeerPrice({ stone }: { stone: Stone }) {
  const price = roughBuyback(stone);
  const gain = price - stone.cost;
  return (
    <div class="peer" id={`price_${stone.id}`}>
      <small>同行现收</small>
      <b key={price}>{fmtMoney(price)}</b>
      <em class={gain >= 0 ? 'good' : 'bad'}>
        {gain >= 0 ? '▲ 较成本 +' : '▼ 较成本 -'}
        {fmtMoney(Math.abs(gain))}
      </em>
    </div>
  );
}

interface ToolProps {
  stone: Stone;
  mode: Read;
  icon: string;
  label: string;
}

function ToolButton({ stone, mode, icon, label }: ToolProps) {
  const done = isRead(stone, mode);
  const fee = prepCost(stone, mode);
  // The torch can be used again for free; wiping and opening a window work only once.
  const spent = isSpent(stone, mode);
  const on = !spent && STONE3D.of[stone.id]?.mode === mode;
  const looks = `${on ? 'on ' : ''}${!done && game().cash < fee ? 'poor' : ''}`;
  return (
    <button
      type="button"
      class={`btn lacquer s3d-tool ${looks}`}
      data-mode={mode}
      disabled={spent}
      onClick={() => setStoneMode(stone.id, mode)}
    >
      <span class="glyph">{icon}</span>
      {done ? `已${label}` : `${label} ${fmtMoney(fee)}`}
    </button>
  );
}
