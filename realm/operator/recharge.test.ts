import { beforeEach, expect, it, vi } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { MoneyAnswer } from '../../src/net/player/playerMessages'
import { PageResult, type PayOrder } from '../../src/platform/Shell'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.inGame(host)
  player.act(() => {
    vi.spyOn(gameData.gameConfig, 'isNoSdkOrTestSdk').mockReturnValue(false)
    vi.spyOn(gameData.loginInfo, 'getSelectedServer').mockReturnValue({ payOpen: true } as never)
  })
  player.open(MODULETYPE.vip, PANELTABTYPE.pay)
})

/** Orders like the operator's page and returns its result. */
async function order(text: string, isConfirmed = true) {
  const asked: PayOrder[] = []
  player.act(({ platform }) => {
    vi.spyOn(platform.shell, 'showPayPage').mockImplementation((order) => void asked.push(order))
  })
  player.tapText(text)
  const [{ roleId, price, count, order }] = asked as [PayOrder]
  if (!isConfirmed) return PageResult.cancelled
  const path = `/game/api/pay_order.php?roleId=${roleId}&price=${price}&count=${count}&order=${order}`
  // Sends the order twice, as if the first answer were lost.
  await host.ask(path)
  const answer = await host.ask(path)
  return answer === 404 ? PageResult.failed : PageResult.done
}
const ingots = () => player.act(() => gameData.selfPlayerInfo.moneyInfo.yb ?? 0)

it('paid ingots arrive, and the first purchase is doubled', async () => {
  const before = ingots()
  expect(await order('6元', false)).toBe(PageResult.cancelled)
  expect(await order('6元')).toBe(PageResult.done)
  await player.until(() => ingots() === before + 120)
  // The smallest payment is enough for the rewards for several days of recharges.
  await player.until(() => gameData.selfPlayerInfo.lcDay === 1)
  // The reward for the first recharge opens by itself.
  await player.untilSees('首次充值任意金额即可领取')
  player.tapNamed('okBtn')
  await player.until(() => gameData.openActivityInfo.isGotFirstChargeAward())
  expect(await order('6元')).toBe(PageResult.done)
  await player.until(() => ingots() === before + 180)
  for (const _ of [1, 2]) expect(await order('28元')).toBe(PageResult.done)
  await player.until(() => gameData.welfareInfo.bindYuanBaoGiftIsCan)
  player.tapText('绑元礼包')
  await player.untilSees('剩余59天')
  expect(player.act(() => gameData.selfPlayerInfo.moneyInfo.getTodayCharge())).toBe(120)
  const back = await host.enterAgain(host.newestRole)
  // The client calculates today's recharges from these two.
  const { totalRecharge, rechargeByDay } = await back.latest(MoneyAnswer)
  expect(totalRecharge - (rechargeByDay[0]?.total ?? 0)).toBe(120)
})

it('a payment fails while the connection is lost', async () => {
  const before = ingots()
  player.act(() => app.messageManager.close())
  await expect.poll(() => host.realm.playersInGame.length).toBe(0)
  expect(await order('6元')).toBe(PageResult.failed)
  expect(ingots()).toBe(before)
})
