import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { getPointDistance } from '../../core/utils/points'
import { row } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MAPTYPE } from '../../data/types/MapType'
import { CELL_SIZE } from '../../data/world/mapMeasures'
import { RolesEnterAnswer, RolesLeaveAnswer, SceneRoleRecord } from '../../net/scene/roleMessages'
import { RoleMoveAnswer } from '../../net/scene/walkMessages'
import type { SceneInfo } from './SceneInfo'

const ID = 2
const ROOM = 14
const WAY = 500
const { style_Partner, style_Dog } = COMMONSTATICTYPE

let client: TestClient
let scene: SceneInfo
beforeEach(async () => {
  client = await TestClient.onMap(MAPTYPE.BORN_MAP_ID)
  scene = client.sceneModule.sceneInfo
})

/** Returns the left end of a row of walkable cells, with walkable cells above and below them. */
function findOpenGround(cells: number) {
  const { pathFinder } = scene.mapDataManager
  const isOpen = (row: number, column: number) =>
    Array.from({ length: 3 * cells }, (_, i) => [row - 1 + (i % 3), column + Math.floor(i / 3)] as const).every(
      ([y, x]) => pathFinder.isWalkableCell(y, x),
    )
  for (let row = 1; !pathFinder.isOutside(row, 0); row++) {
    for (let column = 0; !pathFinder.isOutside(row, column); column++) {
      if (isOpen(row, column)) return { x: (column + 0.5) * CELL_SIZE, y: (row + 0.5) * CELL_SIZE }
    }
  }
  throw new Error('No such ground')
}

it('a pet and a dog stand apart, follow their player side by side, and leave with him', () => {
  vi.spyOn(client.platform, 'random').mockReturnValue(0.5)
  const start = findOpenGround(ROOM)
  const { role } = row(SceneRoleRecord, {})
  const styles = new Map([
    [style_Partner, 160022],
    [style_Dog, 170001],
  ])
  client.receive(RolesEnterAnswer, {
    roles: [row(SceneRoleRecord, { roleId: ID, role: { ...role, styles }, hp: 9, maxHp: 9, speed: 5, ...start })],
  })
  const player = scene.roleList.getRole(ID)
  const companions = [scene.petList.getPet(ID), scene.sceneDogList.getDog(ID)]
  const distances = () =>
    companions.map((companion) => (companion && player ? getPointDistance(companion.scenePos, player.scenePos) : 0))
  const [pet, dog] = companions
  const gap = () => pet && dog && getPointDistance(pet.scenePos, dog.scenePos)
  expect(gap()).toBeGreaterThan(70)
  let farthest = 0
  client.receive(RoleMoveAnswer, {
    roleId: ID,
    walk: { walkedIndex: -1, points: [{ x: start.x + WAY, y: start.y }] },
  })
  while (player?.isMoving) {
    client.tick()
    farthest = Math.max(farthest, ...distances())
  }
  client.tick(60)
  expect(farthest).toBeLessThan(300)
  expect(distances().map(Math.round)).toEqual([130, 130])
  expect(gap()).toBeGreaterThan(20)
  client.receive(RolesLeaveAnswer, { mapId: MAPTYPE.BORN_MAP_ID, roleIds: [ID] })
  expect([scene.petList.getPet(ID), scene.sceneDogList.getDog(ID)]).toEqual([undefined, undefined])
})
