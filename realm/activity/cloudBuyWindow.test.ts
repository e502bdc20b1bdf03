import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { SECONDS } from '../../src/core/utils/times'
import { secondsOfDay } from '../daily/days'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const PRICE = 30
/** The limit of the first draw, before the afternoon. */
const LIMIT = 5

let host: TestRealm
let player: WholeClient
let role: Role
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true, day: 2 })
  player = await WholeClient.inGame(host)
  role = host.newestRole
})

async function answered(client = player) {
  await client.answered()
  // A neighbour may have sent an invitation meanwhile.
  client.act(() => app.panelManager.hidePanel('War2v2AgreePanel'))
}
/** Moves both clocks to an hour of today or, if that has passed, of tomorrow. */
async function moveTo(hour: number, client = player) {
  await client.skip((hour * SECONDS.hour - secondsOfDay(host.realm) + SECONDS.day) % SECONDS.day)
  await answered(client)
}
const open = (client = player) => client.act(() => void app.panelManager.showPanel('OpenCloudBuyPanel'))
const shares = () => player.textOf('selfNumLabel')
/** Taps as fast as a finger can, before any answer arrives. */
const tapBuy = (times = 1) => player.tapNamed(...Array(times).fill('buyBtn'))
/** Turns off the question before a purchase. */
const silence = () => player.act(() => app.alertRemindKeys.saveRemindTime(app.alertRemindKeys.CLOUDBUY))

it('asks before buying a share, and charges for it once', async () => {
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

it('limits the shares of a player: more in the afternoon, none in the evening', async () => {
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

it('tells players who cannot pay, even if they spent their ingots while the question was open', async () => {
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

it("shows the next day's prizes at midnight", async () => {
  await moveTo(23.99)
  open()
  await answered()
  expect(player.reads('活动已结束')).toBe(true)
  await moveTo(0.01)
  expect(player.reads('活动已结束')).toBe(false)
  expect(player.textsAfter(() => player.tapNamed('bigAwardCell'), '七日宝箱')).toHaveLength(1)
})

it('shows other players who has bought a share and who has won', async () => {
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

it('closes the window when the connection is lost, and charges for the share once', async () => {
  silence()
  await moveTo(10)
  const money = role.money.yb
  open()
  await answered()
  tapBuy(2)
  await player.settled()
  player.act((client) => {
    app.resetGameState()
    client.tick(5)
  })
  expect(player.reads('云 购')).toBe(false)
  expect(money - role.money.yb).toBe(PRICE)
})
