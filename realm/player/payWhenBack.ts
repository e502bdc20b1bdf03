import type { Player } from '../Player'
import { keepForRoles, type Role } from '../Role'
import { onArrive } from '../scene/onArrive'

const owedTo = keepForRoles(() => [] as ((player: Player) => void)[])
onArrive(({ role, player }) => {
  if (player) for (const pay of owedTo(role).splice(0)) pay(player)
})

/** What was won counts at once, and is handed over on the next map to whoever has lost the connection. */
export function payWhenBack(role: Role, pay: (player: Player) => void) {
  if (role.player) pay(role.player)
  else owedTo(role).push(pay)
}
