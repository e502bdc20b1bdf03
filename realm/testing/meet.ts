import { SceneMonster } from '../scene/SceneMonster'
import type { SceneRole } from '../scene/SceneRole'

/** Puts a monster on the place where the role stands. */
export function meet(role: SceneRole, templateId: number) {
  const { scene } = role
  const template = scene.realm.templates.monsterTemplateList.records.get(templateId)
  if (!template) throw new Error(`There is no monster ${templateId}`)
  const monster = new SceneMonster(scene, template, role)
  scene.monsters.add(monster)
  return monster
}
