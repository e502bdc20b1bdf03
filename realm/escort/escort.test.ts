import { expect, it, vi } from 'vitest'
import { TASKTYPE } from '../../src/data/types/TaskType'
import {
  EscortAcceptAnswer,
  EscortAcceptRequest,
  EscortCountsAnswer,
  EscortResultAnswer,
} from '../../src/net/world/worldMessages'
import { bagOf } from '../bag/bagOf'
import { TestRealm } from '../testing/TestRealm'

it('an escort goes on while the connection is lost, and one at a time', async () => {
  const host = await TestRealm.open()
  let visitor = await host.enter()
  const role = host.newestRole
  const [taskId = 0] = TASKTYPE.HUSONGTASKS
  bagOf(role).give(host.realm.templates.itemTemplateList.huSongLing, 99)
  const accept = async () => {
    visitor.send(EscortAcceptRequest, { taskId })
    return (await visitor.next(EscortAcceptAnswer)).success
  }
  expect([await accept(), await accept()]).toEqual([true, false])

  visitor.close()
  await vi.waitFor(() => expect(role.player).toBeUndefined())
  visitor = await host.enterAgain(role)
  expect((await visitor.next(EscortCountsAnswer)).completeNums).toBe(0)
  host.pass(30_000)
  expect((await visitor.next(EscortResultAnswer)).copper).toBeGreaterThan(0)
  expect((await visitor.next(EscortCountsAnswer)).completeNums).toBe(1)
  host.close()
})
