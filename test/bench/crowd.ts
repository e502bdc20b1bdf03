import { Container, Sprite, Texture, WebGLRenderer } from 'pixi.js'
import { app, gameData } from '../../src/core/app'
import { row } from '../../src/data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { MAPTYPE } from '../../src/data/types/MapType'
import { AttackAnswer } from '../../src/net/scene/fightMessages'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../../src/net/scene/monsterMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../../src/net/scene/roleMessages'
import { RoleBaseRecord } from '../../src/net/wire/roleRecords'
import { Picture } from '../../src/platform/engine/Picture'
import { AttackInfo } from '../../src/scene/behaviours/AttackInfo'
import type { SceneMovableInfo } from '../../src/scene/infos/SceneMovableInfo'
import type { SceneModule } from '../../src/scene/SceneModule'
import { SceneBloodLabel } from '../../src/scene/views/SceneBloodLabel'
import { ALIVE, FIGHTING } from '../mapObjects'
import { type Figure, median, timeOf, usedMemory } from './figures'
import { PageClient } from './PageClient'

const ROLES = 10
const MONSTERS = 80
/** The number of different monsters. */
const KINDS = 8
const FIRST_MONSTER = 1_000_000
const ROUNDS = 40
const FRAMES = 20
/** Frames between two attacks. */
const INTERVAL = 5
/** Frames until everyone is shown and all pictures are loaded. */
const ARRIVAL = 600
const WARM_UP = 300
const UNTIL_COMPILED = 2000
const { style_Fashion, style_ShenBing, style_Horse, style_Cloak, style_Sword, style_RideState } = COMMONSTATICTYPE
const { soType_role, soType_monster, hitNormal } = COMMONSTATICTYPE

/** Measures a map on which dressed players and monsters walk about and attack all the time. */
export async function measureCrowd(): Promise<Figure[]> {
  const client = await PageClient.start()
  await client.enterMap(MAPTYPE.BORN_MAP_ID)
  await fillMap(client)
  let frames = 0
  const nextFrame = () => {
    if (frames % INTERVAL === 0) strike(client, frames / INTERVAL)
    frames++
    client.frame()
  }
  // Measure this before the bare screen starts: once the browser has compiled its code for fewer kinds of pictures, it
  // creates fewer objects.
  const kilobytes = measureObjects(nextFrame)
  const bare = new BareScreen()
  await bare.start()
  // The clock of a page is coarse, so many frames are timed together. Other programs can only add time, so the fastest
  // round counts.
  let leastOwn = Number.POSITIVE_INFINITY
  let leastBare = Number.POSITIVE_INFINITY
  for (let round = 0; round < ROUNDS; round++) {
    let [own, other] = [0, 0]
    for (let frame = 0; frame < FRAMES; frame++) {
      own += timeOf(nextFrame)
      const pictures = [...picturesIn(client.stage)]
      other += timeOf(() => bare.draw(pictures))
    }
    leastOwn = Math.min(leastOwn, own)
    leastBare = Math.min(leastBare, other)
  }
  return [
    { name: '10 players fight 80 monsters, times bare PixiJS', value: leastOwn / leastBare, most: 1.4 },
    { name: 'KB of new objects in a frame of that fight, 8 of them for bare PixiJS', value: kilobytes, most: 35 },
  ]
}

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
    return row(SceneRoleRecord, { roleId: 1 + i, role, ...placeOf(i), maxHp: 9, hp: 9, speed: 4, stateFlags: ALIVE })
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
  await client.pass(WARM_UP)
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

/** Attacks three monsters. The own role and the other players take turns. */
function strike(client: PageClient, turn: number) {
  const attackerId = turn % 2 ? 2 + (turn % (ROLES - 1)) : 1
  const { roleList, monsterList } = (app.sceneModule as SceneModule).sceneInfo
  const attacker = roleList.getRole(attackerId)
  const skills = gameData.templates.skillTemplateList.getSkillListByCareer(attacker?.getCareer() ?? 1)
  const targets = [0, 1, 2].map((i) => FIRST_MONSTER + ((turn * 3 + i) % MONSTERS))
  const [targetId = 0] = targets
  const { x: targetX, y: targetY } = monsterList.getMonster(targetId)?.scenePos ?? { x: 0, y: 0 }
  const skillId = skills[turn % skills.length] ?? 0
  const aim = { attackerType: soType_role, attackerId, skillId, targetId, targetType: soType_monster, targetX, targetY }
  // The client shows the own role's attacks before the server answers.
  if (attacker?.isOwnRole()) attacker.startAttack(new AttackInfo(aim))
  const strokes = [{ hp: 20 + (turn % 80), damageKind: hitNormal }]
  client.receive(AttackAnswer, {
    ...aim,
    skillLevel: 1,
    attackerStateFlags: FIGHTING,
    hits: targets.map((objId) => ({
      objId,
      objType: soType_monster,
      strokes,
      knockBackPos: undefined,
      stateFlags: FIGHTING,
    })),
  })
}

interface Drawn {
  texture: Texture
  x: number
  y: number
  scaleX: number
  scaleY: number
  alpha: number
}
/**
 * Yields all visible pictures. Includes the empty ones of nodes that only hold others, so that both sides draw equally
 * many nodes. Skips empty bars, which the bare screen would draw as full ones.
 */
function* picturesIn(container: Container): Iterable<Drawn> {
  if (!container.visible || isEmptyBar(container)) return
  if (container instanceof Picture && (container.texture === Texture.EMPTY || container.texture.orig.width)) {
    const { texture, item } = container
    const { a, d, tx, ty } = container.worldTransform
    const picture = { texture, x: tx, y: ty, scaleX: a, scaleY: d, alpha: (item.color >>> 24) / 255 }
    yield picture
    // The client draws the parts of a health bar together. Otherwise, each needs a sprite.
    const { owner } = container
    const parts = owner instanceof SceneBloodLabel ? [owner.lastValue, owner.curValue] : []
    for (const percent of parts) if (percent > 0) yield picture
  }
  for (const child of container.children) yield* picturesIn(child)
}

function isEmptyBar(container: Container) {
  const shape = container instanceof Picture ? container.shape : undefined
  return !!shape && shape.positions[0] === shape.positions[2]
}

/** Draws the same pictures with PixiJS alone. */
class BareScreen {
  private readonly renderer = new WebGLRenderer()
  private readonly stage = new Container()
  private readonly sprites: Sprite[] = []

  async start() {
    await this.renderer.init({ width: 64, height: 36, antialias: false, skipExtensionImports: true })
    this.renderer.gl.drawElements = () => {}
  }
  draw(pictures: readonly Drawn[]) {
    const { sprites, stage } = this
    while (sprites.length < pictures.length) sprites.push(stage.addChild(new Sprite()))
    sprites.forEach((sprite, i) => {
      const picture = pictures[i]
      sprite.visible = picture !== undefined
      if (!picture) return
      sprite.texture = picture.texture
      sprite.position.set(picture.x, picture.y)
      sprite.scale.set(picture.scaleX, picture.scaleY)
      sprite.alpha = picture.alpha
    })
    this.renderer.render(stage)
  }
}
