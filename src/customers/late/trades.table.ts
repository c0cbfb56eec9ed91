import { words } from '../arrive/identity.table';

export const PROFESSIONS: readonly string[] = words(`
  医生 护士 教师 教授 讲师 工程师 建筑师 规划师 设计师 会计师 审计师 律师 法官 检察官 记者 编辑 作家
  诗人 画家 书法家 雕塑家 摄影师 导演 编剧 作曲家 指挥 演奏家 歌唱家 演员 播音员 主持人 翻译 导游
  飞行员 船长 列车长 厨师 面点师 调酒师 咖啡师 茶艺师 花艺师 发型师 美容师 健身教练 收藏家 鉴赏家
  拍卖师 古董商 文物修复师 钟表师 玉雕师 木雕师 金匠 银匠 木匠 漆艺师 装裱师 篆刻师 酿酒师 茶农 果农
  花农 渔民 牧民 矿工 电工 焊工 钳工 车工 模具师 机械师 测绘师 程序员 数据分析师 产品经理 项目经理
  网络工程师 软件工程师 电气工程师 结构工程师 景观设计师 室内设计师 服装设计师 珠宝设计师 工业设计师
  平面设计师 化妆师 造型师 气象员 天文学家 物理学家 化学家 生物学家 数学家 考古学家 历史学家 语言学家
  经济学家 金融分析师 精算师 税务员 银行柜员 信贷员 保险员 证券分析师 基金经理 交易员 房地产经纪
  采购员 仓管员 物流员 快递员 邮递员 保安 消防员 刑警 交警 海关员 质监员 环保员 社工 护工 营养师
  心理咨询师 药剂师 兽医 育种员 糕点师 拓片师 制砚师 制笔师 制墨师 铜匠 铁匠 陶艺师 泥塑师 刺绣师
  织锦师 印染师 香道师 图书管理员 档案员 讲解员 校对员 出纳 话务员 放映员 版画师
`);

/** Work that only men did in those years. */
export const MENS_WORK: readonly string[] = words('船长 渔民 矿工 焊工 消防员 铜匠 铁匠 木匠');

/** Work at which somebody with grey hair is believed. */
export const ELDERS_WORK: readonly string[] = words(`
  教师 教授 律师 法官 编辑 作家 诗人 画家 书法家 雕塑家 编剧 作曲家 指挥 演奏家 歌唱家 演员 翻译 茶艺师 收藏家
  鉴赏家 古董商 文物修复师 钟表师 玉雕师 木雕师 金匠 银匠 木匠 漆艺师 装裱师 篆刻师 酿酒师 茶农 果农 花农 牧民 天文学家
  物理学家 化学家 生物学家 数学家 考古学家 历史学家 语言学家 经济学家 药剂师 兽医 糕点师 拓片师 制砚师 制笔师
  制墨师 铜匠 铁匠 陶艺师 泥塑师 刺绣师 织锦师 印染师 香道师 校对员 版画师
`);

/** Who is dressed for his work, and what that can be. */
export const WORK_CLOTHES: Readonly<Record<string, readonly string[]>> = Object.fromEntries(
  `
  m_mid_cook 厨师 面点师 糕点师
  m_mid_mine 矿工
  m_young_construction 测绘师 结构工程师 建筑师 电工 焊工
  m_mid_police 刑警 交警 海关员
  m_young_train 列车长
  m_mid_fish 渔民 船长
  m_mid_farmer 茶农 果农 花农 牧民
  m_young_painter 画家 版画师 平面设计师
  m_young_photographer 摄影师 记者 放映员
  m_mid_watch 钟表师
  m_mid_teacher 教师 教授 讲师 数学家 历史学家
  m_mid_trader 交易员 基金经理 证券分析师 金融分析师
  m_old_wood 木匠 木雕师
  m_young_gym 健身教练
  f_mid_clinic 护士 护工
  f_mid_doctor 医生 药剂师 营养师 兽医
  f_mid_bank 银行柜员 出纳 会计师 信贷员 审计师 税务员
  f_mid_school 教师 教授 讲师 语言学家
  f_mid_florist 花艺师 花农
  f_mid_nursery 育种员 茶农 牧民
  f_mid_orchard 果农
  f_mid_diner 厨师 面点师 糕点师
  f_mid_factory 车工 钳工 质监员 印染师
  f_mid_artist 画家 版画师 雕塑家
  f_young_cafe 咖啡师
  f_young_bus 导游 讲解员 播音员
  f_young_singer 歌唱家 主持人
  f_young_post 邮递员
  f_young_tailor 服装设计师 刺绣师 织锦师
  f_young_archive 档案员 图书管理员 校对员
  `
    .trim()
    .split('\n')
    .map((line) => {
      const [face, ...work] = words(line);
      return [`assets/cust_${face}.webp`, work];
    }),
);
