import { expect, it } from 'vitest';
import { rwMoney } from '../../money/realworld';
import type { ItemTemplate } from '../item';
import { ITEM_DB_NONXS } from './catalogue';
import { ITEM_DB } from './catalogue.table';
import { ALL_CATS, CAT_ART } from './categories.table';
import { RELIC_CATS } from './relics.table';
import { RUMOR_ART } from './rumorart.table';

/** Well-known items whose values keep fixed proportions. */
const CLASSICS = `
青花缠枝碗 元青花缠枝罐 粉彩花鸟瓶 钧窑天蓝釉 汝窑天青洗 斗彩鸡缸杯 龙泉青瓷碗 德化白瓷观音 浅绛彩帽筒 磁州窑黑花罐 建窑兔毫盏
老紫砂壶 老鼻烟壶 粮票珍藏册 老式收音机 大哥大 佛像铜造像 竹雕笔搁 景泰蓝掐丝瓶 老银长命锁 劳模搪瓷缸 火花烟标册 民国老照片册
民国山水立轴 名家成扇 清拓碑帖 名人信札 民国书法条幅 齐派写意虾 大千泼彩山水 悲鸿奔马图 抱石仕女图 于右任草书
袁大头银元 大清铜币 乾隆通宝 光绪元宝 第一套人民币 坐洋贸易银元 崇宁通宝 墨西哥鹰洋 北洋龙洋 关金券
翡翠平安扣 翡翠白菜摆件 和田玉把件 古玉璧 羊脂白玉牌 清代玉扳指 玛瑙俏色手串 白玉螭龙佩 碧玉手镯 南红玛瑙珠串
老式座钟 老怀表 上海牌老手表 德国座钟 铜制台钟 罗马数字挂钟 英纳格手表 梅花机械表 珐琅怀表 电子计算器表
文革邮票册 庚申猴票 民国实寄封 大清龙票 解放区邮票 小型张 民国明信片 风光明信片 邮资封 生肖邮票册
红木笔筒 黄花梨官帽椅 老樟木箱 榆木方桌 榆木条案 酸枝木椅 榉木圆凳 楠木书案 多宝格 老式梳妆台
汉代铜镜 宣德款铜炉 青铜爵 战国铜剑 错金银带钩 汉代铜印 青铜甗 铜权(秤砣) 博山炉 青铜车马件
老坑端砚 徽墨老墨锭 名家湖笔 青花水盂 歙州龙尾砚 胡开文墨 湘妃竹毛笔 乾隆仿古笺 老坑洮河砚 象牙笔架
寿山田黄印 鸡血石印章 青田灯光冻 巴林芙蓉石 昌化鸡血石 象牙印章 水晶印章 犀角印章 木化石印 旧玉印
剔红漆盒 螺钿漆盘 剔红香盒 剔犀笔筒 螺钿首饰盒 戗金漆碗 描金漆盘 黑漆嵌螺钿 识文描金 一色漆奁
清代官补子 苏绣挂屏 缂丝团扇 顾绣花鸟 云锦妆花 打籽绣镜片 纳纱绣 盘金绣补子 发绣字屏 鎏金度母像`
  .trim()
  .split(/\s+/);

const middle = ({ minV, maxV }: ItemTemplate) => (minV + maxV) / 2;
const rwMiddle = ({ minV, maxV }: ItemTemplate) => (rwMoney(minV) + rwMoney(maxV)) / 2;
const between = (rows: readonly ItemTemplate[], low: number, high: number, of = middle) =>
  rows.filter((row) => of(row) >= low && of(row) < high).length;

it('each piece has its own name and picture, each national treasure its story', () => {
  expect(new Set(ITEM_DB.map(({ name }) => name)).size).toBe(ITEM_DB.length);
  const pictures = new Set([...ITEM_DB.map(({ art }) => art), ...Object.values(CAT_ART)]);
  expect(pictures.size).toBe(ITEM_DB.length + Object.keys(CAT_ART).length);
  expect(ITEM_DB.filter(({ xs, desc }) => xs && !desc)).toEqual([]);
  for (const cat of ALL_CATS)
    expect(
      between(
        ITEM_DB_NONXS.filter((row) => row.cat === cat),
        0,
        1e12,
      ),
    ).toBeGreaterThan(9);
  expect(ITEM_DB.find(({ cat }) => cat === '杂项')?.name).toBe('老紫砂壶');
});

it('names no ordinary piece like a relic or like the goods of a rumour', () => {
  const taken = new Set([...Object.keys(RELIC_CATS), ...Object.keys(RUMOR_ART)]);
  expect(ITEM_DB.filter(({ name }) => taken.has(name))).toEqual([]);
});

it('keeps the proportions of value', () => {
  const classics = ITEM_DB.filter(({ name }) => CLASSICS.includes(name));
  expect(classics).toHaveLength(CLASSICS.length);
  expect([
    between(classics, 0, 50_000),
    between(classics, 50_000, 300_000),
    between(classics, 300_000, 1_200_000),
    between(classics, 1_200_000, 1e12),
    between(classics, 200_000, 1e12),
  ]).toEqual([63, 31, 18, 21, 47]);

  for (const { name, minV, maxV, fakeBase } of ITEM_DB_NONXS) {
    const [low, high] = fakeBase ?? [0, 0];
    expect(maxV / minV, name).toBeGreaterThanOrEqual(6);
    expect(maxV / minV, name).toBeLessThanOrEqual(50);
    expect(low, name).toBeLessThan(high);
    expect((low + high) / (minV + maxV), name).toBeLessThan(0.29);
  }
});

it('has goods for a new shop, for the highest tiers and for every buying trip', () => {
  expect(between(ITEM_DB_NONXS, 0, 3501)).toBeGreaterThanOrEqual(20);
  expect(between(ITEM_DB_NONXS, 20_000_000, 1e12)).toBeGreaterThanOrEqual(12);
  // Price ranges of the buying trips, nearest first.
  const trips = [
    [400, 6000],
    [25_000, 180_000],
    [110_000, 460_000],
    [300_000, 850_000],
    [550_000, 1_300_000],
  ] as const;
  for (const [low, high] of trips) {
    expect(between(ITEM_DB_NONXS, low, high)).toBeGreaterThanOrEqual(5);
    expect(between(ITEM_DB_NONXS, low, high, rwMiddle)).toBeGreaterThanOrEqual(5);
  }
});
