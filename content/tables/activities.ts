import { SECONDS } from '../../src/core/utils/times'
import { HuSongInfo } from '../../src/data/activity/HuSongInfo'
import { DRAW_BOXES, DRAW_PRIZES } from '../../src/data/counters/luckyDrawRules'
import { ActivityRankAwardTemplateInfo } from '../../src/data/tables/ActivityRankAwardTemplateInfo'
import { ActivityRewardTemplateInfo } from '../../src/data/tables/ActivityRewardTemplateInfo'
import { ActivityTimeTemplateInfo } from '../../src/data/tables/ActivityTimeTemplateInfo'
import { DailyTemplateInfo } from '../../src/data/tables/DailyTemplateInfo'
import { NpcTemplateList } from '../../src/data/tables/NpcTemplateList'
import { ResCoverTemplateInfo } from '../../src/data/tables/ResCoverTemplateInfo'
import { ResCoverTemplateList } from '../../src/data/tables/ResCoverTemplateList'
import { SevenDayTemplateInfo } from '../../src/data/tables/SevenDayTemplateInfo'
import type { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { NAMETYPE } from '../../src/data/types/NameType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { SHOWCASE } from '../../src/data/vip/huntRules'
import { EXPANSION, INVESTMENT } from '../../src/data/welfare/giftRules'
import { bound, chivalry, copper, merit } from './currencies'
import { aBag, forEachCareer, type Gift } from './drops'
import { dungeons, NO_LIMIT } from './dungeons'
import { equipId } from './equipment'
import { item, swordBoxes } from './goods'
import { titleToken } from './honours'
import { opensAt } from './levels'
import { tokensOf } from './looks'
import { rows, upTo } from './rows'
import { openTab, walkToNpc } from './triggers'

const tabs = PANELTABTYPE

// Daily activities. Their ids are the numbers of their pictures

interface Daily {
  id: number
  name: string
  count: number
  /** Points for each time it is done. */
  points: number
  /** The window that it opens. */
  tab: number
  /** Set if the level does not follow from the tab. */
  level?: number
  dungeon?: number
}
const inDungeon = (id: number, dungeonId: number, points: number) =>
  dungeons
    .filter((dungeon) => dungeon.id === dungeonId)
    .map(
      ({ name, entries = NO_LIMIT, tab, level }): Daily => ({
        id,
        name,
        count: entries,
        points,
        tab,
        dungeon: dungeonId,
        ...(level && { level }),
      }),
    )
const mustDo: Daily[] = [
  { id: 1, name: '江湖轶事', count: 10, points: 2, tab: tabs.dailyTab1, level: 12 },
  ...inDungeon(2, COPYTYPE.COPY_EXP, 10),
  { id: 3, name: '比武擂台', count: 10, points: 2, tab: tabs.manArean },
  ...inDungeon(4, COPYTYPE.COPY_HORSE, 5),
  ...inDungeon(5, COPYTYPE.COPY_SHILIAN, 10),
  ...inDungeon(6, COPYTYPE.COPY_WYMS, 10),
  { id: 7, name: '护送佳人', count: 3, points: 5, tab: tabs.dailyTab1, level: 13 },
  ...inDungeon(8, COPYTYPE.COPY_XWJD, 2),
  { id: 9, name: '世界首领', count: 3, points: 5, tab: tabs.bossWorld },
  { id: 11, name: '帮派建设', count: 70, points: 1, tab: tabs.clubInfo, level: 15 },
  { id: 12, name: '离线挂机', count: 0, points: 0, tab: tabs.dailyTab1 },
  { id: 21, name: '幸运夺宝', count: 0, points: 0, tab: tabs.luckyDrawPanel, level: 40 },
  { id: 22, name: '在线奖励', count: 0, points: 0, tab: tabs.onlineAwardPanel, level: 10 },
  { id: 23, name: '限时幻装', count: 0, points: 0, tab: tabs.lookShopPanel, level: 40 },
  { id: 24, name: '七日投资', count: 0, points: 0, tab: tabs.sevenInvestPanel, level: 30 },
  { id: 25, name: '百倍返利', count: 0, points: 0, tab: tabs.hundredTimesPanel, level: 30 },
  { id: 26, name: '传说秘境', count: 0, points: 0, tab: tabs.miJingPanel, level: 40 },
]

// Activities at fixed times

interface Event {
  type: number
  name: string
  /** "12:00-12:30" */
  time: string
  tab: number
  kind: string
  text: string
  awards: Gift[]
  /** Leads to the activity, in place of the tab. */
  way?: TriggerInfo
  /** 1 = Monday. */
  days?: number[]
  count?: number
}
const timed = TIMINGACTIVITYTPYE
/** The rewards that the window of a battle shows. The server pays them to everybody who takes part. */
const awardsOf = (dungeonId: number) => dungeons.find(({ id }) => id === dungeonId)?.awards ?? []
const toEscort = walkToNpc(new NpcTemplateList().ESCORT_NPC_ID)
const { TIME_STR1: afternoon, TIME_STR2: evening } = new HuSongInfo()
const events: Event[] = [
  {
    type: timed.QUESTION,
    name: '大话江湖',
    time: '12:00-12:15',
    tab: tabs.dailyTab2,
    kind: '全服答题',
    text: '百晓生出二十道题，选的人最多便是答案。',
    awards: [
      [copper, 50_000],
      [bound, 20],
    ],
  },
  {
    type: timed.HUSONG,
    name: '双倍护送',
    time: afternoon,
    tab: tabs.dailyTab2,
    kind: '双倍奖励',
    way: toEscort,
    text: '此时护送佳人，酬金翻倍。',
    awards: [[copper, 80_000]],
    count: 3,
  },
  {
    type: timed.WAR_JIANGE,
    name: '藏剑阁',
    time: '13:30-14:00',
    tab: tabs.warJianGe,
    kind: '多人争夺',
    text: '五层高阁，登得越高，剑匣越好。',
    awards: [[item('六重剑匣')], [item('五重剑匣')]],
  },
  {
    type: timed.HUSONG2,
    name: '双倍护送',
    time: evening,
    tab: tabs.dailyTab2,
    kind: '双倍奖励',
    way: toEscort,
    text: '此时护送佳人，酬金翻倍。',
    awards: [[copper, 80_000]],
    count: 3,
  },
  {
    type: timed.CLUB_QUESTION,
    name: '帮派书院',
    time: '19:30-19:45',
    tab: tabs.clubActivity,
    kind: '帮派活动',
    text: '先生在帮派频道里出题，全帮抢答。',
    awards: [[merit, 100]],
  },
  {
    type: timed.WAR_SPORT,
    name: '武林争锋',
    time: '20:00-20:30',
    tab: tabs.warSportsPlace,
    kind: '多人混战',
    text: '台上不问出身，只问输赢。',
    awards: awardsOf(COPYTYPE.WARSPORTS_ID),
    days: [1, 3, 5],
  },
  {
    type: timed.CLUB_LEAGUE,
    name: '帮派联赛',
    time: '20:00-20:30',
    tab: tabs.clubActivity,
    kind: '帮派活动',
    text: '旗在人在，旗倒回家。',
    awards: awardsOf(COPYTYPE.WAR_CLUB_LEAGUR),
    days: [2, 4, 6],
  },
  {
    type: timed.CLUB_ZHENGBA,
    name: '帮派争霸',
    time: '19:00-19:30',
    tab: tabs.clubActivity,
    way: openTab(tabs.clubZhengba),
    kind: '帮派活动',
    text: '一块地盘，两面大旗。',
    awards: awardsOf(COPYTYPE.CLUB_ZHENGBA),
    days: [7],
  },
]
const secondsOf = (time = '') => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number)
  return hours * SECONDS.hour + minutes * SECONDS.minute
}
export const schedule = rows(
  ActivityTimeTemplateInfo,
  events.map(({ type, name, time, tab, kind, text, awards, days = upTo(7), way = openTab(tab) }) => {
    const [start, end] = time.split('-')
    return {
      level: opensAt(tab),
      name,
      startTime: secondsOf(start),
      endTime: secondsOf(end),
      activityType: type,
      descriptions: [kind, text],
      day: days,
      awardItems: awards.map(([itemId, count = 1]) => [`${itemId}`, `${count}`]),
      triggers: [way],
      clubLevel: -1,
      showInDaily: true,
    }
  }),
)
/** Returns when an activity takes place, as players read it: 每周一、三、五 20:00-20:30 */
export function timeOf(activity: number) {
  const { days = [], time = '' } = events.find(({ type }) => type === activity) ?? {}
  const names = days.map((day) => (day === 7 ? '日' : NAMETYPE.toChineseNumber(day)))
  return `${names.length ? `每周${names.join('、')}` : '每日'} ${time}`
}

