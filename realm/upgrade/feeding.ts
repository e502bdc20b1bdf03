import { bagOf } from '../bag/bagOf'
import { neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { keepForRoles, type Role } from '../Role'

/** The upgrade systems that are open for a role, by style type. */
export const openedOf = keepForRoles(() => new Set<number>())
/** How far such a system is, for rankings: whoever has not opened it has nothing. Neighbours have all of them. */
export const ifOpened = (role: Role, type: number, level: number) =>
  openedOf(role).has(type) || neighbourOf(role) ? level : 0

/** Takes food out of the bag and returns its experience: 0 when the player does not have so much. */
export function feed(player: Player, templateId: number, count: number) {
  const bag = bagOf(player.role)
  if (count <= 0 || !bag.take(templateId, count)) return 0
  bag.tell(player)
  return (bag.templateOf({ templateId })?.smelterExp ?? 0) * count
}

/** Returns whether the system has taken one more pill. */
export function swallow(player: Player, type: number, eaten: Map<number, number>, templateId: number) {
  const pill = player.role.realm.templates.horseNeidanTemplateList.getItemByTypeAndId(type, templateId)
  const count = eaten.get(templateId) ?? 0
  const bag = bagOf(player.role)
  if (!openedOf(player.role).has(type) || !pill || count >= pill.numLimit || !bag.take(templateId, 1)) return false
  bag.tell(player)
  eaten.set(templateId, count + 1)
  return true
}
/** What the pills that it has eaten add. */
export function pillsGrow({ realm }: Role, type: number, eaten: ReadonlyMap<number, number>) {
  return [...eaten].flatMap(([templateId, count]) => {
    const pill = realm.templates.horseNeidanTemplateList.getItemByTypeAndId(type, templateId)
    return (pill?.propertyList ?? []).map(({ id, value }) => ({ id, value: value * count }))
  })
}
