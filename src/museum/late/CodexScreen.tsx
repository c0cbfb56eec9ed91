import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { CAT_ART } from '../../items/catalogue/categories.table';
import { GALLERY_SETS } from '../../items/catalogue/gallery-sets.table';
import type { ItemTemplate } from '../../items/item';
import { withCachedNetWorth } from '../../items/price/net-worth';
import { baseRangeFor } from '../../items/price/range';
import { isRealWorld, rw257Price } from '../../money/realworld';
import { draw } from '../../page/draw';
import {
  Card,
  Casket,
  Facts,
  Growing,
  Heading,
  InTurn,
  Meter,
  RichText,
  Sheet,
  Tool,
  Tools,
} from '../../page/parts';
import { changed } from '../../record/changed';
import { game } from '../../record/state';
import { gallerySetProgress } from '../display';
import { GP_VALUE, UNIQUE_TREASURE_LIST } from '../treasures.table';
import {
  codexHoldingNames,
  entries,
  itemIntro,
  KNOWN_ORDER,
  type Known,
  knownOf,
  relicKnown,
  relicList,
} from './codex';
import { JadePage } from './JadePage';
import { codexJadeList } from './jades';
import './codex.css';

/** The pages that aren't a category. */
const PAGES = ['sets', 'xs', 'gp', 'jade'] as const;

/** Opens another page of the catalogue. The choice is saved for the next visit. */
export function setCodexFilter(page: string): void {
  game().codexFilter = page;
  changed();
}

/** Draws the catalogue screen. */
export function renderCodex(): void {
  const page = game().codexFilter || 'all';
  withCachedNetWorth(() =>
    draw(
      'codexBody',
      <InTurn first={2}>
        <Heading title="图鉴" line="— 江湖典籍，古玩鉴赏 —" banner="assets/bg_codex.png" />
        <Contents page={page} />
        <div key={page} class="codex">
          <Page page={page} />
        </div>
      </InTurn>,
    ),
  );
}

function Page({ page }: { page: string }) {
  if (page === 'sets') return <SetsPage />;
  if (page === 'xs') return <RelicsPage />;
  if (page === 'gp') return <TreasuresPage />;
  if (page === 'jade') return <JadePage />;
  return <CataloguePage cat={page} />;
}

const ownedOf = (names: readonly { name: string }[]): number =>
  names.filter(({ name }) => game().owned?.[name]).length;

/** The table of contents: special pages, and a scrolling row of categories. */
function Contents({ page }: { page: string }) {
  const rows = entries();
  const cats = new Map<string, number>();
  for (const { cat } of rows) cats.set(cat, (cats.get(cat) ?? 0) + 1);
  const relics = relicList();
  const known = relics.filter(({ name }) => relicKnown(name)).length;
  const isCategory = !(PAGES as readonly string[]).includes(page);
  const open = (to: string) => () => setCodexFilter(to);
  return (
    <>
      <div class="codex-pages">
        <Tools>
          <Tool icon="codex" on={isCategory} onClick={open('all')}>
            全部 {rows.length}
          </Tool>
          <Tool icon="museum" on={page === 'sets'} onClick={open('sets')}>
            套系 {game().gallerySets.length}/{GALLERY_SETS.length}
          </Tool>
          <Tool icon="gem" on={page === 'xs'} onClick={open('xs')}>
            稀世 {known}/{relics.length}
          </Tool>
          <Tool icon="crown" on={page === 'gp'} onClick={open('gp')}>
            绝世孤品 {ownedOf(UNIQUE_TREASURE_LIST)}/{UNIQUE_TREASURE_LIST.length}
          </Tool>
          <Tool icon="bi" on={page === 'jade'} onClick={open('jade')}>
            玉作 {codexJadeList().length}
          </Tool>
        </Tools>
      </div>
      {isCategory && (
        <nav class="codex-cats">
          {[...cats].map(([cat, count]) => (
            <button
              type="button"
              key={cat}
              class={cat === page ? 'chip active' : 'chip'}
              onClick={open(cat === page ? 'all' : cat)}
            >
              {cat} {count}
            </button>
          ))}
        </nav>
      )}
    </>
  );
}

