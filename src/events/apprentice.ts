import { chance, randInt } from '../core/chance';
import { game } from '../record/state';
import type { Apprentice } from './fields';

type Own = Partial<Pick<Apprentice, 'name' | 'eye' | 'hand' | 'mouth' | 'loy' | 'talent' | 'nature' | 'ref'>>;

/** Creates an apprentice; the caller adds it to the list. */
export function makeApprentice(src: string, own: Own = {}): Apprentice {
  const { apprentice, day } = game();
  apprentice._seq++;
  return {
    id: `a${apprentice._seq}_${day}`,
    name: `伙计${apprentice._seq}`,
    sex: chance(0.5) ? 'm' : 'f',
    age: randInt(17, 25),
    eye: 30,
    hand: 40,
    mouth: 30,
    loy: 65,
    exp: 0,
    talent: 2,
    nature: '正',
    src,
    ref: null,
    joinedDay: day,
    post: 'idle',
    taught: { forge: 0 },
    flags: {},
    off: false,
    graduated: null,
    handled: 0,
    ...own,
  };
}
