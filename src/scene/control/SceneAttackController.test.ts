import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { DEAD } from '../../../test/mapObjects'
import { gameData } from '../../core/app'
import { fill, row } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { AttackRequest } from '../../net/scene/fightMessages'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../../net/scene/monsterMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../../net/scene/roleMessages'
import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

const { town, stronghold } = places
const PEACE = 0
const PROTECT = -1
const ALL = -2
const RED = 1
const BLUE = 2

let client: TestClient
let scene: SceneModule
let role: SelfSceneRoleInfo
let other: ScenePlayerInfo
async function startOn(mapId: number) {
  client = await TestClient.onMap(mapId)
  scene = client.sceneModule
  role = scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  const { x, y } = role.scenePos
  client.receive(RolesEnterAnswer, { roles: [row(SceneRoleRecord, { roleId: 2, x: x + 1, y, hp: 9, maxHp: 9 })] })
  other = scene.sceneInfo.roleList.getRole(2) as ScenePlayerInfo
}
beforeEach(() => startOn(stronghold))

it.each<[string | undefined, number[], number[]]>([
  ['和平模式不能攻击', [PEACE], [PROTECT]],
  ['保护时间段内不能攻击', [PROTECT], [ALL]],
  ['保护时间段内不能攻击', [ALL], [PROTECT]],
  ['同阵营不能攻击', [RED, 7], [BLUE, 7]],
  [undefined, [ALL, 7], [BLUE, 7]],
  [undefined, [RED], [BLUE]],
])('%s: from %j to %j', (refusal, own, others) => {
  role.setWarStates(own)
  other.setWarStates(others)
  expect(scene.attackController.canAttackPlayer(other, true)).toBe(!refusal)
  client.tick()
  if (refusal) expect(client.texts).toContain(refusal)
})

it('the dead cannot be attacked, and nobody in the city', async () => {
  const { attackController } = scene
  role.setWarStates([ALL])
  other.setWarStates([ALL])
  other.setStateFlags(DEAD)
  attackController.canAttackPlayer(other, true)
  other.setStateFlags(0)
  gameData.currentMapId = town
  attackController.canAttackPlayer(other, true)
  client.tick()
  expect(client.texts).toEqual(expect.arrayContaining(['对象不能被攻击', '当前场景不能攻击']))
})

it('a player in a safe area cannot be attacked from outside', async () => {
  client.dispose()
  await startOn(places.creek)
  const cells = scene.sceneInfo.mapDataManager.getMapTemplate(places.creek)?.cells.flat() ?? []
  expect(cells.some((cell) => cell.isSafeArea())).toBe(true)
  role.setWarStates([ALL])
  other.setWarStates([ALL])
  scene.attackController.canAttackPlayer(other, true)
  client.tick()
  expect(client.texts).toContain('安全区中不能攻击该对象')
})

it('refuses to attack monsters of the own side without a message', () => {
  const templateId = [...gameData.templates.monsterTemplateList.records.keys()][0] ?? 0
  const monster = (monsterId: number, warStates: number[]) =>
    row(SceneMonsterRecord, { monsterId, templateId, warStates, hp: 9, maxHp: 9 })
  client.receive(MonstersEnterAnswer, { monsters: [monster(11, [RED]), monster(12, [BLUE])] })
  role.setWarStates([RED])
  const { monsterList } = scene.sceneInfo
  const canAttack = (id: number) =>
    scene.attackController.canAttackTarget(monsterList.getMonster(id) as SceneMonsterInfo, true)
  // Until the names of both monsters are on the screen
  client.tick(10)
  const before = client.texts
  expect([canAttack(11), canAttack(12)]).toEqual([false, true])
  client.tick()
  expect(client.texts).toEqual(before)
})

it('using a skill starts the common cooldown, and dismounts the own role', () => {
  const { skillInfo, templates } = gameData
  const wait = { cd: 5000, commonCDs: [1000] }
  fill(templates.skillTemplateList, [
    { templateId: 1, ...wait },
    { templateId: 2, ...wait },
    { templateId: 3, cd: 5000 },
  ])
  skillInfo.updateSkills([1, 2, 3].map((id) => ({ id, state: { level: 1, lastUseTime: 0 } })))
  role.roleInfo.setRiding(true)
  scene.attackController.useSkillOn(skillInfo.getSkill(1), other)
  const { x, y } = other.scenePos
  const { soType_role } = COMMONSTATICTYPE
  expect(client.sent(AttackRequest)).toEqual([{ targetId: 2, targetType: soType_role, skillId: 1, x, y }])
  expect([1, 2, 3].map((id) => skillInfo.getSkill(id)?.getRemainCd())).toEqual([5000, 1000, 0])
  expect(role.roleInfo.isRiding()).toBe(false)
})
