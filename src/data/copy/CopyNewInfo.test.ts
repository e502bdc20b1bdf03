import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import {
  CopyCollectAnswer,
  CopyColorsAnswer,
  CopyEnterAnswer,
  CopyEnterRequest,
  CopyExitAnswer,
  CopyExpAnswer,
  CopyHorseAnswer,
  CopyInspireAnswer,
  CopyKillsAnswer,
  CopyMonstersAnswer,
  CopyResult,
  CopyResultAnswer,
  CopyScoreAnswer,
  CopyStatsAnswer,
  CopySweepAnswer,
  CopyTimeAnswer,
  CopyWaveAnswer,
} from '../../net/copy/copyMessages'
import { ItemInfo } from '../items/ItemInfo'
import { PropertyValueInfo } from '../items/PropertyValueInfo'
import { CopyMissionTemplateInfo } from '../tables/CopyMissionTemplateInfo'
import { CopyTemplateInfo } from '../tables/CopyTemplateInfo'
import { EquipTemplateInfo } from '../tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { CATEGORYTYPE } from '../types/CategoryType'
import { COPYTYPE } from '../types/CopyType'
import { EVENTTYPE } from '../types/EventType'
import { CopyBaptSceneInfo } from './CopyBaptSceneInfo'
import { CopyExpSceneInfo } from './CopyExpSceneInfo'
import { CopyHorseSceneInfo } from './CopyHorseSceneInfo'

const { COPY_BAPT, COPY_EXP, COPY_HORSE, COPY_LONG_WEN, COPY_WYMS } = COPYTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
  const missions = Array.from({ length: 20 }, (_, i) => row(CopyMissionTemplateInfo, { id: 70001 + i }))
  fillList(gameData.templates.copyTemplateList, [
    row(CopyTemplateInfo, { id: COPY_LONG_WEN, missions }),
    row(CopyTemplateInfo, { id: COPY_WYMS, freeCount: 2 }),
  ])
})

const enter = (copyId: number, { missionId = 0, entries = 1, needCountDown = false } = {}) =>
  client.receive(CopyEnterAnswer, { copyId, entries, missionId, needCountDown })

it('follows a dungeon until the own role leaves it', () => {
  const { copyInfo, vipInfo, warInfo, serverTime } = gameData
  const exits = dataOf(app.eventBus, EVENTTYPE.copy_exit)
  app.copyMessageSender.sendEnterCopy(COPY_LONG_WEN)
  expect(client.sent(CopyEnterRequest)).toEqual([{ copyId: COPY_LONG_WEN, mission: 1 }])

  enter(COPY_LONG_WEN, { missionId: 70003 })
  client.receive(CopyTimeAnswer, { left: 600, total: 900 })
  client.receive(CopyKillsAnswer, { left: 2, total: 9 })
  client.receive(CopyWaveAnswer, { wave: 2, total: 3, monsterId: 5 })
  client.receive(CopyScoreAnswer, { stars: 2, time: 40 })
  client.receive(CopyExpAnswer, { exp: 1 })
  const stopTime = serverTime.getServerTimeSec() + 600
  expect(copyInfo.curCopySceneInfo).toMatchObject({
    copyMissionTempInfo: { id: 70003 },
    ...{ leftTime: 600, stopTime, startTime: stopTime - 900, monsterRemain: 2, monsterTotal: 9 },
    ...{ wave: 2, waveTotal: 3, currentMonsterId: 5, score: 2, waveTotalTime: 40 },
  })
  expect(COPYTYPE.isBeforeCountDown(COPY_LONG_WEN)).toBe(false)

  client.receive(CopyExitAnswer, { copyId: COPY_LONG_WEN })
  client.receive(CopyTimeAnswer, { left: 1, total: 1 })
  expect(copyInfo).toMatchObject({ copyId: 0, lastCopyId: COPY_LONG_WEN, curCopySceneInfo: undefined })
  expect([copyInfo.needCountDown, warInfo.sceneCleared, exits]).toEqual([true, true, [COPY_LONG_WEN]])
  enter(COPY_LONG_WEN, { entries: 0, needCountDown: true })
  expect(vipInfo.getCopyInfo(COPY_LONG_WEN).enterCount).toBe(1)
  expect(COPYTYPE.isBeforeCountDown(COPY_LONG_WEN)).toBe(true)
})

it('some dungeons have values of their own', () => {
  const { copyInfo } = gameData
  enter(COPY_EXP)
  client.receive(CopyInspireAnswer, { byCopper: 2, byIngots: 1 })
  client.receive(CopyExpAnswer, { exp: 2 ** 40 })
  expect(copyInfo.getCopyInfo(CopyExpSceneInfo)).toMatchObject({ guWuCoinNum: 2, guWuYBNum: 1, totalExp: 2 ** 40 })
  expect(copyInfo.getCopyInfo(CopyBaptSceneInfo)).toBeUndefined()

  enter(COPY_BAPT)
  client.receive(CopyColorsAnswer, { colors: [3, 1] })
  client.receive(CopyMonstersAnswer, { kills: [{ monsterId: 711004, count: 2 }] })
  const bapt = copyInfo.getCopyInfo(CopyBaptSceneInfo)
  expect([bapt?.seqLst, bapt?.getMonsterInfoByID(711004)?.count]).toEqual([[3, 1], 2])

  enter(COPY_HORSE)
  client.receive(CopyHorseAnswer, { rest: 300, index: 2, kill: 1, total: 5 })
  expect(copyInfo.getCopyInfo(CopyHorseSceneInfo)).toMatchObject({ rest: 300, index: 2, kill: 1, total: 5 })
})

