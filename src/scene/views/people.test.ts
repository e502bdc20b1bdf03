import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import type { NxSprite } from '../../ui/display/NxSprite'
import { type SceneNpcInfo, TaskMark } from '../infos/SceneNpcInfo'
import type { SceneModule } from '../SceneModule'

let client: TestClient
let scene: SceneModule
let npc: SceneNpcInfo
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo, { roleId: 1 })
  scene = client.sceneModule
  const [first] = gameData.templates.npcTemplateList.getNpcsByMapId(places.bamboo) ?? []
  npc = scene.sceneInfo.npcList.getNpc(first?.templateId ?? 0) as SceneNpcInfo
})

const standAt = (distance: number) => {
  const { x, y } = npc.scenePos
  scene.sceneInfo.roleList.selfRole?.setScenePos({ x: x + distance, y })
  client.tick(5)
}

it('NPCs are visible while they can be in the picture, and their task marks from far away', () => {
  npc.setTaskMark(TaskMark.canAccept)
  const { npcIconLayer } = app.layerManager
  const shown = [gameData.viewWidth * 2, gameData.viewWidth].map((distance) => {
    standAt(distance)
    return [client.texts.includes(npc.getName()), npcIconLayer.children.length]
  })
  expect(shown).toEqual([
    [false, 1],
    [true, 1],
  ])
  npc.setTaskMark(TaskMark.none)
  expect(npcIconLayer.children).toEqual([])
})

it('loads the face of an NPC before he talks', async () => {
  standAt(100)
  await client.load()
  app.eventBus.announce(gameData.eventTypes.show_npcPanel, npc.template.templateId)
  expect((client.named('head') as NxSprite).isAwaited).toBe(false)
})

it('a tap on an NPC walks to him', () => {
  standAt(200)
  client.tapMap({ x: npc.scenePos.x, y: npc.scenePos.y - 30 })
  expect(scene.sceneInfo.selectedTarget).toBe(npc)
  expect(scene.sceneInfo.roleList.selfRole?.isMoving).toBe(true)
})

it('keeps NPCs when the same map is entered again, and removes them with the map', async () => {
  standAt(100)
  const { figureLayer, nameLabelLayer, npcIconLayer, floorEffectLayer } = app.layerManager
  const nameNode = () => client.findText(npc.getName())?.getParent()
  const before = nameNode()
  await client.enterMap(places.bamboo, npc.scenePos)
  expect(nameNode()).toBe(before)
  await client.enterMap(places.creek)
  expect(nameNode()).toBeUndefined()
  await client.enterMap(places.creek)
  scene.teardown()
  const left = [figureLayer, nameLabelLayer, npcIconLayer, floorEffectLayer].map(({ children }) => children.length)
  expect(left).toEqual([0, 0, 0, 0])
})
