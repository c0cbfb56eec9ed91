import { lineOfTool } from '../appraisal/tools';
import { genBlackGoods } from '../channels/black-goods';
import { fmtMoney } from '../core/money';
import { genCustomer } from '../customers/arrive/arrival';
import { computeDayMax, rollEvent } from '../economy/week';
import { rwApplyMoneyTables } from '../money/money-tables';
import { BACKGROUNDS, type Origin } from '../people/origins.table';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { saveNow } from '../record/save';
import { own } from '../record/shape';
import { setState } from '../record/state';
import { freshRecord } from './fresh';

/** A player name that starts the game with hugely negative cash. */
const HEAVY_NAME = 'uxu';
const HEAVY_DEBT = -100_000_000;

/** Begins a new game in place of the present one: builds its record, plays the first week's rolls and saves. */
export function newGame(bgKey: string, name: string, shop: string): void {
  const bg = own(BACKGROUNDS, bgKey) ? bgKey : 'xiagang';
  const origin = BACKGROUNDS[bg] as Origin;
  const heavy = name.trim() === HEAVY_NAME;
  const record = freshRecord({
    player: name || '掌柜',
    shop: shop || '聚宝斋',
    bg,
    realWorld: bg === 'real',
    cash: heavy ? HEAVY_DEBT : origin.cash,
    rep: origin.rep,
    level: origin.level,
  });
  const friend = record.contacts[origin.perks.startContact ?? ''];
  if (friend) friend.friend = 1;
  const line = lineOfTool(origin.perks.startTool ?? '');
  if (line) record.tools[line] = 1;
  setState(record);

  // Before the rolls: the first week already has the prices of its economy.
  rwApplyMoneyTables();
  rollEvent();
  computeDayMax();
  genCustomer();
  genBlackGoods();

  const cash = fmtMoney(record.cash);
  pushLog('开局', origin.opening);
  pushLog(
    '开局',
    `你以「${record.player}」之名，在「${record.shop}」盘下铺面，本钱 ${cash}。九十年代的古玩行当，开张！`,
  );
  if (heavy) pushLog('账房', `铺面刚盘下，账上先背着 ${cash} —— 这名字，起得有点重。`);

  progressChecks('quests');
  saveNow();
}
