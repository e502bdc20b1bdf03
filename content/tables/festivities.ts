import { MS, SECONDS } from '../../src/core/utils/times'
import { TIME_ZONE } from '../../src/core/utils/timeZone'
import { ItemGroupTemplateInfo } from '../../src/data/tables/ItemGroupTemplateInfo'
import { OpenActivityTemplateInfo } from '../../src/data/tables/OpenActivityTemplateInfo'
import { ActivityKind, OpenActivityTemplateList } from '../../src/data/tables/OpenActivityTemplateList'
import { OpenCloudBuyTemplateInfo } from '../../src/data/tables/OpenCloudBuyTemplateInfo'
import { OpenDayTargetTemplateInfo } from '../../src/data/tables/OpenDayTargetTemplateInfo'
import { OpenYBPlanTemplateInfo } from '../../src/data/tables/OpenYBPlanTemplateInfo'
import { TimedActivityTemplateInfo } from '../../src/data/tables/TimedActivityTemplateInfo'
import { joinRows } from '../../src/data/tables/textKinds'
import { WeeklyEventTemplateInfo } from '../../src/data/tables/WeeklyEventTemplateInfo'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { bound, copper } from './currencies'
import { aBag, forEachCareer, type Gift } from './drops'
import { SCROLLS } from './dungeons'
import { equipId, jewellery } from './equipment'
import { item } from './goods'
import { topLevel } from './levels'
import { type Row, rows, upTo } from './rows'
import { asText, openTab } from './triggers'

const ALWAYS = { startDay: 1, endDay: 9999, endTime: 2_000_000_000 }

// Activities of a new server

type Activity = Row<typeof OpenActivityTemplateInfo>
const tabs = PANELTABTYPE

/** A ranking race. There are rewards for the first three, for the next ranks, and for everybody who gets far enough. */
interface Race {
  name: string
  /** The values that the leader, the first ten and everybody must reach. */
  values: [number, number, number]
  /** Ways to improve: window, picture and label. */
  roads: [tab: number, icon: number, label: string][]
}
// biome-ignore format: a table
const races: Race[] = [
  { name: '等级冲榜', values: [80, 60, 40], roads: [[tabs.copyExp, 113, '狼嚎谷'], [tabs.dailyTab1, 112, '每日必做']] },
  { name: '坐骑冲榜', values: [60, 40, 20], roads: [[tabs.horse_advanced, 117, '培养坐骑'], [tabs.shopTab3, 104, '驯兽草']] },
  { name: '侍从冲榜', values: [50, 30, 15], roads: [[tabs.partner_develop, 126, '培养伙伴'], [tabs.shopTab4, 104, '百果盘']] },
  { name: '充值冲榜', values: [5000, 1000, 100], roads: [[tabs.pay, 105, '充值'], [tabs.shopTab2, 104, '商城']] },
  { name: '宝石冲榜', values: [100, 60, 30], roads: [[tabs.weaponStone, 121, '镶嵌宝石'], [tabs.composeStone, 119, '合成宝石']] },
  { name: '战力冲榜', values: [200_000, 100_000, 50_000], roads: [[tabs.weaponStrength, 121, '强化装备'], [tabs.shenBingCuiLian, 123, '淬炼神兵']] },
]
const { openChongBangShowTypeList, openActivityLimitDay } = new OpenActivityTemplateList()
const inRaces = races.flatMap(({ name, values: [leader, ten, all], roads }, i) => {
  const tips = joinRows(
    roads.map(([tab, icon, label]) => [`sceneIconNew/mainmenu_btn${icon}.png`, asText(openTab(tab)), label]),
  )
  // All tiers begin with the first place, so that a leader who misses the value for the best one still gets the next.
  const tiers = [[leader, 1, 1], [leader, 1, 3], [ten, 1, 10], [all]]
  return tiers.map(
    (condition, tier): Activity => ({
      id: 100 + i * 10 + tier,
      title: name,
      type: i + 11,
      kind: openChongBangShowTypeList[i] ?? 0,
      conditions: [condition],
      awards: [
        [
          aBag(
            [bound, 500 - tier * 120],
            [item(`${5 - tier}级红宝石`)],
            [item(`${5 - tier}级绿宝石`)],
            [copper, 500_000 - tier * 100_000],
          ),
        ],
      ],
      startDay: openActivityLimitDay[i] ?? 1,
      endDay: 15,
      tips,
    }),
  )
})

