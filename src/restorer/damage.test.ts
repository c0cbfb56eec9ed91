import { afterEach, expect, it } from 'vitest';
import { piece, play } from '../items/items.fixture';
import { applyDamage, dmgLevelOf, matKind, rollDamageLevel } from './damage';
import { DMG_LEVELS, damagesOf, MAT_DAMAGE } from './damage.table';
import { setLuck } from './luck';

afterEach(() => setLuck());

it('breaks a thing once, and takes its values down to what is intact', () => {
  play();
  const bowl = piece({ trueValue: 1001, genuineValue: 1001 });
  expect(applyDamage(bowl, 0.5)).toBe(true);
  expect(bowl).toMatchObject({ trueValue: 501, genuineValue: 501 });
  expect(bowl.damage261).toMatchObject({ originalTrue: 1001, ratio: 0.5, treated: false, advised: false });
  expect(MAT_DAMAGE.ceramic).toContain(bowl.damage261?.name);
  expect([applyDamage(bowl, 0.5), bowl.trueValue]).toEqual([false, 501]);
  expect(applyDamage({ ...piece(), cat: '', type: {} as never })).toBe(false);

  const fake = piece({ authentic: false, trueValue: 0, genuineValue: 200 });
  applyDamage(fake, 0.5);
  expect([fake.trueValue, fake.genuineValue]).toEqual([0, 100]);
});

it('keeps a given intactness within bounds, and rolls one where none makes sense', () => {
  const ratioOf = (ratio?: number) => {
    const bowl = piece();
    applyDamage(bowl, ratio);
    return bowl.damage261?.ratio ?? 0;
  };
  expect([ratioOf(0.95), ratioOf(0.1)]).toEqual([0.88, 0.3]);
  setLuck(() => 0.5);
  for (const none of [undefined, 0, -1, Number.NaN]) expect(ratioOf(none)).toBeCloseTo(0.62);
});

it('hurts two in five lightly, two in five more, and one in five badly', () => {
  const levels = Array.from({ length: 100 }, (_, i) => {
    setLuck(() => (i + 0.5) / 100);
    return rollDamageLevel().id;
  });
  expect(DMG_LEVELS.map(({ id }) => levels.filter((level) => level === id).length)).toEqual([40, 40, 20]);
});

it('knows what a thing is made of, also by its template alone', () => {
  expect([matKind(piece({ cat: '邮票' })), matKind({ type: { cat: '漆器' } }), matKind(null)]).toEqual([
    'misc',
    'lacquer',
    'misc',
  ]);
  expect(dmgLevelOf({ damage261: { ratio: 0.5 } as never }).id).toBe('mid');
});

it.each([
  ['首饰', '烧蓝银戒指', '土咬深入，玉肉酥松', '表面磨蚀，包浆斑驳'],
  ['玉器', '古玉璧', '穿孔有裂，系绳处崩', '土咬深入，玉肉酥松'],
  ['文房', '名家湖笔', '面板开裂，缝可透光', '虫蛀成孔，木屑成堆'],
  ['文房', '青花水盂', '榫卯松动，摇晃有声', '多处磕釉，口沿有修'],
  ['杂项', '民国老照片册', '穿孔磨损，系配不存', '卷首脱页，缺两开'],
  ['钱币', '关金券', '层次锈重，纹饰被掩', '霉斑密布，纸性发脆'],
  ['邮票', '孙中山像普票', '面层剥落，材质暴露', '旧伤粘合，接口可见'],
  ['造像', '鎏金度母像', '石质酥粉，指按即落', '底部残缺，立足不稳'],
])('%s: a %s is never hurt by 「%s」, but by 「%s」', (cat, name, never, may) => {
  const damages = damagesOf(name, matKind({ cat }));
  expect([damages.includes(never), damages.includes(may)]).toEqual([false, true]);
});
