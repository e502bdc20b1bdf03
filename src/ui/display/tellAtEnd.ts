import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { NxNode } from './NxNode'

/**
 * What follows when a node ends: the server hears of it, or the next window opens. After a lost connection nothing does,
 * since the next one knows nothing of what was open.
 */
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
