/** How a manager's week went. */
export type MgrMood = 'absent' | 'half' | 'loss' | 'profit' | 'empty' | 'ok';

/** What one partner says of each kind of week. */
export type MgrLines = Record<MgrMood, readonly string[]>;

// How many lines a partner has: absent 4, half 4, loss 4, profit 10, empty 7, ok 9. A line is one short speech in 「」
// to the player (老板, 您), then one sentence with the partner's name and what the hands do; never 她 or 他, no
// placeholder. It is heard once a week, beside the week's figures, and agrees with them:
//   absent  away the whole week, every seller is left to the player (only lf7 and lm10 stay away)
//   half    gone after the first half of the week (only lm7)
//   loss    fakes bought, and the week is a loss
//   profit  bought, and by the estimates a gain; a fake may be among it
//   empty   nothing bought: all refused or handed back, or nobody came; stock may have been sold all the same
//   ok      bought, no gain: paid what the things are worth, or a little more
// What was bought may be a stamp or a wardrobe, one piece or nine.
export const SHOP_MGR_REPORT: Record<string, MgrLines> = {
  lf1: {
    absent: ['「老板，这礼拜期末考，我一天都没来成。」小棠把准考证夹回书里。'],
    half: ['「后半周全是课，来过谁我真不知道。」小棠把抄了一半的名单推过来。'],
    loss: ['「图书馆那本图录我翻到最后一页，是我看错了。」小棠把书签夹好，书推到您手边。'],
    profit: ['「我一紧张没说话，人家自己又让了点儿。」小棠把省下的零钱一张一张捋平。'],
    empty: ['「一件没收。您上回教的，我又抄了一遍。」小棠把本子翻到画红线的那页。'],
    ok: ['「该收的收啦，该推的推啦，账我都记在小本本上。」小棠举起封皮粉粉的笔记本。'],
  },
};
