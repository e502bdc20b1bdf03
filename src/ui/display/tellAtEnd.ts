import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { NxNode } from './NxNode'

/** The server hears of a node's end. After a lost connection it does not: the next one knows nothing of what was open. */
export function tellAtEnd(node: NxNode, tell: () => void) {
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
