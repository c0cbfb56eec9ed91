import type { RichEvent } from '../../rich-events';

// Small true stories of the street: landlord, lease, licences, deposits, the street committee.
// 35 in all; the other files tell of other things.
// `title`, 3 to 6 characters, is new in the whole folder and never changes. `desc`, 70 to 100 characters, begins in
// the middle. Two or three choices: `label` is what the player does and foretells nothing; with a `cost` (real-world
// yuan of the 1990s) it ends in " · ¥1,800", without one no "¥" stands in it. `tier`: skip for little or nothing, mid
// for an ordinary outlay, big only for what makes a name. `result`, 50 to 90 characters, tells what it cost and who
// saw it, and praises nobody. The sums and tiers that stand here already stay.
export const LANDLORD: readonly RichEvent[] = [
  {
    title: '房东涨租',
    desc: '孙阿姨挨着柜台坐下，先夸你生意好，才把租约推过来：隔壁服装店肯出双倍，她一直压着没答应。「我也难做，你给句话。」',
    face: 'assets/rw_npc_sunayi.webp',
    choices: [
      {
        label: '咬牙一次性续签一年 · ¥1,800',
        cost: 1800,
        tier: 'mid',
        result:
          '租约签了，孙阿姨当场把隔壁的人回了。晚上她端来一碗自家腌的萝卜干，说往后水龙头坏了只管喊她。',
      },
      {
        label: '先签半年，另外半年到时再说 · ¥950',
        cost: 950,
        tier: 'skip',
        result:
          '半年的租约一式两份。孙阿姨把章盖得很轻，服装店的老板从门口走过，冲你笑了笑，数了数你的门板。',
      },
      {
        label: '说手头紧，请她缓一缓',
        tier: 'skip',
        result: '她叹口气，把租约收回包里，说缓到月底。之后几天，总有人拿着皮尺在你门口量来量去。',
      },
    ],
  },
  {
    title: '工商年检',
    desc: '',
    choices: [
      { label: '· ¥260', cost: 260, tier: 'skip', result: '' },
      { label: '· ¥420', cost: 420, tier: 'skip', result: '' },
    ],
  },
  {
    title: '押金退还',
    desc: '',
    choices: [
      { label: '· ¥2', cost: 2, tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
  {
    title: '改造公告',
    desc: '',
    choices: [
      { label: '· ¥120', cost: 120, tier: 'skip', result: '' },
      { label: '', tier: 'skip', result: '' },
    ],
  },
];
