import type { Player } from '../Player'
import { keepForRoles, type Role } from '../Role'
import { onArrive } from '../scene/onArrive'

const owedRewardsOf = keepForRoles(() => [] as ((player: Player) => void)[])
onArrive(({ role, player }) => {
  if (player) for (const pay of owedRewardsOf(role).splice(0)) pay(player)
})

/** Pays a reward now, or on the next map if the player is offline. */
export function payWhenBack(role: Role, pay: (player: Player) => void) {
  if (role.player) pay(role.player)
  else owedRewardsOf(role).push(pay)
}
