import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { row } from '../../data/tables/templateFile'
import { RolesEnterAnswer, SceneRoleRecord } from '../../net/scene/roleMessages'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import type { SceneModule } from '../SceneModule'
import type { AttackInfo } from './AttackInfo'

let client: TestClient
let scene: SceneModule
beforeEach(async () => {
  client = await TestClient.onMap(places.duel)
  scene = client.sceneModule
})

function enter(roleId: number, fightValue: number, hp: number) {
  client.receive(RolesEnterAnswer, { roles: [row(SceneRoleRecord, { roleId, hp, maxHp: hp })] })
  const role = scene.sceneInfo.roleList.getRole(roleId) as ScenePlayerInfo
  Object.assign(role.roleInfo, { fightValue, career: roleId })
  return role
}
const lossesOf = (attacks: readonly AttackInfo[]) => new Set(attacks.flatMap(({ hits }) => hits[0]?.hpChanges))

it.each([
  [200_000, 100_000, 10_000, 10, 1000, 500],
  [100_000, 200_000, 10_000, 10, 500, 1000],
  [100, 100, 10_000, 19, 550, 500],
  [350, 100, 10_000, 6, 1750, 500],
  [256, 100, 10_000, 8, 1250, 500],
  [1050, 100, 10_000, 2, 5000, 500],
  [0, 0, 9, 9, 1, 1],
])('a duel of %i against %i with %i hit points takes %i rounds', (own, other, hp, rounds, ownBlow, otherBlow) => {
  const [one, two] = [enter(2, own, hp), enter(3, other, hp)]
  const [attacks, answers] = scene.moviceDataUtil.createClientPlayerBehaviorList(one, two)
  expect([attacks.length, answers.length]).toEqual([rounds, rounds])
  expect([lossesOf(attacks), lossesOf(answers)]).toEqual([new Set([-ownBlow]), new Set([-otherBlow])])
  expect(attacks.slice(0, 2)).toMatchObject([
    { attackerId: 2, targetId: 3, skillId: 4122 },
    { attackerId: 2, targetId: 3, skillId: 4123 },
  ])
  expect(answers[0]).toMatchObject({ attackerId: 3, targetId: 2, skillId: 4132 })
})
