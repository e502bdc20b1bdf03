import { relativeAttackOf } from '../player/growth'
import { payKill } from '../scene/payKill'
import { placeNear } from '../scene/placeNear'
import { placeOf } from '../scene/placeOf'
import type { SceneMonster } from '../scene/SceneMonster'
import type { SceneRole } from '../scene/SceneRole'
import type { DungeonVisit } from './DungeonVisit'
import { Hunter } from './Hunter'

/** Pixels. */
const SPREAD = 250

/** Sends the next wave to the players. Its strength is adapted to them, even above the monsters' own level. */
export function sendMonsters(
  { scene, realm, players, waveIds }: DungeonVisit,
  onDeath: (killer: SceneRole, body: SceneMonster) => void,
) {
  const [leader] = players
  if (!leader) return
  const level = Math.min(...players.map((role) => role.level))
  // The square root adapts the wave only in part, so that stronger equipment still helps.
  const relativeAttack = Math.sqrt(Math.min(...players.map(relativeAttackOf)))
  for (const id of waveIds) {
    const template = realm.templates.monsterTemplateList.records.get(id)
    if (!template) continue
    const strength = Math.max(1, level / template.level) * relativeAttack
    const place = placeNear(scene, placeOf(leader), SPREAD)
    const fall = (killer: SceneRole) => {
      payKill(killer, template)
      onDeath(killer, hunter)
    }
    const hunter = new Hunter(scene, template, place, { strength, onDeath: fall })
    scene.monsters.add(hunter)
  }
}
