import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { NxNode } from './NxNode'

/**
 * Calls back when a node is disposed of, to inform the server or to open the next window. Does nothing after a lost
 * connection, because the next connection does not know what was open.
 */
export function notifyAtEnd(node: NxNode, tell: () => void) {
  const ties = new Ties({})
  let isCutOff = false
  ties.listen(app.eventBus, gameData.eventTypes.global_socketClosed, () => {
    isCutOff = true
  })
  node.atEnd(() => {
    ties.cut()
    if (!isCutOff) tell()
  })
}
