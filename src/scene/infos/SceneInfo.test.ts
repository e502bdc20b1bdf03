import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { fill, row } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { MAPTYPE } from '../../data/types/MapType'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../../net/scene/monsterMessages'
import { RolesEnterAnswer, SceneRoleRecord, WarStatesAnswer } from '../../net/scene/roleMessages'
import type { SceneInfo } from './SceneInfo'

const { soType_role, soType_monster } = COMMONSTATICTYPE
const { BORN_MAP_ID } = MAPTYPE
const BOSS = 1
const SELF = 1

let client: TestClient
let scene: SceneInfo
beforeEach(async () => {
  client = await TestClient.onMap(BORN_MAP_ID, { roleId: SELF }, { x: 1000, y: 500 })
  scene = client.sceneModule.sceneInfo
  client.receive(WarStatesAnswer, { objId: SELF, objType: soType_role, warStates: [-2] })
  fill(gameData.templates.monsterTemplateList, [{ id: 1 }, { id: 2, type: BOSS }])
})

const fighter = { warStates: [-9], maxHp: 9, hp: 9, y: 500 }
const meetRoles = (...places: number[]) =>
  client.receive(RolesEnterAnswer, {
    roles: places.map((x, i) => row(SceneRoleRecord, { ...fighter, roleId: 11 + i, x: 1000 + x })),
  })
const meetMonsters = (...places: [templateId: number, x: number][]) =>
  client.receive(MonstersEnterAnswer, {
    monsters: places.map(([templateId, x], i) =>
      row(SceneMonsterRecord, { ...fighter, templateId, monsterId: 21 + i, x: 1000 + x }),
    ),
  })
const selected = () => scene.selectedTarget?.getObjId()

it('selects one target after the other, in the order that the map prefers', () => {
  const map = gameData.templates.mapTemplateList.getMapTemplate(BORN_MAP_ID)
  Object.assign(map ?? {}, { selectTargetList: [2, 1, 3] })
  meetRoles(300, 499, 500)
  meetMonsters([1, 10], [2, 400], [1, 20])
  const next = () => {
    scene.selectNextTarget()
    return selected()
  }
  expect(Array.from({ length: 7 }, next)).toEqual([22, 11, 12, 21, 22, 11, 12])
})

it('finds near targets: monsters first, but players in the sword pavilion', () => {
  const near = () => scene.findNearTarget()?.getObjId()
  expect(near()).toBeUndefined()
  meetRoles(100)
  expect(near()).toBe(11)
  meetMonsters([1, 499])
  expect(near()).toBe(21)
  gameData.copyInfo.copyId = COPYTYPE.WARJIANGE_ID
  expect(near()).toBe(11)
  scene.monsterList.getMonster(21)?.setScenePos({ x: 1500, y: 500 })
  gameData.copyInfo.copyId = 0
  expect(near()).toBeUndefined()
})

it('a remaining monster of a cut-scene far away does not hide near targets', () => {
  fill(gameData.templates.monsterTemplateList, [{ id: 7, hp: 9, bornPoints: [[1600, 500]] }])
  scene.sceneMoviceMonsterList.addMonsterByParam(500, 7)
  client.tick(20)
  expect(scene.findNearTarget()).toBeUndefined()
  meetMonsters([1, 50])
  expect(scene.findNearTarget()?.getObjId()).toBe(21)
})

it('selects the attacker after a hit, unless the own role already has a target', () => {
  meetRoles(100, 200)
  meetMonsters([1, 50])
  scene.resetSelectByAttack(soType_monster, 21)
  expect(selected()).toBe(21)
  scene.resetSelectByAttack(soType_role, 11)
  expect(selected()).toBe(21)
  scene.monsterList.getMonster(21)?.setStateFlags(4)
  scene.resetSelectByAttack(soType_role, 11)
  expect(selected()).toBe(11)
  client.receive(WarStatesAnswer, { objId: SELF, objType: soType_role, warStates: [0] })
  scene.resetSelectByAttack(soType_role, 12)
  expect(selected()).toBeUndefined()
})

it('never selects the own role, and keeps a selection by the player as such', () => {
  meetRoles(100)
  const other = scene.roleList.getRole(11)
  scene.setSelectedTarget(other)
  scene.setSelectedTarget(other, true)
  scene.setSelectedTarget(scene.roleList.selfRole)
  expect([selected(), scene.selectedByAutoFight, other?.targetSelected]).toEqual([11, false, true])
})

it('leads auto-fight from point to point, always to the nearest of the remaining ones', () => {
  const at = (x: number) => ({ x, y: 500 })
  const map = gameData.templates.mapTemplateList.getMapTemplate(BORN_MAP_ID)
  Object.assign(map ?? {}, { afkPath: [at(0), at(900), at(1100), at(2000)] })
  const points = Array.from({ length: 5 }, () => scene.getAFKNearPoint()?.x)
  expect(points).toEqual([900, 1100, 2000, undefined, 900])
})
