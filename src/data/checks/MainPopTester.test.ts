import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf, listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { ItemUseRequest } from '../../net/bag/bagMessages'
import { SystemOpenRequest } from '../../net/upgrade/upgradeMessages'
import { BasePanel } from '../../ui/panels/BasePanel'
import { BAGTYPE } from '../bag/BagType'
import type { SelfPlayerInfo } from '../player/SelfPlayerInfo'
import { EquipTemplateInfo } from '../tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { SkillTemplateInfo } from '../tables/SkillTemplateInfo'
import { fill, fillList, row } from '../tables/templateFile'
import { CATEGORYTYPE } from '../types/CategoryType'
import { EVENTTYPE, type EventId } from '../types/EventType'
import { POPUPTYPE } from '../types/PopUpType'
import type { MainPopTester } from './MainPopTester'

const { SHEJIAO_MAIL, SHEJIAO_FRIEND, OPEN_CHONGBANG, OPEN_CB_DENGJI, OPEN_CB_LIANSAI, OPEN_CB_ZUOQI } = POPUPTYPE
const PILL = 140147
const [CARD, SWORD, BETTER_SWORD, GIFT, URGENT, TITLE, POTION] = [11, 21, 22, 23, 24, 25, 26]
const BUFF = 5
const [LEVEL_RACE, MOUNT_RACE, PARTNER_RACE] = [48, 50, 49]
const READY = 3

let client: TestClient
let player: SelfPlayerInfo
let hub: MainPopTester
let questions: { okHandler: () => void }[]

beforeEach(async () => {
  client = await TestClient.inGame()
  questions = []
  const show = (_: number, __: string, options: { okHandler: () => void }) => questions.push(options)
  Object.assign(gameData, { getAlert: () => ({ show }) })
  player = Object.assign(gameData.selfPlayerInfo, { level: 9, careerLevel: 0 })
  const params = (first: number, seventh = 0) => [first, 0, 0, 0, 0, 0, seventh, 0]
  const item = (templateId: number, category: number, effectParams = params(0)) =>
    row(ItemTemplateInfo, { templateId, category, effectParams })
  fillList(gameData.templates.itemTemplateList, [
    item(PILL, 1421),
    item(CARD, CATEGORYTYPE.GUAJICARD),
    item(GIFT, 1400),
    item(POTION, CATEGORYTYPE.EXP_DRUG, params(BUFF + 1)),
    item(URGENT, 1400, params(0, 100)),
    item(TITLE, CATEGORYTYPE.TITLE),
    ...[SWORD, BETTER_SWORD].map((templateId) => row(EquipTemplateInfo, { templateId, category: CATEGORYTYPE.WUQI })),
  ])
  app.createMainPopTester()
  if (!app.mainPopTester) throw new Error('There is no hub')
  hub = app.mainPopTester
})
afterEach(() => vi.restoreAllMocks())

/** Records these events of the event bus from now on. */
function record(...types: EventId[]) {
  const announced: unknown[] = []
  listen(announced, app.eventBus, ...types)
  return announced
}

