import { Over } from '../../page/parts';
import { changed, viewChanged } from '../../record/changed';
import { desk } from './desk';
import { TUT } from './guide.table';
import { stateOf } from './record';
import { tombSfx } from './sound';
import './guide.css';

/** Opens the guide at its first page. */
export function rgTutStart(): void {
  if (desk.tut === null) tombSfx('tut');
  desk.tut = 0;
  viewChanged();
}

/** Closes the guide; it no longer opens by itself. */
export function rgTutSkip(): void {
  desk.tut = null;
  Object.assign(stateOf() ?? {}, { rgGuide159v2: true, rgGuideClues1: true, rgTutDone: true });
  changed();
}

function turnTo(page: number): void {
  tombSfx('tut');
  if (page >= TUT.length) {
    rgTutSkip();
    return;
  }
  desk.tut = Math.max(0, page);
  viewChanged();
}

export const rgTutNext = (): void => turnTo((desk.tut ?? 0) + 1);
export const rgTutPrev = (): void => turnTo((desk.tut ?? 0) - 1);

/** The open page of the guide. */
export function Guide({ page }: { page: number }) {
  const { title, text, example } = TUT[page] ?? TUT[0];
  const last = page === TUT.length - 1;
  return (
    <Over id="rgTutLayer" label="新手玩法介绍" kind="rg-tut">
      <article key={page} class="sheet">
        <header>
          <span class="photo">
            <img src="assets/tomb_char_master.jpg" alt="老把式" />
          </span>
          <p>
            <small>老把式的入墓手札</small>
            <b>先学三分，再入幽冥</b>
          </p>
          <i>{String(page + 1).padStart(2, '0')}</i>
        </header>
        <small>
          第 {page + 1} / {TUT.length} 页
        </small>
        <h2>{title}</h2>
        <p class="rg-lesson">{text}</p>
        <p class="rg-example">{example}</p>
        <ol aria-hidden="true">
          {TUT.map((one, place) => (
            <li key={one.title} class={place === page ? 'now' : undefined} />
          ))}
        </ol>
        <div class="btn-row">
          <button type="button" class="btn paper" disabled={!page} onClick={rgTutPrev}>
            上一页
          </button>
          <button type="button" class="btn primary" onClick={rgTutNext}>
            {last ? '我明白了 · 去准备' : '下一页'}
          </button>
        </div>
        <button type="button" class="rg-later" onClick={rgTutSkip}>
          稍后再读，可从右上角「玩法」重看
        </button>
      </article>
    </Over>
  );
}
