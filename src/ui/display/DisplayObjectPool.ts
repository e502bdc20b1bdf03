import type { NxNode } from './NxNode'

/** A widget that is created often and therefore reused. */
interface Pooled extends NxNode {
  /** Disposes of the widget for good. */
  destroy(): void
}
type PooledClass<T extends Pooled> = new () => T

const LARGEST_POOL = 500

/** Keeps disposed widgets by class and resets them for reuse. */
export class DisplayObjectPool {
  private readonly idle = new Map<unknown, Pooled[]>()
  private readonly limits = new Map<unknown, number>()
  private readonly waiting = new WeakSet<Pooled>()
  /** Widgets created by the pool. All others are destroyed, because nobody takes their classes from the pool. */
  private readonly own = new WeakSet<Pooled>()

  /** Limits how many idle widgets of a large class are kept. */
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

  /** Called by the widget's own `dispose`. A second call does nothing. */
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