describe('counts', () => {
  it('are summed, announced one by one, and cleared before the next role enters', () => {
    const announced = record(EVENTTYPE.pop_update)
    hub.setPopCount(SHEJIAO_MAIL, 2)
    hub.setPopCount(SHEJIAO_FRIEND, 3)
    const kinds = [SHEJIAO_MAIL, SHEJIAO_FRIEND, POPUPTYPE.PAY]
    expect([hub.getPopCount(kinds), hub.getPopCount([]), announced.length]).toEqual([5, 0, 2])
    app.eventBus.announce(EVENTTYPE.global_roleListShow)
    expect([hub.getPopCount(kinds), announced.length]).toEqual([0, 2])
    app.createMainPopTester()
    expect(app.mainPopTester).toBe(hub)
  })

  it('are updated a second after the first change of the bag, and a second after the last change of the money', () => {
    client.seconds(7)
    const announced = dataOf(app.eventBus, EVENTTYPE.pop_update)
    const change = () => {
      gameData.bagInfo.announce(EVENTTYPE.common_bagItemsChange)
      player.moneyInfo.announce(EVENTTYPE.playerInfo_moneyUpdate)
    }
    const counted = () =>
      [POPUPTYPE.ROLE_TITLE, POPUPTYPE.FIRST_PAY].map((kind) => announced.filter((data) => data === kind).length)
    change()
    client.tick(10)
    change()
    client.tick(51)
    expect(counted()).toEqual([1, 0])
    client.tick(10)
    expect(counted()).toEqual([1, 1])
    change()
    app.eventBus.announce(EVENTTYPE.global_roleListShow)
    client.seconds(10)
    expect(counted()).toEqual([1, 1])
  })

  it.each([
    ['day 3', 3, [1, 0, 0, 1]],
    ['day 8', 8, [1, 1, 0, 2]],
    ['day 9', 9, [0, 0, 0, 0]],
  ])('include the claimable awards of ranking races on %s', (_, day, expected) => {
    vi.spyOn(gameData.serverTime, 'getOpenServerDay').mockReturnValue(day)
    const awards = { [LEVEL_RACE]: READY, [MOUNT_RACE]: READY, [PARTNER_RACE]: 1, 99: READY }
    vi.spyOn(gameData.openActivityInfo, 'checkOpenActivityAwardInfo').mockReturnValue(awards)
    gameData.openActivityInfo.announce(EVENTTYPE.openInfo_recordsUpdate)
    client.tick()
    const kinds = [OPEN_CB_DENGJI, OPEN_CB_LIANSAI, OPEN_CB_ZUOQI, OPEN_CHONGBANG]
    expect(kinds.map((kind) => hub.popCoutDic.get(kind))).toEqual(expected)
  })
})

describe('during the game', () => {
  it('checks activities after one second and everything else after five', () => {
    const announced = dataOf(app.eventBus, EVENTTYPE.pop_update)
    const refresh = vi.spyOn(gameData.openActivityInfo, 'refreshOpenActivityState')
    client.seconds(0.5)
    player.notifySelfInfoUpdate()
    client.tick(59)
    expect(refresh).not.toHaveBeenCalled()
    client.tick()
    expect(refresh).toHaveBeenCalledTimes(1)
    client.seconds(4)
    expect(client.sent(SystemOpenRequest).map(({ type }) => type)).toEqual([1])
    client.tick()
    expect(announced).toContain(POPUPTYPE.ROLE_TITLE)
  })

  it('sends no requests between losing the connection and entering again', () => {
    client.seconds(2)
    app.eventBus.announce(EVENTTYPE.global_socketClosed)
    client.seconds(10)
    expect(client.sent(SystemOpenRequest)).toEqual([])
    player.notifySelfInfoUpdate()
    client.seconds(5)
    expect(client.sent(SystemOpenRequest)).toHaveLength(1)
  })

  it('announces a new skill at certain levels', () => {
    const [, second = 0] = gameData.templates.skillTemplateList.getSkillListByCareer(1)
    fillList(gameData.templates.skillTemplateList, [row(SkillTemplateInfo, { templateId: second, name: '横扫' })])
    const announced = dataOf(app.eventBus, EVENTTYPE.welfare_popupNotice)
    for (const level of [11, 12, 13]) player.setLevel(level)
    expect(announced).toEqual([[3, 1002, expect.any(String), '横扫']])
  })

  it.each([
    [24, [[EVENTTYPE.show_activityAlertPanel, 1], EVENTTYPE.show_LuckyRecharge_View]],
    [25, []],
    [40, [EVENTTYPE.show_LuckyRechargePanel]],
  ])('shows the offers of level %i', (level, expected) => {
    const { show_LuckyRecharge_View, show_activityAlertPanel, show_LuckyRechargePanel } = EVENTTYPE
    fill(gameData.templates.openActivityTemplateList, [{ id: 1, kind: 101, endDay: 65000, endTime: 2 ** 31 - 1 }])
    gameData.templates.openActivityTemplateList.rebuildList()
    const announced = record(show_LuckyRecharge_View, show_activityAlertPanel, show_LuckyRechargePanel)
    player.setLevel(level)
    expect(announced).toEqual(expected)
  })

  it('offers the level pill once, when no window is open', () => {
    player.level = 59
    client.give(PILL)
    const window = new BasePanel()
    window.show()
    client.seconds(31)
    expect(questions).toEqual([])
    window.dispose()
    client.seconds(70)
    expect(questions).toHaveLength(1)
    questions[0]?.okHandler()
    expect(client.sent(ItemUseRequest)).toMatchObject([{ itemId: 1000 + PILL, bagType: BAGTYPE.main, count: 1 }])
  })

  it('frees space in the bag during auto-fight', () => {
    const clean = vi.spyOn(gameData.bagInfo, 'afkSellRongLianItem')
    client.seconds(10)
    app.eventBus.announce(EVENTTYPE.playerInfo_autoFightUpdate, true)
    client.seconds(20)
    app.eventBus.announce(EVENTTYPE.playerInfo_autoFightUpdate, false)
    client.seconds(10)
    expect(clean).toHaveBeenCalledTimes(2)
  })

  it('resumes auto-fight more than four seconds after the player has taken over', () => {
    const announced = record(EVENTTYPE.sceneInfo_afkSwitch)
    client.seconds(10.5)
    player.setCancelAFKByHand(true)
    client.seconds(3.6)
    expect([announced, player.getCancelAFKByHand()]).toEqual([[], true])
    client.seconds(1)
    expect([announced, player.getCancelAFKByHand()]).toEqual([[[EVENTTYPE.sceneInfo_afkSwitch, true]], false])
  })
})

