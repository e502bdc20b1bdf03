import { beforeEach, describe, expect, it } from 'vitest'
import { equipId, jewellery } from '../../../../content/tables/equipment'
import { places } from '../../../../content/tables/places'
import { openTab } from '../../../../content/tables/triggers'
import { TestClient } from '../../../../test/client'
import { dataOf } from '../../../../test/events'
import { receiveItems } from '../../../../test/receiveItems'
import { app, gameData } from '../../../core/app'
import { MS } from '../../../core/utils/times'
import { BAGTYPE } from '../../../data/bag/BagType'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import {
  BoardAnswer,
  BoardResetRequest,
  BoardThrowRequest,
  ExchangeRequest,
} from '../../../net/welfare/welfareMessages'
import { scrollOffers } from './scrollOffers'

const SCROLLS = 185_101
const END = 26

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 60 })
  gameData.selfPlayerInfo.moneyInfo.yb = 200
})

describe('the board', () => {
  function answer(grid: number, diceNums: number, restNums = 0) {
    const goods = [{ grid: 3, templateId: SCROLLS, count: 10 }]
    client.receive(BoardAnswer, { grid, diceNums, restNums, diceValue: 3, goods })
  }
  function open(...state: Parameters<typeof answer>) {
    answer(...state)
    app.triggerDispatcher.handler(openTab(PANELTABTYPE.miJingPanel))
    client.tick()
  }
  /** The die's picture is loaded first. */
  const until = (isTrue: () => unknown) => {
    const ask = () => {
      client.tick(5)
      return isTrue()
    }
    return expect.poll(ask, { message: `${isTrue}` }).toBeTruthy()
  }
  const press = () => client.tapNamed('okBtn')
  const isBusy = () => client.textsAfter(press, '正在进行中').length > 0
  const cost = () => `${client.textOf('label2')}${client.textOf('goldLabel')}`
  const thrown = () => client.sent(BoardThrowRequest).map(({ type }) => type)

  it('moves the figure to where the die leads and picks up what lies on the way', async () => {
    const said = dataOf(gameData.chatInfo, gameData.eventTypes.chat_recordAdd)
    open(1, 0)
    expect(cost()).toBe('免费：3次')
    press()
    client.seconds(1)
    // Pressing again before the answer does nothing.
    press()
    expect(thrown()).toEqual([0])
    answer(4, 1)
    expect(cost()).toBe('免费：2次')
    expect(isBusy()).toBe(true)
    await until(() => said.some(({ message }) => message === '获得秘境残卷x10'))
    expect(isBusy()).toBe(true)
    client.seconds(2)
    press()
    expect(thrown()).toEqual([0, 0])
  })

  it('asks for confirmation before a paid throw', () => {
    open(9, 3)
    expect(cost()).toBe('消耗：25')
    press()
    expect(thrown()).toEqual([])
    client.tapText('确 认')
    expect(thrown()).toEqual([1])
    answer(9, 4)
    client.seconds(1)
    gameData.selfPlayerInfo.moneyInfo.yb = 24
    press()
    expect(client.sees('确 认')).toEqual([])
    expect(thrown()).toEqual([1])
  })

  it('can be restarted from its end twice a day', async () => {
    open(END - 1, 2)
    press()
    answer(END, 3)
    await until(() => client.sees('恭喜您通关传说秘境').length)
    client.tapText('再来一次')
    expect(client.sent(BoardResetRequest)).toHaveLength(1)
    expect(cost()).toBe('重置：50')
    answer(1, 0, 1)
    expect(cost()).toBe('免费：3次')
    answer(END, 3, 2)
    await until(() => client.sees('恭喜您通关传说秘境').length)
    expect(client.textsAfter(() => client.tapText('再来一次'), '今日重置次数已用完')).toHaveLength(1)
    client.seconds(61)
    expect(client.sees('恭喜您通关传说秘境')).toEqual([])
    expect(client.textsAfter(press, '今日重置次数已用完')).toHaveLength(1)
    expect(client.sent(BoardResetRequest)).toHaveLength(1)
  })

  it.each<[name: string, close: () => void]>([
    ['a tap on the cross', () => client.tapNamed('closeBtn')],
    ['a new day', () => app.eventBus.announce(gameData.eventTypes.global_dayUpdate)],
    ['a lost connection', () => app.resetGameState()],
  ])('closes the board in the middle of a walk after %s; the figure stands at its goal when it reopens', (_, close) => {
    open(1, 0)
    answer(6, 1)
    client.seconds(1)
    close()
    client.seconds(5)
    expect(client.sees('传说秘境')).toEqual([])
    open(6, 1)
    press()
    expect(thrown()).toEqual([0])
  })
})

describe('the exchange', () => {
  const { main, worn } = BAGTYPE
  // The best offers need a role that is some days old.
  beforeEach(() => {
    gameData.selfPlayerInfo.createTime = gameData.serverTime.getServerTime() - 7 * MS.day
  })
  const open = () => {
    app.panelManager.showPanel('MiJingExchangePanel')
    client.tick(5)
  }

  it('sends one request per tap and needs enough scrolls', () => {
    const [first] = scrollOffers()
    const { id = 0, price = 0 } = first ?? {}
    open()
    const [button] = client.nodes.filter(({ name }) => name === 'okBtn')
    const tap = () => button && client.tap(button)
    expect(client.textsAfter(tap, '兑换材料不足')).toHaveLength(1)
    receiveItems(client, { id: 1, templateId: SCROLLS, count: price, bagType: main })
    if (button) client.doubleTap(button, () => gameData.welfareInfo.scrollExchange.answered())
    expect(client.sent(ExchangeRequest)).toEqual([{ id, count: 1 }])
  })

  /** The bracelet has its own stage. */
  it.each([
    ['offers the missing stages of each piece', 9, 13, 6, { bracelet: [5, 6], ring: [5, 6, 7, 8] }],
    ['raises all golden pieces to the best of them', 10, 13, 14, { bracelet: [5, 6, 7, 8], ring: [] }],
    ['raises equal pieces by one stage', 10, 14, 14, { bracelet: [], ring: [] }],
  ])('%s', (_, count, stage, braceletStage, achieved) => {
    const [bracelet = 0, ring = 0] = jewellery
    const others = CATEGORYTYPE.personEquipList.filter((category) => category !== bracelet)
    for (const category of [bracelet, ...others].slice(0, count)) {
      const equipStage = category === bracelet ? braceletStage : stage
      const career = jewellery.includes(category) ? 0 : 1
      client.give(equipId({ category, stage: 1, quality: 2, career }), { bagType: worn, equipStage })
    }
    const stagesOf = (piece: number) =>
      scrollOffers()
        .filter(({ category, isAchieved }) => category === piece && isAchieved)
        .map(({ id }) => gameData.templates.timedActivityTemplateList.getRecord(id)?.condition[1])
    expect({ bracelet: stagesOf(bracelet), ring: stagesOf(ring) }).toEqual(achieved)
  })
})
