/** A damage level: range of the share that is left intact, and weight. */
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

/** Material families, each with its own damages and repair methods. */
export type Material =
  'ceramic' | 'paper' | 'jade' | 'stone' | 'metal' | 'wood' | 'lacquer' | 'clock' | 'textile' | 'misc';

/** Material by item category; "misc" for all others. */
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

/**
 * Damage texts, each with a pattern for the names of items that can have it: empty for all, `!` for all but these.
 * Saves store the text; the order must match `DAMAGE_MARKS`.
 */
// biome-ignore format: one damage to a line
const DAMAGES: Readonly<Record<Material, Readonly<Record<string, string>>>> = {
  ceramic: {
    '口沿缺损与旧裂': '!观音|马|板',
    '底足崩口，胎釉有冲': '!马|板',
    '一耳缺失，釉面有开片': '马',
    '腹壁长冲，见胎': '!观音|马|板|盘|洗',
    '盖与身原配不合，盖沿磕': '茶具',
    '多处磕釉，口沿有修': '!观音|马|板',
    '底有旧伤，已用蜡填': '!板',
    '器身旧拼，接口可见': '',
  },
  paper: {
    '纸页破损与旧折': '!帛',
    '虫蛀多处，已伤及字': '帖|信札|书|经|本|封|明信片',
    '水渍严重，纸色发黄': '!帛',
    '卷首脱页，缺两开': '帖|册|本',
    '天头地脚均有裁损': '轴|条幅|卷|帖|图|虾|山水|草书|本|年画|月份牌',
    '霉斑密布，纸性发脆': '!帛',
    '有前人补纸，接口明显': '!票|小型张|照片',
    '通卷折痕，局部缺损': '轴|条幅|卷|图|虾|山水|草书',
  },
  jade: {
    '内里隐绺，光下有纹': '玉|翡翠|玛瑙|蜜蜡',
    '土咬深入，玉肉酥松': '古玉|螭龙|琮|猪龙|玉衣',
    '钙化发白，失透': '古玉|螭龙|琮|猪龙|玉衣',
    '边角磕缺，断口新': '玉|翡翠|玛瑙杯|珊瑚',
    '穿孔有裂，系绳处崩': '扣|牌|佩|串|珠|猪龙|玉衣|珊瑚',
    '沁色浮泛不均': '古玉|螭龙|琮|猪龙|玉衣|把件|扳指|如意',
    '旧伤粘合，接口可见': '',
    '表面磨蚀，包浆斑驳': '!钻石',
  },
  stone: {
    '石质酥粉，指按即落': '石雕|北齐|芙蓉石',
    '表面泛碱，白霜成片': '石雕|北齐|陶塑|泥塑',
    '边角崩缺，断口露新茬': '!鎏金|古玺',
    '刀口漫漶，纹样模糊': '!鎏金|达摩|陶塑|泥塑|干漆',
    '旧有胶粘，接口发黄': '!古玺',
    '风化凹陷，层次尽失': '石雕|北齐',
    '裂隙贯穿，通体有伤': '!鎏金|古玺',
    '底部残缺，立足不稳': '!印|冻|玺|血石|芙蓉石|佛首',
  },
  metal: {
    '有害锈蔓延，见粉状': '!银元|元宝|洋',
    '层次锈重，纹饰被掩': '!银元|元宝|洋',
    '断裂一处，断口露铜': '!银元|元宝|洋|铜权|铜印',
    '器身变形，口沿不圆': '炉|爵|甗|簋',
    '铸造气孔，锈蚀成洞': '!银元|元宝|洋|铜币',
    '旧焊痕明显，接口可辨': '!串',
    '表面浮锈，包浆尽失': '',
    '缺口一处，原配缺失': '炉|剑|车马件|编钟|灯',
  },
  wood: {
    '榫卯松动，摇晃有声': '椅|箱|桌|案|凳|格|妆|柜|宝座',
    '面板开裂，缝可透光': '箱|桌|案|凳|格|妆|柜|匾',
    '虫蛀成孔，木屑成堆': '!砚|墨|笔架|围棋',
    '漆皮起翘，成片脱落': '榆木|樟木|妆|金漆',
    '铜活缺失，锁扣不存': '箱|妆|柜',
    '腿足糟朽，承重堪忧': '椅|桌|案|凳|格|妆|柜|宝座',
    '旧配构件，色差明显': '!砚|墨',
    '雕花崩缺，纹样不全': '砚|墨|笔架|笔筒|匾|宝座|妆',
  },
  lacquer: {
    '漆层起翘，成片欲脱': '',
    '断口新露，木胎可见': '',
    '胎体朽坏，按压下陷': '',
    '螺钿缺失，嵌片脱落': '螺钿|百宝嵌',
    '描金漫漶，纹样不辨': '描金|戗金',
    '旧补漆色差明显': '',
    '裂纹密布，漆地龟裂': '',
    '嵌件松动，有失落之虞': '螺钿|百宝嵌',
  },
  clock: {
    '机芯锈死，无法上弦': '!电子',
    '游丝断折，摆轮不动': '怀表|手表|机械表|马蹄表|台钟',
    '齿轮磨秃，咬合打滑': '!电子',
    '外壳磕瘪，玻璃缺失': '表|台钟',
    '表冠脱落，柄轴弯曲': '怀表|手表|机械表',
    '发条断裂，动力全失': '!电子',
    '盘面氧化，字迹漫漶': '!电子',
    '走时失准，日差极大': '',
  },
  textile: {
    '丝线糟朽，一触即断': '!发绣|花布',
    '织纹破损，经纬脱落': '',
    '虫蛀成洞，边缘毛糙': '',
    '褪色严重，色泽晦暗': '!发绣|素纱',
    '霉斑成片，纤维发脆': '',
    '背衬分离，垂坠变形': '补子|屏|镜片|团扇|顾绣|护臂',
    '缘边残破，滚条缺失': '补子|团扇|镜片|单衣|护臂',
    '旧线补缀，针脚可辨': '',
  },
  misc: {
    '器身有裂，纹饰受损': '紫砂|鼻烟壶|竹雕|景泰蓝|罗盘|琵琶',
    '边角磕碰，原配缺失': '壶|收音机|大哥大|罗盘|指挥刀|琵琶|石|全套|四方连',
    '旧伤粘合，接口可见': '!搪瓷|银|铜|指挥刀',
    '表面污垢，包浆尽失': '壶|银|铜|竹雕|石|罗盘|指挥刀|算盘|琵琶',
    '变形失圆，形制受损': '景泰蓝|搪瓷|银',
    '部件散脱，需重新归位': '收音机|大哥大|罗盘|指挥刀|算盘|琵琶|长命锁',
    '面层剥落，材质暴露': '景泰蓝|搪瓷|铜造像|罗盘',
    '穿孔磨损，系配不存': '长命锁',
  },
};

export const MAT_DAMAGE = Object.fromEntries<readonly string[]>(
  Object.entries(DAMAGES).map(([material, damages]) => [material, Object.keys(damages)]),
) as Readonly<Record<Material, readonly string[]>>;

/** Items that get the damages of another material than the rest of their category. */
const DAMAGE_MATERIAL_OVERRIDES: readonly (readonly [called: RegExp, material: Material])[] = [
  [/仿古笺|关金券|人民币|粮票|烟标册|照片册|月份牌/, 'paper'],
  [/水盂/, 'ceramic'],
];

/** Damages that an item of this name and material can have. */
export function damagesOf(name: string, material: Material): readonly string[] {
  const like = DAMAGE_MATERIAL_OVERRIDES.find(([called]) => called.test(name))?.[1] ?? material;
  const fits = (who: string) =>
    who.startsWith('!') ? !new RegExp(who.slice(1)).test(name) : new RegExp(who).test(name);
  const own = Object.entries(DAMAGES[like]).flatMap(([damage, who]) => (fits(who) ? [damage] : []));
  return own.length ? own : MAT_DAMAGE[like];
}