const MUST_DO = 1
const TIMED = 2
export const dailies = rows(DailyTemplateInfo, [
  ...mustDo.map(({ id, name, count, points, tab, level, dungeon = 0 }) => ({
    dailyId: id,
    type: MUST_DO,
    name,
    count,
    level: level ?? opensAt(tab),
    livenessPerTime: points,
    triggers: [openTab(tab)],
    dup_id: dungeon,
  })),
  ...events.map(({ type, name, tab, count = 1, way = openTab(tab) }) => ({
    dailyId: type,
    type: TIMED,
    name,
    count,
    level: opensAt(tab),
    livenessPerTime: 5,
    triggers: [way],
  })),
])

/** Missed activities whose rewards players can buy later. */
const { TypeOffline } = new ResCoverTemplateList()
export const recoveries = rows(
  ResCoverTemplateInfo,
  [
    ...[1, 2, 3, 4, 5, 7, 11].map((id) => ({ id, name: mustDo.find((daily) => daily.id === id)?.name ?? '', type: 1 })),
    { id: 12, name: '离线挂机', type: TypeOffline },
  ].map((offer) => ({ ...offer, copperPrice: 20_000, boundIngotPrice: 5 })),
)

// Rewards for activity points and investments

const ACTIVITY = 20
export const rewards = rows(
  ActivityRewardTemplateInfo,
  [
    ...upTo(7).map((day) => ({
      type: INVESTMENT,
      tierValue: 300,
      awards: [[bound, 100 * day]],
      vipNeed: [Math.ceil(day / 2)],
      vipAwards: [[day % 2 ? item('3级红宝石') : item('3级绿宝石'), day]],
    })),
    ...[1, 60, 130, 240].flatMap((tierValue, tier) =>
      [
        [copper, 20_000],
        [item('洗炼石'), 2],
        [bound, 20],
        [item('中级熔炼丹'), 1],
        [item('晋升令牌'), 1],
      ].map(([itemId = 0, count = 0], step) => ({
        type: ACTIVITY,
        tierValue,
        needPoints: 30 * (step + 1),
        awards: [[itemId, count * (tier + 1)]],
      })),
    ),
  ].map((reward, i) => ({ id: i + 1, ...reward })),
)

