import { CollectTemplateInfo } from '../../src/data/tables/CollectTemplateInfo'
import { NpcTemplateInfo } from '../../src/data/tables/NpcTemplateInfo'
import type { Look } from '../art/figure'
import { effectFigures, figure } from './figures'
import { landOf, type Place, places, spot } from './places'
import { rows } from './rows'
import { say } from './texts'

interface Person {
  id: number
  name: string
  /** The face of the art kit. */
  head: string
  look: Look
  at: [place: Place, column: number, row: number]
  /** One of them is said at random; {0} is the player's name. */
  lines: string[]
}

const cream = '#fbf3e0'
const people: Person[] = [
  {
    id: 100101,
    name: '老镖头',
    head: 'escort',
    look: { robe: '#4a5a6a', trim: '#f2c45a', sash: '#8a2f2a', head: 'wrap', beard: true, weapon: 'sabre' },
    at: ['bamboo', 7, 14],
    lines: ['醒了？命硬。这片林子里，倒下的人多半没再起来。', '{0}，刀要快，嘴要慢，路要自己走。'],
  },
  {
    id: 100102,
    name: '采药女',
    head: 'herbalist',
    look: { robe: '#6f9f86', trim: cream, sash: '#c8503f', head: 'loops', long: true },
    at: ['bamboo', 9, 9],
    lines: ['别踩！你脚边那株，够买你半条命。', '竹叶青咬人之前不打招呼，我也是。'],
  },
  {
    id: 100103,
    name: '竹林僧',
    head: 'monk',
    look: { robe: '#d9a04a', trim: '#8a4a30', sash: '#7a5a48', head: 'bald', long: true },
    at: ['bamboo', 25, 6],
    lines: ['施主印堂发亮，想是刚打完架。', '放下屠刀是对的，不过先等贫僧把饭吃完。'],
  },
  {
    id: 100201,
    name: '镇长',
    head: 'elder',
    look: { robe: '#8a7a5a', trim: cream, sash: '#4a6d92', beard: true, hair: '#d9d3c8', long: true },
    at: ['town', 10, 6],
    lines: ['望江镇小，事可不小。{0}来得正好。', '江上起雾，山里起贼，老朽起夜都不敢点灯。'],
  },
  {
    id: 100202,
    name: '铁匠阿牛',
    head: 'smith',
    look: { robe: '#7a5a48', trim: '#3b2a26', sash: '#c98a45', head: 'wrap', beard: true, weapon: 'club' },
    at: ['town', 20, 5],
    lines: ['铁要趁热打，兄弟要趁早交。', '你这兵器，豁口比刃还多。拿来！'],
  },
  {
    id: 100203,
    name: '客栈老板娘',
    head: 'hostess',
    look: { robe: '#b05a6a', trim: '#f2d9a0', sash: '#5b8fc4', head: 'loops', long: true, weapon: 'fan' },
    at: ['town', 14, 6],
    lines: ['打尖还是住店？打架的出门左转。', '昨儿有位客官，蒙着铁面，酒钱都没给。'],
  },
  {
    id: 100204,
    name: '说书先生',
    head: 'scholar',
    look: { robe: '#e9eef0', trim: '#4a5a6a', sash: '#8a58a0', long: true, weapon: 'fan' },
    at: ['town', 17, 7],
    lines: ['上回书说到，{0}初入江湖——咦，本尊来了？', '欲知后事如何，赏钱先落盘中。'],
  },
  {
    id: 100205,
    name: '钓叟',
    head: 'fisher',
    look: { robe: '#a9946a', trim: '#6f5a3c', sash: '#3f6a5a', head: 'hat', beard: true, hair: '#d9d3c8' },
    at: ['town', 8, 12],
    lines: ['嘘——鱼没惊走，你先把我惊醒了。', '江湖嘛，就是江和湖。老夫只管钓鱼。'],
  },
  {
    id: 100206,
    name: '传功长老',
    head: 'elder',
    look: { robe: '#5a3a6a', trim: '#f2c45a', sash: '#c8503f', beard: true, hair: '#fbf6ec', long: true },
    at: ['town', 24, 6],
    lines: ['根骨不错。可惜师父只有我一个，你将就吧。', '一转筋骨，二转真气，三转，转身就忘了师父。'],
  },
  {
    id: 100309,
    name: '临溪镖头',
    head: 'escort',
    look: { robe: '#3f6a8a', trim: '#f2c45a', sash: '#8a2f2a', head: 'tail', weapon: 'spear' },
    at: ['creek', 24, 6],
    lines: ['人到了，镖也到了，辛苦！'],
  },
  {
    id: 100510,
    name: '云娘',
    head: 'musician',
    look: { robe: '#bfe0d6', trim: cream, sash: '#8a58a0', head: 'tail', long: true },
    at: ['town', 28, 7],
    lines: ['此去临溪山高路远，可愿护我一程？'],
  },
]

for (const { id, look } of people) figure(id - 80_000, `person${id}`, { person: look })

/** Who can be escorted, from the cheapest on. */
export const beauties = [
  { name: '小家碧玉', robe: '#8fb4d9' },
  { name: '大家闺秀', robe: '#b08ad0' },
  { name: '江南才女', robe: '#e0a25a' },
  { name: '倾城佳人', robe: '#d9584a' },
].map(({ name, robe }, i) => ({
  name,
  robe,
  figureId: figure(20_601 + i, `beauty${i + 1}`, {
    person: { robe, trim: cream, sash: '#f2c45a', head: i % 2 ? 'loops' : 'tail', long: true },
  }),
}))

export const npcs = rows(
  NpcTemplateInfo,
  people.map(({ id, name, head, at: [place, column, row], lines }) => {
    const { x, y } = spot(landOf(place), column, row)
    return {
      templateId: id,
      name,
      chatKey: say(`npc${id}`, lines.join('|')),
      mapId: places[place],
      x,
      y,
      targetPos: { x, y: y + 48 },
      figureId: id - 80_000,
      headPic: head,
      face: 1 + (id % 2),
    }
  }),
)

/** What can be gathered; the last number is the task during which it is there. */
// biome-ignore format: a table
const finds: [id: number, name: string, bar: string, effect: string, place: Place, column: number, row: number, taskId?: number][] = [
  [800001, '止血草', '采集中', 'gather', 'bamboo', 9, 7],
  [800002, '竹荪', '采集中', 'gather', 'bamboo', 21, 8],
  [800003, '寒铁矿', '开采中', 'gather', 'stronghold', 22, 9],
  [800004, '镖局木箱', '搜寻中', 'gather', 'stronghold', 8, 9, 1014],
  [800012, '盟主剑台', '占领中', 'buff', 'sportsField', 15, 7],
]
export const collects = rows(
  CollectTemplateInfo,
  finds.map(([id, name, barText, effect, place, column, row, taskId]) => ({
    id,
    name,
    collectTime: 2000,
    res: `${effectFigures[effect]}`,
    mapId: places[place],
    pos: spot(landOf(place), column, row),
    autoContinue: true,
    minLevel: 1,
    maxLevel: 999,
    barText,
    canAutoAfk: true,
    hideCode: taskId ?? 0,
  })),
)
