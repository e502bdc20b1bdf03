import { beforeEach, describe, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { BuyCountsAnswer, ShopBuyAnswer } from '../../net/counters/statMessages'
import {
  EquipmentFindsAnswer,
  HuntRecordsAnswer,
  HuntScoreAnswer,
  PatternFindsAnswer,
} from '../../net/vip/huntMessages'
import { VipInfoAnswer, VipLevelAnswer } from '../../net/vip/vipMessages'
import { EquipTemplateInfo } from '../tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { ShopItemTemplateInfo } from '../tables/ShopItemTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { CATEGORYTYPE } from '../types/CategoryType'
import { EVENTTYPE } from '../types/EventType'
import { TASKTYPE } from '../types/TaskType'

const { vip_InfoUpdate, vip_experienceStart, vip_experienceUpdate } = EVENTTYPE
const { vip_experienceTimeUpdate, vip_experienceTimeEnd, showVipExperiencePanel } = EVENTTYPE

let client: TestClient
let announced: unknown[]
beforeEach(async () => {
  client = await TestClient.inGame()
  announced = []
})

describe('the trial', () => {
  const say = (trialState: number, leftTime = 0, exp = 0) => {
    announced.length = 0
    client.receive(VipInfoAnswer, { level: 4, exp, leftTime, trialState })
    return announced.map((event) => (Array.isArray(event) ? event[0] : event))
  }
  beforeEach(() => {
    listen(announced, app.eventBus, vip_experienceStart, vip_experienceUpdate, vip_experienceTimeUpdate)
    listen(announced, app.eventBus, vip_experienceTimeEnd, showVipExperiencePanel)
    listen(announced, gameData.vipInfo, vip_InfoUpdate)
  })

  it('counts down and ends without a message', () => {
    client.receive(VipLevelAnswer, { level: 4 })
    const { playerInfo_vipLevelUpdate } = EVENTTYPE
    listen(announced, gameData.selfPlayerInfo, playerInfo_vipLevelUpdate)
    expect(say(0)).toEqual([vip_InfoUpdate])
    expect(say(1, 3)).toEqual([vip_experienceStart, vip_experienceUpdate, vip_experienceTimeUpdate])
    client.seconds(5)
    expect(announced.slice(-5)).toEqual([
      [vip_experienceTimeUpdate, 2],
      [vip_experienceTimeUpdate, 1],
      playerInfo_vipLevelUpdate,
      [vip_experienceTimeEnd, 0],
      showVipExperiencePanel,
    ])
    expect([gameData.vipInfo.isVipExperienceToConfirm(), gameData.selfPlayerInfo.vipLevel]).toEqual([true, 0])
  })

  it('ends when the player buys VIP', () => {
    say(1, 60)
    expect(say(0, 9999, 100)).toEqual([vip_experienceTimeEnd, vip_InfoUpdate])
    announced.length = 0
    client.seconds(2)
    expect(announced).toEqual([])
  })

  it('ends only once if the server ends it before the countdown does', () => {
    say(1, 5)
    expect(say(2)).toEqual([vip_experienceTimeEnd, showVipExperiencePanel])
    announced.length = 0
    client.seconds(6)
    expect(announced).toEqual([])
  })

  it('asks the player once for confirmation if it ended while the player was away', () => {
    expect(say(2)).toEqual([showVipExperiencePanel])
    expect(say(2)).toEqual([vip_InfoUpdate])
  })

  it('ends at once if no time is left at login', () => {
    expect(say(1, 0)).toEqual([vip_experienceUpdate, vip_experienceTimeEnd, showVipExperiencePanel])
    gameData.resetData()
    expect([gameData.vipInfo.vipTestFlag, gameData.vipInfo.vipExp]).toEqual([undefined, 0])
  })
})

describe('treasure hunts', () => {
  const [DIVINE, RING, STONE, SWORD, FOREIGN_SWORD, RARE_SWORD] = [1, 2, 3, 4, 5, 6]
  beforeEach(() => {
    const equip = (templateId: number, values: object) => row(EquipTemplateInfo, { templateId, ...values })
    fillList(gameData.templates.itemTemplateList, [
      row(ItemTemplateInfo, { templateId: DIVINE, category: CATEGORYTYPE.SHENBING }),
      equip(RING, { category: CATEGORYTYPE.JIEZI }),
      row(ItemTemplateInfo, { templateId: STONE, category: 1400, quality: 6 }),
      equip(SWORD, { category: CATEGORYTYPE.WUQI, career: 1 }),
      equip(FOREIGN_SWORD, { category: CATEGORYTYPE.WUQI, career: 3, quality: 7 }),
      equip(RARE_SWORD, { category: CATEGORYTYPE.WUQI, career: 1, quality: 5 }),
    ])
    gameData.selfPlayerInfo.setCareer(1)
  })
  const find = (templateId: number) => ({ templateId, count: 1, isBound: false, rollProperties: [] })

  it('sort their finds by usefulness', () => {
    listen(announced, gameData.vipInfo, EVENTTYPE.qmxb_awardInfoUpdate)
    const finds = [404, FOREIGN_SWORD, SWORD, STONE, RARE_SWORD, RING, DIVINE].map(find)
    client.receive(EquipmentFindsAnswer, { finds, isShown: false })
    client.receive(EquipmentFindsAnswer, { finds, isShown: true })
    const [[, [items, size, kind]]] = announced as [[number, [{ templateId: number }[], number, number]]]
    items.sort((a, b) => gameData.vipInfo.xbSort(a as never, b as never))
    expect([items.map(({ templateId }) => templateId), size, kind]).toEqual([
      [DIVINE, RING, STONE, RARE_SWORD, SWORD, FOREIGN_SWORD],
      10,
      0,
    ])
  })

  it.each([
    [0, 10],
    [1, 1],
    [2, 10],
    [11, 50],
    [51, 0],
  ])('%i finds come from %i draws', (count, draws) => {
    listen(announced, gameData.vipInfo, EVENTTYPE.qmxb_awardInfoUpdate)
    client.receive(EquipmentFindsAnswer, { finds: Array.from({ length: count }, () => find(STONE)), isShown: true })
    expect(announced).toMatchObject([[EVENTTYPE.qmxb_awardInfoUpdate, [{ length: count }, draws, 0]]])
  })

  it('count stones separately from patterns', () => {
    listen(announced, gameData.vipInfo, EVENTTYPE.qmxb_awardInfoUpdate)
    client.receive(PatternFindsAnswer, { finds: [{ ...find(TASKTYPE.LONGWENSHI_ID), count: 30 }] })
    expect(announced).toEqual([[EVENTTYPE.qmxb_awardInfoUpdate, [[], 0, 1]]])
    expect(gameData.vipInfo.lwxbStone).toBe(30)
  })

  it('keep the latest thirty records, the newest last, and announce the removed ones', () => {
    listen(announced, gameData.vipInfo, EVENTTYPE.qmxb_recordUpdate)
    const report = (time: number) => ({ roleName: '', templateId: STONE, count: 1, time })
    const times = () => gameData.vipInfo.recordList.map(({ time }) => time)
    client.receive(HuntRecordsAnswer, { kind: 1, records: Array.from({ length: 35 }, (_, i) => report(35 - i)) })
    client.receive(HuntRecordsAnswer, { kind: 1, records: [report(37), report(36)] })
    expect(times()).toEqual(Array.from({ length: 30 }, (_, i) => 8 + i))
    expect(announced).toEqual(
      [
        [0, 1, 2, 3, 4],
        [5, 6],
      ].map((dropped) => [EVENTTYPE.qmxb_recordUpdate, dropped]),
    )
  })

  it('store the score for the shop', () => {
    client.receive(HuntScoreAnswer, { score: 70_000 })
    expect(gameData.vipInfo.qmxbScore).toBe(70_000)
  })
})

it('announces purchases, and shows a notice for exchanges', () => {
  const offer = row(ShopItemTemplateInfo, { id: 60_008, templateId: 77 })
  fillList(gameData.templates.shopTemplateList, [{ ...offer, shopType: 2 }])
  listen(announced, gameData.vipInfo, EVENTTYPE.stat_shopBuy_update, EVENTTYPE.stat_shopLimitListUpdate)
  for (const shopItemId of [60_008, 404, 60_007]) client.receive(ShopBuyAnswer, { bought: { shopItemId, count: 1 } })
  client.tick()
  expect(client.texts).toContain('兑换成功！')
  for (const count of [1, 2]) client.receive(BuyCountsAnswer, { counts: [{ shopItemId: 5, count }] })
  expect(gameData.vipInfo.getBuyCount(5)?.buyCount).toBe(2)
  expect(announced).toEqual([[EVENTTYPE.stat_shopBuy_update, 77], EVENTTYPE.stat_shopLimitListUpdate])
})
