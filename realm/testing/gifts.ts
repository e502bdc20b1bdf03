import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { bagOf } from '../bag/bagOf'
import { gainExp } from '../player/experience'
import { earn } from '../purse'
import type { Role } from '../Role'

/** Who plays a role at this moment, and hears of what it is given. */
function playerOf({ player, roleName }: Role) {
  if (!player) throw new Error(`${roleName} is not in the game`)
  return player
}

export function give(role: Role, templateId: number, count = 1) {
  bagOf(role).give(templateId, count)
  bagOf(role).tell(playerOf(role))
}

export function growTo(role: Role, level: number) {
  const { totalExp = 0 } = role.realm.templates.playerLevelTemplateList.records.get(level) ?? {}
  gainExp(playerOf(role), totalExp - role.exp)
}

/** So many ingots and no more, besides bound ones. */
export function holdIngots(role: Role, ingots: number) {
  role.money.yb = 0
  earn(playerOf(role), MONEYTYPE.yb, ingots)
}
