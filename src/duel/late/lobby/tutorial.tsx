import { isRealWorld } from '../../../money/realworld';
import { Button } from '../../../page/parts';
import { render, view } from '../desk';
import type { Page } from '../parts';
import { LessonScene } from './lesson-scene';
import { GATE_WORDS, TUT } from './tutorial.table';
import { practise, toLobby } from './ways';
import './tutorial.css';

/** A page of the tutorial. */
export function renderTut(): Page {
  const at = Math.min(TUT.length - 1, Math.max(0, view.tut));
  const step = TUT[at] as (typeof TUT)[number];
  const last = at === TUT.length - 1;
  const go = (to: number) => () => {
    view.tut = to;
    render();
  };
  return {
    name: 'tut',
    label: `新人教学 ${at + 1}/${TUT.length}`,
    body: (
      <>
        <ol class="d-strip">
          {TUT.map(({ short }, place) => (
            <li key={short} class={place === at ? 'd-now' : place < at ? 'd-done' : undefined}>
              <small>第{place + 1}步</small>
              {short}
            </li>
          ))}
        </ol>
        <section class="sheet d-lesson">
          <h2>{step.title}</h2>
          {step.p.map((text) => (
            <p key={text}>
              {isRealWorld() && text.startsWith(GATE_WORDS)
                ? '正式斗宝需净身家 100 万、声望 50；无损练习可提前进入。未完对局和押品仍可收尾。'
                : text}
            </p>
          ))}
          <p class="d-tip">掌眼提点：{step.tip}</p>
        </section>
        <LessonScene key={step.scene} scene={step.scene} />
      </>
    ),
    foot: (
      <>
        <div class="btn-row">
          <Button kind="lacquer" big disabled={!at} onClick={go(at - 1)}>
            ‹ 上一步
          </Button>
          {!last && (
            <span class="d-of">
              第 {at + 1} / {TUT.length} 步
            </span>
          )}
          <Button kind={last ? 'lacquer' : 'primary'} big disabled={last} onClick={go(at + 1)}>
            下一步 ›
          </Button>
        </div>
        {last && (
          <div class="btn-row">
            <Button kind="lacquer" big onClick={toLobby}>
              回到大厅
            </Button>
            <Button kind="primary" big onClick={practise}>
              试一局无损练习
            </Button>
          </div>
        )}
      </>
    ),
  };
}
