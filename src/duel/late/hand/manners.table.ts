import type { Pair } from '../match';
import type { PlayStyle } from '../rivals/opponents.table';

const SHARED_REMARKS: Pair<string> = [
  '对方权衡证据与跟注代价，收回了手。',
  '对方加注。可能在收钱，也可能在试你的底线。',
];

/** Messages by play style: the opponent folds, the opponent raises. */
export const OPPONENT_REMARKS: Readonly<Record<PlayStyle, Pair<string>>> = {
  strong: [
    '「不跟了。」对面一把把匣子推回来，脸上有点挂不住。',
    '「敢不敢接？」对面把筹码直接拍到桌上，声音很响。',
  ],
  sniper: [
    '对面掂了掂手里的牌，收手了 —— 他眼里还有后面的局。',
    '对面缓缓加了一注 —— 不像在用钱，像在试你的底线。',
  ],
  gamble: ['对面盯着你看了三秒，忽然咧嘴一笑：「这局，赏你了。」', '对面忽然加了重注，笑得有点没道理。'],
  safe: ['对面摇头：「不值这个价。」低头重新数起了筹码。', '对面小心翼翼地加了一注，手一直按在牌上。'],
  sink: SHARED_REMARKS,
  reader: SHARED_REMARKS,
  mirror: SHARED_REMARKS,
};
