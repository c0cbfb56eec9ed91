import type { ScamScript } from '../scams';

// Three scenes, of which a player may see one or all: a scene holds whatever was answered before. `intro` is one
// or two sentences, who offers what; each scene one or two. No text states a sum. `t` is what the player does, a
// `clue` the short name of what he found or of the gang, told as 线人传来线索：「…」. Two things on the counter
// check out, one line of the paper can't be true. `photo` is an object of the catalogue, or left out. Titles and
// numbers stay.
const CHAINS: readonly ScamScript[] = [
  {
    title: 'Pre-IPO 内部份额·局中局',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', next: 1 },
          { t: '', effects: { rep: 1 }, next: 3 },
          { t: '', effects: { cash: -600_000 }, next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, req: { eyes: 5 }, reqEff: { clue: '' }, next: 2 },
          { t: '', next: 2 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { cash: 400_000, rep: 2, clue: '' }, next: 99 },
          { t: '', effects: { cash: 900_000, rep: -1 }, next: 99 },
          { t: '', effects: { rep: 3, clue: '' }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '北交所原始股·连环套',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, next: 1 },
          { t: '', effects: { cash: -300_000 }, next: 1 },
          { t: '', effects: { cash: -800_000 }, next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', req: { eyes: 6 }, reqEff: { clue: '' }, next: 2 },
          { t: '', effects: { cash: -500_000 }, next: 3 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { cash: 200_000, rep: 1, clue: '' }, next: 99 },
          { t: '', effects: { clue: '' }, req: { social: 3 }, reqEff: { clue: '' }, next: 99 },
          { t: '', effects: { cash: -700_000 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '半导体定增·风口局',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, next: 1 },
          { t: '', effects: { cash: -700_000 }, next: 1 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', req: { eyes: 7 }, reqEff: { clue: '' }, next: 2 },
          { t: '', effects: { cash: -600_000 }, next: 3 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          {
            t: '',
            effects: { cash: 1_000_000, rep: 1, clue: '' },
            req: { worth: 500_000_000 },
            reqEff: { cash: 500_000 },
            next: 99,
          },
          { t: '', effects: { cash: 300_000, rep: 2, clue: '' }, next: 99 },
          { t: '', effects: { cash: -900_000 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '拍卖行捡漏·托儿局',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, req: { eyes: 8 }, reqEff: { clue: '' }, next: 1 },
          { t: '', effects: { cash: -400_000 }, next: 1 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { rep: 1 }, next: 2 },
          { t: '', effects: { cash: -500_000 }, next: 3 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { cash: 350_000, rep: 2, clue: '' }, next: 99 },
          { t: '', effects: { cash: 600_000, rep: -2 }, next: 99 },
          { t: '', effects: { cash: 100_000, rep: 1 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '海外回流国宝·爱国局',
    intro: '陈先生夹着皮包进门，说有件官窑瓶流落海外多年，只肯「卖给中国人自己」。',
    papers: {
      card: ['陈国栋', '环球华侨文物回归促进会', '名誉副会长 · 香港九龙'],
      deed: {
        head: '文物回流放行证明',
        no: '回字第 0731 号',
        lines: [
          ['品　名', '清乾隆粉彩花卉瓶'],
          ['来　源', '英国伦敦 私人旧藏'],
          ['放行日期', '一九九三年二月三十日'],
          ['经手人', '陈国栋'],
        ],
        seal: '环球华侨文物回归促进会',
      },
      photo: '粉彩花鸟瓶',
    },
    scenes: [
      {
        scene: '他先递上一张相片，瓶子立在红丝绒上。「东西在保险柜里，您看真了，再谈不迟。」',
        choices: [
          {
            t: '要来放大镜，细看相片',
            effects: { clue: '相片背后印着本城照相馆' },
            req: { eyes: 6 },
            reqEff: { clue: '瓶底的款少了一笔' },
            next: 1,
          },
          { t: '交一笔诚意金，请他留货', effects: { cash: -800_000 }, next: 1 },
          {
            t: '说要先问问侨办的熟人',
            req: { social: 2 },
            reqEff: { clue: '侨办没听说过这个会' },
            next: 1,
          },
        ],
      },
      {
        scene: '他把相片、名片和证明在柜台上一字排开，笔帽也替你拧开了：「签个字，国宝今晚就到家。」',
        choices: [
          { t: '请他把瓶子带来再说', next: 2 },
          { t: '先付定金，把国宝留下', effects: { cash: -600_000 }, next: 3 },
          { t: '借口倒茶，把证明抄一份', effects: { clue: '二月三十日的证明' }, next: 2 },
        ],
      },
      {
        scene: '第二天瓶子真来了，底足上的泥一蹭就掉。门外停着辆没熄火的面包车，车里还坐着两位。',
        choices: [
          {
            t: '请派出所的人从后门进来',
            effects: { cash: 500_000, rep: 2, clue: '回归促进会一伙' },
            next: 99,
          },
          { t: '当面点破，叫他赔误工钱', effects: { cash: 200_000, rep: 1 }, next: 99 },
          { t: '来都来了，把瓶子买下', effects: { cash: -400_000 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '鉴宝节目上镜·露脸局',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, req: { eyes: 5 }, reqEff: { clue: '' }, next: 1 },
          { t: '', effects: { cash: -300_000 }, next: 1 },
          { t: '', effects: { rep: 1 }, next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', req: { social: 3 }, reqEff: { clue: '' }, next: 2 },
          { t: '', effects: { cash: -400_000 }, next: 3 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { rep: 3, clue: '' }, next: 99 },
          { t: '', effects: { cash: 700_000, rep: 1 }, next: 99 },
          { t: '', effects: { cash: 150_000, rep: -1 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '高仿官窑·海外急出局',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, req: { eyes: 9 }, reqEff: { clue: '' }, next: 1 },
          { t: '', effects: { cash: -500_000 }, next: 1 },
          { t: '', next: 1 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', next: 2 },
          { t: '', effects: { cash: -450_000 }, next: 3 },
          { t: '', req: { social: 4 }, reqEff: { clue: '' }, next: 2 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { cash: 300_000, rep: 2, clue: '' }, next: 99 },
          { t: '', effects: { cash: 250_000, rep: -1 }, next: 99 },
          { t: '', effects: { cash: -200_000 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '祖传秘方·文物局',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, req: { eyes: 7 }, reqEff: { clue: '' }, next: 1 },
          { t: '', effects: { cash: -350_000 }, next: 1 },
          { t: '', req: { social: 2 }, reqEff: { clue: '' }, next: 1 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', next: 2 },
          { t: '', effects: { cash: -500_000 }, next: 3 },
          { t: '', effects: { cash: -100_000 }, next: 2 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { cash: 200_000, rep: 2, clue: '' }, next: 99 },
          { t: '', effects: { cash: 100_000, rep: 1 }, next: 99 },
          { t: '', effects: { cash: -300_000 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '古墓合伙挖宝·盗墓局',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, req: { eyes: 6 }, reqEff: { clue: '' }, next: 1 },
          { t: '', effects: { cash: -400_000 }, next: 1 },
          { t: '', effects: { rep: 2 }, next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, next: 2 },
          { t: '', effects: { cash: -500_000 }, next: 3 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { cash: 150_000, rep: 3, clue: '' }, next: 99 },
          { t: '', effects: { cash: 400_000, rep: -2 }, next: 99 },
          { t: '', effects: { cash: -400_000 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '直播间大师捡漏·带货局',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, req: { eyes: 8 }, reqEff: { clue: '' }, next: 1 },
          { t: '', effects: { cash: -300_000 }, next: 1 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', next: 2 },
          { t: '', effects: { cash: -600_000 }, next: 3 },
          { t: '', next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { cash: 250_000, rep: 2, clue: '' }, next: 99 },
          { t: '', effects: { clue: '' }, req: { social: 3 }, reqEff: { cash: 200_000 }, next: 99 },
          { t: '', effects: { cash: -300_000 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '同行借展调包·黑吃黑',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, req: { eyes: 7 }, reqEff: { clue: '' }, next: 1 },
          { t: '', next: 1 },
          { t: '', effects: { rep: 1 }, next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', next: 2 },
          { t: '', next: 3 },
          { t: '', req: { social: 4 }, reqEff: { clue: '' }, next: 2 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { rep: 3, clue: '' }, next: 99 },
          { t: '', effects: { cash: 800_000, rep: -1 }, next: 99 },
          { t: '', effects: { cash: -100_000 }, next: 99 },
        ],
      },
    ],
  },
  {
    title: '收藏家协会·会员局',
    intro: '',
    papers: { card: ['', '', ''], deed: { head: '', no: '', lines: [], seal: '' }, photo: '' },
    scenes: [
      {
        scene: '',
        choices: [
          { t: '', effects: { clue: '' }, req: { eyes: 6 }, reqEff: { clue: '' }, next: 1 },
          { t: '', effects: { cash: -250_000 }, next: 1 },
          { t: '', req: { social: 2 }, reqEff: { clue: '' }, next: 1 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', next: 2 },
          { t: '', effects: { cash: -400_000 }, next: 3 },
          { t: '', effects: { cash: -50_000 }, next: 3 },
        ],
      },
      {
        scene: '',
        choices: [
          { t: '', effects: { cash: 200_000, rep: 2, clue: '' }, next: 99 },
          { t: '', effects: { rep: 3 }, next: 99 },
          { t: '', effects: { cash: -250_000 }, next: 99 },
        ],
      },
    ],
  },
];

/** A scam that is still unwritten isn't played. */
export const SCAM_EVENTS_V2 = CHAINS.filter(({ intro }) => intro);
