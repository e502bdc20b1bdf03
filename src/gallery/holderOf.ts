import { NxNode } from '../ui/display/NxNode'

/**
 * Returns a node that disposes these parts together with the specimen. Use it for parts that are no nodes or are
 * attached elsewhere.
 */
export function holderOf(...parts: readonly { dispose(): void }[]) {
  const holder = new NxNode()
  for (const part of parts) holder.atEnd(() => part.dispose())
  return holder
}
