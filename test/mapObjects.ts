import { app } from '../src/core/app'
import { row } from '../src/data/tables/templateFile'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../src/net/scene/monsterMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../src/net/scene/roleMessages'
import { RoleBaseRecord } from '../src/net/wire/roleRecords'
import type { SceneModule } from '../src/scene/SceneModule'
import type { TestClient } from './client'

// State flags of a fighter, as the server sends them
export const ALIVE = 1
export const FIGHTING = 3
export const DEAD = 4

const scene = () => app.sceneModule as SceneModule
/** A place beside the own role. */
const beside = () => {
  const { x, y } = scene().sceneInfo.roleList.selfRole?.scenePos ?? { x: 0, y: 0 }
  return { x: x + 40, y }
}

/** Lets another player appear on the map. */
export function enterRole(
  client: TestClient,
  values: Partial<SceneRoleRecord> = {},
  base: Partial<RoleBaseRecord> = {},
) {
  const role = row(RoleBaseRecord, { roleName: '小乙', career: 1, level: 9, ...base })
  const record = row(SceneRoleRecord, {
    roleId: 2,
    role,
    hp: 9,
    maxHp: 9,
    speed: 4,
    stateFlags: ALIVE,
    ...beside(),
    ...values,
  })
  client.receive(RolesEnterAnswer, { roles: [record] })
  client.tick(25)
  return scene().roleController.getRole(record.roleId)
}
/** Lets a monster appear on the map. */
export function enterMonster(client: TestClient, templateId: number, values: Partial<SceneMonsterRecord> = {}) {
  const known = { monsterId: 1_000_000, templateId, hp: 100, maxHp: 100, speed: 2, stateFlags: ALIVE }
  const record = row(SceneMonsterRecord, { ...known, ...beside(), ...values })
  client.receive(MonstersEnterAnswer, { monsters: [record] })
  client.tick(10)
  return scene().monsterController.getMonster(record.monsterId)
}
