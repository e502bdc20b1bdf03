import { afterEach, beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { EXP_PRAYER } from '../../src/data/welfare/WelfareInfo'
import { weekDayOf } from '../daily/days'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const DAY = 24 * 3_600_000
const LEVEL = 10
/** The award for a recharge of 60 ingots, once a day. */
const RECHARGED_TODAY = 65

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.enter(host.port, 'one', '云中鹤')
})
afterEach(() => {
  player.dispose()
  host.close()
})

it('a player signs in, claims gifts and begins the next day with new counters', async () => {
  const { realm } = host
  const today = weekDayOf(realm)
  const [role] = [...realm.players].map((one) => one.role)
  Object.assign(role ?? {}, { level: LEVEL })
  const sender = () => app.welfareMessageSender

  player.act(() => sender().sendWeekSignInfo(today, 0))
  await player.until(() => gameData.welfareInfo.weekSignList.includes(today))
  player.act(() => sender().sendGetLevelAward(LEVEL))
  await player.until(() => gameData.selfPlayerInfo?.unlockedIds.includes(LEVEL))
  player.act(() => app.selfDataMessageSender.sendSevenDayGet(1))
  await player.until(() => gameData.openActivityInfo.sevenDayLoginList[0] === 1)
  player.act(() => sender().sendReqQiYuan(EXP_PRAYER))
  await player.until(() => gameData.welfareInfo.expAmounted === 1)
  await host.ask(`/game/api/pay_order.php?roleId=${role?.roleId}&price=6&count=60`)
  player.act(() => app.selfDataMessageSender.sendGetLeiChongAward(RECHARGED_TODAY))
  await player.until(() => gameData.openActivityInfo.getSelfCountById(RECHARGED_TODAY) === 1)
  expect(player.act(() => gameData.openActivityInfo.getSevenDayIsRedDotNum())).toBe(0)

  host.pass(DAY)
  await player.until(() => gameData.welfareInfo.expAmounted === 0)
  await player.until(() => gameData.openActivityInfo.getSevenDayIsRedDotNum() === 1)
  await player.until(() => !gameData.openActivityInfo.getActivityRecord(RECHARGED_TODAY))
  player.act(() => sender().sendWeekSignInfo(weekDayOf(realm), 0))
  await player.until(() => gameData.welfareInfo.weekSignList.length === 2)
})
