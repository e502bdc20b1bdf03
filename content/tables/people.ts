import type { Look } from '../art/figures/figure'
import { villagers } from '../art/figures/folk'
import type { portraits } from '../art/interface/heads'
import { color } from '../art/palette'
import { figure, WINDOW_SIZE } from './figures'
import type { Place } from './places'
import { idsByName } from './rows'

export interface Person {
  id: number
  name: string
  face: keyof typeof portraits
  look: Look
  at: readonly [place: Place, column: number, row: number]
  /** The person says one of them at random. {0} is the player's name. */
  lines: readonly string[]
}

const { cream, gold, goldLight, vermilion, jade, indigo, plum } = color
const white = '#f2ede4'
export const people = [
  {
    id: 100101,
    name: '老镖头',
    face: 'escort',
    look: { robe: '#4a5a6a', trim: gold, sash: '#8a2f2a', head: 'band', beard: 'short', weapon: 'sabre' },
    at: ['bamboo', 12, 29],
    lines: ['醒了？命硬。这片林子里，倒下的人多半没再起来。', '{0}，刀要快，嘴要慢，路要自己走。'],
  },
  {
    id: 100102,
    name: '采药女',
    face: 'herbalist',
    look: { robe: '#6f9f86', trim: cream, sash: vermilion, head: 'braid', outfit: 'gown', other: 'basket' },
    at: ['bamboo', 12, 14],
    lines: ['别踩！你脚边那株，够买你半条命。', '竹叶青咬人之前不打招呼，我也是。'],
  },
  {
    id: 100103,
    name: '竹林僧',
    face: 'monk',
    look: { robe: '#d9a04a', trim: '#8a4a30', sash: '#7a5a48', head: 'monk', outfit: 'gown', weapon: 'staff' },
    at: ['bamboo', 16, 18],
    lines: ['施主印堂发亮，想是刚打完架。', '放下屠刀是对的，不过先等贫僧把饭吃完。'],
  },
  {
    id: 100105,
    name: '马夫',
    face: 'farmer',
    look: { robe: '#7a5f45', trim: cream, sash: indigo, head: 'hat', skin: '#ecbd90', weapon: 'staff' },
    at: ['bamboo', 33, 29],
    lines: ['坐稳了？头一回骑，别夹它肚子，它怕痒。', '马比人好，人会说谎，马只会踢你一脚。'],
  },
  {
    id: 100201,
    name: '镇长',
    face: 'elder',
    look: { robe: '#8a7a5a', trim: cream, sash: indigo, head: 'cap', beard: 'long', hair: '#d9d3c8', outfit: 'gown' },
    at: ['town', 26, 12],
    lines: ['望江镇小，事可不小。{0}来得正好。', '江上起雾，山里起贼，老朽起夜都不敢点灯。'],
  },
  {
    id: 100202,
    name: '铁匠阿牛',
    face: 'smith',
    look: villagers.smith,
    at: ['town', 33, 12],
    lines: ['铁要趁热打，兄弟要趁早交。', '你这兵器，豁口比刃还多。拿来！'],
  },
  {
    id: 100203,
    name: '客栈老板娘',
    face: 'hostess',
    look: { robe: '#c6564a', trim: goldLight, sash: jade, head: 'loops', outfit: 'gown', weapon: 'fan' },
    at: ['town', 7, 12],
    lines: ['打尖还是住店？打架的出门左转。', '昨儿有位客官，蒙着铁面，酒钱都没给。'],
  },
  {
    id: 100204,
    name: '说书先生',
    face: 'scholar',
    look: villagers.storyteller,
    at: ['town', 23, 27],
    lines: ['上回书说到，{0}初入江湖——咦，本尊来了？', '欲知后事如何，赏钱先落盘中。'],
  },
  {
    id: 100205,
    name: '钓叟',
    face: 'fisher',
    look: villagers.fisher,
    at: ['town', 28, 32],
    lines: ['嘘——鱼没惊走，你先把我惊醒了。', '江湖嘛，就是江和湖。老夫只管钓鱼。'],
  },
  {
    id: 100206,
    name: '传功长老',
    face: 'elder',
    look: { robe: plum, trim: gold, sash: vermilion, head: 'crown', beard: 'long', hair: white, outfit: 'gown' },
    at: ['town', 31, 21],
    lines: ['根骨不错。可惜师父只有我一个，你将就吧。', '一转筋骨，二转真气，三转，转身就忘了师父。'],
  },
  {
    id: 100207,
    name: '小二',
    face: 'cook',
    look: villagers.waiter,
    at: ['town', 13, 14],
    lines: ['客官里边请！牛肉两斤，酒管够，账先结。', '别看我跑得快，端菜一滴不洒。'],
  },
  {
    id: 100208,
    name: '卖灯人',
    face: 'musician',
    look: villagers.lanternSeller,
    at: ['town', 18, 20],
    lines: ['买盏灯吧，夜路走多了，总要给鬼照照脸。', '红的招财，白的……白的不卖。'],
  },
  {
    id: 100209,
    name: '更夫',
    face: 'watchman',
    look: villagers.watchman,
    at: ['town', 18, 13],
    lines: ['天干物燥，小心火烛！也小心你身后。', '三更天里，我见过的东西，说出来你不信。'],
  },
  {
    id: 100210,
    name: '卖花姑娘',
    face: 'flowerGirl',
    look: villagers.flowerGirl,
    at: ['town', 33, 27],
    lines: ['一朵三文，九朵长长久久。', '{0}要送谁？我替你保密，加一文。'],
  },
  {
    id: 100211,
    name: '老铁匠',
    face: 'elder',
    look: {
      robe: '#6a5a50',
      trim: '#a59a90',
      sash: '#3b2a26',
      head: 'band',
      beard: 'long',
      hair: white,
      weapon: 'hammer',
    },
    at: ['town', 36, 13],
    lines: ['戴了那么多年铁面，头一回觉得风是凉的。', '阿牛这小子，火候学了七成，剩下三成全是力气。'],
  },
  {
    id: 100212,
    name: '船家',
    face: 'fisher',
    look: { ...villagers.fisher, robe: '#6f8a70' },
    at: ['boatRide', 12, 11],
    lines: ['坐稳喽！这片海，浪不大，海盗大。', '船钱先欠着，命先保着。'],
  },
  {
    id: 100301,
    name: '老农',
    face: 'farmer',
    look: villagers.farmer,
    at: ['creek', 12, 12],
    lines: ['稻草人半夜自己挪了窝，你说邪不邪门？', '牛脾气上来，三个壮汉都拉不住。'],
  },
  {
    id: 100302,
    name: '樵夫',
    face: 'woodcutter',
    look: villagers.woodcutter,
    at: ['creek', 34, 16],
    lines: ['往南是瀚海林，我砍了三十年柴，没走到过头。', '树不欺人，人也别欺树。'],
  },
  {
    id: 100303,
    name: '郎中',
    face: 'physician',
    look: villagers.physician,
    at: ['creek', 17, 21],
    lines: ['舌头伸出来。嗯，是条好汉，就是上火。', '药三分毒，拳头七分。少打架。'],
  },
  {
    id: 100309,
    name: '临溪镖头',
    face: 'escort',
    look: { robe: '#3f6a8a', trim: gold, sash: '#8a2f2a', head: 'tail', weapon: 'spear' },
    at: ['creek', 20, 19],
    lines: ['一路护送来的人，都由我接。少侠今天空着手？', '桥头风大，等人的滋味，我最懂。'],
  },
  {
    id: 100401,
    name: '扫地僧',
    face: 'monk',
    look: villagers.sweeper,
    at: ['academy', 10, 12],
    lines: ['扫地扫地扫心地。施主，脚抬一抬。'],
  },
  {
    id: 100402,
    name: '鼓手',
    face: 'watchman',
    look: villagers.drummer,
    at: ['sportsCamp', 13, 18],
    lines: ['一通鼓，列阵；二通鼓，拔刀；三通鼓，我先撤。'],
  },
  {
    id: 100510,
    name: '云娘',
    face: 'musician',
    look: villagers.lady,
    at: ['town', 40, 12],
    lines: ['此去临溪山高路远，可愿护我一程？'],
  },
] as const satisfies readonly Person[]
export type PersonName = (typeof people)[number]['name']
/** Returns the id of a person. */
export const person = idsByName<PersonName>(people)

for (const { id, look } of people) figure(id - 80_000, `person${id}`, { person: look })

/** The faces of people in dialogs, which match their figures on the map. */
export const faces = people.map(({ id, face, look }: Person) => ({ id, face, look }))

/** People who can be escorted, from the cheapest to the most expensive. */
export const beauties = [
  { name: '小家碧玉', robe: '#8fb4d9', head: 'loops' as const },
  { name: '大家闺秀', robe: '#b08ad0', head: 'braid' as const },
  { name: '江南才女', robe: '#e0a25a', head: 'long' as const },
  { name: '倾城佳人', robe: '#d9584a', head: 'crown' as const },
].map(({ name, robe, head }, i) => {
  const look: Look = { robe, trim: cream, sash: gold, head, outfit: 'gown' }
  const large = { large: { person: look }, size: WINDOW_SIZE, view: 'front', walks: true } as const
  return {
    name,
    look,
    figureId: figure(20_601 + i, `beauty${i + 1}`, { person: look }),
    windowFigureId: figure(20_611 + i, `beauty${i + 1}Large`, large),
  }
})
