import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { EquipWearRequest, ItemUseRequest } from '../../net/bag/bagMessages'
import { BAGTYPE } from '../bag/BagType'
import type { SelfPlayerInfo } from '../player/SelfPlayerInfo'
import { EquipTemplateInfo } from '../tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { fill, fillList, row } from '../tables/templateFile'
import { TriggerInfo } from '../triggers/TriggerInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { EVENTTYPE } from '../types/EventType'

const { CLUBITEM, LONGWENBOX, GOODSBOX, COLLECT_WORD, EXP_DRUG, GUAJICARD, SHEMIANLING, WUQI } = CATEGORYTYPE
const RENAME_CARD = 180002
const [GIFT, CLUB_GIFT, PATTERN_BOX, BOX, DAILY, WORD, PILL, PARDON, SCROLL] = [1, 2, 3, 4, 5, 6, 7, 8, 9]
const [HOUR, TWO_HOURS] = [11, 12]
const [SWORD, TWIN, BETTER_SWORD] = [21, 22, 23]
const BUFF = 900

const item = (templateId: number, category: number, values: Partial<ItemTemplateInfo> = {}) =>
  row(ItemTemplateInfo, { templateId, category, ...values })
const sword = (templateId: number, grade: number) =>
  row(EquipTemplateInfo, { templateId, category: WUQI, effectParams: [grade, 0, 0, 0, 0, 0, 0, 0] })
const params = (first: number) => [first, 0, 0, 0, 0, 0, 0, 0]
const scroll = [new TriggerInfo({ type: 3, text: 'first' }), new TriggerInfo({ type: 3, text: 'second' })]

let client: TestClient
let player: SelfPlayerInfo
let question: { text: string; okHandler: () => void } | undefined

beforeEach(async () => {
  client = await TestClient.inGame()
  question = undefined
  const show = (_type: number, text: string, { okHandler }: { okHandler: () => void }) => {
    question = { text, okHandler }
  }
  Object.assign(gameData, { getAlert: () => ({ show }) })
  player = Object.assign(gameData.selfPlayerInfo, { level: 50, careerLevel: 0, warehouseCapacity: 10 })
  gameData.selfPkValue = 1
  fillList(gameData.templates.itemTemplateList, [
    item(GIFT, 1400, { batchUse: true }),
    item(CLUB_GIFT, CLUBITEM, { triggersUse: scroll }),
    item(RENAME_CARD, 1400),
    item(PATTERN_BOX, LONGWENBOX, { effectParams: params(201) }),
    item(BOX, GOODSBOX, { effectParams: params(10) }),
    item(DAILY, 1400, { dayLimitUse: [4, 3] }),
    item(WORD, COLLECT_WORD),
    item(PILL, EXP_DRUG, { effectParams: params(BUFF) }),
    item(PARDON, SHEMIANLING),
    item(SCROLL, 1400, { triggersUse: scroll }),
    item(HOUR, GUAJICARD, { effectParams: params(60) }),
    item(TWO_HOURS, GUAJICARD, { effectParams: params(120) }),
    sword(SWORD, 5),
    sword(TWIN, 5),
    sword(BETTER_SWORD, 6),
  ])
})

/** Returns the items that were used, and the question or message that the player sees. */
function outcome() {
  client.tick()
  const used = client.sent(ItemUseRequest).map(({ itemId, count }) => [itemId - 1000, count])
  return [used, question?.text ?? client.texts.join()]
}
function confirm() {
  question?.okHandler()
  question = undefined
}

