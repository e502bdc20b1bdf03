import { app } from '../../core/app'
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
 * are over. Meanwhile it takes no touches.
 */
export function showWhole(node: NxNode, longestWait: number) {
  const start = platform.clock.elapsed()
  const waits = () => {
    const waited = platform.clock.elapsed() - start
    return waited < longestWait && node.children.some(waited < WAIT_FOR_PARTS ? holdsAwaited : isAwaited)
  }
  if (!waits()) return
  const { awaited } = app.layerManager
  const ties = new Ties(waits)
  const end = () => {
    ties.cut()
    awaited.delete(node)
  }
  node.atEnd(end)
  node.setCulled(true)
  awaited.add(node)
  ties.everyPicture(() => {
    if (waits()) return
    end()
    node.setCulled(false)
  })
}
