import { SECONDS } from '../../src/core/utils/times'
import { AchieveTemplateInfo, SKILL_QUEST } from '../../src/data/tables/AchieveTemplateInfo'
import { TitleTemplateInfo } from '../../src/data/tables/TitleTemplateInfo'
import { TouxianTemplateInfo } from '../../src/data/tables/TouxianTemplateInfo'
import { TITLE_ITEMS } from '../../src/data/tables/VipTemplateList'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { NAMETYPE } from '../../src/data/types/NameType'
import { bound, copper } from './currencies'
import { bag, forEachCareer } from './drops'
import { effectFigures } from './figures'
import { type Good, stock } from './goods'
import { monsters } from './monsters'
import { attack, critical, defence, hit, life, powerOf, tough } from './properties'
import { grown, rows, upTo } from './rows'

// Titles
const TITLE_ICONS = 220_120
const [FAMOUS, ACHIEVED, FROM_ACTIVITIES] = [1, 2, 3]
const titleList: [id: number, name: string, type: number, quality: number, text: string, days?: number][] = [
  [1, '天下第一', FAMOUS, 7, '坐在最高处的人，风最大。', 7],
  [2, '盟主', FAMOUS, 7, '帮派争霸的胜者，说话要响。', 7],
  [3, '富甲一方', FAMOUS, 6, '算盘珠子一响，黄金万两。', 7],
  [47, '武林状元', FAMOUS, 7, '台上最后一个站着的人。', 7],
  [48, '武林榜眼', FAMOUS, 6, '只差一招，那一招想了三年。', 7],
  [49, '武林探花', FAMOUS, 6, '输得漂亮，也有人喝彩。', 7],
  [51, '剑阁之主', FAMOUS, 7, '五层楼上风景好，就是没人敢上来。', 7],
  [11, '初出茅庐', ACHIEVED, 3, '谁不是从第一步走过来的。'],
  [12, '小有名气', ACHIEVED, 4, '茶馆里，有人提起过你。'],
  [13, '一代宗师', ACHIEVED, 6, '门外站满了想拜师的人。'],
  [14, '千锤百炼', ACHIEVED, 5, '打过的铁，比走过的桥多。'],
  [21, '江湖贵客', FROM_ACTIVITIES, 4, '掌柜亲自倒茶。'],
  [22, '座上嘉宾', FROM_ACTIVITIES, 5, '雅间永远留着你的位子。'],
  [23, '一掷千金', FROM_ACTIVITIES, 6, '钱财如水，豪气如山。'],
  [24, '至尊无双', FROM_ACTIVITIES, 7, '整条街都知道你来了。'],
  [25, '开山元老', FROM_ACTIVITIES, 4, '这座江湖开门那天，你就站在门口。'],
  [31, '七日之约', FROM_ACTIVITIES, 5, '一连七日，风雨不改。'],
]
/** They move. */
const animated: Record<number, string> = { 1: 'bestOfAll', 2: 'bestLeader' }
const [PICTURE, FIGURE] = [1, 2]
export const titles = rows(
  TitleTemplateInfo,
  titleList.map(([id, name, type, quality, , days = 0]) => {
    const properties = grown({ [life]: 200, [attack]: 20, [critical]: 5 }, quality)
    return {
      id,
      name,
      type,
      time: days * SECONDS.day,
      battlePower: powerOf(properties),
      properties,
      res: `${effectFigures[animated[id] ?? ''] ?? id}`,
      quality,
      displayKind: id in animated ? FIGURE : PICTURE,
      toolId: id + TITLE_ITEMS,
    }
  }),
)
export const titleGoods = stock(
  '排行、成就、活动',
  titleList.map(([id, name, , quality, text]): Good => {
    return [
      id + TITLE_ITEMS,
      TITLE_ICONS + id,
      `称号·${name}`,
      quality,
      0,
      text,
      [id],
      { canuse: true, canQuickUse: 1 },
    ]
  }),
)

// Ranks, for battle power and tokens

const TOKEN = 240_101
const HIGH_TOKEN = 240_102
export const ranks = rows(
  TouxianTemplateInfo,
  upTo(NAMETYPE.touxianNames.length - 1).map((id) => ({
    id,
    battlePower: 2000 * id ** 2,
    condition: [2000 * id ** 2, id > 9 ? HIGH_TOKEN : TOKEN, id > 9 ? id - 8 : id],
    propertyList: grown({ [life]: 300, [attack]: 25, [defence]: 15, [hit]: 8, [tough]: 8 }, id),
  })),
)

// Achievements: the tabs are numbered from 2, their groups from 1, and each group goes in steps

