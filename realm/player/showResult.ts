import type { MessageClass } from '../../src/core/message'
import type { Player } from '../Player'
import { payWhenBack } from './payWhenBack'

/**
 * Sends something that the player must not miss, for example the result of a battle. If the connection ends before the
 * client has confirmed it, the player gets it again when back.
 */
export function showResult<W>(player: Player, message: MessageClass<unknown, W>, values: NoInfer<W>) {
  const { role } = player
  player.send(message, values)
  const receipt = player.requestReceipt()
  player.onLeave(() => {
    if (!player.hasReceived(receipt)) payWhenBack(role, (back) => showResult(back, message, values))
  })
}
