import { keepFor } from '../keepFor'
import type { Realm } from '../Realm'
import { Scene } from './Scene'

const fillers: ((scene: Scene) => void)[] = []
/** Registers a callback that fills a map before the first player arrives. */
export function onOpen(fill: (scene: Scene) => void) {
  fillers.push(fill)
}

const openScenesOf = keepFor((_realm: Realm) => new Map<number, Scene>())

/** Returns the map that all players share. */
export function openScene(realm: Realm, mapId: number) {
  const scenes = openScenesOf(realm)
  const known = scenes.get(mapId)
  if (known) return known
  const scene = new Scene(realm, mapId)
  scenes.set(mapId, scene)
  for (const fill of fillers) fill(scene)
  return scene
}
/** Whether the scene is shared by all players, not part of a dungeon or battle. */
export const isOpenScene = (scene: Scene) => openScenesOf(scene.realm).get(scene.mapId) === scene
