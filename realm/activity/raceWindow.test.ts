import { expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { SECONDS } from '../../src/core/utils/times'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

it('the reward of a finished race is paid once, even after several taps', async () => {
  const host = await TestRealm.open({ isGrown: true, day: 3 })
  const player = await WholeClient.inGame(host)
  const { money } = host.newestRole
  player.open(MODULETYPE.openChongBang)
  player.tapText('升级冲榜')
  await player.until(() => Object.keys(gameData.openActivityInfo.openActivityRankInfoList).length)
  const before = money.bindYb
  player.tick(5)
  player.tapNamed('getBtn', 'getBtn', 'getBtn')
  await player.answered()
  expect(player.act((client) => client.nodes.filter(({ name }) => name === 'getBtn'))).toEqual([])
  expect(money.bindYb - before).toBe(500)
})

it('a race that ends while its page is open can be claimed at once', async () => {
  const host = await TestRealm.open({ isGrown: true, day: 2 })
  host.passTo(SECONDS.day - 3)
  const player = await WholeClient.inGame(host)
  player.open(MODULETYPE.openChongBang)
  for (let second = 0; second < 5; second++) await player.skip(1)
  expect(player.sees('活动已结束', '领 奖')).toHaveLength(2)
})
