import type { RichEvent } from '../../rich-events';

// Small true stories of the street: colleagues in the trade.
// 35 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const COLLEAGUES: readonly RichEvent[] = [
  {
    title: '连夜看货',
    desc: '',
    scene: 'assets/rw_night_market.webp',
    choices: [
      { label: '', tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '收藏者协会',
    desc: '',
    choices: [
      { label: '· ¥30', cost: 30, tier: 'big', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '借一对瓶子',
    desc: '对门的老冯来借一对瓶子撑门面，说有外宾要看铺子，看完就还。他上回借的算盘，还回来少了两颗珠。',
    choices: [
      {
        label: '借给他，写张条子',
        tier: 'skip',
        result: '外宾看中的正是你那对瓶子。老冯急得满头汗跑来问价，你说条子上写的是借。',
      },
      {
        label: '请他把外宾领过来看',
        tier: 'skip',
        result: '外宾真来了，一行五个人，买走一把扇子。老冯站在门口，三天没跟你打招呼，第四天又来借茶叶。',
      },
    ],
  },
];
