import { attempt } from '../../core/attempt';
import { tapTapBridge } from '../../host/app';
import { submitCodex } from '../../items/catalogue/codex-board';
import { codexScore } from '../../items/catalogue/collection';
import { hideOverlay, isShown, showOverlay } from '../../page/overlay';
import { Button, EmptyNote, Panel, Segments } from '../../page/parts';
import { viewChanged } from '../../record/changed';
import { isRecord } from '../../record/shape';
import { game, state } from '../../record/state';
import {
  availableBoards,
  type BoardType,
  ownName,
  ownScore,
  type RankEntry,
  sampleBoard,
  scoreText,
} from '../boards';
import { loggedIn, login } from '../login';
import './ranks.css';

/** Timeout for a response of the platform, in ms. */
const RANK_TIMEOUT_MS = 15_000;

interface Board {
  rows: RankEntry[];
  /** The cursor of the next page; missing after the last one. */
  next?: string;
  /** The cursor of the page that is being loaded. */
  asked?: string;
  waiting?: ReturnType<typeof setTimeout>;
  trouble?: boolean;
  mine?: RankEntry;
}

const boards: { [type in BoardType]?: Board } = {};
let shown: BoardType = 'netWorth';

const known = (type: unknown): BoardType =>
  availableBoards().find(([each]) => each === type)?.[0] ?? 'netWorth';

/** Opens the leaderboards, with this one selected. */
export function openRankModal(type?: string): void {
  switchToBoard(type);
  showOverlay('rankModal', () => <Ranks />, closeRankModal);
}

export const closeRankModal = (): void => hideOverlay('rankModal');

/** Switches to another leaderboard. */
export function setRankTab(type?: string): void {
  switchToBoard(type);
  viewChanged();
}

/** Switches to a leaderboard and requests it if it hasn't been loaded yet. */
function switchToBoard(type?: string): void {
  shown = known(type);
  if (shown === 'codex' && state) attempt('图鉴榜', () => submitCodex(codexScore(game())));
  if (real() && !boards[shown]) ask(shown, '');
}

/** Whether to show the real leaderboards, which only players who are logged in can see. */
const real = (): boolean => loggedIn() && !!tapTapBridge().loadRank;

function ask(type: BoardType, cursor: string): void {
  boards[type] ??= { rows: [] };
  const board = boards[type];
  if (board.asked !== undefined) return;
  Object.assign(board, { asked: cursor, trouble: false });
  const fail = () => onRankError(type, cursor);
  clearTimeout(board.waiting);
  board.waiting = setTimeout(fail, RANK_TIMEOUT_MS);
  try {
    tapTapBridge().loadRank?.(type, cursor);
    if (!cursor) tapTapBridge().loadMyRank?.(type);
  } catch (error) {
    console.error('[排行榜]', error);
    fail();
  }
}

/** Validates a row from the platform and reduces it to numbers and plain text. */
function rowOf(row: unknown): RankEntry | undefined {
  if (!isRecord(row) || !(Number(row.rank) > 0)) return undefined;
  return {
    rank: Number(row.rank),
    name: String(row.name || '无名掌柜'),
    score: Number(row.score) || 0,
    me: row.me === true,
  };
}

const parse = (text: unknown): unknown => attempt('排行榜', () => JSON.parse(String(text)));

/** Handles a page of a leaderboard: {list, next}. */
export function onRankPage(type: string, cursor: string, text: string): void {
  const board = boards[type as BoardType];
  if (board?.asked !== cursor) return;
  const page = parse(text);
  if (!isRecord(page) || !Array.isArray(page.list)) {
    onRankError(type, cursor);
    return;
  }
  const rows = page.list.map(rowOf).filter((row) => row !== undefined);
  Object.assign(board, {
    asked: undefined,
    rows: [...board.rows, ...rows],
    next: page.next ? String(page.next) : undefined,
  });
  viewChanged();
}

/** Handles the player's own row on a leaderboard. */
export function onMyRank(type: string, text: string): void {
  const board = boards[type as BoardType];
  if (!board) return;
  board.mine = rowOf(parse(text));
  viewChanged();
}

export function onRankError(type: string, cursor = ''): void {
  const board = boards[type as BoardType];
  if (board?.asked !== cursor) return;
  Object.assign(board, { asked: undefined, trouble: true });
  viewChanged();
}

/** Called after a login: open leaderboards switch to the real ones. */
export function refreshRanks(): void {
  if (isShown('rankModal')) setRankTab(shown);
}

function Ranks() {
  const type = shown;
  const board = real() ? boards[type] : undefined;
  const rows = board?.rows ?? sampleBoard(type);
  const platform = tapTapBridge();
  const mine = board?.mine ?? (state && { rank: 0, name: ownName(), score: ownScore(type) });
  return (
    <Panel
      title="排行榜"
      onClose={closeRankModal}
      foot={
        mine && (
          <div class="rank-mine">
            <RankRow type={type} row={{ ...mine, me: true }} />
          </div>
        )
      }
    >
      <Segments options={availableBoards()} value={type} onPick={setRankTab} />
      {!board && (
        <p class="rank-note">
          {platform.login ? '示例榜单 · 登录后显示真实排名' : '示例榜单'}
          {platform.login && !loggedIn() && <Button onClick={login}>TapTap 登录</Button>}
        </p>
      )}
      <div class="ranks">
        {rows.map((row) => (
          <RankRow key={row.rank} type={type} row={row} />
        ))}
        {board && !rows.length && (
          <EmptyNote icon="medal">
            {board.asked !== undefined ? '正在取榜单' : board.trouble ? '榜单没取到' : '榜上还没有人'}
          </EmptyNote>
        )}
      </div>
      {board && (board.trouble || board.next) && (
        <Button
          wide
          disabled={board.asked !== undefined}
          onClick={() => {
            ask(type, board.next ?? '');
            viewChanged();
          }}
        >
          {board.trouble ? '再取一次' : '往下看'}
        </Button>
      )}
      {board && platform.openBoard && (
        <Button wide onClick={() => attempt('官方榜单', () => tapTapBridge().openBoard?.(type))}>
          去 TapTap 看全榜
        </Button>
      )}
    </Panel>
  );
}

const RankRow = ({ type, row: { rank, name, score, me } }: { type: BoardType; row: RankEntry }) => (
  <div class={`rank-row${me ? ' me' : ''}${rank > 0 && rank < 4 ? ' top' : ''}`}>
    <i>{rank || '我'}</i>
    <span class="cut">{name}</span>
    <b>{scoreText(type, score)}</b>
  </div>
);
