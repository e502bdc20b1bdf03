import { readFileSync } from 'node:fs'
import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { app, gameData } from '../../src/core/app'
import { getPointDistance } from '../../src/core/utils/points'
import type { TaskTemplateInfo } from '../../src/data/tables/TaskTemplateInfo'
import { spriteFrameCache } from '../../src/platform/engine/SpriteFrameCache'
import { visibleNodes } from '../../test/visibleNodes'
import type { Player } from '../Player'
import type { Role } from '../Role'
import { giveTask } from '../task/tasks'
import { growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { arrivalOn } from './arrivalOn'
import { placeOf } from './placeOf'
import { sceneRoleOf } from './SceneRole'

const WOLF = 200101
const HERB = 800001
/** In steps of the game. */
const A_MINUTE = 1200

let host: TestRealm
let player: WholeClient
let role: Role
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.inGame(host)
  role = host.newestRole
})
const own = () => app.sceneModule?.sceneInfo.roleList.selfRole
const isMoving = () => own()?.isMoving

it('a new player finds wolves, fights by itself, picks up the drops and levels up', async () => {
  const copper = role.money.tb
  player.act(() => app.sceneModule?.walkController.walkToMonsterByTemplateID(WOLF))
  await player.playUntil(() => role.level > 1 && role.money.tb > copper)
  // Server and client agree on the position.
  const seen = player.act(() => app.sceneModule?.sceneInfo.roleList.selfRole?.scenePos) ?? { x: 0, y: 0 }
  expect(getPointDistance(seen, placeOf(role))).toBeLessThan(60)
  // Each of three strokes has its own sound.
  const played = player.act(({ platform }) => platform.audio.played.slice(0, 3))
  expect(played).toEqual([3001, 3002, 3003].map((id) => `res/music/${id}.mp3`))
})

it('the main screen of a new player needs no pictures that load after the map', async () => {
  const later = readFileSync('dist/content/res/GameUI/outPic/luaGameUI1.plist', 'utf8')
  const names = Object.keys(JSON.parse(later).frames)
  const late = () => {
    const textures = new Map(names.map((name) => [spriteFrameCache.get(name), name]))
    return [...visibleNodes(app.scene)].flatMap((node) => textures.get(Reflect.get(node, 'texture')) ?? [])
  }
  expect(player.act(late)).toEqual([])
  await player.playUntil(() => role.level > 2)
  expect(player.act(late)).toEqual([])
})

it('a player walks through the gates of four maps and over a stream', async () => {
  role.level = 100
  player.act(() => {
    Object.assign(gameData.selfPlayerInfo, { level: 100 })
    // Otherwise each new feature would stop the role to introduce itself.
    gameData.knownLevel = 100
  })
  let hasArrived = false
  const callback = () => {
    hasArrived = true
  }
  const { x, y } = arrivalOn(places.coldPool)
  player.act(() => app.sceneModule?.walkController.walkTo(places.coldPool, { x, y }, { mayFly: false, callback }))
  await player.playUntil(() => hasArrived)
  expect(placeOf(role)).toEqual({ mapId: places.coldPool, x, y })
})

it('auto-fight leaves bosses alone that are above the level of the role', async () => {
  player.act(() => {
    // Otherwise each new feature would stop the role to introduce itself.
    gameData.knownLevel = 37
    growTo(role, 37)
  })
  await player.answered()
  player.act(() => app.sceneModule?.flyShoeController.travel(places.bossDen))
  await player.playUntil(() => gameData.currentMapId === places.bossDen && app.sceneModule?.viewController.hasArrived)
  player.act(() => app.sceneModule?.attackController.startAutoFight())
  const fought = new Set<string>()
  for (let step = 0; step < A_MINUTE; step++) {
    await WholeClient.pass([player])
    player.act(() => {
      const { selectedTarget } = app.sceneModule?.sceneInfo ?? {}
      if (own()?.actionState.actionAttacking && selectedTarget) fought.add(selectedTarget.getName())
    })
  }
  expect([[...fought], sceneRoleOf(role).isDead]).toEqual([['蛛后(20级)'], false])
})

it('a player gathers herbs one after the other', async () => {
  player.act(() => app.sceneModule?.walkController.walkToCollectTemplate(HERB))
  const gathered = new Set<number>()
  await player.playUntil(() => {
    const { roleList, collectList } = app.sceneModule?.sceneInfo ?? {}
    const { collectId = -1 } = roleList?.selfRole ?? {}
    if (collectId !== -1) gathered.add(collectId)
    return [...gathered].filter((id) => !collectList?.getCollectById(id)).length > 1
  })
})

it('the first task leads a new player to the right character', async () => {
  const { taskTemplateList, npcTemplateList } = host.realm.templates
  const task = taskTemplateList.getTask(taskTemplateList.getFirstTaskId())
  const npc = npcTemplateList.getNpc(task?.submitNpcId ?? 0)
  player.act(() => app.selfDataMessageSender.sendAcceptTask(task?.id ?? 0))
  await player.playUntil(() => isMoving())
  await player.playUntil(() => !isMoving())
  expect(getPointDistance(placeOf(role), npc?.targetPos ?? { x: 0, y: 0 })).toBeLessThan(200)
})

it('a task takes a player over the sea, who jumps ashore and walks on from there', async () => {
  const { taskTemplateList, npcTemplateList } = host.realm.templates
  const task = [...taskTemplateList.records.values()].find(({ title }) => title[0] === '听潮湾')
  const [before = 0] = task?.preTaskIds ?? []
  role.level = task?.minLevel ?? 0
  giveTask(sceneRoleOf(role).player as Player, taskTemplateList.getTask(before) as TaskTemplateInfo)
  player.act(() => app.selfDataMessageSender.sendSubmitTask(before))
  // Submitting it leads to the character with the next task.
  const { targetPos = { x: 0, y: 0 } } = npcTemplateList.getNpc(task?.acceptNpcId ?? 0) ?? {}
  await player.playUntil(() => !isMoving() && getPointDistance(placeOf(role), targetPos) < 200)
  player.act(() => app.selfDataMessageSender.sendAcceptTask(task?.id ?? 0))
  await player.playUntil(() => (own()?.scenePos.x ?? 0) < 0)
  await player.playUntil(() => app.layerManager.panelLayer.visible)
  player.act((client) => {
    const { x, y } = own()?.scenePos ?? { x: 0, y: 0 }
    client.tapMap({ x: x + 150, y })
  })
  await player.playUntil(() => !isMoving())
  const { x, y } = player.act(() => own()?.scenePos) ?? { x: 0, y: 0 }
  expect(getPointDistance({ x, y }, placeOf(role))).toBeLessThan(60)
  expect([placeOf(role).mapId, x > 500]).toEqual([places.boatRide, true])
})
