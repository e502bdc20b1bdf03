import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { MS, SECONDS } from '../../core/utils/times'
import { CostTemplateInfo } from '../../data/tables/CostTemplateInfo'
import { OpenActivityTemplateInfo } from '../../data/tables/OpenActivityTemplateInfo'
import { fillList, row } from '../../data/tables/templateFile'
import { VipTemplateInfo } from '../../data/tables/VipTemplateInfo'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { COIN_PRAYER, EXP_PRAYER } from '../../data/welfare/WelfareInfo'
import {
  GiftCodeRequest,
  LevelGiftsAnswer,
  PrayerRequest,
  PrayersAnswer,
  WeekSignAnswer,
  WeekSignRequest,
} from '../../net/welfare/welfareMessages'

const { welfareSign, welfareLevel, welfareQiYuan, welfareConvert } = PANELTABTYPE
/** The last day of a month. */
const SATURDAY = Date.UTC(2026, 0, 31, 4) / MS.second

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ level: 100, vipLevel: 1 })
  gameData.serverTime.setServerTime(SATURDAY)
})

it.each([
  [-1, '灯火如昼'],
  [0.6, '距离假日还有1天'],
  [3, '距离假日还有3天'],
])('a holiday that begins in %s days is shown as "%s"', (days, text) => {
  const startTime = SATURDAY + days * SECONDS.day
  const holiday = { type: 5, title: '上元灯会', descrip: '灯火如昼', startTime, endTime: startTime + 2 * SECONDS.day }
  const past = { type: 5, startTime: 0, endTime: SATURDAY - 1 }
  fillList(gameData.templates.openActivityTemplateList, [
    row(OpenActivityTemplateInfo, { id: 1, ...holiday }),
    row(OpenActivityTemplateInfo, { id: 2, ...past }),
  ])
  client.open(MODULETYPE.welfare, welfareSign)
  expect(client.sees('上元灯会', text)).toHaveLength(2)
})

it('signs in for the guide, once', () => {
  const guide = () => app.eventBus.announce(gameData.eventTypes.guide_click_btn, GUIDECLICKTYPE.CLICK_SIGN)
  client.open(MODULETYPE.welfare, welfareSign)
  guide()
  client.receive(WeekSignAnswer, { days: [6] })
  guide()
  expect(client.sent(WeekSignRequest)).toEqual([{ day: 6, isPaid: 0 }])
})

it('a tap on the button right after Enter does not ask for the code that was just sent', () => {
  client.open(MODULETYPE.welfare, welfareConvert)
  client.tapNamed('labelLayer')
  client.platform.textInput.type('JIANGHU2026')
  client.platform.textInput.pressEnter()
  client.tapNamed('getBtn')
  expect([client.sent(GiftCodeRequest), client.sees('输入内容为空')]).toEqual([[{ code: 'JIANGHU2026' }], []])
  client.seconds(3.1)
  client.tapNamed('getBtn')
  expect(client.sees('输入内容为空')).toHaveLength(1)
})

it('shows the state of each gift, with the first unclaimed one near the top', () => {
  const { costTemplateList } = gameData.templates
  const { welfareLevelTempIds } = gameData.welfareInfo
  const gifts = welfareLevelTempIds.map((id, i) => ({ id, costValues: [0, (i + 1) * 20], value2: i < 4 ? -1 : 100 }))
  fillList(
    costTemplateList,
    gifts.map((gift) => row(CostTemplateInfo, gift)),
  )
  gameData.selfPlayerInfo.unlockedIds = [20, 40, 60]
  client.open(MODULETYPE.welfare, welfareLevel)
  client.tick(10)
  expect(client.sees('20级礼包', '60级礼包', '80级礼包', '领 取')).toEqual(['60级礼包', '80级礼包', '领 取'])
  expect(client.sees('100级礼包', '剩余100份')).toHaveLength(2)
  const copiesLeft = new Map([
    [100, -1],
    [120, 0],
  ])
  client.receive(LevelGiftsAnswer, { copiesLeft })
  expect(client.sees('剩余100份', '剩余0份')).toEqual([])
})

it('counts prayers by the VIP level, which can change', () => {
  fillList(
    gameData.templates.vipTemplateList,
    [1, 2, 3].map((level) => row(VipTemplateInfo, { level, coinAmount: level * 2, expAmount: level })),
  )
  const prayers = new Map([
    [COIN_PRAYER, 2],
    [EXP_PRAYER, 1],
  ])
  client.open(MODULETYPE.welfare, welfareQiYuan)
  client.receive(PrayersAnswer, { prayers, secondsToFree: SECONDS.hour })
  expect(client.sees('0/2', '0/1', 'Vip2可额外购买2次', 'Vip2可额外购买1次', '01:00:00')).toHaveLength(5)
  client.tapNamed('coinBtn', 'expBtn')
  expect(client.sent(PrayerRequest)).toEqual([])
  client.seconds(10)
  gameData.selfPlayerInfo.setVipLevel(3)
  expect(client.sees('4/6', '2/3', '00:59:50')).toHaveLength(3)
})

it('a double tap pays for one prayer, even if the answer arrives between the taps', () => {
  fillList(gameData.templates.vipTemplateList, [row(VipTemplateInfo, { level: 1, expAmount: 2 })])
  const answer = (count: number) =>
    client.receive(PrayersAnswer, { prayers: new Map([[EXP_PRAYER, count]]), secondsToFree: SECONDS.hour })
  client.open(MODULETYPE.welfare, welfareQiYuan)
  answer(0)
  client.doubleTap(client.named('expBtn'), () => answer(1))
  expect(client.sent(PrayerRequest)).toEqual([{ kind: EXP_PRAYER }])
})

it('repeats a prayer whose answer was lost with the connection', () => {
  const pray = () => {
    client.open(MODULETYPE.welfare, welfareQiYuan)
    client.receive(PrayersAnswer, { prayers: new Map(), secondsToFree: 0 })
    client.tapNamed('coinBtn', 'coinBtn')
    return client.sent(PrayerRequest)
  }
  expect(pray()).toEqual([{ kind: COIN_PRAYER }])
  client.socket.close()
  client.tick()
  app.layerManager.closeAllPanels()
  client.connect()
  client.seconds(1)
  expect(pray()).toEqual([{ kind: COIN_PRAYER }])
})
