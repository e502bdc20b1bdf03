import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { app, gameData } from '../../src/core/app'
import { MS } from '../../src/core/utils/times'
import { doubleTimes, escortOffer } from '../../src/data/activity/escortRules'
import { NpcTemplateList } from '../../src/data/tables/NpcTemplateList'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { ArenaEnterRequest, ArenaJoinRequest } from '../../src/net/arena/arenaMessages'
import { FlyToPointRequest } from '../../src/net/scene/mapMessages'
import { TaskAcceptRequest, TaskSubmitRequest } from '../../src/net/task/taskMessages'
import { PairMatchAnswer, PairMatchRequest, PairMatchResult } from '../../src/net/war/warMessages'
import {
  EscortAcceptAnswer,
  EscortAcceptRequest,
  EscortCountsAnswer,
  EscortResultAnswer,
} from '../../src/net/world/worldMessages'
import { bagOf } from '../bag/bagOf'
import type { Role } from '../Role'
import { openScene } from '../scene/openScene'
import { placeOf } from '../scene/placeOf'
import { sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { WholeClient } from '../testing/WholeClient'

const [taskId = 0] = TASKTYPE.HUSONGTASKS
const COMPANION = 4
const { ESCORT_NPC_ID } = new NpcTemplateList()
const RECEIVER = 100309
const WOODCUTTER = 100302

let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
  role.level = 22
  bagOf(role).give(host.realm.templates.itemTemplateList.huSongLing, 99)
  goTo(ESCORT_NPC_ID)
})

function goTo(npcId: number) {
  const npc = host.realm.templates.npcTemplateList.records.get(npcId)
  if (!npc) throw new Error('The character is missing')
  travel(role, openScene(host.realm, npc.mapId), npc)
  return npc
}

async function accept(id = taskId) {
  visitor.send(EscortAcceptRequest, { taskId: id })
  return (await visitor.next(EscortAcceptAnswer)).success
}
const handIn = () => visitor.send(TaskSubmitRequest, { taskId, payFlag: 0 })

it('only missing tokens are bought', async () => {
  const { itemTemplateList, shopTemplateList } = host.realm.templates
  const { huSongLing } = itemTemplateList
  bagOf(role).take(huSongLing, 98)
  const { bindYb } = role.money
  const { tokens } = escortOffer(host.realm.templates, 3, role.level)
  const { price = 0 } = shopTemplateList.getShopItemByTypeAndTempId(shopTemplateList.shopType_4, huSongLing) ?? {}
  expect(await accept(TASKTYPE.HUSONGTASKS[3])).toBe(true)
  expect(bindYb - role.money.bindYb).toBe((tokens - 1) * price)
})

it('a player can escort three times a day', async () => {
  const accepted: boolean[] = []
  for (let i = 0; i < 4; i++) {
    goTo(ESCORT_NPC_ID)
    accepted.push(await accept())
    goTo(RECEIVER)
    handIn()
    await visitor.settled()
  }
  expect(accepted).toEqual([true, true, true, false])
})

it('an escort has to walk to the receiver, and is paid only then', async () => {
  const sceneRole = sceneRoleOf(role)
  // Fails without tokens.
  visitor.send(TaskAcceptRequest, { taskId })
  handIn()
  role.level = 12
  expect(await accept()).toBe(false)
  role.level = 22
  expect([await accept(), await accept()]).toEqual([true, false])
  expect([...sceneRole.buffStates]).toEqual([COMPANION])
  await visitor.arrive()
  const { mapId } = placeOf(role)
  const npc = host.realm.templates.npcTemplateList.records.get(RECEIVER)
  if (!npc) throw new Error('The character is missing')
  handIn()
  visitor.send(FlyToPointRequest, { mapId: npc.mapId, x: npc.x, y: npc.y })
  // No battle can take the role away either.
  visitor.send(ArenaJoinRequest, { promotion: 0, rank: 1, unused: 0 })
  visitor.send(ArenaEnterRequest, {})
  visitor.send(PairMatchRequest, { type: 1 })
  expect((await visitor.next(PairMatchAnswer)).success).toBe(PairMatchResult.stopped)
  expect(placeOf(role).mapId).toBe(mapId)

  visitor.close()
  await expect.poll(() => role.player).toBeUndefined()
  visitor = await host.enterAgain(role)
  expect((await visitor.next(EscortCountsAnswer)).completeNums).toBe(0)
  goTo(RECEIVER)
  handIn()
  expect((await visitor.next(EscortResultAnswer)).copper).toBeGreaterThan(0)
  expect((await visitor.next(EscortCountsAnswer)).completeNums).toBe(1)
  expect(sceneRole.buffStates.size).toBe(0)
  // The next escort cannot start at the end of this one.
  expect(await accept()).toBe(false)
})

it('an escort that began in a double hour pays double after the end of that hour, too', async () => {
  host.passTo(doubleTimes[0].end)
  const { copper, exp } = escortOffer(host.realm.templates, 0, role.level)
  await accept()
  host.pass(MS.minute)
  goTo(RECEIVER)
  handIn()
  expect(await visitor.next(EscortResultAnswer)).toEqual({ isDouble: true, copper: 2 * copper, exp: 2 * exp })
})

it('a player whose connection was lost at the end of an escort sees its result after the return', async () => {
  await accept()
  goTo(RECEIVER)
  visitor.stopReading()
  handIn()
  visitor.disconnect()
  await expect.poll(() => role.player).toBeUndefined()
  visitor = await host.enterAgain(role)
  await visitor.arrive()
  expect(visitor.count(EscortResultAnswer)).toBe(1)
})

/** Returns a player who has just accepted an escort. */
async function setOut() {
  const player = await WholeClient.inGame(await TestRealm.open({ isGrown: true }))
  player.act(() => app.eventBus.announce(gameData.eventTypes.trigger_walkToNpc, ESCORT_NPC_ID))
  await player.playUntil(() => player.sees('开始护送').length)
  player.tapText('开始护送', '确 认')
  return player
}

it('a player who accepts an escort sets out on foot at once', async () => {
  const player = await setOut()
  await player.playUntil(() => player.sees('继续护送', '护送中不能飞行').length)
  expect(player.sees('继续护送')).toEqual(['继续护送'])
})

it('an escort goes on after a refused flight', async () => {
  const player = await setOut()
  await player.playUntil(() => gameData.currentMapId === places.creek && app.sceneModule?.viewController.hasArrived)
  player.act(() => app.sceneModule?.flyShoeController.travel(places.bossDen))
  await player.playUntil(() => player.sees('护送中不能飞行').length)
  await player.playUntil(() => player.sees('继续护送').length)
})

it('an escort waits for the end of a talk on the way', async () => {
  const player = await setOut()
  await player.playUntil(() => gameData.currentMapId === places.creek && app.sceneModule?.viewController.hasArrived)
  player.act(() => app.eventBus.announce(gameData.eventTypes.trigger_walkToNpc, WOODCUTTER))
  await player.playUntil(() => player.sees('继 续').length)
  const placeOfRole = () => player.act(() => ({ ...gameData.selfPlayerInfo.selfScenePos }))
  const place = placeOfRole()
  for (let steps = 0; steps < 40; steps++) await WholeClient.pass([player])
  expect(placeOfRole()).toEqual(place)
  player.tapText('继 续')
  await player.playUntil(() => player.sees('继续护送').length)
})
