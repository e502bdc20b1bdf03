import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import { dataOf } from '../../test/events'
import { app, gameData } from '../core/app'
import { row } from '../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'
import { AttackAnswer, HitRecord, HpAnswer, ReliveAnswer, StateFlagsAnswer } from '../net/scene/fightMessages'
import {
  MonsterMoveAnswer,
  MonsterRequest,
  MonstersEnterAnswer,
  SceneMonsterRecord,
} from '../net/scene/monsterMessages'
import { RoleStyleAnswer, RolesEnterAnswer, RolesLeaveAnswer, SceneRoleRecord } from '../net/scene/roleMessages'
import { JumpPointAnswer, RoleMoveAnswer } from '../net/scene/walkMessages'
import { RoleBaseRecord } from '../net/wire/roleRecords'
import { WalkRecord } from '../net/wire/sceneRecords'
import type { Point } from '../platform/engine/EngineNode'
import type { AttackInfo } from './behaviours/AttackInfo'
import { JumpKind } from './behaviours/RoleJumpBehavior'
import type { SceneInfo } from './infos/SceneInfo'

const { soType_role, soType_monster, soType_pet, style_Partner, style_Dog } = COMMONSTATICTYPE
const SELF = 1
const OTHER = 2
const WOLF = 1_000_000
const AT = { x: 1000, y: 1000 }

let client: TestClient
let scene: SceneInfo
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: SELF })
  scene = client.sceneModule.sceneInfo
})

const enterRole = (values: Partial<SceneRoleRecord> = {}) => {
  const record = row(SceneRoleRecord, { roleId: OTHER, hp: 900, maxHp: 1000, speed: 4, ...AT, ...values })
  client.receive(RolesEnterAnswer, { roles: [record] })
  return scene.roleList.getRole(record.roleId)
}
const enterMonster = (values: Partial<SceneMonsterRecord> = {}) => {
  const [templateId = 0] = gameData.templates.monsterTemplateList.records.keys()
  const most = { monsterId: WOLF, templateId, hp: 1000, maxHp: 1000, speed: 3, ...AT }
  const record = row(SceneMonsterRecord, { ...most, ...values })
  client.receive(MonstersEnterAnswer, { monsters: [record] })
  return scene.monsterList.getMonster(record.monsterId)
}
const eastward = (...x: number[]): Point[] => x.map((each) => ({ x: each, y: AT.y }))

describe('another role', () => {
  it('continues its walk after the points that it has passed', () => {
    enterRole()
    const { roleList } = scene
    const move = (walkedIndex: number) => {
      const walk = new WalkRecord({ walkedIndex, points: eastward(1000, 1040, 1080) })
      client.receive(RoleMoveAnswer, { roleId: OTHER, walk })
      return roleList.getRole(OTHER)?.isMoving
    }
    expect([move(0), move(2)]).toEqual([true, false])
  })

  it('does not turn around if its player stopped a little earlier than it did here', () => {
    const role = enterRole()
    const move = (walkedIndex: number, points: Point[]) =>
      client.receive(RoleMoveAnswer, { roleId: OTHER, walk: new WalkRecord({ walkedIndex, points }) })
    move(0, eastward(1000, 1400))
    client.tick(10)
    const { direction, scenePos: { x = 0 } = {} } = role ?? {}
    const end = Math.round(x) - 20
    move(-1, eastward(end))
    client.tick(10)
    expect([role?.scenePos.x, role?.direction]).toEqual([end, direction])
  })

  it('stays in place and keeps walking when the server sends it again', () => {
    enterRole()
    const walk = new WalkRecord({ walkedIndex: -1, points: eastward(1400) })
    const role = enterRole({ x: 1300, hp: 500, walk })
    expect([role?.getHp(), role?.isMoving]).toEqual([500, true])
    expect(role?.scenePos.x).toBeLessThan(1010)
  })

  it('arrives and leaves together with its companions', () => {
    const { roleList, petList, sceneDogList } = scene
    const beside = () => [!!roleList.getRole(OTHER), !!petList.getPet(OTHER), !!sceneDogList.getDog(OTHER)]
    const styles = new Map([style_Partner, style_Dog].map((slot) => [slot, 1]))
    enterRole({ role: row(RoleBaseRecord, { styles }) as SceneRoleRecord['role'] })
    expect(beside()).toEqual([true, true, true])
    client.receive(RoleStyleAnswer, { roleId: OTHER, warStates: [], styles: new Map([[style_Dog, 1]]), speed: 4 })
    expect(beside()).toEqual([true, false, true])
    client.receive(RolesLeaveAnswer, { mapId: places.creek, roleIds: [OTHER] })
    expect(beside()).toEqual([true, false, true])
    client.receive(RolesLeaveAnswer, { mapId: places.town, roleIds: [SELF, OTHER] })
    expect([...beside(), !!scene.roleList.selfRole]).toEqual([false, false, false, true])
  })
})

