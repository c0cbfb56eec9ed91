import type { RichEvent } from '../../rich-events';

// Small true stories of the street: customers.
// 35 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const CUSTOMERS: readonly RichEvent[] = [
  {
    title: '讲粤语的客人',
    desc: '',
    face: 'assets/rw_npc_hesheng.webp',
    choices: [
      { label: '', tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '老主顾赊账',
    desc: '',
    choices: [
      { label: '', tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '门口的队伍',
    desc: '',
    choices: [
      { label: '· ¥200', cost: 200, tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '美院的学生',
    desc: '',
    choices: [
      { label: '', tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '看了三天的人',
    desc: '有个穿工装的小伙子连来三天，只看那只旧闹钟，从不问价。今天他终于开口：这是他爷爷当年输给人家的，能不能让他上一回弦？',
    choices: [
      {
        label: '让他上弦',
        tier: 'skip',
        result:
          '他拧了十二下，钟响了。他听完，说了声谢谢就走。第四天他带着他爷爷来了，老爷子在钟跟前站了一袋烟的工夫。',
      },
      {
        label: '说东西金贵，只许看',
        tier: 'skip',
        result: '他把手背到身后，点点头走了。往后这钟在柜上又摆了半年，你每回擦它，总想起来没人上过弦。',
      },
    ],
  },
];
