import type { Dimension } from '../../items/dims.table';
import type { ContractRules } from '../fields';
import { PAPER_TERMS } from '../old-contracts';

/** A kind of commission. Its amounts are those of the real-world economy. */
export interface CommissionKind {
  id: string;
  name: string;
  client: string;
  /** Reputation required. */
  rep: number;
  /** Range of the piece's selling price; `budget` is also the collector's maximum payment. */
  min: number;
  budget: number;
  deposit: number;
  weeks: number;
  cats?: readonly string[];
  /** The piece's name has to contain one of them. */
  names?: readonly string[];
  /** Only pieces from buying trips; no longer offered. */
  local?: true;
  desc: string;
}

const DEPOSIT = 0.02;

const kind = (
  id: string,
  client: string,
  name: string,
  rep: number,
  min: number,
  budget: number,
  weeks: number,
  item: Pick<CommissionKind, 'cats' | 'names' | 'local'>,
  desc: string,
): CommissionKind => ({
  id,
  name,
  client,
  rep,
  min,
  budget,
  deposit: Math.round(budget * DEPOSIT),
  weeks,
  ...item,
  desc,
});

const of = (...cats: string[]) => ({ cats });

const PAPERS = ['古籍', '善本', '线装', '刻本', '书册', '经书', '碑帖', '手札', '稿本', '抄本', '信札'];

// biome-ignore format: a collector to two lines
export const kinds: readonly CommissionKind[] = [
  kind('ceramic', '周藏家', '瓷器', 10, 2000, 90_000, 5, of('瓷器'),
    '宋到清的我都收。器形要周正，做工别糊弄。修过不要紧，修在哪儿您先说明白，别等我自己摸出来。'),
  kind('bronze', '中学历史教员', '青铜器', 20, 2500, 110_000, 5, of('青铜'),
    '上课给学生传着看的。款识得能讲，做工也要经得起四十双手摸。'),
  kind('misc', '巷口的老先生', '杂项', 28, 1500, 130_000, 5, of('杂项', '首饰'),
    '要真有人用过的，包浆得是手摸出来的，老也得老得自然。鞋油擦的那种，我鼻子闻得出来。'),
  kind('painting', '书斋主人', '字画', 36, 3000, 160_000, 6, of('字画'),
    '书房东墙空着一块。笔下要有功夫，画面别糊，挂上去我天天得看。'),
  kind('jade', '老银楼掌柜', '玉器', 44, 4000, 200_000, 6, of('玉器'),
    '我先掂料，再看工。料不行，雕成什么我都不看。'),
  kind('stationery', '地方民俗馆', '文房', 52, 6000, 240_000, 6, of('文房'),
    '展柜腾好了，就缺读书人天天使过的。包浆要看得见，做工也别太粗。'),
  kind('seal', '档案馆员', '印章', 60, 8000, 280_000, 6, of('印章'),
    '我要拿去跟旧公文上的印文对。款识清楚，刀工利落，别的好说。'),
  kind('lacquer', '木器厂老师傅', '漆器', 68, 10_000, 330_000, 7, of('漆器'),
    '给厂里的徒弟照着学。料要真材实料，花纹得全，缺一角他们就学歪了。'),
  kind('buddha', '庙里管事', '造像', 76, 15_000, 380_000, 7, of('造像'),
    '后殿翻修完了，供桌上还空着。坐相手势不能错，做工要细，香客凑得很近看。'),
  kind('textile', '老绸缎庄东家', '织绣', 84, 20_000, 430_000, 7, of('织绣'),
    '料子要好，花纹要清楚。织补过的我也收，谁补的、补了哪儿，写张修复单子夹在里头。'),
  kind('coin', '厂里退休工', '钱币', 92, 25_000, 470_000, 7, of('钱币'),
    '攒了三十年，就差几枚像样的。字口要清，包浆千万别擦，擦亮了我可不要。'),
  kind('clock', '铁路工程师', '钟表', 100, 30_000, 310_000, 8, of('钟表'),
    '走得准不准，我拿车站的钟对。料和做工，打开后盖一看就知道。'),
  kind('stamp', '邮电局集邮组', '邮品', 108, 32_000, 310_000, 8, of('邮品'),
    '组里年年办展，隔壁局也来人。印工要好，年代得对得上，别叫人家挑出错来。'),
  kind('furniture', '县城文化馆', '家具', 116, 40_000, 600_000, 8, of('家具'),
    '正厅就摆这一件。料是什么木头得说得清，样式要对，别拿两件拼成一件。'),
  kind('classics', '大学图书馆', PAPER_TERMS.name, 124, PAPER_TERMS.min, PAPER_TERMS.budget, 8, { names: PAPERS },
    '清代、民国的旧书、碑帖、信札都要。刻印抄写得清楚，年代对得上，学生要拿来写论文。'),
  kind('local', '地方志办公室', '乡土旧藏', 132, 60_000, 1_200_000, 9, { local: true },
    '修县志用的，得知道是从哪个村收来的。'),
];

export const KIND: Readonly<Record<string, CommissionKind>> = Object.fromEntries(
  kinds.map((row) => [row.id, row]),
);

/** Names of old papers that are accepted by commissions from before there were checklists. */
export const legacyClassicsNames316 = PAPERS.filter((word) => word !== '信札');

const rules = (dims: string, eras?: string): ContractRules => ({
  ...(eras && { eras: eras.split(' ') }),
  dims: dims.split(' ') as Dimension[],
});

/** Requirements by kind of commission, besides the price. */
export const CONTRACT_RULES316: Readonly<Record<string, ContractRules>> = {
  ceramic: rules('形制 做工', '宋 元 明 清'),
  bronze: rules('款识 做工'),
  misc: rules('包浆 老化'),
  painting: rules('做工 纹饰'),
  jade: rules('料质 做工'),
  stationery: rules('包浆 做工'),
  seal: rules('款识 做工'),
  lacquer: rules('料质 纹饰'),
  buddha: rules('形制 做工'),
  textile: rules('料质 纹饰'),
  coin: rules('包浆 款识'),
  clock: rules('料质 做工'),
  stamp: rules('做工 年代'),
  furniture: rules('料质 形制'),
  classics: rules('做工 年代', '清 民国'),
};

export const clientImg = (id: string): string => `assets/fw_client_${KIND[id] ? id : 'ceramic'}.webp`;
