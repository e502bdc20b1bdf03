import { afterEach, expect, it, vi } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { keepConnected } from '../testing/keepConnected'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { secondsOfDay, weekDayOf } from './days'

afterEach(() => {
  vi.unstubAllEnvs()
})

/** The server keeps the time zone that it has started with. */
it.each([
  ['in the far west', 'Etc/GMT+12', 0],
  ['whose date is a day ahead', undefined, 1],
  ['whose date is a day behind', undefined, -1],
])("a device %s uses the server's day and can reconnect", async (_, zone, daysAhead) => {
  if (zone) vi.stubEnv('TZ', zone)
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  player.act(({ platform: { clock } }) => {
    const start = clock.now() - clock.elapsed() + daysAhead * MS.day
    vi.spyOn(clock, 'now').mockImplementation(() => start + clock.elapsed())
  })
  const arrive = await keepConnected(player, host)

  const sign = async () => {
    const today = weekDayOf(host.realm)
    player.open(MODULETYPE.welfare, PANELTABTYPE.welfareSign)
    player.act((client) => client.tapAt(client.named(`cell${today}`).toWorld(0, 0)))
    await player.until(() => gameData.welfareInfo.weekSignList.includes(today))
  }
  await sign()
  player.act(() => app.messageManager.close())
  await arrive()
  await player.skip(SECONDS.day - secondsOfDay(host.realm) + 3)
  await sign()
  expect(player.act(() => gameData.welfareInfo.weekSignList.length)).toBe(2)
})
