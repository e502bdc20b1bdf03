import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { keepForRoles } from '../Role'

/** Experience of food whose row names none. */
const USUAL_EXPERIENCE = 10

/** The upgrade systems that are open for a role, by style type. */
export const openedOf = keepForRoles(() => new Set<number>())

/** Takes food out of the bag and returns its experience: 0 when the player does not have so much. */
export function feed(player: Player, templateId: number, count: number) {
  const bag = bagOf(player.role)
  const template = bag.templateOf({ templateId })
  if (!template || count <= 0 || !bag.take(templateId, count)) return 0
  bag.tell(player)
  return (template.smelterExp || USUAL_EXPERIENCE) * count
}

/** Returns whether the system has taken one more pill. */
export function swallow(player: Player, type: number, eaten: Map<number, number>, templateId: number) {
  const pill = player.role.realm.templates.horseNeidanTemplateList.getItemByTypeAndId(type, templateId)
  const count = eaten.get(templateId) ?? 0
  if (!openedOf(player.role).has(type) || !pill || count >= pill.numLimit || !feed(player, templateId, 1)) return false
  eaten.set(templateId, count + 1)
  return true
}
