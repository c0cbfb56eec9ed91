/** How badly a thing is hurt: the intactness that is left, from and to, and how often it happens. */
export interface DamageLevel {
  id: string;
  name: string;
  lo: number;
  hi: number;
  w: number;
}

export const DMG_LEVELS = [
  { id: 'light', name: '轻伤', lo: 0.72, hi: 0.86, w: 4 },
  { id: 'mid', name: '中伤', lo: 0.54, hi: 0.7, w: 4 },
  { id: 'heavy', name: '重伤', lo: 0.36, hi: 0.52, w: 2 },
] as const satisfies readonly DamageLevel[];

/** The families of materials, each with its own hurts and its own ways to mend them. */
export type Material =
  'ceramic' | 'paper' | 'jade' | 'stone' | 'metal' | 'wood' | 'lacquer' | 'clock' | 'textile' | 'misc';

/** By category; every other one is "misc". */
export const MAT_OF: Readonly<Record<string, Material>> = {
  瓷器: 'ceramic',
  字画: 'paper',
  邮品: 'paper',
  玉器: 'jade',
  首饰: 'jade',
  造像: 'stone',
  印章: 'stone',
  青铜: 'metal',
  钱币: 'metal',
  家具: 'wood',
  文房: 'wood',
  漆器: 'lacquer',
  钟表: 'clock',
  织绣: 'textile',
  杂项: 'misc',
};

const hurts = (text: string): readonly string[] => text.trim().split(/\s+/);

/** What the player reads of a damage. Saves keep the words, and the bench knows by their place what to show. */
export const MAT_DAMAGE: Readonly<Record<Material, readonly string[]>> = {
  ceramic: hurts(`
    口沿缺损与旧裂 底足崩口，胎釉有冲 一耳缺失，釉面有开片 腹壁长冲，见胎
    盖与身原配不合，盖沿磕 多处磕釉，口沿有修 底有旧伤，已用蜡填 器身旧拼，接口可见`),
  paper: hurts(`
    纸页破损与旧折 虫蛀多处，已伤及字 水渍严重，纸色发黄 卷首脱页，缺两开
    天头地脚均有裁损 霉斑密布，纸性发脆 有前人补纸，接口明显 通卷折痕，局部缺损`),
  jade: hurts(`
    内里隐绺，光下有纹 土咬深入，玉肉酥松 钙化发白，失透 边角磕缺，断口新
    穿孔有裂，系绳处崩 沁色浮泛不均 旧伤粘合，接口可见 表面磨蚀，包浆斑驳`),
  stone: hurts(`
    石质酥粉，指按即落 表面泛碱，白霜成片 边角崩缺，断口露新茬 刀口漫漶，纹样模糊
    旧有胶粘，接口发黄 风化凹陷，层次尽失 裂隙贯穿，通体有伤 底部残缺，立足不稳`),
  metal: hurts(`
    有害锈蔓延，见粉状 层次锈重，纹饰被掩 断裂一处，断口露铜 器身变形，口沿不圆
    铸造气孔，锈蚀成洞 旧焊痕明显，接口可辨 表面浮锈，包浆尽失 缺口一处，原配缺失`),
  wood: hurts(`
    榫卯松动，摇晃有声 面板开裂，缝可透光 虫蛀成孔，木屑成堆 漆皮起翘，成片脱落
    铜活缺失，锁扣不存 腿足糟朽，承重堪忧 旧配构件，色差明显 雕花崩缺，纹样不全`),
  lacquer: hurts(`
    漆层起翘，成片欲脱 断口新露，木胎可见 胎体朽坏，按压下陷 螺钿缺失，嵌片脱落
    描金漫漶，纹样不辨 旧补漆色差明显 裂纹密布，漆地龟裂 嵌件松动，有失落之虞`),
  clock: hurts(`
    机芯锈死，无法上弦 游丝断折，摆轮不动 齿轮磨秃，咬合打滑 外壳磕瘪，玻璃缺失
    表冠脱落，柄轴弯曲 发条断裂，动力全失 盘面氧化，字迹漫漶 走时失准，日差极大`),
  textile: hurts(`
    丝线糟朽，一触即断 织纹破损，经纬脱落 虫蛀成洞，边缘毛糙 褪色严重，色泽晦暗
    霉斑成片，纤维发脆 背衬分离，垂坠变形 缘边残破，滚条缺失 旧线补缀，针脚可辨`),
  misc: hurts(`
    器身有裂，纹饰受损 边角磕碰，原配缺失 旧伤粘合，接口可见 表面污垢，包浆尽失
    变形失圆，形制受损 部件散脱，需重新归位 面层剥落，材质暴露 穿孔磨损，系配不存`),
};
