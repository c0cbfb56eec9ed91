import { fmtMoney } from '../../core/money';
import { itemSellPrice } from '../../items/price/sell-price';
import { Card, Casket, RichText, Sheet } from '../../page/parts';
import {
  codexJadeArt,
  codexJadeList,
  codexJadeLive,
  craftOf,
  gradeOf,
  groundOf,
  methodOf,
  totalCuts,
  type WorkshopJewel,
} from './jades';

/** The workshop's highest stone grade. */
const TOP_GRADE = 7;

const yuan = (amount: unknown): string => fmtMoney(Math.round(Number(amount) || 0));
const total = (pieces: readonly WorkshopJewel[], field: 'spent' | 'value'): number =>
  pieces.reduce((sum, piece) => sum + (Number(piece[field]) || 0), 0);

/** The catalogue page with the jades that the player carved. */
export function JadePage() {
  const pieces = codexJadeList();
  const top = pieces.filter(({ material }) => (material?.fromGrade ?? 0) >= TOP_GRADE).length;
  const best = Number(pieces[0]?.value) || 0;
  const sums = [
    `累计下刀 ${totalCuts()} 刀`,
    `累计投入 ${yuan(total(pieces, 'spent'))}`,
    `合计估值 ${yuan(total(pieces, 'value'))}`,
    top > 0 && `其中玄穹料 ${top} 件`,
    best > 0 && `最高一件 ${yuan(best)}`,
  ];
  return (
    <>
      <Sheet>
        <p class="codex-intro">
          <RichText
            text={`🥌 玉作·全共 ${pieces.length} 件 —— 这些都是你在点石成金里亲手切料成器的作品（卖掉、送掉也留在这里）。每件记着它的来历：料子出自哪个场口、种水颜色底裂体量、下过几刀、成器花了多少。`}
          />
        </p>
        <p class="codex-intro">{sums.filter(Boolean).join('　·　')}</p>
      </Sheet>
      {!pieces.length && (
        <Card picture={<span class="no-picture">玉</span>} title="尚未成器">
          <p class="dim">去「点石成金」挑一块原石，切出好料、择器成玉——做出来的每一件都会记到这里。</p>
        </Card>
      )}
      {pieces.map((piece, place) => (
        <Jade key={piece.id ?? place} piece={piece} />
      ))}
    </>
  );
}

function Jade({ piece }: { piece: WorkshopJewel }) {
  const { name, value, jade, material, dimForce, origin, sourceName, cuts, revives, spent } = piece;
  const held = codexJadeLive(piece);
  const art = codexJadeArt(piece);
  const grade = gradeOf(piece);
  const tags = [
    jade?.kindName || material?.kindName,
    jade?.colorName || material?.colorName,
    dimForce && '满韵成器',
    !held && '已出手',
  ];
  const rows = [
    ['场口', origin || jade?.origin || '未知场口'],
    ['原石', (sourceName ? `「${sourceName}」` : '—') + (grade && ` · 品级 ${grade}`)],
    ['底料', `${groundOf(piece)} · 净度 ${material?.purity ?? '—'} · 体量 ${material?.size ?? '—'}`],
    ['琢法', methodOf(piece)],
    ['下刀', `${cuts || 1} 次${revives ? `（回炉重切 ${revives} 次）` : ''}`],
    ['投入', yuan(spent)],
    ['玉料', `${yuan(material?.value)} → 成器 ${yuan(value)}`],
  ];
  return (
    <Card picture={art ? <Casket src={art} /> : <span class="no-picture">玉</span>} title={name}>
      <p class="entry-tags">
        <span>{craftOf(piece)}</span>
        {tags.map((tag) => tag && <span key={tag}>{tag}</span>)}
        <b>{yuan(value)}</b>
      </p>
      <dl class="jade-facts">
        {rows.map(([label, text]) => (
          <div key={label}>
            <dt>{label}</dt>
            <dd>{text}</dd>
          </div>
        ))}
      </dl>
      <p class="dim">
        成器于 {dateOf(piece)}
        {held && <Bonus item={held} />}
      </p>
    </Card>
  );
}

function dateOf({ createdAt }: WorkshopJewel): string {
  if (!createdAt) return '—';
  const day = new Date(createdAt);
  return `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`;
}

/** The price bonus from experts, for a jade that the player still owns. */
function Bonus({ item }: { item: NonNullable<ReturnType<typeof codexJadeLive>> }) {
  const { jadeTagMod = 0, jadeFriendMod = 0 } = itemSellPrice(item);
  if (!jadeTagMod && !jadeFriendMod) return null;
  return (
    <>
      {` · 鉴定签 +${Math.round(jadeTagMod * 100)}% · 行家评估 +${Math.round(jadeFriendMod * 100)}%（已计入售价）`}
    </>
  );
}
