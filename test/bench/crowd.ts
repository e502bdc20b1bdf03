import { app, gameData } from '../../src/core/app'
import { row } from '../../src/data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { MAPTYPE } from '../../src/data/types/MapType'
import { AttackAnswer } from '../../src/net/scene/fightMessages'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../../src/net/scene/monsterMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../../src/net/scene/roleMessages'
import { RoleBaseRecord } from '../../src/net/wire/roleRecords'
import { AttackInfo } from '../../src/scene/behaviours/AttackInfo'
import type { SceneMovableInfo } from '../../src/scene/infos/SceneMovableInfo'
import type { SceneModule } from '../../src/scene/SceneModule'
import { ALIVE, FIGHTING } from '../mapObjects'
import { BareScreen } from './BareScreen'
import { type Figure, median, timeOf, usedMemory } from './figures'
import { PageClient } from './PageClient'

const ROLES = 10
const MONSTERS = 80
/** The number of different monsters. */
const KINDS = 8
const FIRST_MONSTER = 1_000_000
const ROUNDS = 160
/** The frames of a round. They are timed as one, because the clock of a page is coarse. */
const FRAMES = 20
/** Frames until everyone is shown. */
const ARRIVAL = 600
/** Frames until everyone has used all skills. */
const WARM_UP = 1200
const UNTIL_COMPILED = 2000
const { style_Fashion, style_ShenBing, style_Horse, style_Cloak, style_Sword, style_RideState } = COMMONSTATICTYPE
const { soType_role, soType_monster, hitNormal } = COMMONSTATICTYPE
/** Both sides attack in turn, one fighter after `interval` frames. */
const players = { type: soType_role as number, firstId: 1, count: ROLES, interval: 5, targets: 3 }
const monsters = { type: soType_monster, firstId: FIRST_MONSTER, count: MONSTERS, interval: 2, targets: 1 }

/** Measures a map on which dressed players and monsters walk about and attack each other all the time. */
export async function measureCrowd(): Promise<Figure[]> {
  const client = await PageClient.start()
  await client.enterMap(MAPTYPE.BORN_MAP_ID)
  await fillMap(client)
  let frames = 0
  const attack = () => {
    if (frames % players.interval === 0) strike(client, players, monsters, frames / players.interval)
    if (frames % monsters.interval === 0) strike(client, monsters, players, frames / monsters.interval)
    frames++
  }
  const nextFrame = () => {
    attack()
    client.frame()
  }
  // Pictures load only here, because the page does not pause while it measures.
  await client.passUntil(() => {
    attack()
    return frames > WARM_UP && !app.loadManager.isBusy
  })
  // Measure this before the bare screen starts: once the browser has compiled its code for fewer kinds of pictures, it
  // creates fewer objects.
  const kilobytes = measureObjects(nextFrame)
  const bare = new BareScreen()
  await bare.start()
  const times = Array.from({ length: ROUNDS }, () => {
    const own = timeOf(() => {
      for (let frame = 0; frame < FRAMES; frame++) nextFrame()
    })
    bare.record(client.stage)
    bare.play()
    for (let frame = 0; frame < FRAMES; frame++) {
      nextFrame()
      bare.record(client.stage)
    }
    return { own, bare: timeOf(() => bare.play()) }
  })
  const ratio = goodTime(times.map(({ own }) => own)) / goodTime(times.map(({ bare }) => bare))
  return [
    { name: '10 players fight 80 monsters, times bare PixiJS', value: ratio, most: 1.5 },
    { name: 'KB of new objects in a frame of that fight', value: kilobytes, most: 35 },
  ]
}

/** Returns the time that a quarter of the rounds keep to. Other programs slow down the rest. */
const goodTime = (times: readonly number[]) => [...times].sort((a, b) => a - b)[times.length >> 2] ?? 0

/**
 * Returns the kilobytes of new objects per frame. Runs many frames first, so that the browser has compiled the code.
 */
function measureObjects(nextFrame: () => void) {
  for (let i = 0; i < UNTIL_COMPILED; i++) nextFrame()
  // The garbage collector runs during some rounds, which then seem to use less than nothing.
  const rounds = Array.from({ length: ROUNDS }, () => {
    const before = usedMemory()
    for (let frame = 0; frame < FRAMES; frame++) nextFrame()
    return usedMemory() - before
  })
  return median(rounds) / FRAMES / 1024
}

