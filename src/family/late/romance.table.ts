/** A small scene between the player and a partner whose affection has just reached the stage. */
export interface LoveEvent {
  id: string;
  /** 1 暧昧, 2 热恋, 3 深爱, 4 挚爱·厮守. */
  stage: number;
  t: string;
  text: string;
}

/** What a partner lives by. */
export type LoveKind = 'student' | 'office' | 'coach' | 'idol' | 'model' | 'star';

type Scene = readonly [title: string, text: string];
/** Two scenes for each stage, from the first stage to the fourth. Ids follow from the order and stand in saves. */
type Scenes = readonly Scene[];

const told = (key: string, scenes: Scenes): LoveEvent[] =>
  scenes.map(([t, text], i) => {
    const stage = (i >> 1) + 1;
    return { id: `${key}_${stage}_${i + 1}`, stage, t, text };
  });

const byKey = <Key extends string, From, To>(
  rows: Partial<Record<Key, From>>,
  make: (key: Key, from: From) => To,
) =>
  Object.fromEntries(
    Object.entries(rows).map(([key, from]) => [key, make(key as Key, from as From)]),
  ) as Partial<Record<Key, To>>;

// A title has four or five characters and is the same for men and women. A text is told to the player (你), one to
// three sentences; {name} is the partner, who is 她 (a man's scene turns it into 他: so no 她 for anybody else, and no
// 他 at all). Every one is met once at most.

/** Scenes of an origin and a kind together, 26 to 65 characters: something of both is in them. */
export const LOVE_EVENTS_CROSS: Partial<Record<string, Partial<Record<LoveKind, LoveEvent[]>>>> = byKey(
  {
    shijia: {
      student: [
        ['押借书证', '{name}来抄你家的老账本，说是论文要用。抄到掌灯，她把借书证押在柜上：「明天还来。」'],
        [
          '边上铅笔字',
          '图书馆那本瓷器图录，页边有铅笔批的字。{name}指给你看：「这人骂得真凶。」你认得，是你爷爷的笔迹。',
        ],
        [
          '食堂留座',
          '{name}拿饭票请你吃食堂，替你把袖口卷了两道：「你们家吃饭，也先看碗底？」你把碗放正了。',
        ],
        ['老宅晒谱', '老宅晒家谱，{name}逃了下午的课来帮着翻页。翻到你名字旁边那块空白，她多压了一方镇纸。'],
        [
          '论文致谢',
          '{name}的论文印出来了，谢了导师，谢了图书馆，还谢了你家的猫。你问自己在哪儿，她拿稿子敲你：「你管饭。」',
        ],
        [
          '老宅停电',
          '老宅停了电，{name}钻到八仙桌底下找蜡烛，照见你小时候刻的一只王八。她借了你的刀，在旁边添了一只。',
        ],
        [
          '分配去向',
          '分配表上有三座城。{name}在「通讯处」一栏写了你家铺子，写到一半抬头问你：「邮编多少？」',
        ],
        ['祖上算盘', '你娘把祖上的算盘递给{name}。她拨了两下，说：「这一档松了，我明天带根线来。」'],
      ],
    },
  } as Partial<Record<string, Partial<Record<LoveKind, Scenes>>>>,
  (origin, kinds) => byKey(kinds, (kind, scenes) => told(`x_${origin}_${kind}`, scenes)),
);

/** Scenes of a kind, whatever the player was before. */
export const LOVE_EVENTS_PARTNER: Partial<Record<string, LoveEvent[]>> = byKey(
  {
    student: [],
    office: [],
    coach: [],
    idol: [],
    model: [],
    star: [],
  } as Record<LoveKind, Scenes>,
  (kind, scenes) => told(`p_${kind}`, scenes),
);

/** Scenes of an origin, whoever the partner is. */
export const LOVE_EVENTS_BG: Partial<Record<string, LoveEvent[]>> = {};

/** Scenes for anybody: 29 to 54 characters, without {name}. */
export const LOVE_EVENTS: readonly LoveEvent[] = [
  {
    id: 'e5',
    stage: 1,
    t: '雨中共伞',
    text: '她的伞只有三根骨是好的，偏要分你一半。到了门口，你湿左肩，她湿右肩。',
  },
  { id: 'e6', stage: 1, t: '私信往来', text: '' },
  { id: 'e7', stage: 1, t: '赠你小物', text: '' },
  { id: 'e8', stage: 1, t: '假作真时', text: '' },
  { id: 'e9', stage: 1, t: '月下漫步', text: '' },
  { id: 'e10', stage: 2, t: '并肩掌眼', text: '' },
  { id: 'e11', stage: 2, t: '私厨烟火', text: '' },
  { id: 'e12', stage: 2, t: '远行相随', text: '' },
  { id: 'e13', stage: 2, t: '醋意微澜', text: '' },
  { id: 'e14', stage: 2, t: '定情信物', text: '' },
  { id: 'e15', stage: 3, t: '患难相守', text: '' },
  { id: 'e16', stage: 3, t: '家长相见', text: '' },
  { id: 'e17', stage: 3, t: '共筑爱巢', text: '' },
  { id: 'e18', stage: 3, t: '雪夜拥炉', text: '' },
  { id: 'e19', stage: 4, t: '私定终身', text: '' },
  { id: 'e20', stage: 4, t: '执手白头', text: '' },
];
