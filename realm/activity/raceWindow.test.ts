import { expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

it('the award of a finished race is paid once, however often one taps', async () => {
  const host = await TestRealm.open({ isGrown: true, day: 3 })
  const player = await WholeClient.inGame(host)
  const { money } = host.newestRole
  player.act((client) => {
    client.open(MODULETYPE.openChongBang)
    client.tapText('升级冲榜')
  })
  await player.until(() => Object.keys(gameData.openActivityInfo.openActivityRankInfoList).length)
  const before = money.bindYb
  player.act((client) => {
    client.tick(5)
    for (let taps = 0; taps < 3; taps++) client.tapNamed('getBtn')
  })
  await player.until(() => (gameData.selfPlayerInfo.moneyInfo.bindYb ?? 0) > before)
  await player.heard()
  player.act((client) => {
    client.tick(5)
    expect(client.nodes.filter(({ name }) => name === 'getBtn')).toEqual([])
  })
  expect(money.bindYb - before).toBe(500)
})
