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

/** How many of a kind grow together. */
const PATCH_SIZE = 5
/** The others grow within this distance of the first one, in pixels. */
const PATCH_RADIUS = 160
/** Pixels. Keeps them away from characters, who would stand among them. */
const PEOPLE_DISTANCE = 110
/** Pixels. Closer together, their names could not be read. */
const DISTANCE = 70
/** Pixels. Roles have to be this close. */
const REACH = 200
/** Milliseconds until it grows again. */
const REGROWTH_TIME = 8000
/** Milliseconds. The report of the end may travel faster than that of the start. */
const TOLERANCE = 300

const gatheringOf = keepForRoles(() => ({ collect: undefined as SceneCollect | undefined, since: 0 }))

/** Fills a map with things to gather. They return some time after they were taken. */
export function growCollects(scene: Scene) {
  for (const template of scene.realm.templates.collectTemplateList.records.values()) {
    if (template.mapId === scene.mapId) for (let i = 0; i < PATCH_SIZE; i++) grow(scene, template, i === 0)
  }
}
function grow(scene: Scene, template: CollectTemplateInfo, isFirst: boolean) {
  const people = scene.realm.templates.npcTemplateList.getNpcsByMapId(scene.mapId) ?? []
  const isWet = ({ x, y }: Readonly<Point>) => scene.ground.grid.getCellAt(x, y).isInSwim()
  const isFree = (place: Point) =>
    isWet(place) === isWet(template.pos) &&
    people.every((person) => getPointDistance(place, person) > PEOPLE_DISTANCE) &&
    [...scene.collects].every((other) => getPointDistance(place, other) > DISTANCE)
  const { x, y } = isFirst ? template.pos : placeNear(scene, template.pos, PATCH_RADIUS, isFree)
  scene.collects.add(new SceneCollect(template, x, y))
}

/** Lets players gather things for their tasks. */
export function gathering(realm: Realm) {
  realm.on(CollectRequest, ({ role }, { collectId }) => {
    const sceneRole = sceneRoleOf(role)
    const collect = sceneRole.scene.collects.near(sceneRole).find((other) => other.collectId === collectId)
    const isNear = collect && getPointDistance(sceneRole, collect) <= REACH
    if (!sceneRole.isThere || sceneRole.isDead) return
    Object.assign(gatheringOf(role), { collect: isNear ? collect : undefined, since: realm.now() })
    const answer = { roles: [{ roleId: sceneRole.id, collectId: isNear ? collectId : 0 }] }
    // The player who stops may already be gathering the next thing, and this answer would stop that too.
    sceneRole.scene.send(sceneRole, CollectStatesAnswer, answer, collectId ? undefined : sceneRole)
  })

  realm.on(CollectCompleteRequest, (player) => {
    const { role } = player
    const sceneRole = sceneRoleOf(role)
    const { collect, since } = gatheringOf(role)
    // If it is too early, ignore the request: the client repeats it until the thing is gone.
    if (!collect || realm.now() < since + collect.template.collectTime - TOLERANCE) return
    gatheringOf(role).collect = undefined
    const { scene } = sceneRole
    // A role that has walked away meanwhile gets nothing.
    const isInReach = sceneRole.isThere && !sceneRole.isDead && getPointDistance(sceneRole, collect) <= REACH
    if (!isInReach || !scene.collects.remove(collect)) return
    const { template } = collect
    const isFirst = getPointDistance(collect, template.pos) === 0
    if (isOpenScene(scene)) realm.after(REGROWTH_TIME, () => grow(scene, template, isFirst))
    scene.onGather(sceneRole)
    rewardFromDropBag(player, template.id)
    countForTasks(player, template.id)
  })
}