// The first week: a gift for signing in every day, and gifts for coming back

/** By weekday, starting on Monday. A player's first day can be any of them. */
const stories = [
  '初入江湖，行囊里只有三个馒头和一腔热血。馒头吃完了，热血还在。',
  '茶馆里人人都在谈论铁面寨。说书的压低了声音，茶钱却涨了。',
  '今日路过桃花渡，摆渡的老人不收钱，只要听一个故事。',
  '夜宿破庙，佛像后面有半部剑谱，封皮上写着：练不成别怪我。',
  '望江镇赶集，铁匠阿牛的新刀卖疯了。他说是因为刀好，别人说是因为他吆喝得好。',
  '雨下了一整天。屋檐下躲雨的两位剑客，从剑法吵到了豆腐该吃甜的还是咸的。',
  '镇上歇市，剑客也歇剑。馒头管够，先睡个好觉，前面的路还长。',
]
/** By day. The eighth gift is for the full week. */
const signGifts: Gift[] = [
  [bound, 20],
  [item('洗炼石'), 3],
  [item('两倍经验药水'), 1],
  [item('锻造精铁'), 3],
  [item('中级熔炼丹'), 2],
  [item('3级红宝石'), 1],
  [item('六十级经验丹'), 1],
  [item('七日宝箱'), 1],
]
/** Windows name each day after its first gift. */
// biome-ignore format: a table
const loginGifts: Gift[][] = [
  [[titleToken('开山元老')], [bound, 100], [copper, 50_000], [item('小还丹'), 10]],
  [[item('合欢魔铃')], ...forEachCareer(CATEGORYTYPE.WUQI, 2, 4), [bound, 100]],
  [[equipId({ category: CATEGORYTYPE.JIEZI, stage: 3, quality: 5 })], [item('驯兽草'), 20], [item('熔炼丹'), 20]],
  [[item('彼岸灵花')], [bound, 100], [copper, 100_000]],
  [...forEachCareer(CATEGORYTYPE.YIFU, 3, 5), [bound, 200]],
  [[item('九仪神鼎')], [item('晋升令牌'), 5], [copper, 200_000]],
  [...tokensOf('惊鸿'), [titleToken('七日之约')], [bound, 500]],
  [],
]
const SIGN_AWARDS = 300
export const week = rows(
  SevenDayTemplateInfo,
  signGifts.map((_, i) => ({
    day: i + 1,
    awards: [[SIGN_AWARDS + i + 1]],
    loginAwards: loginGifts[i]?.length ? [[aBag(...loginGifts[i])]] : [],
    storyJianghu: stories[i] ?? '',
  })),
)

