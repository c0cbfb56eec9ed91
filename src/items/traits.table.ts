import type { ItemTrait } from './item';

/** Good and bad traits that an item can have besides its condition. */
// biome-ignore format: one trait to a line
export const TRAITS: readonly ItemTrait[] = [
  { key: 'box', name: '带原装锦盒', good: true, mul: 1.14, desc: '配着旧锦盒与签条，来路显得体面。' },
  { key: 'record', name: '著录有据', good: true, mul: 1.3, desc: '旧图录上印过这件东西，白纸黑字。' },
  { key: 'famous', name: '名家旧藏', good: true, mul: 1.26, desc: '盒底有藏家钤记，传承有序。' },
  { key: 'pair', name: '成对成套', good: true, mul: 1.22, desc: '难得凑作一对，价钱不止翻倍。' },
  { key: 'mark', name: '款识清晰', good: true, mul: 1.12, desc: '底款字字见锋，断代省了不少事。' },
  { key: 'patina', name: '包浆醇厚', good: true, mul: 1.1, desc: '几代人手上盘出来的润，做不了假。' },
  { key: 'rare', name: '稀见版式', good: true, mul: 1.35, desc: '这个式样市面上少见，行家会追。' },
  { key: 'crack', name: '有冲线', good: false, mul: 0.72, desc: '口沿一道冲，虽不脱手，终究是伤。' },
  { key: 'repair', name: '修补过', good: false, mul: 0.62, desc: '锔过、补过，灯下能看出接痕。' },
  { key: 'worn', name: '磨损严重', good: false, mul: 0.78, desc: '用得太狠，纹饰都快平了。' },
  { key: 'refit', name: '后配部件', good: false, mul: 0.75, desc: '盖子、底座是后配的，不原装。' },
  { key: 'dirty', name: '污渍难清', good: false, mul: 0.85, desc: '积垢入骨，清理起来得费工夫。' },
  { key: 'faded', name: '色沁不匀', good: false, mul: 0.82, desc: '色泽花了，摆出来卖相打折。' },
];
