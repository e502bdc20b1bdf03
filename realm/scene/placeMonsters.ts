import { getPointDistance } from '../../src/core/utils/points'
import { MS } from '../../src/core/utils/times'
import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import type { Point } from '../../src/platform/engine/EngineNode'
import { NEEDED_RETURN_DELAY, needsTarget } from '../task/tasks'
import { wordFor } from '../welfare/words'
import { drop } from './drops'
import { lootOf } from './loot'
import { payKill } from './payKill'
import { placeNear } from './placeNear'
import type { Scene } from './Scene'
import { SceneMonster } from './SceneMonster'

/** Number of monsters in a pack. */
const PACK_SIZE = 8
/** The size of a pack's area, in pixels. */
const PACK_AREA = 220
/** Number of monsters at each auto-fight place. */
const MONSTERS_PER_PLACE = 4
/** Pixels. Fighters closer to a gate could walk into it by accident. */
const GATE_DISTANCE = 400
/** Pixels. Characters would be hidden among monsters. */
const PEOPLE_DISTANCE = 280
// Milliseconds until a monster returns
const RETURN_DELAY = 30_000
const BOSS_RETURN_DELAY = MS.minute
/** Milliseconds until a monster returns that a task needs, before the role starts searching the map. */
const FIRST_CHECK_DELAY = 100
/** The table lists experience per minute, based on this many kills. */
const KILLS_A_MINUTE = 60

interface MonsterKind {
  template: MonsterTemplateInfo
  /** Experience for a kill. */
  exp: number
}

/** Fills a map with monsters and bosses. They return some time after they were killed. */
export function placeMonsters(scene: Scene) {
  const kinds = kindsOn(scene)
  const bosses = kinds.filter(({ template }) => template.isBoss())
  const packs = kinds.filter(({ template }) => !template.isBoss())
  for (const kind of bosses) placeMonster(scene, kind, kind.template.targetPos, 0)
  const placePack = (kind: MonsterKind, middle: Point, size: number) => {
    for (let left = size; left > 0; left--) placeMonster(scene, kind, middle, PACK_AREA)
  }
  for (const kind of packs) placePack(kind, kind.template.targetPos, PACK_SIZE)
  const { afkPath = [] } = scene.realm.templates.mapTemplateList.getMapTemplate(scene.mapId) ?? {}
  for (const place of afkPath) {
    const distanceTo = ({ template }: MonsterKind) => getPointDistance(place, template.targetPos)
    const [nearest] = packs.toSorted((a, b) => distanceTo(a) - distanceTo(b))
    if (nearest) placePack(nearest, place, MONSTERS_PER_PLACE)
  }
}

function kindsOn({ realm: { templates }, mapId }: Scene) {
  const { mapMonsterTemplateList, monsterTemplateList, bossTemplateList } = templates
  return mapMonsterTemplateList.recordsInOrder.flatMap((row): MonsterKind[] => {
    const template = monsterTemplateList.records.get(row.monsterId)
    // Skip the bosses of the boss window, which have times of their own.
    const isHere = row.mapId === mapId && !bossTemplateList.getTemplate(row.monsterId)
    return template && isHere ? [{ template, exp: Math.floor(row.exp / KILLS_A_MINUTE) }] : []
  })
}

function placeMonster(scene: Scene, kind: MonsterKind, middle: Point, distance: number) {
  const { template, exp } = kind
  const isSafe = ({ x, y }: Point) => scene.ground.grid.getCellAt(x, y).isSafeArea()
  const gates = scene.realm.templates.gateTemplateList.getGateListByMapId(scene.mapId) ?? []
  const isAtGate = (place: Point) => gates.some(({ pos }) => getPointDistance(place, pos) < GATE_DISTANCE)
  const people = scene.realm.templates.npcTemplateList.getNpcsByMapId(scene.mapId) ?? []
  const isAmongPeople = (place: Point) =>
    people.some(({ targetPos }) => getPointDistance(place, targetPos) < PEOPLE_DISTANCE)
  // If the pack lives in a safe area, it may stay there.
  const isWild = (place: Point) => (isSafe(middle) || !isSafe(place)) && !isAtGate(place) && !isAmongPeople(place)
  const home = distance ? placeNear(scene, middle, distance, isWild) : middle
  const monster = new SceneMonster(scene, template, home, {
    onDeath: (winner) => {
      // Loot first: a task that ends with this kill would lead its player away.
      drop(winner, monster, [...lootOf(winner.role, template), ...wordFor(winner.role)])
      payKill(winner, template, exp)
      if (template.isBoss()) returnAt(scene.realm.now() + BOSS_RETURN_DELAY)
      else returnAt(scene.realm.now() + RETURN_DELAY, FIRST_CHECK_DELAY)
    },
  })
  scene.monsters.add(monster)

  /** Returns at `end`, or earlier if a role on the map needs it for a task. */
  function returnAt(end: number, moment = NEEDED_RETURN_DELAY * MS.second) {
    const { now } = scene.realm
    scene.realm.after(Math.min(moment, end - now()), () => {
      const isNeeded = [...scene.roles].some(({ role }) => needsTarget(role, template.id))
      if (isNeeded || now() >= end) placeMonster(scene, kind, middle, distance)
      else returnAt(end)
    })
  }
}
