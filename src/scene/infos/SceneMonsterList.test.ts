import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { gameData } from '../../core/app'
import { fill, row } from '../../data/tables/templateFile'
import { EVENTTYPE } from '../../data/types/EventType'
import { MAPTYPE } from '../../data/types/MapType'
import { MonsterLeaveAnswer, MonstersEnterAnswer, SceneMonsterRecord } from '../../net/scene/monsterMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../../net/scene/roleMessages'
import type { SceneInfo } from './SceneInfo'
import type { MonsterSearch } from './SceneMortalList'

const BOSS = 1

let client: TestClient
let scene: SceneInfo
let shown: { getObjId(): number }[]
let gone: { getObjId(): number }[]
beforeEach(async () => {
  client = await TestClient.onMap(MAPTYPE.BORN_MAP_ID, {}, { x: 0, y: 0 })
  scene = client.sceneModule.sceneInfo
  fill(gameData.templates.monsterTemplateList, [
    { id: 1, name: '山贼' },
    { id: 2, type: BOSS },
    { id: 3, flags: 10 },
    { id: 4, flags: 1000 },
  ])
  shown = dataOf(scene.monsterList, EVENTTYPE.sceneInfo_monsterAdd)
  gone = dataOf(scene.monsterList, EVENTTYPE.sceneInfo_monsterRemove)
})

type Values = Partial<Parameters<typeof row<typeof SceneMonsterRecord>>[1]>
const enter = (...monsters: Values[]) =>
  client.receive(MonstersEnterAnswer, {
    monsters: monsters.map((monster) => row(SceneMonsterRecord, { templateId: 1, maxHp: 9, hp: 9, ...monster })),
  })
const hurt = (objId: number, hp: number) => {
  scene.monsterList.getMonster(objId)?.setHp(hp, 9)
  scene.monsterList.getMonster(objId)?.checkKilled()
}
const idsOf = (infos: { getObjId(): number }[]) => infos.map((info) => info.getObjId())

it('shows a pack one by one, without monsters that have died meanwhile', () => {
  enter({ monsterId: 7 }, { monsterId: 5 }, { monsterId: 6 }, { monsterId: 8 })
  hurt(5, 0)
  while (shown.length < 2) client.tick()
  expect(idsOf(shown)).toEqual([7, 6])
  client.receive(MonsterLeaveAnswer, { monsterId: 8 })
  client.tick(20)
  expect(idsOf(shown)).toEqual([7, 6])
})

it('leaves dead monsters in place for two seconds, while new ones can use their ids', () => {
  enter({ monsterId: 5 })
  client.tick(5)
  const [first] = shown
  hurt(5, 0)
  expect(scene.monsterList.getMonster(5)).toBeUndefined()
  enter({ monsterId: 5 })
  client.tick(110)
  expect([shown.length, gone.length]).toEqual([2, 0])
  client.tick(10)
  expect(gone).toEqual([first])
  expect(scene.monsterList.getMonster(5)).toBe(shown[1])
})

it('clears the selection when the target dies, but keeps a role with the same id', () => {
  enter({ monsterId: 5 }, { monsterId: 6 })
  client.receive(RolesEnterAnswer, { roles: [row(SceneRoleRecord, { roleId: 6, hp: 9, maxHp: 9 })] })
  scene.setSelectedTarget(scene.monsterList.getMonster(5))
  hurt(5, 0)
  expect(scene.selectedTarget).toBeUndefined()
  const role = scene.roleList.getRole(6)
  scene.setSelectedTarget(role)
  hurt(6, 0)
  expect(scene.selectedTarget).toBe(role)
})

it('finds the nearest monster that matches', () => {
  enter(
    { monsterId: 12, templateId: 2, x: 90 },
    { monsterId: 11, templateId: 1, x: 90 },
    { monsterId: 14, templateId: 4, x: 50 },
    { monsterId: 13, templateId: 3, x: 10 },
  )
  const find = (search: MonsterSearch) => scene.monsterList.findNearestMonster(search)?.getObjId()
  expect(find({})).toBe(13)
  expect(find({ attackable: true })).toBe(14)
  expect(find({ attackable: true, autoTarget: true })).toBe(11)
  expect(find({ isBoss: true })).toBe(12)
  expect(find({ isBoss: false, skipIds: [13, 14] })).toBe(11)
  expect(find({ skipIds: [11, 12, 13, 14] })).toBeUndefined()
})
