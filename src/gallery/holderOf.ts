import { NxNode } from '../ui/display/NxNode'

/** Stands for what is no node, or hangs below the windows: it ends with the specimen. */
export function holderOf(...parts: readonly { dispose(): void }[]) {
  const holder = new NxNode()
  for (const part of parts) holder.atEnd(() => part.dispose())
  return holder
}
