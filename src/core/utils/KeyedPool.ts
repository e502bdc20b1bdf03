/** Keeps idle objects for reuse, grouped by a key. */
export class KeyedPool<T extends { dispose(): void }> {
  private readonly idle = new Map<number, Set<T>>()

  take(key = 0) {
    const parts = this.idle.get(key)
    for (const part of parts ?? []) {
      parts?.delete(part)
      return part
    }
    return undefined
  }
  /** Returning the same object twice is harmless. */
  giveBack(part: T, key = 0) {
    const parts = this.idle.get(key)
    if (parts) parts.add(part)
    else this.idle.set(key, new Set([part]))
  }
  clear() {
    for (const parts of this.idle.values()) for (const part of parts) part.dispose()
    this.idle.clear()
  }
}
