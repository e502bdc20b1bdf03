import { TOP_LAYER } from '../../src/data/war/warRules'
import { keepForToday } from '../daily/days'
import { neighbourOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'

/** The state of a role in the sword pavilion. Neighbours hold its layers from the start of the day. */
export const pavilionOf = keepForToday((role) => {
  const start = { layer: 0, swords: 0, bravery: 0, exp: 0, claimed: [] as number[] }
  if (!neighbourOf(role)) return start
  return { ...start, layer: (role.roleId % TOP_LAYER) + 1, swords: Math.ceil(role.level / 10), bravery: role.level * 5 }
})

/** Returns the roles on a layer, most swords first. The first one is the overlord. */
export const rankLayer = ({ roles }: Realm, layer: number): readonly Role[] =>
  [...roles.values()]
    .filter((role) => pavilionOf(role).layer === layer && pavilionOf(role).swords > 0)
    .sort((a, b) => pavilionOf(b).swords - pavilionOf(a).swords)