it('limits how many times things can be collected', () => {
  enter(COPY_LONG_WEN)
  const allowed = () => [1001, 1002, 1003].map((id) => gameData.copyInfo.curCopySceneInfo?.canCollect(id))
  expect(allowed()).toEqual([true, true, true])
  const counts = new Map([
    [1001, 2],
    [1002, 0],
  ])
  client.receive(CopyCollectAnswer, { counts })
  expect(allowed()).toEqual([true, false, false])
})

it('splits the missions into chapters of eight', () => {
  const { copyInfo, vipInfo } = gameData
  copyInfo.initLongWenChapterInfo()
  const chapters = copyInfo.longWenChapterInfoLst
  expect(chapters.map(({ index, missionLst }) => [index, missionLst[0]?.id, missionLst.length])).toEqual([
    [1, 70001, 8],
    [2, 70009, 8],
  ])
  expect([chapters[1]?.getIndexById(70010), chapters[1]?.getIndexById(70001)]).toEqual([1, -1])
  expect(vipInfo.getCopyLongWenMissionStrByMissionId(70008)).toBe('第1章第8回')
  expect(vipInfo.getCopyLongWenMissionStrByMissionId(70009)).toBe('第2章第1回')
})

it('updates counters in place, so that windows can keep them', () => {
  const counter = gameData.vipInfo.getCopyInfo(COPY_WYMS)
  const counts = { copyId: COPY_WYMS, enterCount: 2, lastEnterTime: 9, maxMissionId: 72003, maxMissionDay: 1 }
  client.receive(CopyStatsAnswer, {
    counts: [{ ...counts, currentVipBuyCount: 1, userItemAddCount: 0, maxMissionStar: 3 }],
  })
  expect([counter.enterCount, app.copyTester.getCopyResCount(COPY_WYMS)]).toEqual([2, 1])
})

const [COIN, STONE, SWORD, GREAT_SWORD, EXP, COPPER] = [1, 2, 3, 4, 5, 6]
function fillItems() {
  const { itemTemplateList } = gameData.templates
  const { copperItemId, expItemId } = itemTemplateList
  const worth = [50, 0, 0, 0, 0, 0, 0, 0]
  fillList(itemTemplateList, [
    row(ItemTemplateInfo, { templateId: COIN, category: CATEGORYTYPE.TONGBI, effectParams: worth }),
    row(ItemTemplateInfo, { templateId: COPPER, category: CATEGORYTYPE.TONGQIAN, effectParams: worth }),
    row(ItemTemplateInfo, { templateId: EXP, category: CATEGORYTYPE.JINGYAN, effectParams: worth }),
    row(ItemTemplateInfo, { templateId: STONE, category: 1400 }),
    row(EquipTemplateInfo, { templateId: SWORD, category: CATEGORYTYPE.WUQI, quality: 4 }),
    row(EquipTemplateInfo, { templateId: GREAT_SWORD, category: CATEGORYTYPE.WUQI, quality: 5 }),
    row(ItemTemplateInfo, { templateId: copperItemId, category: CATEGORYTYPE.TONGQIAN }),
    row(ItemTemplateInfo, { templateId: expItemId, category: CATEGORYTYPE.JINGYAN }),
  ])
}

it('a victory shows the rewards, a defeat only the dungeon', () => {
  fillItems()
  const results = dataOf(app.eventBus, EVENTTYPE.copy_showCompletePanel)
  const defeats = dataOf(app.eventBus, EVENTTYPE.copy_showFailedPanel)
  const rollProperties = [new PropertyValueInfo(1, 2, 3)]
  const items = [SWORD, COIN, 404, GREAT_SWORD, STONE, COIN].map((templateId) => {
    return { templateId, count: 2, isBound: true, rollProperties }
  })
  const victory = new CopyResult({ value1: 1, value2: 2 ** 40, value3: 3, value4: 4, items })
  client.receive(CopyResultAnswer, { copyId: COPY_EXP, missionId: 7, victory })
  client.receive(CopyResultAnswer, { copyId: 0, missionId: 0, victory })
  client.receive(CopyResultAnswer, { copyId: COPY_EXP, missionId: 7, victory: undefined })
  expect(results).toHaveLength(1)
  expect(results[0]).toMatchObject({ copyId: COPY_EXP, missionId: 7, value2: 2 ** 40, copper: 200 })
  expect(results[0]?.itemList.map(({ template }) => template.templateId)).toEqual([STONE, GREAT_SWORD, SWORD])
  expect(defeats).toEqual([COPY_EXP])
})

it.each([
  [
    'leaves out experience when copper takes the last place',
    [STONE, STONE, COPPER, STONE, EXP, STONE, STONE],
    3,
    5,
    false,
  ],
  ['offers another sweep if there are enough tickets', [EXP, 404], 3, 1, false],
  ['offers no other sweep without enough tickets', [], 2, 0, true],
])('a sweep %s', (_, finds, tickets, count, noAgain) => {
  fillItems()
  const sweeps = dataOf(app.eventBus, EVENTTYPE.showCopySweepSuccessPanel)
  const { sweepTicketId } = app.copyTester
  gameData.bagInfo.bagLists[1].push(Object.assign(new ItemInfo(), { templateId: sweepTicketId, count: tickets }))
  const items = finds.map((templateId) => ({ templateId, count: 1, unused: undefined }))
  client.receive(CopySweepAnswer, { copyId: COPY_WYMS, items })
  expect(sweeps[0]).toMatchObject({ copyId: COPY_WYMS, noAgain })
  expect(sweeps[0]?.itemList).toHaveLength(count)
  client.receive(CopySweepAnswer, { copyId: COPY_WYMS, items })
  expect(sweeps[1]?.noAgain).toBe(true)
})