describe('using an item', () => {
  it.each<[string, number, string, () => void]>([
    ['a guild', CLUB_GIFT, '加入帮派才能使用!', () => Object.assign(player, { clubId: 7 })],
    [
      'the leadership of the guild',
      RENAME_CARD,
      '只有帮派的帮主才能改名!',
      () => [Object.assign(player, { clubId: 7 }), Object.assign(gameData.clubInfo, { selfJob: 4 })],
    ],
    [
      'room for patterns',
      PATTERN_BOX,
      '龙纹背包空间不足，请先清理!',
      () => vi.spyOn(gameData.furnaceInfo, 'isLongWenFull').mockReturnValue(false),
    ],
    ['room in the bag', BOX, '人物背包空间不足，请先清理!', () => Object.assign(player, { warehouseCapacity: 11 })],
    ['a use left for today', DAILY, '今日使用次数已满!', () => gameData.bagInfo.dayLimtList.set(4, 2)],
    [
      'a server in its first days',
      WORD,
      '活动已结束!',
      () => vi.spyOn(gameData.serverTime, 'getOpenServerDay').mockReturnValue(8),
    ],
    ['a kill to be pardoned', PARDON, '当前PK值为0，不能使用！', () => Object.assign(gameData, { selfPkValue: 1 })],
  ])('requires %s', (_, templateId, refusal, mend) => {
    const held = client.give(templateId)
    gameData.bagInfo.dayLimtList.set(4, 3)
    gameData.selfPkValue = 0
    vi.spyOn(gameData.serverTime, 'getOpenServerDay').mockReturnValue(9)
    app.itemUseTester.tryUseItem(held)
    expect(outcome()).toEqual([[], refusal])
    mend()
    app.itemUseTester.tryUseItem(held)
    expect(outcome()[0]).toEqual(templateId === CLUB_GIFT ? [] : [[templateId, 1]])
    vi.restoreAllMocks()
  })

  it('runs only its first trigger', () => {
    const done: string[] = []
    app.triggerDispatcher.registerHandler(3, ({ text }) => done.push(text))
    app.itemUseTester.tryUseItem(client.give(SCROLL))
    expect([done, outcome()]).toEqual([['first'], [[], '']])
  })

  it('asks how many items of a stack to use', () => {
    const asked = vi.fn()
    app.eventBus.addEventListener(EVENTTYPE.common_itemDragPanel, ({ data }) => asked(data), asked)
    const stack = client.give(GIFT, { count: 5 })
    app.itemUseTester.tryUseItem(stack)
    expect([asked.mock.calls, outcome()]).toEqual([[[[stack, 1]]], [[], '']])
    stack.count = 1
    app.itemUseTester.tryUseItem(stack)
    expect(outcome()).toEqual([[[GIFT, 1]], ''])
  })

  it('asks first if another buff would end', () => {
    const pill = client.give(PILL)
    fill(
      gameData.templates.buffTemplateList,
      [BUFF, BUFF + 1].map((templateId) => ({ templateId, type: 3, icon: '1' })),
    )
    gameData.buffInfo.init([{ id: BUFF, endTime: 1, level: 1 }])
    app.itemUseTester.tryUseItem(pill)
    expect(outcome()).toEqual([[[PILL, 1]], ''])
    gameData.buffInfo.init([{ id: BUFF + 1, endTime: 1, level: 1 }])
    app.itemUseTester.tryUseItem(pill)
    expect(outcome()).toEqual([[[PILL, 1]], '使用后将覆盖原有的经验提升buff，是否继续？'])
    confirm()
    expect(outcome()).toEqual([
      [
        [PILL, 1],
        [PILL, 1],
      ],
      '',
    ])
  })
})

describe('wearing equipment', () => {
  it.each([
    ['happens at once', SWORD, 0, BETTER_SWORD, ''],
    ['happens at once if the grade stays the same', SWORD, 2, TWIN, ''],
    [
      'asks first if a suit would be lost',
      SWORD,
      2,
      BETTER_SWORD,
      '装备替换后，失去套装属性，\n   套装材料全部返回背包',
    ],
  ])('%s', (_, wornId, suitLv, newId, text) => {
    client.give(wornId, { bagType: BAGTYPE.worn }).suitLv = suitLv
    app.itemUseTester.tryEquipItem(client.give(newId))
    expect([client.sent(EquipWearRequest).length, question?.text ?? '']).toEqual([text ? 0 : 1, text])
    confirm()
    expect(client.sent(EquipWearRequest)).toMatchObject([{ bagType: BAGTYPE.main, itemId: 1000 + newId }])
  })
})

describe('cards for offline time', () => {
  /** Chooses all cards of the stack. */
  const takeAll = ({ data: [card, , choose] }: EventOf<'common_itemDragPanel'>) =>
    choose?.(card.id, card.bagType, card.count, card)
  const tooMuch = '使用该道具后你的离线挂机总时间将溢出，是否继续？'
  it.each([
    ['are used at once if they fit exactly', 1080, HOUR, 5, 2, ''],
    ['ask first if the last one would be partly wasted', 1000, HOUR, 5, 4, tooMuch],
    ['ask first if a single one would be partly wasted', 1100, TWO_HOURS, 1, 1, tooMuch],
    ['are refused when the time is full', 1200, HOUR, 5, 0, '离线挂机时间已满'],
  ])('%s', (_, minutes, card, held, needed, text) => {
    app.eventBus.addEventListener(EVENTTYPE.common_itemDragPanel, takeAll, {})
    gameData.dailyActivityInfo.offlineMinutes = minutes
    client.give(card, { count: held })
    app.itemUseTester.addOfflineTime()
    expect(outcome()).toEqual([text ? [] : [[card, needed]], text])
    confirm()
    expect(outcome()[0]).toEqual(needed ? [[card, needed]] : [])
  })

  it('are offered in the shop if the player has none', () => {
    const openModule = vi.spyOn(app.moduleManager, 'openModule')
    app.itemUseTester.addOfflineTime()
    expect(openModule.mock.calls).toEqual([[4, [504]]])
  })
})
