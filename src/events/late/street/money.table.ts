import type { RichEvent } from '../../rich-events';

// Small true stories of the street: money.
// 34 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const MONEY: readonly RichEvent[] = [
  {
    title: '一沓粮票',
    desc: '',
    choices: [
      { label: '· ¥35', cost: 35, tier: 'skip', result: '' },
      { label: '· ¥55', cost: 55, tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '一张五十块',
    desc: '卖糖葫芦的孩子拿来一张五十块，说是刚才穿风衣的人给的，找了人家四十七。他想请你看看真假。你对着灯一照，水印里的工人没有眉毛。',
    choices: [
      {
        label: '告诉他是假的，陪他去派出所',
        tier: 'skip',
        result:
          '民警记了笔录，说这礼拜第四张了。孩子没哭，只问风衣算不算线索。第二天他把最大的一串插在你门上。',
      },
      {
        label: '换给他一张真的',
        tier: 'skip',
        result: '你把假票夹进账本，再没拿出来。孩子给了你一串山楂，说是没卖完的，可签子上的糖还没凉。',
      },
    ],
  },
];