async function fillMap(client: PageClient) {
  const { roleList, monsterList } = (app.sceneModule as SceneModule).sceneInfo
  const { x, y } = roleList.selfRole?.scenePos ?? { x: 0, y: 0 }
  const placeOf = (i: number) => ({ x: x - 500 + ((i * 97) % 1000), y: y - 250 + ((i * 61) % 500) })
  const roles = Array.from({ length: ROLES }, (_, i) => {
    const role = row(RoleBaseRecord, { roleName: `侠客${i}`, career: 1 + (i % 3), level: 50, styles: dress(i) })
    return row(SceneRoleRecord, {
      roleId: 1 + i,
      role,
      ...placeOf(i),
      maxHp: 100,
      hp: 100,
      speed: 4,
      stateFlags: ALIVE,
    })
  })
  client.receive(RolesEnterAnswer, { roles })
  const templates = [...gameData.templates.monsterTemplateList.records.keys()]
  const monsters = Array.from({ length: MONSTERS }, (_, i) => {
    const kind = { monsterId: FIRST_MONSTER + i, templateId: templates[i % KINDS] ?? 0 }
    return row(SceneMonsterRecord, { ...kind, ...placeOf(i), maxHp: 100, hp: 20 + i, speed: 2, stateFlags: FIGHTING })
  })
  client.receive(MonstersEnterAnswer, { monsters })
  await client.pass(ARRIVAL)
  for (let i = 0; i < ROLES; i++) wander(roleList.getRole(1 + i))
  for (let i = 0; i < MONSTERS; i++) wander(monsterList.getMonster(FIRST_MONSTER + i))
}
/** Returns one look of each kind. */
function dress(i: number) {
  const looks = [...gameData.templates.fashionTemplateList.records.values()]
  const lookOf = (type: number) => {
    const fitting = looks.filter((look) => look.type === type && [0, 1 + (i % 3)].includes(look.careerSexType))
    return fitting[i % fitting.length]?.templateId ?? 0
  }
  const worn = [style_Fashion, style_ShenBing, style_Horse, style_Cloak, style_Sword]
  return new Map([...worn.map((type) => [type, lookOf(type)] as const), [style_RideState, i % 2]])
}
/** Lets a role or monster walk back and forth. */
function wander(info: SceneMovableInfo | undefined) {
  if (!info) return
  const { x, y } = info.scenePos
  const goThere = () => info.walkPath([{ x: x + 60, y: y + 30 }], goBack)
  const goBack = () => info.walkPath([{ x: x - 60, y: y - 30 }], goThere)
  goThere()
}

/** Lets the next fighter of a side attack the other one. */
function strike(client: PageClient, side: typeof players, others: typeof players, turn: number) {
  const { sceneInfo } = app.sceneModule as SceneModule
  const { skillTemplateList } = gameData.templates
  const attackerId = side.firstId + (turn % side.count)
  const attacker = sceneInfo.findObjectInfo(side.type, attackerId)
  const career = sceneInfo.roleList.getRole(attackerId)?.getCareer()
  const skills = career ? skillTemplateList.getSkillListByCareer(career) : [skillTemplateList.MONSTER_ATTACK]
  const skillId = skills[Math.floor(turn / side.count) % skills.length] ?? 0
  const targets = Array.from({ length: side.targets }, (_, i) => {
    return others.firstId + ((turn * side.targets + i) % others.count)
  })
  const [targetId = 0] = targets
  const { x: targetX, y: targetY } = sceneInfo.findObjectInfo(others.type, targetId)?.scenePos ?? { x: 0, y: 0 }
  const aim = { attackerType: side.type, attackerId, skillId, targetId, targetType: others.type, targetX, targetY }
  // The client shows the own role's attacks before the server answers.
  if (attacker?.isOwnRole()) attacker.startAttack(new AttackInfo(aim))
  const strokes = [{ hp: 20 + (turn % 80), damageKind: hitNormal }]
  client.receive(AttackAnswer, {
    ...aim,
    skillLevel: 1,
    attackerStateFlags: FIGHTING,
    hits: targets.map((objId) => ({
      objId,
      objType: others.type,
      strokes,
      knockBackPos: undefined,
      stateFlags: FIGHTING,
    })),
  })
}
