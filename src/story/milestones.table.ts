import { isRealWorld } from '../money/realworld';

/** The treasure of a long-term milestone. */
export interface MilestoneRelicDef {
  name: string;
  sub: string;
  /** Base value in the regular economy. The actual value is at least 70 % of it. */
  value: number;
  era: string;
  img: string;
  cat: string;
  /** The last line of the story. */
  slogan: string;
  /** Three lines. */
  story: string;
}

/** The five treasures, in the order in which they are given. */
export const MILESTONE_RELICS = {
  charity: {
    name: '鎏金·金粟宝幢',
    get sub() {
      return isRealWorld() ? '善行五百万 · 佛前金粟' : '善行百亿 · 佛前金粟';
    },
    value: 680_000_000,
    era: '传世',
    img: 'assets/relic_ms_baozhuang.webp',
    cat: '造像',
    slogan: '善行无声，功德有光。',
    story:
      '捐到末一笔，慈善总会的账本写满了，会计换了新本子，先给你送来一只锦盒。里头是座鎏金宝幢，三寸来高。\n幢身密密刻着地名，要拿放大镜才认得全：修了桥的张家洼，盖了学堂的石门寨，通了井水的柳林铺。前后一百亿，一处没落下。\n送东西来的老人九十多了，手按在盒盖上：「你库里好东西不少。往后有人问哪件最要紧，就叫他念念这上头的字。」',
  },
  smashFake: {
    name: '青铜·辟邪镇',
    sub: '打假百件 · 镇堂圣物',
    value: 500_000_000,
    era: '汉',
    img: 'assets/relic_ms_bixie.webp',
    cat: '青铜',
    slogan: '假货照砸，此镇守店。',
    story:
      '第一百件假货砸下去，响声跟前头九十九件不一样，闷闷的，像磕在铜上。\n你拨开碎片，底下蹲着一只青铜兽，巴掌大，带翅膀，嘴张着，牙缝里还卡着一星假釉。外头裹的假胎一碎，这才出得来。\n对门老掌柜过来认了半天：「早年间大字号柜头都压着一只，叫辟邪。谁拿假货上柜，先瞪谁。」你把铜兽摆上柜台，脸冲门外。',
  },
  smashForged: {
    name: '越窑·涤尘秘色盏',
    sub: '涤伪五十 · 放下屠刀',
    value: 590_000_000,
    era: '唐',
    img: 'assets/relic_ms_misezhan.webp',
    cat: '瓷器',
    slogan: '造过的假已碎，做过的人已醒。',
    story:
      '第五十件是你自己做得最像的一件，当年熬了七个通宵。你砸完怕人粘回去，又扔进炉子里烧。火光里，你低头看自己的手，指甲缝里的茶碱和高锰酸钾，多少年没洗净。\n那一夜你没回屋。天亮时柜台上多了一只盏，颜色像刚化开的河水，里头什么也没盛，看着却像有半盏。\n翻过来，圈足里刻着一个字：「舍」。你打了盆清水，又洗了一遍手。',
  },
  week300: {
    name: '鎏金·岁月漏',
    sub: '三百周 · 光阴为证',
    value: 920_000_000,
    era: '清',
    img: 'assets/relic_ms_suiyue.webp',
    cat: '钟表',
    slogan: '三百年沙漏尽，三百周人未老。',
    story:
      '第三百周打烊，你上最后一块门板，听见柜台底下有沙子响，响了两声，停了。\n你蹲下去，从头一天就垫着柜脚的那只旧木匣里，摸出一架鎏金的漏。沙刚好走完，刻度停在三百那一格。这匣子，是盘铺子时人家白送的。\n你想起头一天：本钱数了三遍，账上的窟窿也数了三遍，门开着，半天没人进来。你把漏倒过来，沙子又走了。',
  },
  sponsor50: {
    name: '千手·观世音像',
    sub: '五十善缘 · 千手护持',
    value: 790_000_000,
    era: '明',
    img: 'assets/relic_ms_guanyin.webp',
    cat: '造像',
    slogan: '你供众生，众生供你。',
    story:
      '第五十份谢礼比往常沉。送货的把箱子放下就走，连茶也没喝，单子上寄件人一栏写着：「看过你五十回的人」。\n箱里是一尊千手观音，手一层叠着一层，每只手心里都托着一枚小钱。你凑近看，钱上不是年号，是数目字，从一排到五十，正是你陪着看完的那五十段。\n你找出自己的第一枚开张钱，想添上去。数来数去，最后头还藏着一只手，空的。',
  },
} satisfies Record<string, MilestoneRelicDef>;

export type MilestoneId = keyof typeof MILESTONE_RELICS;
