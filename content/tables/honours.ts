import { SECONDS } from '../../src/core/utils/times'
import { Counter } from '../../src/data/achievement/Counter'
import { AchieveTemplateInfo, SKILL_QUEST } from '../../src/data/tables/AchieveTemplateInfo'
import { TitleTemplateInfo } from '../../src/data/tables/TitleTemplateInfo'
import { TouxianTemplateInfo } from '../../src/data/tables/TouxianTemplateInfo'
import { TITLE_ITEMS } from '../../src/data/tables/VipTemplateList'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { NAMETYPE } from '../../src/data/types/NameType'
import { bound, copper } from './currencies'
import { bag, forEachCareer } from './drops'
import { effectFigures } from './figures'
import { item, stock } from './goods'
import { monster, monsters } from './monsters'
import { attack, critical, defence, hit, life, powerOf, tough } from './properties'
import { grown, idsByName, rows, upTo } from './rows'

// Titles
const TITLE_ICONS = 220_120
const FAMOUS = 1
const ACHIEVED = 2
const FROM_ACTIVITIES = 3
/** Titles that come with a VIP level. */
export const vipTitles: Readonly<Record<number, TitleName>> = {
  1: '江湖贵客',
  4: '座上嘉宾',
  8: '一掷千金',
  12: '至尊无双',
}
const forVip = (title: string): string => `达到VIP${Object.entries(vipTitles).find(([, name]) => name === title)?.[0]}`
/** Achievement points that bring a title. */
const neededPoints = [
  [100, '初出茅庐'],
  [300, '小有名气'],
  [600, '千锤百炼'],
  [1000, '一代宗师'],
] as const
const forPoints = (title: string) => `成就点达到${neededPoints.find(([, name]) => name === title)?.[0]}`
interface Title<Name extends string = string> {
  id: number
  name: Name
  type: number
  quality: number
  text: string
  /** How players get it. */
  origin: string
  days?: number
}
// biome-ignore format: a table
const titleList = [
  { id: 1, name: '天下第一', type: FAMOUS, quality: 7, text: '坐在最高处的人，风最大。', origin: '每周一授予战力第一人', days: 7 },
  { id: 2, name: '盟主', type: FAMOUS, quality: 7, text: '帮派争霸的胜者，说话要响。', origin: '帮派争霸冠军的帮主', days: 7 },
  { id: 3, name: '富甲一方', type: FAMOUS, quality: 6, text: '算盘珠子一响，黄金万两。', origin: '每周一授予累充第一人', days: 7 },
  { id: 47, name: '武林状元', type: FAMOUS, quality: 7, text: '台上最后一个站着的人。', origin: '武林争锋第一名', days: 7 },
  { id: 48, name: '武林榜眼', type: FAMOUS, quality: 6, text: '只差一招，那一招想了三年。', origin: '武林争锋第二名', days: 7 },
  { id: 49, name: '武林探花', type: FAMOUS, quality: 6, text: '输得漂亮，也有人喝彩。', origin: '武林争锋第三名', days: 7 },
  { id: 51, name: '剑阁之主', type: FAMOUS, quality: 7, text: '五层楼上风景好，就是没人敢上来。', origin: '藏剑阁第五层霸主', days: 7 },
  { id: 11, name: '初出茅庐', type: ACHIEVED, quality: 3, text: '谁不是从第一步走过来的？', origin: forPoints('初出茅庐') },
  { id: 12, name: '小有名气', type: ACHIEVED, quality: 4, text: '茶馆里，有人提起过你。', origin: forPoints('小有名气') },
  { id: 13, name: '一代宗师', type: ACHIEVED, quality: 6, text: '门外站满了想拜师的人。', origin: forPoints('一代宗师') },
  { id: 14, name: '千锤百炼', type: ACHIEVED, quality: 5, text: '打过的铁，比走过的桥多。', origin: forPoints('千锤百炼') },
  { id: 21, name: '江湖贵客', type: FROM_ACTIVITIES, quality: 4, text: '掌柜亲自倒茶。', origin: forVip('江湖贵客') },
  { id: 22, name: '座上嘉宾', type: FROM_ACTIVITIES, quality: 5, text: '雅间永远留着你的位子。', origin: forVip('座上嘉宾') },
  { id: 23, name: '一掷千金', type: FROM_ACTIVITIES, quality: 6, text: '钱财如水，豪气如山。', origin: forVip('一掷千金') },
  { id: 24, name: '至尊无双', type: FROM_ACTIVITIES, quality: 7, text: '整条街都知道你来了。', origin: forVip('至尊无双') },
  { id: 25, name: '开山元老', type: FROM_ACTIVITIES, quality: 4, text: '这座江湖开门那天，你就站在门口。', origin: '七日登录第一天' },
  { id: 31, name: '七日之约', type: FROM_ACTIVITIES, quality: 5, text: '一连七日，风雨不改。', origin: '七日登录第七天' },
] as const satisfies readonly Title[]
export type TitleName = (typeof titleList)[number]['name']
const titleId = idsByName<TitleName>(titleList)
/** Returns the item that brings a title. */
export const titleToken = (name: TitleName) => titleId(name) + TITLE_ITEMS
/** Titles with an animation. */
const animated: { [Name in TitleName]?: string } = { 天下第一: 'bestOfAll', 盟主: 'bestLeader' }
const PICTURE = 1
const FIGURE = 2
export const titles = rows(
  TitleTemplateInfo,
  titleList.map(({ id, name, type, quality, days = 0 }: Title<TitleName>) => {
    const properties = grown({ [life]: 200, [attack]: 20, [critical]: 5 }, quality)
    return {
      id,
      name,
      type,
      time: days * SECONDS.day,
      battlePower: powerOf(properties),
      properties,
      res: `${effectFigures[animated[name] ?? ''] ?? id}`,
      quality,
      displayKind: name in animated ? FIGURE : PICTURE,
      toolId: id + TITLE_ITEMS,
    }
  }),
)
export const titleGoods = titleList.flatMap(({ id, name, quality, text, origin }) => {
  const more = { canuse: true, canQuickUse: 1 }
  const token = { id: id + TITLE_ITEMS, icon: TITLE_ICONS + id, name: `称号·${name}`, quality, text, does: [id], more }
  return stock(origin, [token])
})

