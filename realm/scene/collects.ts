import { getPointDistance } from '../../src/core/utils/points'
import type { CollectTemplateInfo } from '../../src/data/tables/CollectTemplateInfo'
import { CollectCompleteRequest, CollectRequest, CollectStatesAnswer } from '../../src/net/scene/thingMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { rewardFromDropBag } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { countForTasks } from '../task/tasks'
import { isOpenScene } from './openScene'
import { placeNear } from './placeNear'
import type { Scene } from './Scene'
import { SceneCollect } from './SceneCollect'
import { sceneRoleOf } from './SceneRole'

/** How many of a kind grow together, and so many pixels from the first at most. */
const PATCH = 5
const FIELD = 160
/** From people, who would stand in the middle of it. */
const PEOPLE_DISTANCE = 110
/** From each other, or their names could not be read. */
const DISTANCE = 70
/** Pixels. Nobody gathers from farther away. */
const REACH = 200
/** Milliseconds until it has grown again. */
const GROWTH = 8000
/** Milliseconds. The end may be told sooner than the beginning. */
const LATENESS = 300

const workOf = keepForRoles(() => ({ collect: undefined as SceneCollect | undefined, since: 0 }))

/** What grows and lies about on a map, which comes again when it has been gathered. */
export function growCollects(scene: Scene) {
  for (const template of scene.realm.templates.collectTemplateList.records.values()) {
    if (template.mapId === scene.mapId) for (let i = 0; i < PATCH; i++) grow(scene, template, i === 0)
  }
}
function grow(scene: Scene, template: CollectTemplateInfo, isFirst: boolean) {
  const people = scene.realm.templates.npcTemplateList.getNpcsByMapId(scene.mapId) ?? []
  const isFree = (place: Point) =>
    people.every((one) => getPointDistance(place, one) > PEOPLE_DISTANCE) &&
    [...scene.collects].every((other) => getPointDistance(place, other) > DISTANCE)
  const { x, y } = isFirst ? template.pos : placeNear(scene, template.pos, FIELD, isFree)
  scene.collects.add(new SceneCollect(template, x, y))
}

/** Players gather, each for its own tasks. */
export function gathering(realm: Realm) {
  realm.on(CollectRequest, ({ role }, { collectId }) => {
    const one = sceneRoleOf(role)
    const collect = one.scene.collects.near(one).find((other) => other.collectId === collectId)
    const isNear = collect && getPointDistance(one, collect) <= REACH
    if (!one.isThere || one.isDead) return
    Object.assign(workOf(role), { collect: isNear ? collect : undefined, since: realm.now() })
    const answer = { roles: [{ roleId: one.id, collectId: isNear ? collectId : 0 }] }
    // Who ends it may be gathering the next by the time that the answer comes, and would stop again.
    one.scene.tell(one, CollectStatesAnswer, answer, collectId ? undefined : one)
  })

  realm.on(CollectCompleteRequest, (player) => {
    const { role } = player
    const one = sceneRoleOf(role)
    const { collect, since } = workOf(role)
    // The client asks again until the thing is gone.
    if (!collect || realm.now() < since + collect.template.collectTime - LATENESS) return
    workOf(role).collect = undefined
    const { scene } = one
    // Who has begun and gone on elsewhere has gathered nothing.
    if (one.isDead || getPointDistance(one, collect) > REACH || !scene.collects.remove(collect)) return
    const { template } = collect
    const isFirst = getPointDistance(collect, template.pos) === 0
    if (isOpenScene(scene)) realm.after(GROWTH, () => grow(scene, template, isFirst))
    scene.onGather(one)
    rewardFromDropBag(player, template.id)
    countForTasks(player, template.id)
  })
}
