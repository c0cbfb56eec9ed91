import type { RichEvent } from '../../rich-events';

// Small true stories of the street: weather and house.
// 35 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const HOUSE: readonly RichEvent[] = [
  {
    title: '连阴雨',
    desc: '',
    choices: [
      { label: '· ¥640', cost: 640, tier: 'mid', result: '' },
      { label: '· ¥60', cost: 60, tier: 'skip', result: '' },
    ],
  },
  {
    title: '屋顶漏雨',
    desc: '',
    choices: [
      { label: '· ¥260', cost: 260, tier: 'mid', result: '' },
      { label: '· ¥8', cost: 8, tier: 'skip', result: '' },
    ],
  },
  {
    title: '电表改线',
    desc: '',
    choices: [
      { label: '· ¥420', cost: 420, tier: 'mid', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '水费按人头',
    desc: '',
    choices: [
      { label: '', tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '炉子倒烟',
    desc: '早上一生火，屋里全是烟，柜上的瓷器都蒙了层灰。烟囱是上个房客装的，通到哪儿没人说得清。修炉子的说上午能来一趟，下午就不敢讲了。',
    choices: [
      {
        label: '请他来通烟囱 · ¥45',
        cost: 45,
        tier: 'skip',
        result: '烟囱里掏出一个麻雀窝，外带一只民国的铜顶针。顶针你擦干净了，挂在炉子边上。',
      },
      {
        label: '开着门，扛过这阵',
        tier: 'skip',
        result: '门开了一上午，来的人都不肯摘手套，看东西只看不摸。好在下午风转了向，烟自己走了。',
      },
    ],
  },
];
