import { beforeEach, describe, expect, it, test } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { dataOf } from '../../../../test/events'
import { app, gameData } from '../../../core/app'
import { SECONDS } from '../../../core/utils/times'
import { EVENTTYPE } from '../../../data/types/EventType'
import { TASKTYPE } from '../../../data/types/TaskType'
import { EscortAcceptRequest, EscortCountsAnswer, EscortResultAnswer } from '../../../net/world/worldMessages'

const TOKEN = 182101
const NOON = 12 * SECONDS.hour
const DOUBLE_END = 16.5 * SECONDS.hour
const [cheapest, dearest] = [0, 3]
const DEAREST_PRICE = 3

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
  hasDone(0)
})

const hasDone = (completeNums: number) => client.receive(EscortCountsAnswer, { firstNum: 0, completeNums })
/** Opens the window at this second of the server's day. */
function open(secondOfDay: number) {
  const { serverTime } = gameData
  serverTime.setServerTime(serverTime.getServerTimeSec() - serverTime.getSecondsOfDay() + secondOfDay)
  app.eventBus.announce(EVENTTYPE.show_huSongPanel)
  client.tick()
}
const choose = (place: number) => client.tapNamed(`itemPos${place}`)
const start = () => client.tapNamed('startBtn')
/** The escorts that were requested, and whether the window is still open. */
const accepted = () => [
  client.sent(EscortAcceptRequest).map(({ taskId }) => TASKTYPE.HUSONGTASKS.indexOf(taskId)),
  app.panelManager.getPanelByType('HuSongPanel') ? 'open' : 'closed',
]

test('preselects the most expensive escort and shows each price and reward', () => {
  open(NOON)
  const offer = () => ['chooseNameLabel', 'costNameLabel', 'copperLabel'].map((name) => client.textOf(name))
  expect(offer()).toEqual(['倾城佳人', '护送令*3', '8万铜币'])
  choose(cheapest)
  expect(offer()).toEqual(['小家碧玉', '免费', '2万铜币'])
})

describe('starting an escort', () => {
  it.each([
    ['below the level', () => Object.assign(gameData.selfPlayerInfo, { level: 12 }), '13级才可进行护送'],
    ['after three escorts', () => hasDone(3), '今天的护送次数已用完'],
  ])('is refused %s', (_, become, refusal) => {
    open(NOON)
    become()
    expect(client.textsAfter(start, refusal)).toEqual([refusal])
    expect(accepted()).toEqual([[], 'open'])
  })

  it('asks for confirmation outside the double hours, judged by when the window opened', () => {
    const question = '现在不是双倍时间（16:00-16:30,21:30-22:00）是否确认继续？'
    open(DOUBLE_END)
    choose(cheapest)
    client.seconds(1.5)
    start()
    expect(accepted()).toEqual([[cheapest], 'closed'])
    open(DOUBLE_END + 1)
    choose(cheapest)
    start()
    expect([client.sees(question), ...accepted()]).toEqual([[question], [cheapest], 'open'])
    client.tapText('确 认')
    expect(accepted()).toEqual([[cheapest, cheapest], 'closed'])
  })

  it.each([
    ['bound ingots', 'bindYb', [[dearest], 'closed']],
    ['ingots', 'yb', [[dearest], 'closed']],
    ['too few of both', undefined, [[], 'closed']],
  ])('offers to buy missing tokens to a player with %s', (_, rich, expected) => {
    client.give(TOKEN)
    const { price = 0 } = gameData.templates.shopTemplateList.getShopTab4Item(TOKEN) ?? {}
    const total = price * (DEAREST_PRICE - 1)
    const purse = { yb: total - 1, bindYb: total - 1, ...(rich && { [rich]: total }) }
    Object.assign(gameData.selfPlayerInfo.moneyInfo, purse)
    open(NOON)
    start()
    const question = `护送道具不足，是否花费${total}元宝（优先绑元）快捷购买？`
    expect(client.sees(question)).toEqual([question])
    client.tapText('确 认')
    expect(accepted()).toEqual(expected)
  })
})

describe('the result', () => {
  const arrive = (isDouble: boolean, completeNums: number) => {
    hasDone(completeNums)
    client.receive(EscortResultAnswer, { isDouble, copper: 2000, exp: 100_000 })
  }
  const isOpen = () => app.panelManager.getPanelByType('HuSongResultPanel') !== undefined

  it('shows half of a double reward, marked as double', () => {
    arrive(true, 1)
    expect([client.textOf('coinCountLabel'), client.textOf('expCountLabel')]).toEqual(['1000', '5万'])
    expect(client.named('Image_Double_1').x).toBe(client.named('Image_Double_0').x)
    expect(client.sees('2次机会')).toEqual(['2次机会'])
  })

  it.each([
    ['walks', 0, EVENTTYPE.trigger_walkToNpc],
    ['flies', 1, EVENTTYPE.trigger_flyToNpc],
  ])('%s back to the NPC at VIP level %i', (_, vipLevel, event) => {
    gameData.selfPlayerInfo.vipLevel = vipLevel
    const ways = dataOf(app.eventBus, event)
    arrive(false, 1)
    client.tapNamed('sureBtn')
    expect([ways.length, isOpen()]).toEqual([1, false])
  })
  it('only closes after the last escort', () => {
    const ways = dataOf(app.eventBus, EVENTTYPE.trigger_walkToNpc)
    arrive(false, 3)
    client.tapNamed('sureBtn')
    expect([ways, isOpen()]).toEqual([[], false])
  })
})
