import { beforeEach, expect, it, vi } from 'vitest'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import { app, gameData } from '../core/app'
import { fill } from '../data/tables/templateFile'
import { TriggerInfo } from '../data/triggers/TriggerInfo'
import { EVENTTYPE } from '../data/types/EventType'
import { ClientMonsterDieRequest } from '../net/scene/monsterMessages'
import type { SelfSceneRoleInfo } from './infos/SelfSceneRoleInfo'

let client: TestClient
let role: SelfSceneRoleInfo
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo)
  role = client.sceneModule.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
})

const GUIDE = 1
const HERB = 1
const AHEAD = 100

it('walks to the point of a trigger, if that is complete', () => {
  const { x, y } = role.scenePos
  const goTo = (...data: number[]) => {
    app.eventBus.announce(EVENTTYPE.trigger_walkToPoint, data as [number, number, number])
    return role.isMoving
  }
  expect([goTo(places.bamboo, x), goTo(places.bamboo, x + AHEAD, y)]).toEqual([false, true])
  app.eventBus.announce(EVENTTYPE.trigger_stopWalk)
  expect(role.isMoving).toBe(false)
})

it.each([true, false])('dashes over a gap to a collectable object; able to jump: %s', (canJump) => {
  const { x, y } = role.scenePos
  fill(gameData.templates.collectTemplateList, [{ id: HERB, pos: { x: x + 2 * AHEAD, y } }])
  const states: (number | undefined)[] = []
  app.triggerDispatcher.registerHandler(GUIDE, ({ params }) => states.push(params[0]))
  vi.spyOn(role.actionState, 'canJump').mockReturnValue(canJump)
  // The order ends a fight, like all others.
  client.sceneModule.attackController.startAutoFight()
  const rush = new TriggerInfo({ params: [HERB, 10, x + AHEAD, y] })
  app.eventBus.announce(EVENTTYPE.trigger_rushToCollect, rush)
  expect(client.sent(ClientMonsterDieRequest)).toHaveLength(1)
  client.seconds(3)
  // The flight state is switched on and off.
  expect(states).toEqual(canJump ? [1, 0] : [])
  expect(role.scenePos.x).toBe(x + (canJump ? 2 : 1) * AHEAD)
  expect(role.actionState.isAutoFighting()).toBe(false)
})