interface Group {
  tab: number
  name: string
  /** What the server counts. */
  counter: number
  counts: number[]
  /** With {0} for the count; what follows is its unit. */
  text: string
}
// biome-ignore format: a table
const groups: Group[] = [
  { tab: 2, name: '步步登高', counter: 1, counts: [10, 30, 60, 100, 200], text: '等级达到{0}级' },
  { tab: 2, name: '战力非凡', counter: 2, counts: [5000, 50_000, 200_000, 1_000_000], text: '战力达到{0}' },
  { tab: 3, name: '良驹相伴', counter: 3, counts: [2, 4, 6, 8], text: '坐骑达到{0}阶' },
  { tab: 3, name: '知己同行', counter: 4, counts: [10, 30, 60, 100], text: '伙伴达到{0}级' },
  { tab: 4, name: '千锤百炼', counter: 5, counts: [20, 100, 300, 600], text: '装备强化总等级达到{0}级' },
  { tab: 4, name: '珠光宝气', counter: 6, counts: [10, 50, 100, 200], text: '宝石总等级达到{0}级' },
  { tab: 5, name: '勤勉不辍', counter: 8, counts: [7, 30, 100], text: '累计签到{0}天' },
  { tab: 5, name: '万象攀登', counter: 9, counts: [8, 16, 24, 32], text: '万象塔通过{0}关' },
  { tab: 6, name: '四海之内', counter: 10, counts: [1, 10, 30], text: '拥有{0}位好友' },
  { tab: 6, name: '一呼百应', counter: 11, counts: [100, 1000, 10_000], text: '累计帮贡达到{0}' },
  { tab: 7, name: '首领克星', counter: 12, counts: [1, 10, 50, 200], text: '击败{0}位首领' },
  { tab: 7, name: '初入师门', counter: 7, counts: [1, 2, 3], text: '完成{0}转' },
]
const named = new Map<number, number>()
/** Counts the groups of a tab. */
const place = (tab: number) => {
  const group = (named.get(tab) ?? 0) + 1
  named.set(tab, group)
  return group
}
const inTabs = groups.flatMap(({ tab, name, counter, counts, text }) => {
  const type = [[tab, place(tab)]]
  return counts.map((count, i) => ({
    type,
    success_award: 10 * (i + 1),
    item_list: [
      [bound, 20 * (i + 1)],
      [copper, 10_000 * (i + 1)],
    ],
    description: text.replace(/.*\{0\}/, `${name}·${count}`),
    cond_description: text.replace('{0}', `${count}`),
    title_name: name,
    condition: [[counter, count, 0]],
  }))
})

// The quest for the skills: each stage has first itself, then its tasks

const { YIFU, HUJIAN, TOUKUI, XIEZI, KUZI, WUQI } = CATEGORYTYPE
const ESSENCE = 401_001
const nameOf = (monster: number) => monsters.find(({ id }) => id === monster)?.name
interface Stage {
  name: string
  /** Kinds of equipment that help. */
  shown: readonly number[]
  /** What the first task brings; each further one brings as much more. */
  money: readonly [id: number, amount: number]
  /** What is counted, and how often or of whom. */
  tasks: readonly (readonly [counter: number, ...values: number[]])[]
  text: (...values: number[]) => string
}
const stages: Stage[] = [
  {
    shown: [YIFU, HUJIAN, TOUKUI],
    money: [copper, 20_000],
    name: '招式一',
    tasks: [
      [20, 100],
      [20, 300],
      [20, 600],
      [20, 1000],
    ],
    text: (defence) => `防御达到${defence}`,
  },
  {
    shown: [WUQI, XIEZI, KUZI],
    money: [ESSENCE, 5],
    name: '招式二',
    tasks: [
      [21, 5],
      [21, 10],
      [21, 20],
      [21, 40],
    ],
    text: (level) => `技能总等级达到${level}级`,
  },
  {
    shown: [TOUKUI, HUJIAN],
    money: [bound, 50],
    name: '招式三',
    tasks: [
      [22, 220_101, 220_102],
      [22, 220_103, 220_104],
      [22, 220_201, 220_202],
      [22, 220_301, 220_302],
    ],
    text: (...bosses) => `击败${bosses.map(nameOf).join('、')}`,
  },
  {
    shown: [WUQI, YIFU, HUJIAN],
    money: [bound, 50],
    name: '招式四',
    tasks: [
      [23, 3],
      [23, 5],
      [23, 8],
      [23, 10],
    ],
    text: (count) => `穿戴${count}件五阶装备`,
  },
]
const quest = stages.flatMap(({ shown, money: [money, amount], name, tasks, text }, i) => {
  const type = [[SKILL_QUEST, i + 2]]
  const bagId = bag(
    820_001 + i,
    shown.flatMap((category) => forEachCareer(category, 3 + i, 5)),
  )
  const head = { type, description: name, title_name: name, condition: [[19, i + 1]], icon_list: [[bagId]] }
  const rest = tasks.map(([counter, ...values], step) => ({
    type,
    item_list: [[money, amount * (step + 1)]],
    description: '九阳神功，非一日之功。',
    title_name: text(...values),
    condition: [[counter, ...values]],
    icon_list: [[bagId]],
  }))
  return [head, ...rest]
})

/** The overview shows how far the others have come, and the titles for it. */
const overview = [
  [100, 11],
  [300, 12],
  [600, 14],
  [1000, 13],
].map(([points = 0, title = 0], i) => ({
  type: [[1, 1]],
  success_award: 0,
  item_list: [
    [bound, 100 * (i + 1)],
    [title + TITLE_ITEMS, 1],
  ],
  title_id: title,
  description: `称号·${titles.find(({ id }) => id === title)?.name}`,
  cond_description: `成就点达到${points}`,
  title_name: '成就总览',
  condition: [[13, points]],
}))
export const achievements = rows(
  AchieveTemplateInfo,
  [...overview, ...inTabs, ...quest].map((achievement, i) => ({ id: i + 1, ...achievement })),
)
