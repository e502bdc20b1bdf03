import type { Player } from '../Player'
import { keepForRoles, type Role } from '../Role'
import { onArrive } from '../scene/onArrive'

const owedTo = keepForRoles(() => [] as ((player: Player) => void)[])
onArrive(({ role, player }) => {
  if (player) for (const pay of owedTo(role).splice(0)) pay(player)
})

/** Pays a reward now, or on the next map if the player is offline. */
export function payWhenBack(role: Role, pay: (player: Player) => void) {
  if (role.player) pay(role.player)
  else owedTo(role).push(pay)
}