// Ranks, which take battle power and tokens

const TOKEN = item('晋升令牌')
const HIGH_TOKEN = item('高阶令牌')
export const ranks = rows(
  TouxianTemplateInfo,
  upTo(NAMETYPE.touxianNames.length - 1).map((id) => ({
    id,
    battlePower: 2000 * id ** 2,
    condition: [2000 * id ** 2, id > 9 ? HIGH_TOKEN : TOKEN, id > 9 ? id - 8 : id],
    propertyList: grown({ [life]: 300, [attack]: 25, [defence]: 15, [hit]: 8, [tough]: 8 }, id),
  })),
)

// Achievements. Tabs are numbered from 2 and their groups from 1; each group has several steps

interface Group {
  tab: number
  name: string
  counter: number
  counts: number[]
  /** {0} is the count. */
  text: string
}
// biome-ignore format: a table
const groups: Group[] = [
  { tab: 2, name: '步步登高', counter: Counter.level, counts: [10, 30, 60, 100, 200], text: '等级达到{0}级' },
  { tab: 2, name: '战力非凡', counter: Counter.battlePower, counts: [5000, 50_000, 200_000, 1_000_000], text: '战力达到{0}' },
  { tab: 3, name: '良驹相伴', counter: Counter.mountStage, counts: [2, 4, 6, 8], text: '坐骑达到{0}阶' },
  { tab: 3, name: '知己同行', counter: Counter.partnerLevel, counts: [10, 30, 60, 100], text: '伙伴达到{0}级' },
  { tab: 4, name: '千锤百炼', counter: Counter.strengthLevels, counts: [20, 100, 300, 600], text: '装备强化总等级达到{0}级' },
  { tab: 4, name: '珠光宝气', counter: Counter.gemLevels, counts: [10, 50, 100, 200], text: '宝石总等级达到{0}级' },
  { tab: 5, name: '勤勉不辍', counter: Counter.signedDays, counts: [7, 30, 100], text: '累计签到{0}天' },
  { tab: 5, name: '万象攀登', counter: Counter.towerStages, counts: [8, 16, 24, 32], text: '万象塔通过{0}关' },
  { tab: 6, name: '四海之内', counter: Counter.friends, counts: [1, 10, 30], text: '拥有{0}位好友' },
  { tab: 6, name: '一呼百应', counter: Counter.contribution, counts: [100, 1000, 10_000], text: '累计帮贡达到{0}' },
  { tab: 7, name: '首领克星', counter: Counter.killedBosses, counts: [1, 10, 50, 200], text: '击败{0}位首领' },
  { tab: 7, name: '初入师门', counter: Counter.careerLevel, counts: [1, 2, 3], text: '完成{0}转' },
]
const named = new Map<number, number>()
/** Returns the number of the next group in a tab. */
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

