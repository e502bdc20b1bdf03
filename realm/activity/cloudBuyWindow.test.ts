import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { SECONDS } from '../../src/core/utils/times'
import { secondsOfDay } from '../daily/days'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const PRICE = 30
/** Of the first draw, before the afternoon. */
const LIMIT = 5

let host: TestRealm
let player: WholeClient
let role: Role
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true, day: 2 })
  player = await WholeClient.inGame(host)
  role = host.newestRole
})

async function answered(who = player) {
  await who.answered()
  // Somebody may have thought of them meanwhile.
  who.act(() => app.panelManager.hidePanel('War2v2AgreePanel'))
}
/** Moves both clocks to an hour of today or, once that has passed, of tomorrow. */
async function moveTo(hour: number, who = player) {
  await who.skip((hour * SECONDS.hour - secondsOfDay(host.realm) + SECONDS.day) % SECONDS.day)
  await answered(who)
}
const open = (who = player) => who.act(() => void app.panelManager.showPanel('OpenCloudBuyPanel'))
const shares = () => player.textOf('selfNumLabel')
/** As fast as a finger can, before any answer. */
const tapBuy = (times = 1) => player.tapNamed(...Array(times).fill('buyBtn'))
/** From now on, a tap buys without a question. */
const silence = () => player.act(() => app.alertRemindKeys.saveRemindTime(app.alertRemindKeys.CLOUDBUY))

it('a share is paid once, and its price is told before', async () => {
  await moveTo(10)
  const money = role.money.yb
  open()
  await answered()
  tapBuy()
  expect(player.reads(`确认花费${PRICE}元宝购买一份云购吗？`)).toBe(true)
  expect(role.money.yb).toBe(money)
  player.tapNamed('btn1')
  await answered()
  silence()
  tapBuy(3)
  await answered()
  expect([money - role.money.yb, shares()]).toEqual([2 * PRICE, '2份'])
})

it('a player can buy so many in the morning, more in the afternoon, and none in the evening', async () => {
  silence()
  await moveTo(10)
  const money = role.money.yb
  open()
  await answered()
  const buy = async (times: number) => {
    for (let time = 0; time < times; time++) {
      tapBuy()
      await answered()
    }
    return (money - role.money.yb) / PRICE
  }
  const limit = LIMIT + role.vipLevel
  expect(await buy(limit + 1)).toBe(limit)
  expect(player.reads('个人购买次数上限，提升VIP等级可增加次数')).toBe(true)
  await moveTo(15)
  expect(await buy(1)).toBe(limit + 1)
  await moveTo(21)
  expect([await buy(1), player.reads('活动已结束')]).toEqual([limit + 1, true])
})

it('who has too little reads it, also when it was spent while the question stood', async () => {
  await moveTo(10)
  open()
  await answered()
  tapBuy()
  player.act((client) => {
    gameData.selfPlayerInfo.moneyInfo.yb = PRICE - 1
    client.tapNamed('btn1')
    client.tick(30)
  })
  expect(player.reads('元宝不足')).toBe(true)
  expect(shares()).toBe('0份')
})

it('midnight brings the prizes of the next day', async () => {
  await moveTo(23.99)
  open()
  await answered()
  expect(player.reads('活动已结束')).toBe(true)
  await moveTo(0.01)
  expect(player.reads('活动已结束')).toBe(false)
  expect(player.act(() => gameData.openActivityInfo.openCloudBuyInfo.day)).toBe(3)
})

it('others read who has bought a share, and who has won', async () => {
  await moveTo(10)
  const other = await WholeClient.inGame(host, '柳三更')
  silence()
  open()
  await answered()
  tapBuy()
  await answered()
  open(other)
  await other.until(() => other.reads('云中鹤参加了云购'))
  await moveTo(21, other)
  other.tapNamed('awardLogBtn')
  await other.until(() => other.reads('月'))
})

it('a connection that is lost in the middle ends the window, and the share is paid once', async () => {
  silence()
  await moveTo(10)
  const money = role.money.yb
  open()
  await answered()
  tapBuy(2)
  await player.heard()
  player.act((client) => {
    app.resetGameState()
    client.tick(5)
  })
  expect(player.reads('云 购')).toBe(false)
  expect(money - role.money.yb).toBe(PRICE)
})
