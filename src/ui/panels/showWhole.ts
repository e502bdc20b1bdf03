import { Ties } from '../../core/Ties'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { NxNode } from '../display/NxNode'
import { NxSprite } from '../display/NxSprite'

/** Milliseconds to wait for pictures of inner parts, such as backgrounds of rows. Too short to be noticed. */
const WAIT_FOR_PARTS = 250

const isAwaited = (part: EngineNode) => part instanceof NxSprite && part.isAwaited
const holdsAwaited = (part: EngineNode): boolean =>
  part.visible && (isAwaited(part) || part.children.some(holdsAwaited))

/**
 * Hides a panel or page until its own pictures, such as the background, are loaded, or until `longestWait` milliseconds
 * are over. Returns whether it has to wait. If so, `done` is called when it appears.
 */
export function showWhole(node: NxNode, longestWait: number, done = () => {}) {
  const start = platform.clock.elapsed()
  const waits = () => {
    const waited = platform.clock.elapsed() - start
    return waited < longestWait && node.children.some(waited < WAIT_FOR_PARTS ? holdsAwaited : isAwaited)
  }
  if (!waits()) return false
  const ties = new Ties(waits)
  node.atEnd(() => ties.cut())
  node.setCulled(true)
  ties.everyPicture(() => {
    if (waits()) return
    ties.cut()
    node.setCulled(false)
    done()
  })
  return true
}
