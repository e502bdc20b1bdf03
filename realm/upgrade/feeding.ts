import { bagOf } from '../bag/bagOf'
import { neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { keepForRoles, type Role } from '../Role'

/** The upgrade systems that a role has opened, by style type. */
export const openedOf = keepForRoles(() => new Set<number>())
/** Returns the level for rankings: 0 if the role has not opened the system. Neighbours have opened all of them. */
export const ifOpened = (role: Role, type: number, level: number) =>
  openedOf(role).has(type) || neighbourOf(role) ? level : 0

/** Uses up food from the bag and returns its experience, or 0 if there is not enough. */
export function feed(player: Player, templateId: number, count: number) {
  const bag = bagOf(player.role)
  if (count <= 0 || !bag.take(templateId, count)) return 0
  bag.send(player)
  return (bag.templateOf({ templateId })?.smelterExp ?? 0) * count
}

/** Uses a pill for this system. Returns whether it had an effect. */
export function usePill(player: Player, type: number, eaten: Map<number, number>, templateId: number) {
  const pill = player.role.realm.templates.horseNeidanTemplateList.getItemByTypeAndId(type, templateId)
  const count = eaten.get(templateId) ?? 0
  const bag = bagOf(player.role)
  if (!openedOf(player.role).has(type) || !pill || count >= pill.numLimit || !bag.take(templateId, 1)) return false
  bag.send(player)
  eaten.set(templateId, count + 1)
  return true
}
/** Returns the attributes from all used pills. */
export function pillsGrow({ realm }: Role, type: number, eaten: ReadonlyMap<number, number>) {
  return [...eaten].flatMap(([templateId, count]) => {
    const pill = realm.templates.horseNeidanTemplateList.getItemByTypeAndId(type, templateId)
    return (pill?.propertyList ?? []).map(({ id, value }) => ({ id, value: value * count }))
  })
}
