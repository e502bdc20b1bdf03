import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf, listen } from '../../../test/events'
import { ALIVE, DEAD } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import type { TaskProgressInfo } from '../../data/task/TaskProgressInfo'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { EVENTTYPE } from '../../data/types/EventType'
import { ReliveAnswer, StateFlagsAnswer } from '../../net/scene/fightMessages'

const { town, creek } = places
/** The buff of a role that escorts somebody. */
const ESCORT = 4
const { common_mapArrived, enterMapComplate, playerInfo_angerSkillUpdate, trigger_walkToNpc } = EVENTTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(town)
})

it.each([
  ['another', creek, [enterMapComplate, playerInfo_angerSkillUpdate, common_mapArrived]],
  ['the same', town, [enterMapComplate, common_mapArrived]],
])('announces the arrival on %s map', async (_, mapId, events) => {
  const announced: unknown[] = []
  listen(announced, app.eventBus, enterMapComplate, playerInfo_angerSkillUpdate, common_mapArrived)
  await client.enterMap(mapId)
  expect(announced).toEqual(events)
})

it('runs a delayed trigger once after leaving a dungeon', async () => {
  const done: TriggerInfo[] = []
  app.triggerDispatcher.registerHandler(99, (trigger) => done.push(trigger))
  const trigger = new TriggerInfo({ type: 99 })
  gameData.selfPlayerInfo.pendingTrigger = trigger
  gameData.copyInfo.copyId = 70001
  await client.enterMap(places.trial)
  expect(done).toEqual([])
  gameData.copyInfo.copyId = 0
  await client.enterMap(town)
  await client.enterMap(creek)
  expect(done).toEqual([trigger])
})

it('does not resume a paused fight on another map', async () => {
  const { attackController } = client.sceneModule
  await client.enterMap(creek)
  attackController.startAutoFight()
  attackController.walkByJoystick(() => attackController.stopAutoFight())
  await client.enterMap(town)
  expect(gameData.selfPlayerInfo.getCancelAFKByHand()).toBe(false)
})

it('a revival does not resume the fight of an earlier dungeon', async () => {
  const self = { objId: 1, objType: COMMONSTATICTYPE.soType_role }
  const die = () => client.receive(StateFlagsAnswer, { ...self, stateFlags: DEAD })
  gameData.copyInfo.copyId = COPYTYPE.COPY_EXP
  await client.enterMap(places.trial)
  client.sceneModule.attackController.startAutoFight()
  die()
  gameData.copyInfo.copyId = 0
  await client.enterMap(town)
  gameData.copyInfo.copyId = COPYTYPE.COPY_EXP
  await client.enterMap(places.trial)
  client.sceneModule.attackController.stopAutoFight()
  die()
  client.receive(ReliveAnswer, { roleId: self.objId, x: 500, y: 500, hp: 700, stateFlags: ALIVE })
  expect(client.sceneModule.sceneInfo.roleList.selfRole?.actionState.isAutoFighting()).toBe(false)
})

it.each([
  ['an escort', true],
  ['nobody else', false],
])('%s continues to its destination', async (_, isEscorting) => {
  const asked = dataOf(app.eventBus, trigger_walkToNpc)
  gameData.taskInfo.escortTask = {} as TaskProgressInfo
  const escort = () => {
    const buffState = app.sceneModule?.sceneInfo.roleList.selfRole?.buffState
    buffState?.addBuffState(ESCORT)
    buffState?.refreshBuffStates()
  }
  if (isEscorting) app.eventBus.addEventListener(enterMapComplate, escort, asked)
  await client.enterMap(creek)
  expect(asked).toEqual(isEscorting ? [gameData.templates.npcTemplateList.ESCORT_SUBMIT_NPC_ID] : [])
})
