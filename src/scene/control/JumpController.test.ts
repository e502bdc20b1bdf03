import { beforeEach, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { DEAD } from '../../../test/mapObjects'
import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { JumpPointRequest, RideRequest, RushRequest } from '../../net/scene/walkMessages'
import { JumpKind } from '../behaviours/RoleJumpBehavior'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

const { soType_role } = COMMONSTATICTYPE
const { high, rush, repelled, thrown } = JumpKind
const OWN = 1
const target = { x: 900, y: 900 }

let client: TestClient
let scene: SceneModule
let role: SelfSceneRoleInfo
const startJump = vi.fn()
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo)
  scene = client.sceneModule
  role = scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  const ownRoleView = { info: role, startJump, refreshStateAction: () => {} }
  Object.assign(scene, { roleController: { ownRoleView, getRole: () => ownRoleView } })
  startJump.mockClear()
})

it.each<[string, number, () => void, boolean]>([
  ['jumps', repelled, () => {}, true],
  ['is moved at once while it swims', repelled, () => role.actionState.setSwimming(true), false],
  ['is moved at once when it is dead', repelled, () => role.setStateFlags(DEAD), false],
  ['is thrown even if it is dead', thrown, () => role.setStateFlags(DEAD), true],
])('a role %s', (_, kind, happens, jumps) => {
  happens()
  scene.jumpController.jumpObjectTo(soType_role, OWN, target, kind)
  expect(startJump).toHaveBeenCalledTimes(jumps ? 1 : 0)
  if (!jumps) expect(role.scenePos).toEqual(target)
})

it('tells the server where the own role jumps over water', () => {
  const [jump] = gameData.templates.jumpPointTemplateList.recordsInOrder
  if (jump) scene.jumpController.jumpObject(soType_role, OWN, jump, high)
  expect(startJump.mock.lastCall?.slice(0, 2)).toEqual([jump?.endPos, high])
  expect(client.sent(JumpPointRequest)).toEqual([{ jumpPointId: jump?.id, jumpKind: high }])
})

it('the own role dismounts for a rush, and returns whether it can jump', () => {
  role.roleInfo.setRiding(true)
  expect(scene.jumpController.jumpToPoint(target)).toBe(true)
  expect(startJump.mock.lastCall?.slice(0, 2)).toEqual([target, rush])
  expect([client.sent(RushRequest), client.sent(RideRequest)]).toEqual([[target], [{ isRiding: false }]])
  role.setStateFlags(DEAD)
  expect(scene.jumpController.jumpToPoint(target)).toBe(false)
})
