import type { RichEvent } from '../../rich-events';

// Small true stories of the street: food and festivals.
// 34 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const FESTIVALS: readonly RichEvent[] = [
  {
    title: '夜市招商',
    desc: '',
    scene: 'assets/rw_night_market.webp',
    choices: [
      { label: '· ¥800', cost: 800, tier: 'mid', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '腊月年集',
    desc: '',
    scene: 'assets/rw_night_market.webp',
    choices: [
      { label: '· ¥150', cost: 150, tier: 'mid', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '腊八的粥',
    desc: '腊八那天，街口粮店的张婶熬了一大锅粥，挨家送。送到你这儿，锅里只剩个底，她不好意思地问你有没有红枣，再添一锅。',
    choices: [
      {
        label: '去买枣和糖，一道熬 · ¥22',
        cost: 22,
        tier: 'skip',
        result:
          '第二锅熬到晌午，闻着味来的人站了半条街。有人端着碗进来看货，把碗搁在了你的条案上，留了个印。',
      },
      { label: '就着锅底喝一碗', tier: 'skip', result: '锅底最稠。张婶看你喝完，说明年先从你这头送起。' },
    ],
  },
];
