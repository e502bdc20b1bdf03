/** Idle parts of a kind, by what they were made for, so that they need not be made again. */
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
  /** One that is there already stays there once. */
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
