import { fmtMoney } from '../../core/money';
import type { Item } from '../../items/item';
import { Button, Icon, Seal } from '../../page/parts';
import { game } from '../../record/state';
import type { FieldworkJournalEntry } from '../fields';
import { data, statOf } from '../record';
import { currentPieceLook } from './ContractView';
import { PieceArt } from './PieceArt';
import { on, Stats, type View } from './parts';
import { ui } from './ui';
import './JournalView.css';

const ON_PAGE = 2;

/** The piece that came back from a restorer with this entry, while it is in the warehouse. */
const returned = ({ title, week, text }: FieldworkJournalEntry): Item | undefined =>
  title === '修复交还'
    ? game().inv.find(
        ({ name, restoration261 }) => restoration261?.week === week && text.startsWith(`${name}：`),
      )
    : undefined;

export function journalView(): View {
  const { history, workshop } = data();
  const pages = Math.max(1, Math.ceil(history.length / ON_PAGE));
  ui.page = Math.max(0, Math.min(pages - 1, ui.page));
  const entries = history.slice(ui.page * ON_PAGE, (ui.page + 1) * ON_PAGE);
  return {
    line: '工费与往来记录',
    help: `工费累计 ${fmtMoney(statOf('repairSpend'))}，已计入物品成本，出售时扣除，避免重复扣算。成功修复 ${statOf('restored')} 件，修复后交付的盈利单 ${statOf('repairDeals')} 份。`,
    main: (
      <div class="fw-book on-paper">
        <Stats
          pairs={[
            ['修复成功', `${statOf('restored')} 件`],
            ['在修', `${workshop.length} 件`],
            ['委托', `${statOf('commissions')} 份`],
          ]}
        />
        {entries.length ? (
          entries.map((entry, i) => <Leaf key={`${ui.page} ${i}`} entry={entry} />)
        ) : (
          <p class="none">
            <Icon name="log" />
            尚无记录。
          </p>
        )}
      </div>
    ),
    footer: (
      <div class="fw-pair turn">
        <Button disabled={ui.page === 0} onClick={on('history', '-1')}>
          上一页
        </Button>
        <span>
          {ui.page + 1} / {pages}
        </span>
        <Button disabled={ui.page === pages - 1} onClick={on('history', '1')}>
          下一页
        </Button>
      </div>
    ),
  };
}

/** The result of the restoration, as a seal on the photograph. */
function Verdict({ item: { restoration261 } }: { item: Item }) {
  if (restoration261?.over) return <Seal>过修</Seal>;
  return restoration261?.success ? <Seal tone="good">修好</Seal> : <Seal tone="dull">未成</Seal>;
}

/** A journal entry; one about a piece that came back from a restorer shows its current picture. */
function Leaf({ entry }: { entry: FieldworkJournalEntry }) {
  const item = returned(entry);
  return (
    <article>
      <small>
        第 {entry.week} 周 · {entry.title}
      </small>
      {item && (
        <span class="fw-snap">
          <PieceArt item={item} {...currentPieceLook(item)} />
          <Verdict item={item} />
        </span>
      )}
      <p>{entry.text}</p>
    </article>
  );
}
