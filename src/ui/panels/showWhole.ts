import { Ties } from '../../core/Ties'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { NxNode } from '../display/NxNode'
import { NxSprite } from '../display/NxSprite'

/** Milliseconds for what its parts show, such as the grounds of rows: so short a wait nobody notices. */
const WAIT_FOR_PARTS = 250

const isAwaited = (part: EngineNode) => part instanceof NxSprite && part.isAwaited
const holdsAwaited = (part: EngineNode): boolean =>
  part.visible && (isAwaited(part) || part.children.some(holdsAwaited))

/**
 * Shows a panel or a page together with its own pictures, of which the ground is one; nobody sees buttons without it.
 * After so many milliseconds it shows without what is missing. Returns whether it waits; `done` follows if it does.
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
