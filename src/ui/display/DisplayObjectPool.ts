import type { NxNode } from './NxNode'

/** A widget that is made often, and so used again instead of being made anew. */
interface Pooled extends NxNode {
  /** Ends it for good. */
  destroy(): void
}
type PooledClass<T extends Pooled> = new () => T

const LARGEST_POOL = 500

/** Disposed widgets by class, as good as new. */
export class DisplayObjectPool {
  private readonly idle = new Map<unknown, Pooled[]>()
  private readonly limits = new Map<unknown, number>()
  private readonly waiting = new WeakSet<Pooled>()
  /** Made here. Subclasses that somebody makes for himself are never asked for again. */
  private readonly own = new WeakSet<Pooled>()

  /** Keeps fewer of a class that is heavy. */
  setLimit(type: PooledClass<Pooled>, limit: number) {
    this.limits.set(type, limit)
  }

  take<T extends Pooled>(type: PooledClass<T>): T {
    const known = this.idle.get(type)?.pop() as T | undefined
    if (known) {
      this.waiting.delete(known)
      return known
    }
    const made = new type()
    this.own.add(made)
    return made
  }

  /** Called by the widget's own `dispose`; a second call changes nothing. */
  put(object: Pooled) {
    if (this.waiting.has(object) || object.released) return
    if (!this.own.has(object)) return object.destroy()
    const type = object.constructor
    const idle = this.idle.get(type) ?? []
    this.idle.set(type, idle)
    if (idle.length >= (this.limits.get(type) ?? LARGEST_POOL)) return object.destroy()
    this.waiting.add(object)
    object.resetForReuse()
    idle.push(object)
  }

  clear() {
    for (const idle of this.idle.values()) for (const object of idle) object.destroy()
    this.idle.clear()
  }
}
