import type { RichEvent } from '../../rich-events';

// Small true stories of the street: the new times: pagers, telephones, video halls, people who leave their posts.
// 34 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const NEW_TIMES: readonly RichEvent[] = [
  {
    title: '电视台鉴宝',
    desc: '',
    choices: [
      { label: '', tier: 'mid', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '公用电话',
    desc: '邮电局来人说，可以在你柜上装一部公用电话，打一次抽两分。装机费你出，往后街坊传话也得你来喊。',
    choices: [
      {
        label: '装一部 · ¥320',
        cost: 320,
        tier: 'mid',
        result:
          '电话装上头一天，响了十九回，没一回是找你的。月底一算，抽头够买两斤茶叶，可等电话的人，都把你的货看熟了。',
      },
      {
        label: '不装，图个清静',
        tier: 'skip',
        result: '电话装到了对门酱菜店。往后半条街的事，都是先咸后淡地传到你耳朵里。',
      },
    ],
  },
];