const Intro = ({ text }: { text: string }) => (
  <Sheet>
    <p class="codex-intro">
      <RichText text={text} />
    </p>
  </Sheet>
);

interface EntryProps {
  name: string;
  img?: string;
  /** Shown to the right of the name. */
  badge: ComponentChildren;
  tone?: Known;
  /** The player owned it once, but no longer does. */
  gone?: boolean;
  children: ComponentChildren;
}

/** One entry of the catalogue. Without `img`, for an item the player doesn't know well enough, it shows a "？". */
const Entry = ({ name, img, badge, tone = 'owned', gone, children }: EntryProps) => (
  <div class={`entry ${tone}`}>
    <Card
      picture={img === undefined ? <span class="no-picture">？</span> : <Casket src={img} small />}
      title={name}
    >
      <p class="entry-tags">
        <span>{badge}</span>
        {gone && <span class="gone">已不在手</span>}
      </p>
      {children}
    </Card>
  </div>
);

const STATES: Readonly<Record<Known, string>> = {
  perfect: '八维全绿·鉴赏已解锁',
  owned: '已收藏',
  seen: '见过未藏',
  unmet: '未遇',
};

interface Described {
  row: ItemTemplate;
  known: Known;
  /** Its eras, price range and a short description. */
  eras: string;
  range: string;
  intro: string;
}

function describe(row: ItemTemplate): Described {
  const known = knownOf(row);
  if (known !== 'perfect' && known !== 'owned') return { row, known, eras: '', range: '', intro: '' };
  const range = baseRangeFor(row).map(fmtMoney).join('~');
  return { row, known, eras: row.era.join(' / '), range, intro: known === 'perfect' ? itemIntro(row) : '' };
}

const CATALOGUE =
  '江湖典籍，记录各类古玩的鉴赏门道与行情。**只有亲手收过且八维全绿的极品，才解锁详细鉴赏与行情**；寻常收藏只能看个大概，仅见过未藏者只留传闻，未遇者更是迷雾。';

function CataloguePage({ cat }: { cat: string }) {
  const holding = codexHoldingNames();
  const rows = entries()
    .filter((row) => cat === 'all' || row.cat === cat)
    .map(describe)
    .sort((a, b) => KNOWN_ORDER.indexOf(a.known) - KNOWN_ORDER.indexOf(b.known));
  return (
    <>
      <Intro text={CATALOGUE} />
      <Growing list={rows} first={6} step={12}>
        {({ row, known, ...words }, place) => (
          <Entry
            key={`${row.name}${place}`}
            name={row.name}
            img={game().owned?.[row.name] ? row.art || CAT_ART[row.cat] || '' : undefined}
            badge={`${row.cat} · ${STATES[known]}`}
            tone={known}
            gone={known === 'perfect' && !holding.has(row.name)}
          >
            <Knowledge known={known} {...words} />
          </Entry>
        )}
      </Growing>
    </>
  );
}

function Knowledge({ known, eras, range, intro }: Omit<Described, 'row'>) {
  if (known === 'unmet')
    return <p class="dim">尚未遇过此物，江湖传言其价值不菲，待你亲眼见识方能解锁详解。</p>;
  if (known === 'seen') {
    return <p class="dim">你曾在市面上见过此物，但还未亲手收过一件入藏。鉴赏门道需得手后方能细说。</p>;
  }
  return (
    <>
      <p>
        <Facts first={`年代：${eras}`} second={<>行情 {range}</>} />
      </p>
      {known === 'perfect' ? (
        <p>{intro}</p>
      ) : (
        <p class="dim">
          已收藏过此物，但尚未收到八维全绿的极品。唯有八维全绿者，方能解锁完整鉴赏与行情详解。
        </p>
      )}
    </>
  );
}

const SETS =
  '藏馆套系：同一品类累计入藏满额即「集齐」，永久提升该品类出货价并奖励声望。撤展不扣进度，同一件只计一次——靠撤展换新藏品也能凑齐。';

