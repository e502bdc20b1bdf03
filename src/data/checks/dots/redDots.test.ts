import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../../test/client'
import { dataOf } from '../../../../test/events'
import { takeFaults } from '../../../../test/tripwires'
import { app, gameData } from '../../../core/app'
import { MS, SECONDS } from '../../../core/utils/times'
import { ClubOwnDataAnswer } from '../../../net/club/clubMessages'
import { MailRecord, MailUpdateAnswer } from '../../../net/mail/mailMessages'
import { SevenDayLoginItemInfo } from '../../activity/SevenDayLoginItemInfo'
import { BAGTYPE } from '../../bag/BagType'
import { ChatRecord } from '../../chat/ChatRecord'
import { ClubApplyInfo } from '../../club/ClubApplyInfo'
import { ClubHongbaoItemInfo } from '../../club/ClubHongbaoItemInfo'
import { ClubJob } from '../../club/ClubJob'
import { FashionClosetInfo } from '../../fashion/FashionClosetInfo'
import { LONGWENTYPE } from '../../forge/LongWenItemInfo'
import { PetInfoItem } from '../../pet/PetInfoItem'
import { fill, row } from '../../tables/templateFile'
import { TitleItemInfo } from '../../title/TitleItemInfo'
import { CATEGORYTYPE } from '../../types/CategoryType'
import { CHANNELTYPE } from '../../types/ChannelType'
import { PANELTABTYPE } from '../../types/PanelTabType'
import { POPUPTYPE } from '../../types/PopUpType'
import type { MainPopTester } from '../MainPopTester'
import { RedDots } from './RedDots'
import {
  ACHIEVEMENT,
  CLOAK_FOOD,
  CLOTHES,
  DAILY_REWARD,
  DUNGEON,
  FIRST_REWARD,
  fillTables,
  GEM,
  MATERIAL,
  PARTNER_FOOD,
  PATTERN,
  SHEATH_FOOD,
  TOTAL_REWARD,
  WEAPON,
  WORDS,
} from './testing/fillTables'

const OWN_ID = 1
const CLUB = 7
const WEDNESDAY = 3
const WEDNESDAY_NOON = Date.UTC(2026, 2, 4, 4) / MS.second

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
  fillTables()
  app.createMainPopTester()
  enter()
})
afterEach(() => vi.restoreAllMocks())

/** Enters the game as the leader of a guild with a high level, and waits until everything is counted. */
function enter() {
  const { selfPlayerInfo, serverTime, templates } = gameData
  serverTime.setServerTime(WEDNESDAY_NOON)
  gameData.serverOpenTime = WEDNESDAY_NOON - 1
  Object.assign(selfPlayerInfo, {
    roleId: OWN_ID,
    level: 300,
    career: 1,
    careerLevel: 1,
    createTime: WEDNESDAY_NOON * MS.second,
  })
  templates.openActivityTemplateList.rebuildList()
  selfPlayerInfo.setClubInfo({ clubId: CLUB, clubName: '青城', clubJob: ClubJob.leader, clubLevel: 1 })
  beInClub({})
  selfPlayerInfo.notifySelfInfoUpdate()
  client.seconds(7)
}

// Changes that light or clear red dots

const hold = (templateId: number, count = 10) => {
  client.give(templateId, { count })
  gameData.bagInfo.markCountsChanged()
}
const spend = (templateId: number) => {
  gameData.bagInfo.removeItem(1000 + templateId)
  gameData.bagInfo.markCountsChanged()
}
const wear = (templateId: number) => client.give(templateId, { bagType: BAGTYPE.worn })
const pay = (totalRecharge: number, tb = 0) =>
  gameData.selfPlayerInfo.moneyInfo.updateMoney({
    ...{ yb: 0, bindYb: 0, tb, totalRecharge, rechargeValue2: 0, xyValue: 0 },
    rechargeByDay: [],
    valuesByKey: new Map(),
  })
const claim = (...ids: number[]) =>
  gameData.openActivityInfo.updateActivityRecords(ids.map((id) => new SevenDayLoginItemInfo({ id, time: 0, count: 1 })))
const beInClub = (values: { contribution?: number; welfareGot?: number }) =>
  client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob: ClubJob.leader, welfareGot: 1, ...values }))