// Rewards for ranks, levels and draws

type RankAward = [type: number, condition: number, items: readonly (readonly number[])[]]
const contest = COPYTYPE.CLUB_ZHENGBA * 1000
const swordPavilion = COPYTYPE.WARJIANGE_ID * 100 + 1
// biome-ignore format: a table
const rankAwards: RankAward[] = [
  ...signGifts.flatMap(([itemId, count = 1], i) => [1, 100, 200].map((level, tier): RankAward => [SIGN_AWARDS + i + 1, level, [[aBag([itemId, count * (tier + 1)])]]])),
  // For players with all expansion packs
  [EXPANSION, 0, [[bound, 100], [copper, 100_000], [item('小飞鞋'), 10], [item('两倍经验药水'), 2]]],
  // The lottery: boxes for many draws, and the ring
  ...[10, 30, 60, 100, 200].map((draws, i): RankAward => [DRAW_BOXES, draws, [[item('晋升令牌'), 5 * (i + 1)]]]),
  [DRAW_PRIZES, 0, [[item('首充豪礼'), 1, 1], [bound, 10], [copper, 10_000], [item('洗炼石'), 2], [item('2级红宝石'), 1], [item('2级绿宝石'), 1], [item('熔炼丹'), 5], [bound, 50, 1], [copper, 20_000], [item('驯兽草'), 5], [item('锻造精铁'), 2], [item('小飞鞋'), 2], [item('一倍经验药水'), 1], [item('灵米糕'), 5]]],
  [SHOWCASE, 0, [[aBag(...forEachCareer(9, 8, 7), [item('6级红宝石')], [item('6级绿宝石')], [item('侠客石'), 5], [item('永恒之心')], [item('高级熔炼丹'), 3], [item('万年玉髓'), 3], [item('天孙锦'), 3], [item('晋升令牌'), 2], [item('锁灵石')], [item('七日宝箱')], [item('破境金丹')], ...forEachCareer(10, 8, 7))]]],
  // Battles
  ...[1, 3, 10, 30, 50].map((rank, i): RankAward => [COPYTYPE.WARSPORTS_ID, rank, [[aBag([chivalry, 100 - i * 15], [bound, 100 - i * 15])]]]),
  ...[1, 3, 5].map((wins): RankAward => [COPYTYPE.WAR2v2_ID, wins, [[aBag([chivalry, 20 * wins], [copper, 10_000 * wins])]]]),
  ...swordBoxes.map((box, i): RankAward => [swordPavilion, (i + 1) * 100, [[item(box), 1]]]),
  [contest + 1, 0, [[merit, 200]]],
  [contest + 1, 1, [[item('侠客石'), 3]]],
  [contest + 2, 0, [[aBag([merit, 1000], [bound, 200], [item('侠客石'), 3])]]],
  [contest + 3, 0, [[aBag([merit, 300], [bound, 50])]]],
]
export const rankAwardRows = rows(
  ActivityRankAwardTemplateInfo,
  rankAwards.map(([type, condition, itemList]) => ({ type, condition, itemList: itemList.map((row) => [...row]) })),
)
