import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS } from '../../src/core/utils/times'
import type { CopyNewExitRewardInfo } from '../../src/data/copy/CopyNewExitRewardInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { EVENTTYPE } from '../../src/data/types/EventType'
import { EXP_PRAYER } from '../../src/data/welfare/WelfareInfo'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { winDungeon } from '../testing/slay'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { weekDayOf } from './days'

const LEVEL = 10
/** The award for a recharge of 60 ingots, once a day, and the same for higher levels. */
const [RECHARGED_TODAY, RECHARGED_TODAY_HIGHER] = [65, 67]
const { COPY_EXP } = COPYTYPE

let host: TestRealm
let client: WholeClient
let player: Player
beforeEach(async () => {
  host = await TestRealm.open()
  client = await WholeClient.inGame(host)
  player = [...host.realm.players][0] as Player
})

it('a player wins a dungeon, signs in, claims gifts and begins the next day with new counters', async () => {
  const { realm } = host
  const today = weekDayOf(realm)
  gainExp(player, 10 ** 7)
  await client.until(() => gameData.selfPlayerInfo.level > LEVEL)

  const results: CopyNewExitRewardInfo[] = []
  client.act(() => {
    app.eventBus.addEventListener(EVENTTYPE.copy_showCompletePanel, ({ data }) => results.push(data), results)
    app.copyTester.enterCopy(COPY_EXP, { show: true })
  })
  await client.until(() => gameData.copyInfo.copyId === COPY_EXP)
  winDungeon(host, player.role)
  client.act(() => app.copyTester.exitCopy())
  await client.until(() => gameData.copyInfo.copyId === 0)
  expect(results).toMatchObject([{ copyId: COPY_EXP }])
  const [award] = results[0]?.itemList ?? []
  await client.until(
    () => gameData.bagInfo.getItemCountByTempId(award?.template.templateId ?? 0) >= (award?.count ?? 1),
  )
  const counted = () => [
    gameData.vipInfo.getCopyInfo(COPY_EXP).enterCount,
    gameData.welfareInfo.expAmounted,
    gameData.openActivityInfo.getActivityRecord(RECHARGED_TODAY)?.count ?? 0,
    gameData.openActivityInfo.getActivityRecord(RECHARGED_TODAY_HIGHER)?.count ?? 0,
  ]

  const sender = () => app.welfareMessageSender
  client.act(() => sender().sendWeekSignInfo(today, 0))
  await client.until(() => gameData.welfareInfo.weekSignList.includes(today))
  client.act(() => sender().sendGetLevelAward(LEVEL))
  await client.until(() => gameData.selfPlayerInfo.unlockedIds.includes(LEVEL))
  client.act(() => app.selfDataMessageSender.sendSevenDayGet(1))
  await client.until(() => gameData.openActivityInfo.sevenDayLoginList[0] === 1)
  client.act(() => sender().sendReqQiYuan(EXP_PRAYER))
  await host.ask(`/game/api/pay_order.php?roleId=${player.role.roleId}&price=6&count=60`)
  client.act(() => app.selfDataMessageSender.sendGetLeiChongAward(RECHARGED_TODAY))
  await client.until(() => counted().join() === '1,1,1,1')
  expect(client.act(() => gameData.openActivityInfo.getSevenDayIsRedDotNum())).toBe(0)

  host.pass(MS.day)
  await client.until(() => counted().join() === '0,0,0,0')
  await client.until(() => gameData.openActivityInfo.getSevenDayIsRedDotNum() === 1)
  await client.until(() => gameData.selfPlayerInfo.loginDays === 2)
  expect(client.act(() => app.copyTester.getCopyResCount(COPY_EXP))).toBe(2)
  client.act(() => sender().sendWeekSignInfo(weekDayOf(realm), 0))
  await client.until(() => gameData.welfareInfo.weekSignList.length === 2)
})