const { hundredfoldReturn, rechargeSum, dailyRecharge, rechargeDays } = ActivityKind
const FIRST_RECHARGE = 4
const HOLIDAY = 5
const RECHARGE_SUM = 6
/** The id decides when the record of a claimed reward is deleted. */
const recharges: Activity[] = [
  { id: 2, title: '首充豪礼', type: 1, kind: FIRST_RECHARGE, conditions: [[1]], awards: [[item('首充豪礼')]] },
  {
    id: 3,
    title: '百倍返利',
    type: 2,
    kind: hundredfoldReturn,
    conditions: [[100]],
    awards: [
      [bound, 10_000],
      [item('4级红宝石'), 5],
      [item('4级绿宝石'), 5],
      [item('晋升令牌'), 10],
      [copper, 1_000_000],
      [item('七日宝箱'), 1],
    ],
    endDay: 8,
  },
  ...[60, 300, 1000, 3000, 10_000].map((sum, i) => ({
    id: 40 + i,
    title: `累充${sum}元宝`,
    type: RECHARGE_SUM,
    kind: rechargeSum,
    conditions: [[sum]],
    awards: [
      [
        aBag(
          [bound, sum / 2],
          [item(`${2 + i}级红宝石`), 2],
          [item(`${2 + i}级绿宝石`), 2],
          [item('洗炼石'), 10 * (i + 1)],
        ),
      ],
    ],
  })),
  {
    id: 45,
    title: '双周厚礼·累充500元宝',
    type: RECHARGE_SUM,
    kind: rechargeSum,
    conditions: [[500]],
    awards: [[aBag([bound, 200], [item('3级红宝石'), 2], [item('3级绿宝石'), 2])]],
    // On the seventh day of every fortnight
    cycleDay: 7,
  },
  // By the player's level, for 60 and for 300 ingots a day
  ...[100, 200, 500].flatMap((level, band) =>
    [60, 300].map((sum, i) => ({
      id: 65 + band * 2 + i,
      title: `今日充值${sum}元宝`,
      type: 7,
      kind: dailyRecharge,
      conditions: [[0, level, sum]],
      awards: [
        [
          aBag(
            [bound, sum],
            [item('洗炼石'), 10 * (band + 1)],
            [item('中级熔炼丹'), 5],
            [item('晋升令牌'), 3 * (i + 1)],
            [copper, sum * 1000],
          ),
        ],
      ],
    })),
  ),
  ...[2, 4, 6].map((days, i) => ({
    id: 71 + i,
    title: `充值${days}天`,
    type: 8,
    kind: rechargeDays,
    conditions: [[days, 60]],
    awards: [[aBag([item('侠客石'), days])]],
  })),
]

const holidays: [month: number, day: number, name: string, text: string][] = [
  [1, 1, '元旦', '一元复始，旧账就别提了。'],
  [5, 1, '劳动节', '今日铁匠歇业，连剑都放假。'],
  [6, 1, '儿童节', '再大的侠客，也曾举着树枝当宝剑。'],
  [10, 1, '国庆', '举杯同庆，四海一家。'],
]
/** Times are seconds in 32 bits, which overflow early in 2038. */
const YEARS = upTo(2037, 2024)
/** Returns the midnight at which this day begins on the practice server, whose clock ignores summer time. */
const dayOf = (year: number, month: number, day: number) =>
  Date.UTC(year, month - 1, day) / MS.second - TIME_ZONE * SECONDS.hour
const holidayGift = aBag([bound, 88], [item('九十九朵鲜花')], [item('三倍经验药水'), 2], [copper, 88_888])
const celebrations = YEARS.flatMap((year) =>
  holidays.map(([month, day, title, descrip]) => ({
    title,
    type: HOLIDAY,
    kind: 60,
    awards: [[holidayGift]],
    startTime: dayOf(year, month, day),
    endTime: dayOf(year, month, day + 1),
    descrip,
  })),
).map((holiday, i): Activity => ({ id: 1001 + i, ...holiday }))

export const openActivities = rows(
  OpenActivityTemplateInfo,
  [...recharges, ...inRaces, ...celebrations].map((activity) => ({ count: 1, ...ALWAYS, ...activity })),
)