function SetsPage() {
  const { gallerySets } = game();
  const done = GALLERY_SETS.filter(({ id }) => gallerySets.includes(id));
  const open = GALLERY_SETS.filter(({ id }) => !gallerySets.includes(id));
  return (
    <>
      <Intro text={SETS} />
      {done.length > 0 && (
        <h2 class="codex-head">
          ✅ 已集齐（{done.length}/{GALLERY_SETS.length}）
        </h2>
      )}
      {done.map((set) => (
        <SetCard key={set.id} set={set} done />
      ))}
      {open.length > 0 && <h2 class="codex-head">🎯 进行中（{open.length}）</h2>}
      {open.map((set) => (
        <SetCard key={set.id} set={set} />
      ))}
    </>
  );
}

function SetCard({ set, done }: { set: (typeof GALLERY_SETS)[number]; done?: boolean }) {
  const { id, name, cat, desc, sellCat, sellMul, rep } = set;
  const { got, need } = gallerySetProgress(id);
  return (
    <Card picture={<Casket src={CAT_ART[cat]} small />} title={`🏛 ${name}`} lucky={done}>
      <p class="entry-tags">
        <span>{cat}</span>
        <span>{done ? '已集齐' : '进行中'}</span>
      </p>
      <p>
        {desc} · 奖励：此后{sellCat}出货价 +{Math.round(sellMul * 100)}% · 声望 +{rep}
      </p>
      <Meter percent={(got / need) * 100} />
      <p class="dim">
        累计入藏 {got} / {need} · {done ? '加成已生效' : '集齐后永久生效'}
      </p>
    </Card>
  );
}

function RelicsPage() {
  const relics = relicList();
  const holding = codexHoldingNames();
  const { owned, ownedPerfect } = game();
  const count = (group: string) => relics.filter(({ grp }) => grp === group).length;
  return (
    <>
      <Intro
        text={`💎 稀世珍宝·全共 ${relics.length} 件——传奇之夜压轴 ${count('night')} 件、盗墓镇墓 ${count('tomb')} 件、里程碑达成 ${count('ms')} 件、斗宝传家宝 ${count('heir')} 件。每一件都八维全绿、传承有序；亲手入手后，方能在此解锁它的来历与门道。`}
      />
      <Growing list={relics} first={12} step={16}>
        {({ name, era, desc, img, src }) =>
          relicKnown(name) ? (
            <Entry
              key={name}
              name={name}
              img={img}
              badge={`💎 稀世 · ${src}`}
              tone="perfect"
              gone={!!(owned?.[name] || ownedPerfect?.[name]) && !holding.has(name)}
            >
              <p>年代：{era}</p>
              <p>{desc}</p>
            </Entry>
          ) : (
            <Entry key={name} name="？？？" badge="💎 稀世" tone="unmet">
              <p class="dim">
                尚未得见。江湖传闻，此物只在最深的机缘里出现过一次——入手后即可在此读到它的来历。
              </p>
            </Entry>
          )
        }
      </Growing>
    </>
  );
}

function TreasuresPage() {
  const holding = codexHoldingNames();
  const price = fmtMoney(rw257Price(GP_VALUE));
  const note = isRealWorld() ? '（按当前模式估值）' : '（稀世珍宝的十倍）';
  return (
    <>
      <Intro
        text={`👑 绝世孤品·全共 ${UNIQUE_TREASURE_LIST.length} 件——一个品类一件，件件取自华夏上古神话，估值一律 ${price}${note}。只能靠兑换码得来：不在传奇之夜、不在广告答谢、不在盗墓与里程碑、不在任何随机池；卖掉或销毁之后也不会再出现。`}
      />
      {UNIQUE_TREASURE_LIST.map(({ key, name, cat, sub, era, img }) =>
        game().owned?.[name] ? (
          <Entry
            key={key}
            name={name}
            img={img}
            badge={`👑 绝世孤品 · ${cat}`}
            tone="perfect"
            gone={!holding.has(name)}
          >
            <p>
              年代：{era}　·　估值 {price}
            </p>
            <p>{sub}</p>
          </Entry>
        ) : (
          <Entry key={key} name="？？？" badge="👑 绝世孤品" tone="unmet">
            <p class="dim">尚未得见。传说此物只在上古神话里出现过一次，全游戏仅此一件——凭兑换码方能请回。</p>
          </Entry>
        ),
      )}
    </>
  );
}
