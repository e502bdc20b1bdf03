import { createServer } from 'node:http'
import { places } from '../../content/tables/places'
import { seededChance } from '../../realm/HostileLink'
import type { Player } from '../../realm/Player'
import { arrivalOn } from '../../realm/scene/arrivalOn'
import { nearestTo } from '../../realm/scene/nearestTo'
import { openScene } from '../../realm/scene/openScene'
import { placeNear } from '../../realm/scene/placeNear'
import type { Scene } from '../../realm/scene/Scene'
import { SceneMonster } from '../../realm/scene/SceneMonster'
import { sceneRoleOf } from '../../realm/scene/SceneRole'
import { travel } from '../../realm/scene/travel'
import { skillsOf } from '../../realm/skill/skills'
import { startRealm } from '../../realm/startRealm'
import { writeFrame } from '../../src/core/net/frames'
import { getPointDistance } from '../../src/core/utils/points'
import { AttackRequest } from '../../src/net/scene/fightMessages'
import { MapLoadedRequest } from '../../src/net/scene/mapMessages'
import { MovePathRequest, MovePositionRequest } from '../../src/net/scene/walkMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { addBots } from './bots'
import type { Figure } from './figures'

const PLAYERS = 500
const MONSTERS = 100
/** Pixels around the middle of the village in which players walk. */
const SPREAD = 700
/** Milliseconds between two ticks of the server. */
const TICK = 50
const WARM_UP = 200
const TICKS = 400
/** Ticks between two reports of a position. */
const REPORT_INTERVAL = 3
/** Ticks between two attacks. */
const ATTACK_INTERVAL = 10
/** Attacks between two walks. */
const BLOWS = 8
/** Pixels between two reports. */
const STRIDE = 40

/** Sends what a client sends while its player walks about and fights. */
class Villager {
  readonly one
  private way: { place: Point; step: number }[] = []
  private blows = 0

  constructor(
    readonly player: Player,
    private readonly number: number,
  ) {
    this.one = sceneRoleOf(player.role)
  }

  act(tick: number): Uint8Array[] {
    if (this.way.length) return (tick + this.number) % REPORT_INTERVAL ? [] : this.step()
    if ((tick + this.number) % ATTACK_INTERVAL) return []
    if (this.blows-- > 0) return this.fight()
    this.blows = BLOWS
    return this.setOut()
  }
  private setOut() {
    const { scene, id, x, y } = this.one
    const to = placeNear(scene, arrivalOn(scene.mapId), SPREAD)
    const points = scene.ground.findPath({ x, y }, to) ?? []
    this.way = points.flatMap((end, i) => {
      const start = points[i - 1]
      if (!start) return []
      const strides = Math.ceil(getPointDistance(start, end) / STRIDE)
      return Array.from({ length: strides }, (_, k) => {
        const share = (k + 1) / strides
        const place = { x: start.x + (end.x - start.x) * share, y: start.y + (end.y - start.y) * share }
        return { place, step: i - 1 }
      })
    })
    return points.length > 1 ? [writeFrame(MovePathRequest, { roleId: id, points })] : []
  }
  private step() {
    const next = this.way.shift()
    return next ? [writeFrame(MovePositionRequest, { ...next.place, step: next.step })] : []
  }
  private fight() {
    const { one: sceneRole } = this
    const aim = nearestTo(sceneRole, sceneRole.scene.monsters.near(sceneRole), () => true)
    if (!aim) return []
    const { id: targetId, type: targetType, x, y } = aim
    return skillsOf(sceneRole.role).map(({ id }) =>
      writeFrame(AttackRequest, { targetId, targetType, skillId: id, x, y }),
    )
  }
}

/** Measures the processor time of a tick and of all requests since the last one. */
export async function measureVillage(): Promise<Figure[]> {
  let now = Date.now()
  const realm = startRealm(createServer(), undefined, { now: () => now, isGrown: true, random: seededChance(1) })
  const scene = openScene(realm, places.creek)
  addMonsters(scene)
  const pass = (milliseconds: number) => {
    now += milliseconds
    realm.tick()
  }
  const villagers = addBots(realm, PLAYERS, () => pass(1)).map((player, i) => new Villager(player, i))
  for (const { player } of villagers) {
    travel(player.role, scene, placeNear(scene, arrivalOn(places.creek), SPREAD))
    realm.receive(player, writeFrame(MapLoadedRequest, {}))
  }
  const times: number[] = []
  for (let tick = 0; tick < WARM_UP + TICKS; tick++) {
    const requests = villagers.map((villager) => ({ player: villager.player, frames: villager.act(tick) }))
    const before = processorTime()
    for (const { player, frames } of requests) for (const frame of frames) realm.receive(player, frame)
    await Promise.all(villagers.map(({ player }) => new Promise<void>((done) => player.queue.add(done))))
    pass(TICK)
    times.push(processorTime() - before)
  }
  realm.close()
  // The slowest ticks are those during which other programs have disturbed the processor.
  const slow = times.slice(WARM_UP).sort((a, b) => a - b)[TICKS * 0.95] ?? 0
  return [{ name: '500 players walk and fight in a village: milliseconds for a tick', value: slow, most: TICK }]
}

/** In milliseconds. Unlike the time that passes, it hardly depends on what else the machine does. */
function processorTime() {
  const { user, system } = process.cpuUsage()
  return (user + system) / 1000
}

/** Adds monsters that survive all blows. The usual ones would be dead after a second. */
function addMonsters(scene: Scene) {
  const [wolf] = scene.monsters
  for (let i = 0; wolf && i < MONSTERS; i++) {
    const monster = new SceneMonster(scene, wolf.template, placeNear(scene, arrivalOn(scene.mapId), SPREAD))
    monster.protection = 1
    scene.monsters.add(monster)
  }
}
