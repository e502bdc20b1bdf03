import { TOP_LAYER } from '../../src/data/war/warRules'
import { keepForToday } from '../daily/days'
import { neighbourOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'

/** How a role stands in the sword pavilion. Neighbours hold its layers from early in the morning. */
export const pavilionOf = keepForToday((role) => {
  const start = { layer: 0, swords: 0, bravery: 0, exp: 0, claimed: [] as number[] }
  if (!neighbourOf(role)) return start
  return { ...start, layer: (role.roleId % TOP_LAYER) + 1, swords: Math.ceil(role.level / 10), bravery: role.level * 5 }
})

/** Who has most swords comes first; the first is the overlord of the layer. */
export const rankLayer = ({ roles }: Realm, layer: number): readonly Role[] =>
  [...roles.values()]
    .filter((role) => pavilionOf(role).layer === layer && pavilionOf(role).swords > 0)
    .sort((a, b) => pavilionOf(b).swords - pavilionOf(a).swords)
