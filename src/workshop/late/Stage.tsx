import type { ComponentChildren } from 'preact';
import { useState } from 'preact/hooks';
import { Button } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { cancel, desk, showSheet, tap } from './desk';
import type { Shown } from './pictures';
import './Stage.css';

/** The onlookers at a cut, by picture. */
const FACES = ['a', 'b', 'c', 'd', 'e'] as const;

const hide = (event: Event): void => {
  (event.currentTarget as HTMLImageElement).hidden = true;
};

/** A stone's picture and its overlays. One that fails to load is hidden; its button stays. */
const Stone = ({ shown: { art, veils } }: { shown: Shown }) => (
  <>
    {[art, ...veils].map((src) => (
      <img key={src} src={src} alt="" onError={hide} />
    ))}
  </>
);

/** Fades the picture in if it isn't the one drawn last. */
function Figure({ shown }: { shown: Shown }) {
  const [fresh] = useState(() => shown.key !== desk.lastArt);
  desk.lastArt = shown.key;
  return (
    <span class={fresh ? 'figure arrives' : 'figure'}>
      <Stone shown={shown} />
    </span>
  );
}

function inspect(shown: Shown): void {
  SFX.stoneLight();
  showSheet(
    shown.label,
    <span class={`look-at pose${shown.pose}`}>
      <Stone shown={shown} />
    </span>,
    <Button kind="primary" onClick={cancel}>
      收起鉴赏
    </Button>,
  );
}

interface StageProps {
  /** Missing when everything is sold. */
  shown?: Shown;
  /** How deep the torch shines into the stone, 0 to 1. */
  depth?: number;
  /** Colour of the light from a cut stone. */
  shine?: string;
  top?: ComponentChildren;
  /** SVG path of the chosen craft. */
  mark?: string;
  children?: ComponentChildren;
}

/** The bench with the stone on it, and the onlookers while it is cut. */
export function Stage({ shown, depth = 0, shine, top, mark, children }: StageProps) {
  const { scene, held } = desk;
  const halves = scene === 'open' && shown && !shown.key.endsWith('-hidden');
  return (
    <section class={`bench-stage ${scene && `crowded ${scene}`}${held ? ' held' : ''}`}>
      <div class="set" style={{ '--shine': shine }}>
        <i class="bench" />
        {/* Always rendered, so that the faces have loaded when the saw runs. */}
        <div class={shine ? 'faces lit' : 'faces'}>
          {FACES.map((face) => (
            <i key={face} class={`face-${face}`} />
          ))}
        </div>
        {shown && halves ? (
          <div class="halves">
            <span class="half">
              <Stone shown={shown} />
            </span>
            <span class="half">
              <Stone shown={shown} />
            </span>
          </div>
        ) : (
          shown && (
            <button
              type="button"
              class={`ds-hero pose${shown.pose}`}
              aria-label={`放大查看${shown.label}`}
              onClick={tap(() => inspect(shown))}
            >
              <Figure key={shown.key} shown={shown} />
              {mark && (
                <svg key={mark} class="mark-of" viewBox="0 0 100 100" aria-hidden="true">
                  <path d={mark} />
                </svg>
              )}
            </button>
          )
        )}
        {depth > 0 && (
          <>
            <i class="shade" />
            <span class={`light pose${shown?.pose}`} style={{ opacity: held ? 0.5 + 0.5 * depth : 0 }}>
              <i />
            </span>
          </>
        )}
      </div>
      {top && <div class="pick-row">{top}</div>}
      {shown && (
        <div class="motto">
          {shown.line}
          <span class="chop">{shown.seal}</span>
        </div>
      )}
      <div class="caption">{children}</div>
    </section>
  );
}

/** The picture's label, and the hint that a tap enlarges it. */
export const Tags = ({ shown, tag }: { shown: Shown; tag?: string }) => (
  <p class="tags">
    <b class="kind">{shown.label}</b>
    {tag && <b>{tag}</b>}
    <br />
    {shown.tip} · 轻触赏石
  </p>
);
