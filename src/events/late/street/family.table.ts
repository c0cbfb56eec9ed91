import type { RichEvent } from '../../rich-events';

// Small true stories of the street: family.
// 34 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const FAMILY: readonly RichEvent[] = [
  {
    title: '表弟的毕业照',
    desc: '表弟从技校毕业，来借你的铺子拍照，说要站在老柜台后头，寄给对象看。他还想借你那身中山装。',
    choices: [
      {
        label: '连人带铺子都借给他',
        tier: 'skip',
        result: '照片洗出来，他站在柜台后头，比你还像掌柜。那姑娘回信问，墙上那幅画卖不卖。',
      },
      {
        label: '请照相馆的师傅来拍 · ¥25',
        cost: 25,
        tier: 'skip',
        result: '师傅带来一块布景，把你的货架全遮住了。表弟很满意，说跟在上海拍的一样。',
      },
    ],
  },
];