describe('a monster', () => {
  it.each<[string, Partial<SceneMonsterRecord>, object]>([
    ['stands at its place', {}, { isMoving: false, scenePos: AT, jumpTargetPoint: undefined }],
    ['walks', { path: eastward(1200) as SceneMonsterRecord['path'] }, { isMoving: true }],
    ['does not walk in a circle', { path: eastward(1200, 1000) as SceneMonsterRecord['path'] }, { isMoving: false }],
    ['jumps in', { jumpStartX: 900, jumpStartY: 800 }, { scenePos: { x: 900, y: 800 }, jumpTargetPoint: AT }],
    ['ignores an incomplete start point', { jumpStartY: 800 }, { scenePos: AT, jumpTargetPoint: undefined }],
  ])('%s', (_, values, expected) => {
    expect(enterMonster(values)).toMatchObject(expected)
  })

  it('dies if it arrives without life, and its id can be used again', () => {
    expect(enterMonster({ hp: 0 })).toBeUndefined()
    const first = enterMonster()
    expect(enterMonster({ hp: 0 })).toBeUndefined()
    expect(first?.getHp()).toBe(0)
    const second = enterMonster()
    expect([second === first, second?.getHp()]).toEqual([false, 1000])
  })

  it('is replaced by one of another kind with the same id, whose name is shown', () => {
    const kinds = [...gameData.templates.monsterTemplateList.records.values()].filter(
      ({ alwaysShowName }) => alwaysShowName,
    )
    const seen = kinds.slice(0, 2).map(({ id: templateId }) => {
      const name = enterMonster({ templateId })?.getName()
      client.tick(10)
      return client.texts.filter((text) => text.endsWith('级)')).join() === name
    })
    expect(seen).toEqual([true, true])
  })

  it('is requested if it moves but is unknown', () => {
    const move = { x: 1000, y: 1000, speed: 3, path: eastward(1100) }
    client.receive(MonsterMoveAnswer, { monsterId: WOLF, ...move })
    expect(client.sent(MonsterRequest)).toEqual([{ monsterId: WOLF }])
    const monster = enterMonster()
    client.receive(MonsterMoveAnswer, { monsterId: WOLF, ...move })
    expect([monster?.isMoving, client.sent(MonsterRequest).length]).toEqual([true, 1])
  })
})

describe('an attack', () => {
  const hit = (objId: number, ...hps: number[]) =>
    row(HitRecord, { objId, objType: soType_monster, strokes: hps.map((hp) => ({ hp, damageKind: 1 })) })
  const attackOf = (attackerType: number, attackerId: number, ...hits: ReturnType<typeof hit>[]) =>
    client.receive(AttackAnswer, row(AttackAnswer, { attackerType, attackerId, attackerStateFlags: 2, hits }))

  it('calculates the damage of each hit, also for unknown targets', () => {
    const wolf = enterMonster()
    const attacks: AttackInfo[] = []
    if (wolf) vi.spyOn(wolf, 'addBehitBehavior').mockImplementation((attack) => attacks.push(attack))
    attackOf(soType_role, OTHER, hit(7, 50, 20), hit(WOLF, 900, 700, 400))
    expect(attacks[0]?.hits.map(({ hpChanges }) => hpChanges)).toEqual([
      [0, 0],
      [-100, -200, -300],
    ])
    expect(wolf?.getHp()).toBe(400)
  })

  it('of other fighters is shown, but the own role and its pet have already started theirs', () => {
    const { selfRole } = scene.roleList
    const other = enterRole()
    const wolf = enterMonster({ monsterId: SELF })
    const started = [selfRole, other, wolf].map(
      (fighter) => fighter && vi.spyOn(fighter, 'startAttack').mockReturnValue(),
    )
    attackOf(soType_role, SELF)
    attackOf(soType_pet, SELF)
    attackOf(soType_role, OTHER)
    attackOf(soType_monster, SELF)
    expect(started.map((start) => start?.mock.calls.length)).toEqual([0, 1, 1])
    expect(selfRole?.actionState.isFighting()).toBe(true)
  })

  it('that kills gives the body another id, and still shows its last hit', () => {
    const wolf = enterMonster()
    const shown = wolf && vi.spyOn(wolf, 'addBehitBehavior').mockReturnValue()
    attackOf(soType_role, OTHER, hit(WOLF, 0))
    const [attack] = shown?.mock.calls[0] ?? []
    expect([wolf?.getObjId(), attack?.hits[0]?.objId]).toEqual([-1, -1])
    expect(scene.monsterList.getMonster(WOLF)).toBeUndefined()
  })
})

it('other roles jump when the server reports it, but the own role has already jumped', () => {
  const [{ id: jumpPointId = 0 } = {}] = gameData.templates.jumpPointTemplateList.recordsInOrder
  const jumps = (roleId: number) => {
    const role = enterRole({ roleId })
    const start = role?.scenePos.x
    client.receive(JumpPointAnswer, { roleId, jumpPointId, jumpKind: JumpKind.high })
    client.tick(5)
    return role?.scenePos.x !== start
  }
  expect([jumps(OTHER), jumps(SELF)]).toEqual([true, false])
})

it('the own role mounts again after a fight, but ignores a monster with the same id', () => {
  const rides = dataOf(app.eventBus, gameData.eventTypes.doRideHorse)
  enterMonster({ monsterId: SELF })
  const tell = (objType: number, stateFlags: number) =>
    client.receive(StateFlagsAnswer, { objId: SELF, objType, stateFlags })
  tell(soType_monster, 1)
  tell(soType_role, 2)
  expect(rides).toEqual([])
  tell(soType_role, 1)
  expect(rides).toEqual([true])
})

it('resumes auto-fight only after the own revival, and only once', () => {
  const switches = dataOf(app.eventBus, gameData.eventTypes.sceneInfo_afkSwitch)
  Object.assign(gameData.selfPlayerInfo, { relifeNeedAFK: true })
  gameData.copyInfo.copyId = 1
  enterRole()
  const relive = (roleId: number) => client.receive(ReliveAnswer, { roleId, ...AT, hp: 700, stateFlags: 1 })
  client.receive(HpAnswer, { objType: soType_role, objId: SELF, unused: undefined, hp: 0, maxHp: 1000 })
  relive(OTHER)
  expect(switches).toEqual([])
  relive(SELF)
  relive(SELF)
  expect(switches).toEqual([true])
  expect([scene.roleList.selfRole?.getHp(), scene.roleList.selfRole?.scenePos]).toEqual([700, AT])
})