const winContest = () => {
  Object.assign(gameData.clubActivityInfo, { totalRankList: [{}], winClubId: CLUB, winTimes: 3 })
  gameData.clubActivityInfo.updateRewardInfo([0], 3)
}
const count = (values: { yueliNum?: number; unlockedIds?: number[]; freeNum?: number }) =>
  gameData.selfPlayerInfo.updateXiLianFreeNum({ yueliNum: 0, freeNum: 0, unlockedIds: [], lcDay: 0, ...values })
const achieve = (claimedIds: number[], claimableIds: number[]) =>
  gameData.achievementInfo.setAchievementInfoUpdate({ points: 0, claimedIds, claimableIds })
const learn = () => gameData.juexueInfo.updateJuexueInfo([{ juexueId: 1, juexueExp: 0, juexueStage: 1, zhaoshi: [] }])
const keepPet = (secondsLeft: number) => {
  const endTime = gameData.serverTime.getServerTimeSec() + secondsLeft
  gameData.petInfo.init([new PetInfoItem(row(PetInfoItem, { id: 1, endTime }))])
}
const patterns = { type: LONGWENTYPE.pattern, items: [{ templateId: PATTERN, level: 1, count: 1 }] }
const fillCloset = (type: number, level: number) =>
  gameData.fashionInfo.updateClosetInfo([new FashionClosetInfo({ type, level, exp: 100 })])
const invest = (...claimableIds: number[]) =>
  gameData.openActivityInfo.ybInvestInfoUpdate([{ level: 1, claimedIds: [], claimableIds }])
/** Goes to the last day of the races and sets the state of all awards. */
const race = (award: number) => {
  const awards = Object.fromEntries([48, 49, 50, 51, 52, 53].map((kind) => [kind, award]))
  vi.spyOn(gameData.openActivityInfo, 'checkOpenActivityAwardInfo').mockReturnValue(awards)
  vi.spyOn(gameData.serverTime, 'getOpenServerDay').mockReturnValue(8)
  claim()
}
const rerollAll = (isOpenXiLian: boolean) => {
  const categories = CATEGORYTYPE.personEquipList.map((categoryId) => ({ categoryId, isOpenXiLian, lines: [] }))
  gameData.furnaceInfo.updateXiLianInfo({ xiLianOpenLv: 0, categories })
}
const friend = { serverId: 1, roleId: 5, name: '阿青', level: 60, career: 1, careerLv: 0, touxian: 0, fightValue: 1 }

type Case = [kind: keyof typeof POPUPTYPE, light: () => void, putOut: () => void]

