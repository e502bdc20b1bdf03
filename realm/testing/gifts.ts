import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { bagOf } from '../bag/bagOf'
import { gainExp } from '../player/experience'
import { earn } from '../purse'
import type { Role } from '../Role'

/** Returns the player of a role, who is told about what it gets. */
function playerOf({ player, roleName }: Role) {
  if (!player) throw new Error(`${roleName} is not in the game`)
  return player
}

export function give(role: Role, templateId: number, count = 1) {
  bagOf(role).give(templateId, count)
  bagOf(role).send(playerOf(role))
}

export function growTo(role: Role, level: number) {
  const { totalExp = 0 } = role.realm.templates.playerLevelTemplateList.records.get(level) ?? {}
  gainExp(playerOf(role), totalExp - role.exp)
}

/** Sets the ingots to exactly this number. Bound ingots stay. */
export function holdIngots(role: Role, ingots: number) {
  role.money.yb = 0
  earn(playerOf(role), MONEYTYPE.yb, ingots)
}
