import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { bagTypeOf } from '../bag/Bag'
import { bagOf } from '../bag/bagOf'
import { handOnSuit } from '../forge/suits'
import type { Role } from '../Role'

/** Puts an item of an offer into a bag. Stackable items fill up existing stacks. Single pieces keep their upgrades. */
export function handItem(role: Role, item: IdentifiedItem) {
  const { cellIndex: _, ...rest } = item
  const bag = bagOf(role)
  const { maxCount = 0, category = 0 } = bag.templateOf(item) ?? {}
  if (maxCount > 1) bag.give(item.templateId, item.count)
  else handOnSuit(item, bag.put(item.templateId, { ...rest, bagType: bagTypeOf(category) }))
  if (role.player) bag.send(role.player)
}