/** Dots that depend on whether the player has the material. */
const ofMaterial = [
  'FASHION_CLOTH',
  'FASHION_GARNITURE',
  'HORSE_HUANHUA',
  'CLOAK_HUANHUA',
  'SWORD_HUANHUA',
  'PARTNER_HANNHUA',
  'SHENBING_HuanHua',
  'HORSE_DEVOLOP',
  'PARTNER_NEIDAN',
] as const
const races = [
  'OPEN_CHONGBANG',
  'OPEN_CB_DENGJI',
  'OPEN_CB_LIANSAI',
  'OPEN_CB_ZUOQI',
  'OPEN_CB_CHONGZHI',
  'OPEN_CB_BAOSHI',
  'OPEN_CB_ZHANLI',
] as const
const cases: Case[] = [
  ...ofMaterial.map((kind): Case => [kind, () => hold(MATERIAL), () => spend(MATERIAL)]),
  ['CLOAK_DEVELOP', () => hold(CLOAK_FOOD), () => spend(CLOAK_FOOD)],
  ['SWORD_DEVOLOP', () => hold(SHEATH_FOOD), () => spend(SHEATH_FOOD)],
  ['PARTNER_DEVELOP', () => hold(PARTNER_FOOD), () => spend(PARTNER_FOOD)],
  [
    'HORSE_NEIDAN',
    () => hold(MATERIAL),
    () => {
      const neidanList = new Map([[MATERIAL, 1]])
      gameData.upgSysTotalInfo.horseInfo.update({ stage: 1, level: 1, experience: 0, neidanList })
    },
  ],
  ['FASHION_CLOTH_CLOSET', () => fillCloset(1, 0), () => fillCloset(1, 1)],
  ['FASHION_GARNITURE_CLOSET', () => fillCloset(7, 0), () => fillCloset(7, 1)],

  ['WEAPON_STRENGTH', () => [wear(CLOTHES), pay(0, 50)], () => pay(0, 49)],
  ['WEAPON_STONE', () => [wear(CLOTHES), hold(GEM)], () => spend(GEM)],
  ['WEAPON_SUIT', () => [wear(CLOTHES), hold(MATERIAL)], () => spend(MATERIAL)],
  ['WEAPON_XILIAN', () => [wear(CLOTHES), rerollAll(false)], () => rerollAll(true)],
  [
    'SHENBING_CuiLian',
    () => gameData.furnaceInfo.updateFurnaceLevel(0, 10),
    () => gameData.furnaceInfo.updateFurnaceLevel(1, 10),
  ],
  [
    'SHENBING_CuiLian',
    () => [1, 2, 3, 4, 5].map((id) => client.give(WEAPON, { id })) && gameData.bagInfo.markCountsChanged(),
    () => gameData.bagInfo.removeItem(1) ?? gameData.bagInfo.markCountsChanged(),
  ],
  [
    'SHENBING_LongWen',
    () => {
      gameData.furnaceInfo.updateLongWen([{ index: 1, templateId: 0, level: 0 }])
      gameData.furnaceInfo.longWenBagAdd(patterns)
    },
    () => gameData.furnaceInfo.longWenBagDelete(patterns),
  ],

  [
    'ROLE_TOUXIAN',
    () => [hold(MATERIAL), gameData.selfPlayerInfo.setFightValue(100)],
    () => gameData.selfPlayerInfo.setRankTitleLevel(1),
  ],
  ['ROLE_TITLE', () => hold(MATERIAL), () => gameData.titleList.addTitle(new TitleItemInfo(1))],
  ['CHENGJIU_ACTIVE', () => achieve([], [ACHIEVEMENT]), () => achieve([ACHIEVEMENT], [])],
  ['JUEXUEXIULIAN', () => [learn(), count({ yueliNum: 3 })], () => count({ yueliNum: 2 })],
  ['JUEXUEZHAOSHI', () => [learn(), hold(MATERIAL)], () => spend(MATERIAL)],
  ['ROLEPET_ACTIVE', () => hold(MATERIAL), () => keepPet(9)],
  ['ROLEPET_ADDTIME', () => [hold(MATERIAL), keepPet(SECONDS.day)], () => keepPet(SECONDS.day + 100)],

  ['CLUB_LEVELUP', () => gameData.clubInfo.onLevelUp(1, 50), () => gameData.clubInfo.onLevelUp(2, 50)],
  ['CLUB_WELFARE', () => beInClub({ welfareGot: 0 }), () => beInClub({ welfareGot: 1 })],
  [
    'CLUB_MEMBERAPPLY',
    () => gameData.clubInfo.initApplyList([new ClubApplyInfo(row(ClubApplyInfo, { roleId: 5 }))]),
    () => gameData.clubInfo.removeApplicant(5),
  ],
  [
    'CLUB_HONGBAO',
    () => {
      const changed = [new ClubHongbaoItemInfo(row(ClubHongbaoItemInfo, { id: 3, isPublish: true, totalNum: 2 }))]
      gameData.clubInfo.updateHongbaoInfo({ operation: 0, changed })
    },
    () => gameData.clubInfo.updateHongbaoInfo({ operation: 1, removed: [3] }),
  ],
  ['CLUB_GONGFA', () => beInClub({ contribution: 30 }), () => beInClub({ contribution: 29 })],
  [
    'CLUB_ZBGETREWARD',
    () => gameData.clubActivityInfo.updateWinDailyAward(true),
    () => gameData.clubActivityInfo.updateWinDailyAward(false),
  ],
  ['CLUB_ZBGETWINALLOT', winContest, () => gameData.clubActivityInfo.updateRewardInfo([1], 3)],
  [
    'CLUB_ZBGETWINALLOT',
    winContest,
    () => Object.assign(gameData.clubActivityInfo, { winTimes: 1, rewardInfoList: [] }).updateRewardInfo([], 3),
  ],
  ['CLUB_ZBGETENDALLOT', winContest, () => gameData.clubActivityInfo.updateRewardInfo([], 0)],

  [
    'DAILY_BIZUO',
    () => gameData.dailyActivityInfo.updateActivityDoCounts(new Map([[1, 1]])),
    () => gameData.dailyActivityInfo.updateActivityDoCounts(new Map([[1, 2]])),
  ],
  ['DAILY_COPY_FREE', () => {}, () => gameData.vipInfo.addCopyEnterCount(DUNGEON, 2)],
  [
    'DAILY_REVOERRES',
    () => gameData.dailyActivityInfo.updateResBackInfo([{ id: 1, count: 2, prices: [] }]),
    () => gameData.dailyActivityInfo.resRecoverReturn([{ id: 1, count: 0 }]),
  ],
  ['DAILY_LIMIACTIVITY', () => {}, () => gameData.serverTime.setServerTime(WEDNESDAY_NOON + 3601)],

  ...races.map((kind): Case => [kind, () => race(3), () => race(1)]),
  [
    'OPEN_SEVENDAY',
    () => gameData.openActivityInfo.sevenDayLoginReturn([]),
    () => gameData.openActivityInfo.sevenDayLoginReturn([1]),
  ],
  [
    'COLLECTWORD',
    () => [hold(MATERIAL), gameData.welfareInfo.updateExchangeCounts(new Map([[WORDS, 1]]))],
    () => gameData.welfareInfo.updateExchangeCounts(new Map([[WORDS, 0]])),
  ],

  ['OPEN_LEICHONG', () => pay(100), () => claim(TOTAL_REWARD)],
  ['EVERYDAY_CHARGE', () => pay(60), () => claim(DAILY_REWARD)],
  ['FIRST_CHARGE_1', () => {}, () => claim(FIRST_REWARD)],
  ['PAY_YUANBAOINVEST', () => invest(3), () => invest()],
  [
    'PAY_YUANBAOINVEST_1',
    () => claim(FIRST_REWARD),
    () => app.eventBus.announce(gameData.eventTypes.global_tabPanelShow, [PANELTABTYPE.openYBInvest, {} as never]),
  ],
  [
    'PAY_MONTHINVEST',
    () => gameData.openActivityInfo.monthInvestInfoUpdate([{ day: 1, gotId: 0, firstId: 0, canId: 1 }]),
    () => gameData.openActivityInfo.monthInvestInfoUpdate([{ day: 1, gotId: 1, firstId: 0, canId: 1 }]),
  ],
  [
    'PAY_BINDYUANBAOGIFT',
    () => gameData.welfareInfo.bindYuanBaoGiftInfoUpdate(1, 3),
    () => gameData.welfareInfo.bindYuanBaoGiftInfoUpdate(0, 2),
  ],

  ['WELFARE_SIGN', () => {}, () => gameData.welfareInfo.updateWeekSignInfo([WEDNESDAY])],
  ['WELFARE_LEVEL', () => {}, () => count({ unlockedIds: [50] })],
  [
    'WELFARE_QIYUAN',
    () => [gameData.welfareInfo.updateWlefareQiYuanInfo(new Map(), 2), client.seconds(2)],
    () => gameData.welfareInfo.updateWlefareQiYuanInfo(new Map(), 100),
  ],

  ['SHEJIAO_FRIEND', () => gameData.friendInfo.addApplyInfo(friend), () => gameData.friendInfo.removeResponseInfo(5)],
  [
    'SHEJIAO_MAIL',
    () => client.receive(MailUpdateAnswer, { mails: [{ id: 1, mail: row(MailRecord, {}) }] }),
    () => client.receive(MailUpdateAnswer, { mails: [{ id: 1, mail: undefined }] }),
  ],
  [
    'SHEJIAO_SILIAO',
    () => {
      const { privateChat } = CHANNELTYPE
      gameData.chatInfo.addChatRecord(new ChatRecord({ channel: privateChat, targetId: OWN_ID, message: '在吗' }))
      gameData.friendInfo.announce(gameData.eventTypes.friendPrivateChatUpdate, [1, 5])
    },
    () => gameData.chatInfo.getPrivateChatList(0)?.[0]?.setUnread(false),
  ],
]
/** Dots that stay lit, for good or until the first tap of the day. */
const lasting = ['FIRST_PAY', 'EVERYDAY_CHARGE_1', 'OPEN_LEICHONG_1', 'OPEN_CLOUDBUY_1', 'OPEN_ACTIVITY_1'] as const

