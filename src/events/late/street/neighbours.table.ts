import type { RichEvent } from '../../rich-events';

// Small true stories of the street: the neighbours.
// 35 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const NEIGHBOURS: readonly RichEvent[] = [
  {
    title: '老周的一句话',
    desc: '',
    face: 'assets/rw_npc_laozhou.webp',
    choices: [
      { label: '', tier: 'skip', result: '' },
      { label: '· ¥60', cost: 60, tier: 'skip', result: '' },
    ],
  },
  {
    title: '隔壁装修',
    desc: '',
    choices: [
      { label: '· ¥12', cost: 12, tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '招牌被挡',
    desc: '',
    choices: [
      { label: '· ¥60', cost: 60, tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '修鞋摊挪窝',
    desc: '修鞋的老罗在你门口摆了六年，今天收摊时来问：能不能往里挪半步，他腿上风湿，过堂风吹着受不了。挪进来，你的半扇橱窗就挡住了。',
    choices: [
      {
        label: '让他挪进来',
        tier: 'skip',
        result: '橱窗挡了半扇，修鞋的人倒顺便看起了瓷器。月底老罗把你那双旧皮鞋的跟换了，说什么也不肯收钱。',
      },
      {
        label: '替他买块挡风的油布 · ¥18',
        cost: 18,
        tier: 'skip',
        result: '油布挂上，两边都不耽误。下雨那天，三个躲雨的人站在油布底下，看了半个钟头你的橱窗。',
      },
    ],
  },
];
