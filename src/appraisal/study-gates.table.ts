import { fmtMoney } from '../core/money';
import { netWorth } from '../items/price/net-worth';
import { rwG } from '../money/realworld';
import { game } from '../record/state';
import type { Stats } from '../record/stats.table';
import {
  _apprExpertKeys,
  _friendCntAtLeast,
  _linesMaxedN,
  _rq,
  _rqFriend,
  _rqGallery,
  _rqLines,
  _st,
  type Requirement,
  TOOL_LINE_IDS,
} from './requirements';

/** What a skill level requires besides the money. */
export interface StudyTier {
  title: string;
  /** Checks the current game on each call. */
  reqs: () => Requirement[];
}

const unit = (word: string) => (value: number) => `${value} ${word}`;
const pieces = unit('件');
const lines = unit('条');

const count = (label: string, counter: keyof Stats, target: number, word: string): Requirement =>
  _rq(label, _st(counter), target, unit(word));
const shopLevel = (target: number) => _rq('铺面等级', game().shopLv || 1, target, (lv) => `Lv.${lv}`);
const fame = (target: number) => _rq('声望', game().rep, target);
const weeks = (target: number) => _rq('经营周数', game().day, target, unit('周'));
const profit = (target: number) => _rq('累计毛利', game().totalProfit, target, fmtMoney);
const worth = () => _rq('身家', netWorth(game()), rwG('taskNw', 500_000), fmtMoney);
const bestTools = (target: number) => _rq('道具线升至该线顶档', _linesMaxedN(), target, lines);
const allBestTools = () => _rqLines('八条道具线全部升满顶档', TOOL_LINE_IDS, true);
const forged = (target: number) => _rq('亲手仿制', _st('forged'), target, pieces);

/** Skill levels that require more than money. */
// biome-ignore format: a requirement to a line
export const STUDY_TIERS: Record<'appr' | 'forge', Record<number, StudyTier>> = {
  appr: {
    6: { title: '器具齐备 · 师承入门', reqs: () => [
      _rqLines('八条鉴定道具线各备一件', TOOL_LINE_IDS),
      _rqFriend('sun', 1),
      count('累计过手收货', 'buys', 20, '件'),
      count('累计收到真品', 'buysAuthentic', 8, '件'),
    ] },
    7: { title: '博览群器 · 铺面立稳', reqs: () => [
      _rqGallery(12),
      shopLevel(3),
      _rq('结交品类专家（交情 ≥1）', _friendCntAtLeast(1, _apprExpertKeys()), 3, unit('位')),
      fame(30),
      count('累计出货', 'sells', 40, '笔'),
    ] },
    8: { title: '行家立身 · 器精人熟', reqs: () => [
      bestTools(4),
      _rq('人脉交情 ≥2 的位数', _friendCntAtLeast(2), 5, unit('位')),
      _rqFriend('sun', 2),
      worth(),
      count('累计收到真品', 'buysAuthentic', 25, '件'),
    ] },
    9: { title: '一方名家 · 声闻于外', reqs: () => [
      fame(60),
      weeks(60),
      _rqGallery(20),
      bestTools(6),
      shopLevel(4),
      count('登台鉴宝', 'shown', 3, '次'),
    ] },
    10: { title: '一代宗师 · 眼力臻化境', reqs: () => [
      fame(80),
      allBestTools(),
      _rqFriend('sun', 3),
      shopLevel(5),
      profit(1_000_000),
      count('累计收到真品', 'buysAuthentic', 40, '件'),
      _rq('单笔最高出货', _st('bestSell'), 50_000, fmtMoney),
    ] },
  },
  forge: {
    6: { title: '初通做旧 · 先吃过药', reqs: () => [
      _rqLines('备齐「做工」「老化」两线道具', ['work', 'aging']),
      _rqFriend('sun', 1),
      forged(3),
      count('累计吃过赝品', 'fakes', 5, '件'),
    ] },
    7: { title: '以假乱真 · 暗巷有路', reqs: () => [
      _rqLines('「做工」「老化」两线升至顶档', ['work', 'aging'], true),
      _rqFriend('ma', 1),
      forged(8),
      shopLevel(3),
      count('黑市成交', 'black', 3, '笔'),
    ] },
    8: { title: '窥破窑火 · 皮壳可造', reqs: () => [
      _rqLines('「包浆」「料质」两线升至顶档', ['patina', 'liao'], true),
      _rqFriend('gu', 2),
      _rqFriend('ma', 2),
      forged(15),
      profit(300_000),
    ] },
    9: { title: '移山换形 · 形制纹饰皆通', reqs: () => [
      _rqLines('「形制」「纹饰」两线升至顶档', ['form', 'motif'], true),
      _rqFriend('sun', 2),
      forged(25),
      weeks(50),
      bestTools(6),
      worth(),
    ] },
    10: { title: '鬼工天成 · 八法俱瞒', reqs: () => [
      allBestTools(),
      _rqFriend('ma', 3),
      forged(40),
      weeks(80),
      profit(1_000_000),
      shopLevel(4),
    ] },
  },
};