describe('offers to use an item', () => {
  let offers: number[]
  beforeEach(() => {
    offers = []
    /** Declines each offer. */
    const answer = ({ data }: EventOf<'show_betterEquipPanel'>) => {
      offers.push(data.id)
      hub.quickUseDrop(data)
    }
    app.eventBus.addEventListener(EVENTTYPE.show_betterEquipPanel, answer, offers)
  })

  it('appear one after the other, but urgent ones at once', () => {
    hub.quickUseIsShow(true)
    for (const id of [GIFT, SWORD, GIFT, TITLE, BETTER_SWORD, URGENT]) hub.quickUseAdd(client.give(id))
    expect(offers).toEqual([URGENT])
    for (let i = 0; i < 9; i++) hub.quickUseIsShow(false)
    expect(offers).toEqual([URGENT, TITLE, BETTER_SWORD, SWORD, GIFT])
  })

  it('skip items that are gone and equipment that is no better than the worn piece', () => {
    client.give(SWORD, { bagType: BAGTYPE.worn })
    hub.quickUseIsShow(true)
    const gift = client.give(GIFT)
    for (const item of [gift, client.give(BETTER_SWORD)]) hub.quickUseAdd(item)
    gameData.bagInfo.removeItem(gift.id)
    hub.quickUseIsShow(false)
    expect(offers).toEqual([])
  })

  it('include a potion only after the effect of the previous one has ended', () => {
    fill(gameData.templates.buffTemplateList, [{ templateId: BUFF, type: 3, icon: '1' }])
    gameData.buffInfo.init([{ id: BUFF, endTime: 1, level: 1 }])
    hub.quickUseAdd(client.give(POTION))
    expect(offers).toEqual([])
    gameData.buffInfo.init([])
    expect(offers).toEqual([POTION])
  })

  it.each([
    ['one from the bag', 179, true, [CARD]],
    ['one to buy', 179, false, [CARD]],
    ['none while enough time is left', 180, true, []],
  ])('include a card for offline time: %s', (_, minutes, isHeld, expected) => {
    if (isHeld) client.give(CARD)
    gameData.dailyActivityInfo.updateOfflineTime(minutes)
    expect(offers).toEqual(expected)
  })
})
