/** The part of the UI shown below a tutorial step. */
export type TutScene = 'casket' | 'theme' | 'words' | 'rail' | 'clues' | 'open' | 'held';

/** A page of the tutorial. */
export interface TutStep {
  /** Label in the list of steps. */
  short: string;
  title: string;
  p: readonly string[];
  tip: string;
  scene: TutScene;
}

/** Start of the paragraph about the required net worth; `renderTut` replaces it in the real-world economy. */
export const GATE_WORDS = '私会看身家：';

export const TUT: readonly TutStep[] = [
  {
    short: '备匣',
    title: '六件东西，五局',
    p: [
      '从仓库和展台上挑六件鉴明的藏品，装进宝匣。一局出一件，出过的不能再出。',
      '私会看身家：不到 200亿 的进不了门，练习也在门里头。',
    ],
    tip: '不会挑就点「配匣」。',
    scene: 'casket',
  },
  {
    short: '题眼',
    title: '每局先亮题',
    p: [
      '题眼写着这一局看重什么：哪个品类，哪个年代，或是哪两项品相。贴题的东西加分。',
      '头三局的题先给你看，后两局打到跟前才揭。',
    ],
    tip: '最贴题的那件，留给它的那一局。',
    scene: 'theme',
  },
  {
    short: '封匣',
    title: '一起扣下',
    p: [
      '你挑一件扣在桌上，对面也扣一件。两边各下一份底注。',
      '每件底下写着它这一局顶不顶用：压题最硬，合题次之，平题凑合，偏题留给别的局。',
    ],
    tip: '赝品也能上桌，可开了匣，它输给任何一件真品。',
    scene: 'words',
  },
  {
    short: '下注',
    title: '跟、加、弃',
    p: ['一局三轮。跟注，往下走；加注，对面得补齐，不然就收手。', '弃局只赔已经押上的，东西还是你的。'],
    tip: '没把握就弃。丢的是钱，不是东西。',
    scene: 'rail',
  },
  {
    short: '亮证',
    title: '第二轮能看一眼',
    p: [
      '可以亮自己一项品相给对面看，也可以验他一项。一局只能选一样。',
      '绿字是上乘，得分最多；红字有瑕，一分不得。验一回用掉一个窗口，一场三个。',
    ],
    tip: '先看题眼问的那一项。',
    scene: 'clues',
  },
  {
    short: '开匣',
    title: '三轮走完，掀盖',
    p: [
      '真品压赝品；都是真的，比评值，就是这件东西答这道题得的分，满分一百；同分，比估值。',
      '赢了收注。输了，那件东西归他押着。',
    ],
    tip: '「查看复盘」里一局一局记着：出了什么，各得几分，注归了谁。',
    scene: 'open',
  },
  {
    short: '赎宝',
    title: '押走的，能拿回来',
    p: [
      '赎金照那一局输掉的注额算，不看东西值多少；押过四周，一周比一周贵。',
      '下回遇上他，赢下整场，他押着的东西全还你，一分不要。赢他三场，他把传家宝让给你。',
    ],
    tip: '先打一局练习：东西和钱都是借的，输了不算。',
    scene: 'held',
  },
];