const getLit = () => {
  const lit = Object.entries(POPUPTYPE).filter(
    ([, kind]) => typeof kind === 'number' && app.mainPopTester?.getPopCount([kind]),
  )
  return lit.map(([name]) => name)
}
const settle = () => client.seconds(1.5)

it.each(cases)('lights and clears %s', (kind, light, putOut) => {
  light()
  settle()
  expect(getLit()).toContain(kind)
  putOut()
  settle()
  expect(getLit()).not.toContain(kind)
})

it('the cases in this file cover all red dots', () => {
  const hub = app.mainPopTester as MainPopTester
  const known = [...cases.map(([kind]) => kind), ...lasting].map((kind) => POPUPTYPE[kind])
  expect(new Set(new RedDots(hub).dots.map(({ kind }) => kind))).toEqual(new Set(known))
})

it('clears all guild dots when the player leaves his guild', () => {
  for (const [kind, light] of cases) if (kind.startsWith('CLUB_')) light()
  beInClub({ contribution: 30, welfareGot: 0 })
  settle()
  const getClub = () => getLit().filter((kind) => kind.startsWith('CLUB_'))
  expect(getClub()).toHaveLength(8)
  gameData.selfPlayerInfo.setClubInfo({ clubId: 0, clubName: '', clubJob: 0, clubLevel: 0 })
  client.tick()
  expect(getClub()).toEqual([])
})

