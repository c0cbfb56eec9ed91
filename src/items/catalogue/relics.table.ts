import { registry } from '../../core/registry';

/** A one-of-a-kind relic, as described by the tables of the room it comes from. */
export interface RelicRow {
  name: string;
  cat?: string;
  /** The real category of a unique treasure. */
  catReal?: string;
  img?: string;
  era?: string;
  /** Maximum value, in the regular economy. */
  value?: number;
  /** Text for the catalogue: a line about the piece, an heirloom's story, or a milestone's motto. */
  sub?: string;
  desc?: string;
  slogan?: string;
  /** The duel opponent whose heirloom it is. */
  owner?: string;
}

/** The tables of relics, in lookup order. `game/rooms.ts` fills them in. */
export const relicTables = registry<
  Record<'tombs' | 'milestones' | 'treasures' | 'heirlooms', Record<string, RelicRow>>
>({ tombs: {}, milestones: {}, treasures: {}, heirlooms: {} });

/** Current names of renamed relics, by old name. */
export const RG_RELIC_ALIAS: Readonly<Record<string, string>> = { 马王堆青铜神树: '三星堆青铜神树' };

/** Categories of all relics that an older save may contain. */
export const RELIC_CATS: Readonly<Record<string, string>> = {
  华佗青囊书: '字画',
  兰亭集序: '字画',
  秦十二金人: '青铜',
  九龙宝剑: '杂项',
  北京人头盖骨: '杂项',
  传国玉玺: '印章',
  华夏九鼎: '青铜',
  越王勾践剑: '青铜',
  曾侯乙编钟: '青铜',
  马王堆素纱襌衣: '织绣',
  昭陵六骏石刻: '造像',
  马王堆青铜神树: '青铜',
  后母戊鼎: '青铜',
  汉代金兽: '杂项',
  清明上河图: '字画',
  战国水晶杯: '玉器',
  敦煌遗书: '字画',
  南海一号金器: '杂项',
  夜明珠: '玉器',
  敦煌飞天壁画: '字画',
  和氏璧: '玉器',
  鎏金·金粟宝幢: '造像',
  青铜·辟邪镇: '青铜',
  越窑·涤尘秘色盏: '瓷器',
  鎏金·岁月漏: '钟表',
  千手·观世音像: '造像',
  三星堆青铜神树: '青铜',
};
