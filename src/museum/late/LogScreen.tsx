import { useState } from 'preact/hooks';
import { draw } from '../../page/draw';
import { Button, EmptyNote, Heading } from '../../page/parts';
import { game } from '../../record/state';
import { openRedeem } from '../redeem';
import './log.css';

type Line = ReturnType<typeof game>['log'][number];

/** Draws the journal, grouped by week. */
export function renderLog(): void {
  const { log } = game();
  draw(
    'logBody',
    <>
      <Heading title="账本" line="— 每周营生记录 —" banner="assets/bg_log.png">
        <Button kind="lacquer" onClick={() => openRedeem()}>
          🎟 兑换码
        </Button>
      </Heading>
      {!log.length && <EmptyNote icon="log">暂无记录。</EmptyNote>}
      {weeksOf(log).map(([week, lines]) => (
        <Week key={week} week={week} lines={lines} />
      ))}
    </>,
  );
}

/** Groups the lines by week, latest first. Lines without a week come last. */
function weeksOf(log: readonly Line[]): [week: number, lines: Line[]][] {
  const weeks = new Map<number, Line[]>();
  for (const line of log) {
    const week = Number(line.day) || 0;
    weeks.set(week, [...(weeks.get(week) ?? []), line]);
  }
  return [...weeks].sort(([a], [b]) => b - a);
}

/** One week. Its lines are only rendered when it is opened, newest first. */
function Week({ week, lines }: { week: number; lines: readonly Line[] }) {
  const [open, setOpen] = useState(false);
  const name = week ? `${week === game().day ? '本周 · ' : ''}第 ${week} 周` : '更早的记录';
  return (
    <section class="sheet week">
      <button type="button" aria-expanded={open} onClick={() => setOpen(!open)}>
        <b>📅 {name}</b>
        <span>
          {lines.length} 条 {open ? '▴' : '▾'}
        </span>
      </button>
      {open &&
        [...lines].reverse().map(({ tag, text }, place) => (
          <p key={place}>
            <em>{tag}</em>
            {text.replace(/-¥/g, '-\u2060¥')}
          </p>
        ))}
    </section>
  );
}
