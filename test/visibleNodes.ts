import type { EngineNode } from '../src/platform/engine/EngineNode'

/** Yields a visible node and everything visible in it, from back to front. */
export function* visibleNodes(node: EngineNode): Generator<EngineNode> {
  if (!node.visible) return
  yield node
  for (const child of node.drawnChildren) yield* visibleNodes(child)
}
