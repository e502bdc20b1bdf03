import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { fill, row } from '../../data/tables/templateFile'
import { MAPTYPE } from '../../data/types/MapType'
import {
  CollectsAnswer,
  DropsEnterAnswer,
  DropsLeaveAnswer,
  PickUpRequest,
  SceneCollectRecord,
  SceneDropRecord,
} from '../../net/scene/thingMessages'
import type { SceneInfo } from './SceneInfo'

const SELF = 1
const SHOE = 186003
const PLACE = { x: 1000, y: 500 }

let client: TestClient
let scene: SceneInfo
beforeEach(async () => {
  client = await TestClient.onMap(MAPTYPE.BORN_MAP_ID, { roleId: SELF, level: 20 }, PLACE)
  scene = client.sceneModule.sceneInfo
})

it('finds drops of the own role, of its team and of nobody, each only once', () => {
  gameData.teamInfo.teamId = 7
  const owners = [
    { ownerId: 2 },
    { ownerId: 2, teamId: 8 },
    { ownerId: 2, teamId: 7 },
    { ownerId: SELF },
    { ownerId: 0 },
  ]
  client.receive(DropsEnterAnswer, {
    drops: owners.map((owner, i) => row(SceneDropRecord, { dropId: i, x: PLACE.x + i, y: PLACE.y, ...owner })),
  })
  const { dropList } = scene
  const taken: number[] = []
  for (;;) {
    const drop = dropList.getNearlyCanPickup({ includeDropping: true })
    if (!drop) break
    taken.push(drop.getObjId())
    drop.pickable = false
  }
  expect(taken).toEqual([2, 3, 4])
})

it('a drop that did not fit into the bag can be requested again when there is room', () => {
  gameData.selfPlayerInfo.warehouseCapacity = 1
  const { bagInfo } = gameData
  const drops = [1, 2].map((dropId) => row(SceneDropRecord, { dropId, templateId: SHOE, ...PLACE }))
  client.receive(DropsEnterAnswer, { drops })
  const requestAll = () => {
    for (const { dropId } of drops) {
      const drop = scene.dropList.getDrop(dropId)
      if (drop) scene.sceneModule.walkController.walkToPickUpDrop(drop)
    }
    return client.sent(PickUpRequest).map(({ dropId }) => dropId)
  }
  const change = (act: () => void) => {
    act()
    bagInfo.markCountsChanged()
    client.tick(10)
    return requestAll()
  }
  expect(requestAll()).toEqual([1, 2])
  client.receive(DropsLeaveAnswer, { dropIds: [1] })
  expect(change(() => client.give(SHOE, { id: 5 }))).toEqual([1, 2])
  expect(change(() => bagInfo.removeItem(5))).toEqual([1, 2, 2])
})

it('finds objects that can be gathered, and explains refusals', () => {
  const { collectTemplateList, buffEffectTemplateList } = gameData.templates
  fill(collectTemplateList, [
    { id: 1, minLevel: 1, maxLevel: 99 },
    { id: 2, minLevel: 21, maxLevel: 99 },
    { id: 3, minLevel: 1, maxLevel: 99, canAutoAfk: true, collectOnce: 1 },
  ])
  fill(buffEffectTemplateList, [{ id: 1, states: [9] }])
  client.receive(CollectsAnswer, {
    collects: [3, 2, 1].map((id) => ({
      collectId: id,
      point: row(SceneCollectRecord, { templateId: id, x: PLACE.x + 9 - id, y: PLACE.y }),
    })),
  })
  const { collectList } = scene
  const find = (search: Parameters<typeof collectList.findNearestCollect>[0]) =>
    collectList.findNearestCollect({ collectable: true, ...search })?.getObjId()
  expect([find({}), find({ templateId: 2 }), find({ templateId: 1 }), find({ autoOnly: true })]).toEqual([
    3,
    undefined,
    1,
    3,
  ])
  collectList.getCollectById(3)?.setCollected(1)
  expect(find({})).toBe(1)

  const { selfRole } = scene.roleList
  gameData.copyInfo.startCopy(70005, 0, false)
  gameData.copyInfo.curCopySceneInfo?.updateCopyCollectInfo(new Map([[1, 0]]))
  expect(selfRole && collectList.getCollectById(1)?.canCollect(selfRole, true)).toBe(false)
  client.tick()
  expect(client.texts).toContain('采集次数已用完')
  gameData.copyInfo.clearCurrentScene()
  expect(find({})).toBe(1)
  selfRole?.buffState.addBuffState(1)
  selfRole?.buffState.refreshBuffStates()
  expect(find({})).toBeUndefined()
})
