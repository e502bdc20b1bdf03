import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { DEAD } from '../../../test/mapObjects'
import { gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { EVENTTYPE } from '../../data/types/EventType'
import { MAPTYPE } from '../../data/types/MapType'
import { AreaType, SceneMapValue } from '../../data/world/SceneMapValue'
import { CopyAreaRequest } from '../../net/copy/copyMessages'
import { BuffStatesAnswer, HpAnswer, StateFlagsAnswer } from '../../net/scene/fightMessages'
import { MovePositionRequest } from '../../net/scene/walkMessages'
import type { SelfSceneRoleInfo } from './SelfSceneRoleInfo'

const SELF = { objId: 1, objType: COMMONSTATICTYPE.soType_role }
const ROOTED = 1
const ESCORTING = 11

let client: TestClient
let role: SelfSceneRoleInfo
beforeEach(async () => {
  client = await TestClient.onMap(MAPTYPE.BORN_MAP_ID, { roleId: SELF.objId }, { x: 1000, y: 500 })
  role = client.sceneModule.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  role.speed = 5
})

it('reports its position at each turn, every 40 pixels, and at the end', () => {
  role.walkPath([
    { x: 1000, y: 500 },
    { x: 1100, y: 500 },
    { x: 1100, y: 530 },
  ])
  client.tick(40)
  expect(client.sent(MovePositionRequest).map(({ x, y, step }) => [x, y, step])).toEqual([
    [1000, 500, 0],
    [1040, 500, 0],
    [1080, 500, 0],
    [1100, 500, 1],
    [1100, 530, 1],
  ])
})

it('counts as idle while it stands', () => {
  const { selfPlayerInfo } = gameData
  expect(selfPlayerInfo.idleSince).toBeGreaterThan(0)
  role.walkPath([{ x: 1100, y: 500 }])
  expect(selfPlayerInfo.idleSince).toBe(0)
  role.stopMove()
  expect(selfPlayerInfo.idleSince).toBeGreaterThan(0)
})

it('stays in place when it dies on its way', () => {
  role.walkPath([{ x: 1100, y: 500 }])
  client.receive(StateFlagsAnswer, { ...SELF, stateFlags: DEAD })
  const { x } = role.scenePos
  client.tick(5)
  expect([role.scenePos.x, role.canWalk(), role.canBeAttacked()]).toEqual([x, false, false])
})

it('can walk with an escort even if a buff holds it, but changes its way only after a stop', () => {
  fill(gameData.templates.buffEffectTemplateList, [
    { id: 1, states: [ROOTED] },
    { id: 2, states: [ESCORTING] },
  ])
  const canWalkWith = (...buffStates: number[]) => {
    client.receive(BuffStatesAnswer, { ...SELF, buffStates })
    return role.canWalk()
  }
  expect([canWalkWith(), canWalkWith(1), canWalkWith(1, 2)]).toEqual([true, false, true])
  role.walkPath([{ x: 1100, y: 500 }])
  expect(role.canWalk()).toBe(false)
})

it('shares the hit points of the own player, between 0 and the maximum', () => {
  const announced = dataOf(role, EVENTTYPE.playerInfo_hpUpdate)
  for (const hp of [150, -5]) client.receive(HpAnswer, { ...SELF, unused: undefined, hp, maxHp: 100 })
  expect([gameData.selfPlayerInfo.hp, gameData.selfPlayerInfo.totalHp, announced.length]).toEqual([0, 100, 2])
})

it('swims in water, and reports its area in some dungeons', () => {
  const { mapDataManager } = role.sceneModule.sceneInfo
  const row = mapDataManager.getMapTemplate(MAPTYPE.BORN_MAP_ID)?.cells[12] ?? []
  row[26] = new SceneMapValue({ gridType: 1, areaType: AreaType.swim, otherType: 3 })
  gameData.copyInfo.copyId = COPYTYPE.COPY_BAPT
  const swims: boolean[] = []
  for (const x of [1010, 1050, 1070, 1090]) {
    role.setScenePos({ x, y: 500 })
    swims.push(role.actionState.getSwimming())
  }
  expect(swims).toEqual([false, true, true, false])
  expect(client.sent(CopyAreaRequest).map(({ area }) => area)).toContain(3)
})
