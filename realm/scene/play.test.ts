import { expect, it } from 'vitest'
import { app } from '../../src/core/app'
import { getPointDistance } from '../../src/core/utils/points'
import { seededChance } from '../HostileLink'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { sceneRoleOf } from './SceneRole'

const WOLF = 200101
const MINUTE = 60
/** Milliseconds of a step, in which the client sees three frames. */
const STEP = 50

it('a new player finds wolves, fights by itself, takes what they leave and grows', async () => {
  const host = await TestRealm.open({ random: seededChance(1) })
  const player = await WholeClient.enter(host.port, 'one', '云中鹤')
  const role = host.newestRole
  const copper = role.money.tb
  player.act(() => app.sceneModule?.walkController.walkToMonsterByTemplateID(WOLF))
  const isRich = () => role.level > 1 && role.money.tb > copper
  for (let step = 0; step < (3 * MINUTE * 1000) / STEP && !isRich(); step++) {
    player.act((client) => client.tick(3))
    host.pass(STEP)
    await new Promise((done) => setTimeout(done, 1))
  }
  expect(isRich()).toBe(true)
  // What the server believes is what the player sees.
  const seen = player.act(() => app.sceneModule?.sceneInfo.roleList.selfRole?.scenePos) ?? { x: 0, y: 0 }
  expect(getPointDistance(seen, sceneRoleOf(role))).toBeLessThan(60)
  player.dispose()
  host.close()
})
