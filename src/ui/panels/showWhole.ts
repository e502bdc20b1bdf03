import { Ties } from '../../core/Ties'
import { platform } from '../../platform/Platform'
import type { NxNode } from '../display/NxNode'
import { NxSprite } from '../display/NxSprite'

/**
 * Shows a panel or a page together with its own pictures, of which the ground is one; nobody sees buttons without it.
 * After so many milliseconds it shows without what is missing. Returns whether it waits; `done` follows if it does.
 */
export function showWhole(node: NxNode, longestWait: number, done = () => {}) {
  const end = platform.clock.elapsed() + longestWait
  const isAwaited = (part: unknown) => part instanceof NxSprite && part.isAwaited
  const waits = () => node.children.some(isAwaited) && platform.clock.elapsed() < end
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
