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
  {
    id: 'e6',
    stage: 1,
    t: '私信往来',
    text: '她的信寄到铺子，信封上写着「内有照片，勿折」。邮递员折了。你回信说看得清，就是鼻子歪了点儿。',
  },
  {
    id: 'e7',
    stage: 1,
    t: '赠你小物',
    text: '她送你一把指甲刀，说你昨天拆包裹，绳子是拿牙咬的。你把它拴在钥匙圈上，挨着铺门那把。',
  },
  {
    id: 'e8',
    stage: 1,
    t: '假作真时',
    text: '你随口说那只假碗是祖上传的，她当了真，借回去供了三天。还回来时，碗里多了两个苹果。',
  },
  {
    id: 'e9',
    stage: 1,
    t: '月下漫步',
    text: '末班车早没了，你送她走回去，四站地。到了楼下她一摸兜：「钥匙落你柜上了。」两人又往回走。',
  },
  {
    id: 'e10',
    stage: 2,
    t: '并肩掌眼',
    text: '早市上，你看瓶底，她打手电。摊主开价三千，她踩了你一脚；还到八百，她又踩了一脚，轻一点。',
  },
  {
    id: 'e11',
    stage: 2,
    t: '私厨烟火',
    text: '她头一回在你那儿做饭，找不着盘子，拿柜上那只民国青花盛了鱼。你没言语，先给鱼翻了个身。',
  },
  {
    id: 'e12',
    stage: 2,
    t: '远行相随',
    text: '去外地收货，硬座十六个钟头。她靠着你睡，你靠着箱子睡。下车一数，三样都没丢。',
  },
  {
    id: 'e13',
    stage: 2,
    t: '醋意微澜',
    text: '来卖镯子的女客管你叫「哥」。她在里屋算账，算盘响了一下午。你进去一看，账本是合着的。',
  },
  {
    id: 'e14',
    stage: 2,
    t: '定情信物',
    text: '你挑了半个月，送她一枚老铜顶针。她戴上试了试。第二天，你那件掉了扣子的褂子缝好了。',
  },
  {
    id: 'e15',
    stage: 3,
    t: '患难相守',
    text: '进货打了眼，你在铺子里坐到半夜。她把卷帘门拉下一半，端来两碗面：「先吃，汤多的那碗是你的。」',
  },
  {
    id: 'e16',
    stage: 3,
    t: '家长相见',
    text: '你提着两瓶酒上她家，她爹接过去，先看瓶底，再看你：「你们这行，都这么看吧？」她在厨房笑出了声。',
  },
  {
    id: 'e17',
    stage: 3,
    t: '共筑爱巢',
    text: '你们合着买了张床，抬不上楼，拆了才进的门。装好多出两颗螺丝，她说留着，等床响了再拧。',
  },
  {
    id: 'e18',
    stage: 3,
    t: '雪夜拥炉',
    text: '大雪封了街，一个客人也没有。炉上烤着两个红薯，她把焦的换给自己，又掰回来半个给你。',
  },
  {
    id: 'e19',
    stage: 4,
    t: '私定终身',
    text: '她把户口本压在你的账本底下，没说话，去给炉子添煤。你拿镇纸把那页压住：「礼拜几人少？」',
  },
  {
    id: 'e20',
    stage: 4,
    t: '执手白头',
    text: '她拔下一根白头发，搁在你的放大镜底下。你看了半天：「真的，到代。」她拿宣纸把它包了起来。',
  },
];