// The skill quest. Each stage lists itself first, then its tasks

const { YIFU, HUJIAN, TOUKUI, XIEZI, KUZI, WUQI } = CATEGORYTYPE
const ESSENCE = item('龙纹精华')
const nameOf = (monster: number) => monsters.find(({ id }) => id === monster)?.name
interface Stage {
  name: string
  /** Kinds of equipment that help with the stage. */
  shown: readonly number[]
  /** The reward of the first task. Each further task brings this much more. */
  money: readonly [id: number, amount: number]
  counter: number
  /** For each task: how often, or which ones. */
  targets: readonly (readonly number[])[]
  text: (...target: number[]) => string
}
const stages: Stage[] = [
  {
    shown: [YIFU, HUJIAN, TOUKUI],
    money: [copper, 20_000],
    name: '招式一',
    counter: Counter.defence,
    targets: [[100], [300], [600], [1000]],
    text: (defence) => `防御达到${defence}`,
  },
  {
    shown: [WUQI, XIEZI, KUZI],
    money: [ESSENCE, 5],
    name: '招式二',
    counter: Counter.skillLevels,
    targets: [[5], [10], [20], [40]],
    text: (level) => `技能总等级达到${level}级`,
  },
  {
    shown: [TOUKUI, HUJIAN],
    money: [bound, 50],
    name: '招式三',
    counter: Counter.certainBosses,
    targets: [
      [monster('蛛后'), monster('披甲战象')],
      [monster('六臂机关人'), monster('大元帅')],
      [monster('无形剑圣'), monster('无面狂刀')],
      [monster('门神'), monster('醒狮')],
    ],
    text: (...bosses) => `击败${bosses.map(nameOf).join('、')}`,
  },
  {
    shown: [WUQI, YIFU, HUJIAN],
    money: [bound, 50],
    name: '招式四',
    counter: Counter.finePieces,
    targets: [[3], [5], [8], [10]],
    text: (count) => `穿戴${count}件五阶装备`,
  },
]
const quest = stages.flatMap(({ shown, money: [money, amount], name, counter, targets, text }, i) => {
  const type = [[SKILL_QUEST, i + 2]]
  const bagId = bag(
    820_001 + i,
    shown.flatMap((category) => forEachCareer(category, 3 + i, 5)),
  )
  const head = {
    type,
    description: name,
    title_name: name,
    condition: [[Counter.questStage, i + 1]],
    icon_list: [[bagId]],
  }
  const rest = targets.map((target, step) => ({
    type,
    item_list: [[money, amount * (step + 1)]],
    description: '九阳神功，非一日之功。',
    title_name: text(...target),
    condition: [[counter, ...target]],
    icon_list: [[bagId]],
  }))
  return [head, ...rest]
})

/** The overview, with the total points and their titles. */
const overview = neededPoints.map(([points, title], i) => ({
  type: [[1, 1]],
  success_award: 0,
  item_list: [
    [bound, 100 * (i + 1)],
    [titleToken(title), 1],
  ],
  title_id: titleId(title),
  description: `称号·${title}`,
  cond_description: `成就点达到${points}`,
  title_name: '成就总览',
  condition: [[Counter.achievementPoints, points]],
}))
export const achievements = rows(
  AchieveTemplateInfo,
  [...overview, ...inTabs, ...quest].map((achievement, i) => ({ id: i + 1, ...achievement })),
)
