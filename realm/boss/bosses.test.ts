import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { fill } from '../../src/data/tables/templateFile'
import { TASKTYPE } from '../../src/data/types/TaskType'
import {
  BossDropsAnswer,
  BossDropsRequest,
  BossOwnersAnswer,
  BossOwnersRequest,
  BossStatusAnswer,
  BossTireAnswer,
} from '../../src/net/boss/bossMessages'
import { TaskAcceptRequest } from '../../src/net/task/taskMessages'
import type { Role } from '../Role'
import { mayAttack } from '../scene/fights'
import { openScene } from '../scene/openScene'
import { type SceneRole, sceneRoleOf } from '../scene/SceneRole'
import { strike } from '../scene/strike'
import { travel } from '../scene/travel'
import { slay } from '../testing/slay'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'

let host: TestRealm
let visitor: Visitor
let role: Role
let sceneRole: SceneRole
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
  sceneRole = sceneRoleOf(role)
})

it('a boss stands on its map, is killed by players, and leaves a grave until it returns', async () => {
  const { templates } = host.realm
  const before = (await visitor.next(BossStatusAnswer)).bosses
  await visitor.next(BossTireAnswer)
  const [template] = templates.bossTemplateList.getBossesByType(1)
  if (!template) throw new Error('There are no bosses')
  const { bossID, mapID, posList } = template
  travel(role, openScene(host.realm, mapID), posList[0])
  await visitor.arrive()
  /** Returns the monster at the boss's place. */
  const find = () => {
    host.pass(MS.second)
    const found = [...sceneRole.scene.monsters].find(({ home }) => home === posList[0])
    if (!found) throw new Error('The player is missing')
    return found
  }
  const boss = find()
  expect([boss.template.id, mayAttack(sceneRole, boss)]).toEqual([bossID, true])
  strike(sceneRole, [boss], { skillId: 0, skillLevel: 1 })
  visitor.send(BossOwnersRequest, {})
  const { bosses: owned } = await visitor.next(BossOwnersAnswer)
  expect(owned[0]).toMatchObject({ bossId: bossID, leaderName: '云中鹤', memberIds: [role.roleId] })

  slay(role, [boss])
  const [fallen] = (await visitor.next(BossStatusAnswer)).bosses
  expect(fallen?.kills[0]?.roleName).toBe('云中鹤')
  expect(fallen?.refreshTime).toBeGreaterThanOrEqual((before[0]?.refreshTime ?? 0) + 60)
  expect((await visitor.next(BossTireAnswer)).count).toBe(1)
  visitor.send(BossDropsRequest, {})
  const drops = (await visitor.next(BossDropsAnswer)).drops.filter(({ roleName }) => roleName === '云中鹤')
  expect([...sceneRole.scene.drops].map(({ templateId }) => templateId)).toEqual(
    drops.map(({ templateId }) => templateId),
  )
  expect(drops.length).toBeGreaterThan(1)

  expect(mayAttack(sceneRole, find())).toBe(false)
  host.pass(MS.minute)
  for (let kills = 2; kills <= 3; kills++) {
    slay(role, [find()])
    host.pass(MS.minute)
  }
  // After three kills a day, the player cannot attack it any more.
  expect(mayAttack(sceneRole, find())).toBe(false)
})

it.each([
  [99, true],
  [100, false],
])('a player who is %i levels above a boss gets something from it: %s', async (levels, isPaid) => {
  const [boss] = host.realm.templates.bossTemplateList.getBossesByType(1)
  travel(role, openScene(host.realm, boss?.mapID ?? 0), boss?.posList[0])
  await visitor.arrive()
  host.pass(MS.second)
  const { scene } = sceneRole
  const body = [...scene.monsters].find(({ home }) => home === boss?.posList[0])
  role.level = (body?.level ?? 0) + levels
  if (body) slay(role, [body])
  expect([...scene.drops].length > 0).toBe(isPaid)
})

it.each([
  ['of the boss window', true],
  ['of the open map', false],
])('a boss %s returns soon for a player whose task needs it', async (_, isInWindow) => {
  const { bossTemplateList, monsterTemplateList, taskTemplateList } = host.realm.templates
  const [boss] = [...monsterTemplateList.records.values()].filter(
    (monster) => monster.isBoss() && !!bossTemplateList.getTemplate(monster.id) === isInWindow,
  )
  if (!boss) throw new Error('There are no bosses')
  const task = { id: 1, groupId: 99, type: TASKTYPE.BRANCHTASK, minLevel: 1, maxLevel: 99, targets: [[boss.id, 1]] }
  fill(taskTemplateList, [task])
  travel(role, openScene(host.realm, boss.homeMapId))
  await visitor.arrive()
  host.pass(MS.second)
  const find = () => [...sceneRole.scene.monsters].filter(({ template }) => template.id === boss.id)
  slay(role, find())
  host.passSeconds(20)
  expect(find()).toHaveLength(0)
  visitor.send(TaskAcceptRequest, { taskId: task.id })
  await visitor.settled()
  host.passSeconds(12)
  expect(find()).toHaveLength(1)
})

it('neighbours kill bosses that no player attacks', async () => {
  await visitor.next(BossStatusAnswer)
  host.passSeconds(121)
  const { bosses } = await visitor.next(BossStatusAnswer)
  // One of the kills is from before the server's start.
  expect(bosses[0]?.kills).toHaveLength(2)
})

it('a role that kills a boss gets no equipment for other careers', async () => {
  const { realm } = host
  host.passSeconds(600)
  visitor.send(BossDropsRequest, {})
  const { drops } = await visitor.next(BossDropsAnswer)
  const careers = drops.map(({ roleId, templateId }) => [
    realm.templates.itemTemplateList.records.get(templateId)?.career,
    realm.roles.get(roleId)?.career,
  ])
  const worn = careers.filter(([needed]) => needed)
  expect(worn.length).toBeGreaterThan(5)
  expect(worn.filter(([needed, own]) => needed !== own)).toEqual([])
})

it('what a boss drops belongs to the role that it was fighting, not to a stranger who strikes last', async () => {
  const { bossTemplateList, monsterTemplateList } = host.realm.templates
  const bosses = [...monsterTemplateList.records.values()].filter((monster) => monster.isBoss())
  const boss = bosses.find(({ id }) => !bossTemplateList.getTemplate(id))
  const scene = openScene(host.realm, boss?.homeMapId ?? 0)
  const stranger = await host.enter('two', '沈青梧')
  const other = host.newestRole
  for (const player of [role, other]) travel(player, scene, boss?.targetPos)
  for (const client of [visitor, stranger]) await client.arrive()
  const [body] = [...scene.monsters].filter(({ template }) => template === boss)
  if (!body) throw new Error('There is no boss')
  strike(sceneRole, [body], { skillId: 0, skillLevel: 1 })
  slay(other, [body])
  expect(new Set([...scene.drops].map(({ ownerId }) => ownerId))).toEqual(new Set([role.roleId]))
})
