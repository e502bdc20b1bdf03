import { payKill } from '../scene/payKill'
import { placeNear } from '../scene/placeNear'
import { SceneMonster } from '../scene/SceneMonster'
import type { DungeonVisit } from './DungeonVisit'

// Pixels
const SIGHT = 400
const SPREAD = 200

/** The next wave stands where the next fight on the way through the map is to be. */
export function sendMonsters({ scene, realm, wave, monsters, monsterId }: DungeonVisit, onDeath: () => void) {
  const { monsterTemplateList, mapTemplateList } = realm.templates
  const template = monsterTemplateList.records.get(monsterId)
  const way = mapTemplateList.getMapTemplate(scene.mapId)?.afkPath ?? []
  const middle = way[(wave - 1) % way.length]
  if (!template || !middle) throw new Error(`Nobody comes on map ${scene.mapId}`)
  for (let left = monsters; left > 0; left--) {
    const monster = new SceneMonster(scene, template, placeNear(scene, middle, SPREAD), {
      sight: SIGHT,
      onDeath: (killer) => {
        payKill(killer, template)
        onDeath()
      },
    })
    scene.monsters.add(monster)
  }
}
