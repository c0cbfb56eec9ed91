import type { RichEvent } from '../../rich-events';

// Small true stories of the street: police and inspectors.
// 35 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const OFFICIALS: readonly RichEvent[] = [
  {
    title: '普查队进街',
    desc: '',
    face: 'assets/rw_npc_xiaochen.webp',
    choices: [
      { label: '', tier: 'mid', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '查夜的',
    desc: '',
    choices: [
      { label: '', tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '门牌换号',
    desc: '派出所来换门牌，你家从十七号变成了二十一号。民警小田说，执照、煤本、名片都得跟着改，又压低声音：旧牌子按规定要收走。',
    choices: [
      {
        label: '当天就去把证件改了 · ¥30',
        cost: 30,
        tier: 'skip',
        result: '跑了三个窗口，盖了五个章。傍晚有人来查，整条街只有你家的号码对得上，查的人喝了杯茶就走了。',
      },
      {
        label: '先挂上新牌，证件慢慢改',
        tier: 'skip',
        result: '新牌挂了一个月，寄给你的信有一半到了十七号。那家如今是卖烤鸭的，信上都带着油。',
      },
    ],
  },
];
