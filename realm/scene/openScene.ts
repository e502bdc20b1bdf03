import type { Realm } from '../Realm'
import { Scene } from './Scene'

const settlers: ((scene: Scene) => void)[] = []
/** A feature tells what is on a map before the first player comes. */
export function onOpen(settle: (scene: Scene) => void) {
  settlers.push(settle)
}

const openScenes = new WeakMap<Realm, Map<number, Scene>>()

/** The map on which everybody is together. */
export function openScene(realm: Realm, mapId: number) {
  const scenes = openScenes.get(realm) ?? new Map<number, Scene>()
  openScenes.set(realm, scenes)
  const known = scenes.get(mapId)
  if (known) return known
  const scene = new Scene(realm, mapId)
  scenes.set(mapId, scene)
  for (const settle of settlers) settle(scene)
  return scene
}
/** Not one of a dungeon or a battle. */
export const isOpenScene = (scene: Scene) => openScenes.get(scene.realm)?.get(scene.mapId) === scene
