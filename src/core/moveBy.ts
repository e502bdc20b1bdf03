import type { EngineNode, Point } from '../platform/engine/EngineNode'
import { platform } from '../platform/Platform'
import { app } from './app'

/** Moves a node evenly along a way, in real time instead of ticks. The answer stops it where it is. */
export function moveBy(node: EngineNode, way: Point, milliseconds: number): () => void {
  const { x, y } = node
  const start = platform.clock.elapsed()
  const mover = {}
  const stop = () => app.ticker.removeFrameCallback(step, mover)
  const step = () => {
    if (node.released) return stop()
    const share = Math.min((platform.clock.elapsed() - start) / milliseconds, 1)
    node.setPosition(x + way.x * share, y + way.y * share)
    if (share === 1) stop()
  }
  app.ticker.addFrameCallback(step, mover)
  return stop
}
