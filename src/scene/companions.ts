import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'
import type { Point } from '../platform/engine/EngineNode'
import { platform } from '../platform/Platform'
import { SceneDogInfo } from './infos/SceneDogInfo'
import { SceneFollowerInfo } from './infos/SceneFollowerInfo'
import { ScenePetInfo } from './infos/ScenePetInfo'
import type { ScenePlayerInfo } from './infos/ScenePlayerInfo'
import { SelfSceneDogInfo } from './infos/SelfSceneDogInfo'
import { SelfScenePetInfo } from './infos/SelfScenePetInfo'

const { style_Partner, style_Dog } = COMMONSTATICTYPE
// Pixels between a companion and its player
const NEAREST = 40
const FARTHEST = 120
const RIGHT = 1
/** Dogs have a side of their own, so that no pet stands on one. */
const LEFT = -1

// Companions have the id of their player. They depend on what the player wears or escorts.

export function updateFollower(player: ScenePlayerInfo) {
  const { buffState, sceneModule } = player
  const { followerList } = sceneModule.sceneInfo
  const id = player.getObjId()
  if (buffState.isEscorting()) {
    const known = followerList.getFollower(id)
    const follower = known ?? new SceneFollowerInfo(sceneModule)
    follower.setFollowerStyle(buffState.followEffect)
    join(follower, player)
    if (!known) followerList.addFollower(putBeside(follower, player))
  } else followerList.removeFollower(id)
  sceneModule.roleController.updateInView()
}

export function updatePet(player: ScenePlayerInfo) {
  const { figureStyle, sceneModule } = player
  const { petList } = sceneModule.sceneInfo
  const id = player.getObjId()
  if (!figureStyle.hasPet()) return petList.removePet(id)
  const known = petList.getPet(id)
  const pet = known ?? new (player.isOwnRole() ? SelfScenePetInfo : ScenePetInfo)(sceneModule)
  pet.setTemplate(figureStyle.getStyleValue(style_Partner))
  join(pet, player)
  if (!known) petList.addPet(putBeside(pet, player))
}

export function setDog(player: ScenePlayerInfo) {
  const { figureStyle, sceneModule } = player
  const { sceneDogList } = sceneModule.sceneInfo
  const id = player.getObjId()
  if (!figureStyle.getIsDog()) return sceneDogList.removeDog(id)
  const known = sceneDogList.getDog(id)
  const dog = known ?? new (player.isOwnRole() ? SelfSceneDogInfo : SceneDogInfo)(sceneModule)
  dog.setTemplate(figureStyle.getStyleValue(style_Dog))
  join(dog, player)
  if (!known) sceneDogList.addDog(putBeside(dog, player, LEFT))
}

function join(companion: SceneFollowerInfo | ScenePetInfo | SceneDogInfo, player: ScenePlayerInfo) {
  companion.setId(player.getObjId())
  companion.ownerId = player.getObjId()
  companion.speed = player.speed
  companion.setOwner(player)
}

function putBeside<T extends SceneFollowerInfo | ScenePetInfo | SceneDogInfo>(
  companion: T,
  player: ScenePlayerInfo,
  side?: number,
) {
  companion.setScenePos(placeBeside(player.scenePos, side))
  return companion
}
/** Returns a random point on one side of the given one. */
export function placeBeside({ x, y }: Readonly<Point>, side = RIGHT) {
  const distance = NEAREST + platform.random() * (FARTHEST - NEAREST)
  return { x: x + side * distance, y: y + (platform.random() * 2 - 1) * FARTHEST }
}