it('the next role sees no dots of the previous one', () => {
  const before = getLit()
  for (const [, light] of cases) light()
  settle()
  expect(getLit().length).toBeGreaterThan(before.length + 20)
  vi.restoreAllMocks()
  app.resetGameState()
  app.eventBus.announce(gameData.eventTypes.global_roleListShow)
  gameData.welcomeRole(2)
  enter()
  expect(getLit()).toEqual(before)
})

it('counts only the dots that depend on a change, and only once per frame', () => {
  client.seconds(0.5)
  const announced = dataOf(app.eventBus, gameData.eventTypes.pop_update)
  for (const roleId of [5, 6, 7]) gameData.friendInfo.addApplyInfo({ ...friend, roleId })
  client.tick()
  expect(announced).toEqual([POPUPTYPE.SHEJIAO_FRIEND])
})

it.each([
  'WEAPON_SUIT',
  'SHENBING_LongWen',
  'SWORD_HUANHUA',
  'SHEJIAO_FRIEND',
  'SHEJIAO_SILIAO',
  'CLUB_ZBGETREWARD',
  'CLUB_ZBGETWINALLOT',
  'CLUB_ZBGETENDALLOT',
])('does not light %s before its tab is unlocked', (late) => {
  gameData.selfPlayerInfo.level = 60
  cases.find(([kind]) => kind === late)?.[1]()
  settle()
  expect(getLit()).not.toContain(late)
  gameData.selfPlayerInfo.setLevel(240)
  client.tick()
  expect(getLit()).toContain(late)
})

it('counts what the server sent before the feature was unlocked', () => {
  gameData.selfPlayerInfo.level = 59
  gameData.openActivityInfo.sevenDayLoginReturn([])
  settle()
  expect(getLit()).not.toContain('OPEN_SEVENDAY')
  gameData.selfPlayerInfo.setLevel(60)
  client.tick()
  expect(getLit()).toContain('OPEN_SEVENDAY')
})

it('counts the other dots when one throws', () => {
  vi.spyOn(gameData.friendInfo, 'applyList', 'get').mockImplementation(() => {
    throw new Error('No list')
  })
  gameData.friendInfo.announce(gameData.eventTypes.common_friendApplyUpdate)
  gameData.welfareInfo.bindYuanBaoGiftInfoUpdate(1, 3)
  client.tick()
  expect(getLit()).toContain('PAY_BINDYUANBAOGIFT')
  expect(takeFaults()).toEqual([expect.stringContaining('No list')])
})

it('does not light HORSE_DEVOLOP while one training costs more food than the player has', () => {
  fill(gameData.templates.horseTemplateList, [{ stage: 1, level: 1, upgradeCost: [MATERIAL, 7] }])
  const isLitWith = (count: number) => {
    hold(MATERIAL, count)
    settle()
    return getLit().includes('HORSE_DEVOLOP')
  }
  expect([isLitWith(6), isLitWith(7)]).toEqual([false, true])
})

it('the icon of the cloud purchase glows again in the afternoon', () => {
  const { CLOUDBUY1 } = app.alertRemindKeys
  const isMorning = vi.spyOn(gameData.openActivityInfo.openCloudBuyInfo, 'isbeforeAfternoon14').mockReturnValue(true)
  const tapAndWait = () => {
    app.alertRemindKeys.saveRemindTime(CLOUDBUY1)
    client.seconds(2)
    return app.alertRemindKeys.isRemindDue(CLOUDBUY1)
  }
  expect(tapAndWait()).toBe(false)
  isMorning.mockReturnValue(false)
  expect([tapAndWait(), tapAndWait()]).toEqual([true, false])
})
