import { rwRows } from '../money/money-tables';
import { rwMoney } from '../money/realworld';

/** An heirloom that an opponent gives away after losing three matches to the player. */
export interface HeirloomDef {
  name: string;
  cat: string;
  era: string;
  value: number;
  img: string;
  desc: string;
  /** The opponent's name. */
  owner: string;
}

const YI = 100_000_000;

const heirloom = (
  id: string,
  owner: string,
  name: string,
  cat: string,
  era: string,
  value: number,
  desc: string,
): HeirloomDef => ({
  name,
  cat,
  era,
  value: value * YI,
  img: `assets/db_heir_${id}.webp`,
  desc,
  owner,
});

/** By opponent id. Saves store the names with the items; they appear nowhere else in the game. */
// biome-ignore format: a piece to a paragraph
export const HEIRLOOM_RELICS: Readonly<Record<string, HeirloomDef>> = {
  shark: heirloom('shark', '煤老板', '镇窑铜牛', '青铜', '汉', 0.8,
    '头一口井出煤那天从巷道顶上掉下来的，砸扁了他的安全帽。牛背上还有一道镐印，他不让人修。'),
  oldmoney: heirloom('oldmoney', '老钱掌眼', '听雨楼影青盏', '瓷器', '北宋', 1,
    '盏底贴着四张藏家签条，最早一张写的是光绪八年。第五张他裁好了，一直没贴。'),
  fundmgr: heirloom('fundmgr', '私募经理', '三问金壳怀表', '钟表', '清末', 0.7,
    '按一下，报时，报刻，再报分。他父亲在交易所门口等消息，一天按它上百回，按钮磨平了。'),
  cangerdai: heirloom('cangerdai', '藏二代', '双獾衔环佩', '玉器', '清乾隆', 0.6,
    '他满月那天祖父系在襁褓上的。边上磕了个小口，是他学走路摔的，行里人都当是老伤。'),
  whiteglove: heirloom('whiteglove', '白手套', '无款雪渔图', '字画', '宋', 1.2,
    '画上没有款，也没有一方印：经手的人都把自己那方挖了。迎着光能数出十一个补洞。'),
  judge: heirloom('judge', '灰市判官', '獬豸铜镇', '青铜', '战国', 1.2,
    '四只一套，本该压席子的四角。他只有这一只，断事时搁在谁面前，谁先说话。'),
  db01: heirloom('db01', '当铺朝奉', '当字铁力木牌', '杂项', '清', 0.5,
    '高柜上挂了四代的幌子，背面刻着历年的死当。最末一行是他家自己的宅子。'),
  db02: heirloom('db02', '盐商后人', '五彩盐船大盘', '瓷器', '清康熙', 0.7,
    '自家的船队二十七条，盘心画着打头的五条。扬州的宅子拆走以前，请客的第一道菜用它上。'),
  db03: heirloom('db03', '老教授', '退谷校书砚', '文房', '明', 1.1,
    '砚边刻着两个错字和改正，是用它的人校自己书时刻的。老教授每年开课，先让学生找这两个字。'),
  db04: heirloom('db04', '拍卖师', '紫檀落梅槌', '家具', '清', 0.7,
    '从一张断了腿的画案上取的料。槌垫上嵌了朵金梅花，补的是木头的疤，敲了两千多槌，花瓣没少。'),
  db05: heirloom('db05', '古玩街泼皮', '断齿青铜钺', '青铜', '商', 0.6,
    '他爷爷拿它剁过排骨，剁崩一个齿，才请人看的。崩下来那块他用红布包着，一道给你。'),
  db06: heirloom('db06', '港岛藏家', '过海粉青瓶', '瓷器', '南宋', 0.9,
    '四九年用棉被裹着上的船，全家的行李就这一床被。瓶口的磕是靠岸那天磕的。'),
  db07: heirloom('db07', '直播间主播', '点翠喜鹊簪', '首饰', '清', 0.5,
    '她奶奶唱戏的行头，正面对着台下，背面用铅笔写着下一句词。喜鹊的尾巴短一根毛。'),
  db08: heirloom('db08', '退役军官', '营门石虎', '造像', '唐', 0.8,
    '在营房门口蹲了三十年，新兵都摸过它的头。营房撤那天他按废石料买下来，收据还在。'),
  db09: heirloom('db09', '珠宝商', '七宝缠臂金', '首饰', '明', 0.7,
    '十二圈，戴上能从腕子绕到肘。七颗石头她换过六颗，剩一颗没舍得：那颗颜色最差，是原来的。'),
  db10: heirloom('db10', '退休干部', '内阁大库残档', '字画', '清乾隆', 0.6,
    '八千麻袋废纸里抢出来的一册，记着某年冬天宫里用了多少斤炭。他查了二十年，账是平的。'),
  db11: heirloom('db11', '票号传人', '日升票版', '印章', '清', 0.6,
    '印银票的铜版，水纹里藏着四个字，只有掌柜和东家知道在哪儿。他会指给你看，只指一回。'),
  db12: heirloom('db12', '海归精英', '浑仪小样', '钟表', '明', 0.6,
    '巴掌大，六个环都能转。他在国外的实验室里量过，误差半度；四百年前的人用锉刀锉的。'),
  db13: heirloom('db13', '佛系居士', '素面铜观音', '造像', '北魏', 0.5,
    '脸上的金和眉眼都叫人摸没了。居士说，谁来看，看见的都是自己认得的人。'),
  db14: heirloom('db14', '赌石大王', '不切石', '玉器', '清', 1.2,
    '他父亲留下的一块毛料，只擦开一面，满绿。三代人都说别切。'),
  db15: heirloom('db15', '前清遗老', '退位朝珠', '首饰', '清', 0.9,
    '一百零八颗，少一颗。那年腊月散了朝，线断在台阶上，他曾祖跪着找到半夜。'),
  db16: heirloom('db16', '年轻验宝师', '三色釉试片匣', '瓷器', '宋', 0.6,
    '一匣四十八片窑工试火的碎瓷，每片背面有字。她的仪器就是拿这一匣校准的。'),
  db17: heirloom('db17', '关外大汉', '关外错银刀', '杂项', '辽', 0.8,
    '刀在鞘里锈住了，拔不出来。他家的规矩：拔得出来的那天，就是该动刀的那天。'),
  db18: heirloom('db18', '苏绣传人', '双面异色猫绣', '织绣', '近现代', 0.6,
    '一面黄猫，一面黑猫，用的是同一针。师父绣到最后一根胡子眼睛坏了，那根是她十四岁补上的。'),
  db19: heirloom('db19', '洋行买办', '描金洋行漆盒', '漆器', '清', 0.6,
    '盒盖画的是十三行的码头，洋人的旗子都画反了。里头有个夹层，放过一张没敢兑的汇票。'),
  db20: heirloom('db20', '无名老者', '无字玉册', '玉器', '唐', 1.5,
    '十二片白玉，磨好了，钻了孔，一个字没刻。老者说：刻字的人等着听消息，消息没来。'),
};

rwRows(HEIRLOOM_RELICS, { value: rwMoney });
