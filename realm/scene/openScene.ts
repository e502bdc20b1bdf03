import type { Realm } from '../Realm'
import { Scene } from './Scene'

const openScenes = new WeakMap<Realm, Map<number, Scene>>()

/** The map on which everybody is together. */
export function openScene(realm: Realm, mapId: number) {
  const scenes = openScenes.get(realm) ?? new Map<number, Scene>()
  openScenes.set(realm, scenes)
  const scene = scenes.get(mapId) ?? new Scene(realm, mapId)
  scenes.set(mapId, scene)
  return scene
}