/** Goals for each of a new role's first days. The last one is to reach all others. */
const targets = ['等级达到{0}级', '战力达到{0}', '强化总等级达到{0}级']
const DAY_DONE = 8
export const dayTargets = rows(
  OpenDayTargetTemplateInfo,
  upTo(7)
    .flatMap((day) => [
      ...targets.map((describe, i) => {
        const condition = [10 * day, 5000 * day ** 2, 10 * day][i] ?? 0
        return {
          day,
          type: i + 1,
          condition,
          describe: describe.replace('{0}', `${condition}`),
          awards: [[bound, 10 * day]],
        }
      }),
      {
        day,
        type: DAY_DONE,
        condition: targets.length,
        describe: '完成当日全部目标',
        awards: [[item('2级红宝石'), day]],
      },
    ])
    .map((target, i) => ({ id: i + 1, ...target })),
)
export const weeklyEvents = rows(
  WeeklyEventTemplateInfo,
  upTo(7).map((weekDay) => ({ id: weekDay, startDay: 1, endDay: 9999, weekDay, awards: [[bound, 10]] })),
)

// Exchanges for scrolls and for points of the treasure hunt

/** Available from the role's third day. */
const fromThirdDay = { openKind: 2, openValue: 3 }
const BEST_STAGE = 8
const FOR_SCROLLS = 3
const FOR_MORE_SCROLLS = 4
const FOR_POINTS = 7
export const exchanges = rows(
  TimedActivityTemplateInfo,
  [
    ...[FOR_SCROLLS, FOR_MORE_SCROLLS].flatMap((kind, better) =>
      jewellery.flatMap((category) =>
        [5, 6, 7, 8].map((stage) => ({
          kind,
          materialIds: [[SCROLLS, 0, (stage - 2) * 10 * (better + 1)]],
          exchangeItems: [[equipId({ category, stage, quality: 6 + better })]],
          title: '残卷兑换',
          condition: [category, stage],
          ...(stage === BEST_STAGE ? fromThirdDay : {}),
        })),
      ),
    ),
    ...[100, 500, 1000, 3000].map((needScore, i) => ({
      kind: FOR_POINTS,
      needScore,
      exchangeItems: [[item(`${3 + i}级红宝石`)]],
      limitCount: 1,
      title: `寻宝积分达到${needScore}`,
    })),
  ].map((exchange, i) => ({ id: i + 1, endTime: ALWAYS.endTime, ...exchange })),
)

// The lottery of the first two weeks, from the second day on

const DRAWS_PER_DAY = 3
const consolation = aBag(
  [copper, 20_000],
  [bound, 5],
  [item('洗炼石'), 1],
  [item('小还丹'), 2],
  [item('锻造精铁'), 1],
  [item('小飞鞋'), 1],
)
const prizes = [
  aBag([item('七日宝箱')], [bound, 300]),
  aBag(...forEachCareer(10, 6, 6)),
  aBag([item('破境金丹'), 2], [item('永恒之心')]),
]
export const cloudBuys = rows(
  OpenCloudBuyTemplateInfo,
  upTo(14, 2).flatMap((day) =>
    upTo(DRAWS_PER_DAY).map((periods) => ({
      day,
      periods,
      totalNum: 100,
      personalLimit: 5,
      baseAward: consolation,
      grandAward: prizes[day % prizes.length] ?? 0,
      price: 1000,
    })),
  ),
)

// Investments, which pay ingots back by level or by day

const INGOT_PLAN = 1
const MONTH_CARD = 2
const tiers = [500, 1000, 2000]
export const investments = rows(
  OpenYBPlanTemplateInfo,
  [
    ...upTo(8).map((step) => ({
      type: INGOT_PLAN,
      maxLevel: topLevel,
      needLv: step * 25,
      awards: tiers.map((tier) => [tier, (tier * (step + 2)) / 10]),
      description: `等级达到${step * 25}级`,
    })),
    ...upTo(30).map((day) => ({
      type: MONTH_CARD,
      maxLevel: topLevel,
      awards: [[day % 7 ? 30 : 100]],
      description: `第${day}天`,
    })),
  ].map((step, i) => ({ id: i + 1, ...step })),
)

const parcels: Gift[][] = [
  [
    [bound, 10],
    [copper, 1000],
  ],
  [[item('1级红宝石')], [item('1级绿宝石')]],
]
export const itemGroups = rows(
  ItemGroupTemplateInfo,
  parcels.map((parcel, i) => ({ id: i + 1, itemList: parcel.map(([itemId, count = 1]) => [itemId, count]) })),
)
