import { settleNeighbours } from '../neighbours/strolls'
import type { Realm } from '../Realm'
import { growCollects } from './collects'
import { Scene } from './Scene'
import { settleWild } from './wild'

const openScenes = new WeakMap<Realm, Map<number, Scene>>()

/** The map on which everybody is together. */
export function openScene(realm: Realm, mapId: number) {
  const scenes = openScenes.get(realm) ?? new Map<number, Scene>()
  openScenes.set(realm, scenes)
  const known = scenes.get(mapId)
  if (known) return known
  const scene = new Scene(realm, mapId)
  scenes.set(mapId, scene)
  settleWild(scene)
  growCollects(scene)
  settleNeighbours(scene)
  return scene
}
/** Not one of a dungeon or a battle. */
export const isOpenScene = (scene: Scene) => openScenes.get(scene.realm)?.get(scene.mapId) === scene
