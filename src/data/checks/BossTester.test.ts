import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { fill } from '../tables/templateFile'

const [WORLD, HOME, HIGH] = [1, 2, 3]
const NOW = 1_000_000

let client: TestClient
let now: number
const refreshDates: Record<number, number> = {}

beforeEach(async () => {
  client = await TestClient.start()
  now = NOW
  vi.spyOn(gameData.serverTime, 'getServerTimeSec').mockImplementation(() => now)
  gameData.bossInfo.attentArr = [WORLD, HOME]
  vi.spyOn(gameData.bossInfo, 'getBossRefreshDate').mockImplementation((id) => refreshDates[id] ?? 0)
  Object.assign(gameData.selfPlayerInfo, { level: 59 })
  fill(gameData.templates.mapTemplateList, [
    { mapId: 10 },
    { mapId: 20, limits: { minLevel: 60, maxLevel: 0, needVipLvl: 0, costYB: 0, freeVipLvl: 0 } },
  ])
  fill(gameData.templates.bossTemplateList, [
    { bossID: WORLD, bossType: 1, mapID: 10 },
    { bossID: HOME, bossType: 3, mapID: 10 },
    { bossID: HIGH, bossType: 3, mapID: 20 },
  ])
})
afterEach(() => vi.restoreAllMocks())

function pass(seconds: number) {
  now += seconds
  client.platform.clock.advance(seconds * MS.second)
}
const next = () => app.bossTester.getWillRefreshBoss()?.bossID

it.each([
  [301, undefined],
  [300, WORLD],
  [290, WORLD],
  [289, undefined],
  [1, undefined],
  [0, WORLD],
  [-9, WORLD],
  [-10, undefined],
])('%i seconds before a boss appears, the boss to remind of is %s', (countdown, expected) => {
  refreshDates[WORLD] = NOW + countdown
  refreshDates[HOME] = 0
  expect(next()).toBe(expected)
})

it('skips bosses whose map needs a higher level and bosses beyond the daily limit', () => {
  for (const id of [WORLD, HOME, HIGH]) refreshDates[id] = NOW
  gameData.bossInfo.attentArr = [404, HIGH, WORLD, HOME]
  expect(next()).toBe(WORLD)
  gameData.bossInfo.tireCount = 3
  expect(next()).toBe(HOME)
})

it('reminds of one boss after the other, and of the same boss again after five minutes', () => {
  refreshDates[WORLD] = NOW + 298
  refreshDates[HOME] = NOW + 299
  app.bossTester.remindBoss(app.bossTester.getWillRefreshBoss())
  expect([app.bossTester.currRemindBoss?.bossID, next()]).toEqual([WORLD, HOME])
  expect(app.bossTester.isInRemindCommonCd()).toBe(true)
  pass(11)
  expect(app.bossTester.isInRemindCommonCd()).toBe(false)
  refreshDates[HOME] = 0
  pass(288)
  expect(next()).toBeUndefined()
  pass(2)
  expect(next()).toBe(WORLD)
})
