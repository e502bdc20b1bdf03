import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { gameData } from '../../core/app'
import { fill, row } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { EVENTTYPE } from '../../data/types/EventType'
import { MAPTYPE } from '../../data/types/MapType'
import { RolesEnterAnswer, RolesLeaveAnswer, SceneRoleRecord, WarStatesAnswer } from '../../net/scene/roleMessages'
import type { SceneInfo } from './SceneInfo'

let client: TestClient
let scene: SceneInfo
beforeEach(async () => {
  client = await TestClient.onMap(MAPTYPE.BORN_MAP_ID, { roleId: SELF })
  scene = client.sceneModule.sceneInfo
  client.receive(WarStatesAnswer, { objId: SELF, objType: COMMONSTATICTYPE.soType_role, warStates: [-2] })
  fill(gameData.templates.buffEffectTemplateList, [{ id: 1, states: [5] }])
})

const SELF = 1
type Values = Partial<Parameters<typeof row<typeof SceneRoleRecord>>[1]>
const enter = (...roles: Values[]) =>
  client.receive(RolesEnterAnswer, { roles: roles.map((role) => row(SceneRoleRecord, { maxHp: 9, hp: 9, ...role })) })
const leave = (...roleIds: number[]) => client.receive(RolesLeaveAnswer, { mapId: gameData.currentMapId, roleIds })

it('shows a crowd one by one, at most nine and the own role, and enemies first', () => {
  const shown = dataOf(scene.roleList, EVENTTYPE.sceneInfo_roleAdd)
  const ids = () => shown.map((role) => role.getObjId())
  const friendly = { warStates: [-1] }
  enter(
    { roleId: 2, buffStates: [1], ...friendly },
    { roleId: 3, ...friendly },
    { roleId: 4 },
    { roleId: 5, ...friendly },
  )
  client.tick(80)
  expect(ids()).toEqual([4, 3, 5])

  enter(...[6, 7, 8, 9, 10, 11, 12, 13].map((roleId) => ({ roleId })))
  client.tick(400)
  expect(ids()).toEqual([4, 3, 5, 6, 7, 8, 9, 10, 11])
  leave(13)
  client.tick(40)
  expect(ids()).toHaveLength(9)
  leave(4)
  client.tick(40)
  expect(ids().at(-1)).toBe(12)
})

it('shows the players in the picture of a crowd, wherever the own role walks', () => {
  const shown = new Set<number>()
  const { roleList } = scene
  roleList.addEventListener(EVENTTYPE.sceneInfo_roleAdd, ({ data }) => shown.add(data.getObjId()), shown)
  roleList.addEventListener(EVENTTYPE.sceneInfo_roleRemove, ({ data }) => shown.delete(data.getObjId()), shown)
  const { x, y, width } = scene.sceneModule.viewController.camera.viewRect
  const far = [2, 3, 4, 5, 6, 7, 8, 9, 10].map((roleId) => ({ roleId, x: x + width + 300, y }))
  const near = [11, 12, 13].map((roleId) => ({ roleId, x, y }))
  enter(...far)
  client.tick(200)
  expect(shown.size).toBe(9)
  enter(...near)
  client.tick(80)
  expect([shown.size, shown.has(11), shown.has(12), shown.has(13)]).toEqual([9, true, true, true])
  scene.sceneModule.viewController.setForseMapCenter({ x: x + width + 300, y }, true)
  client.tick(80)
  expect([shown.size, shown.has(11), shown.has(12), shown.has(13)]).toEqual([9, false, false, false])
})

it('shows a pet after its player', () => {
  const shown: string[] = []
  const { roleList, petList } = scene
  roleList.addEventListener(EVENTTYPE.sceneInfo_roleAdd, ({ data }) => shown.push(`role ${data.getObjId()}`), shown)
  petList.addEventListener(EVENTTYPE.sceneInfo_petAdd, ({ data }) => shown.push(`pet ${data.getObjId()}`), shown)
  const withPet = (roleId: number) => {
    const role = row(SceneRoleRecord, {}).role
    return { roleId, role: { ...role, styles: new Map([[COMMONSTATICTYPE.style_Partner, 1]]) } }
  }
  enter(withPet(SELF), withPet(2), withPet(3))
  client.tick(60)
  expect(shown).toEqual(['pet 1', 'role 2', 'pet 2', 'role 3', 'pet 3'])
})
