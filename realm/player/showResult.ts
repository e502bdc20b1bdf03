import type { MessageClass } from '../../src/core/message'
import type { Player } from '../Player'
import { payWhenBack } from './payWhenBack'

/**
 * Sends something that the player must not miss, for example the result of a battle. If the client is not heard again
 * before the connection ends, it has probably not received the message, so it gets it again when the player is back.
 */
export function showResult<W>(player: Player, message: MessageClass<unknown, W>, values: NoInfer<W>) {
  const { role, heardAt } = player
  player.send(message, values)
  player.onLeave(() => {
    if (player.heardAt === heardAt) payWhenBack(role, (back) => showResult(back, message, values))
  })
}
