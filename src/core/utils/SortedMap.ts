/** A map with numeric keys that always iterates in ascending order. */
export class SortedMap<V> extends Map<number, V> {
  /** No key is higher than this. */
  private highest = Number.POSITIVE_INFINITY
  private isSorted = false

  override set(key: number, value: V) {
    if (!this.has(key)) {
      if (key < this.highest) this.isSorted = false
      else this.highest = key
    }
    return super.set(key, value)
  }

  /** Sorts only when the map is read, so that adding many keys in any order stays fast. */
  private sort() {
    if (this.isSorted) return
    this.isSorted = true
    const entries = [...super.entries()].sort(([one], [other]) => one - other)
    this.clear()
    for (const [key, value] of entries) super.set(key, value)
    this.highest = entries.at(-1)?.[0] ?? Number.NEGATIVE_INFINITY
  }

  override keys() {
    this.sort()
    return super.keys()
  }
  override values() {
    this.sort()
    return super.values()
  }
  override entries() {
    this.sort()
    return super.entries()
  }
  override [Symbol.iterator]() {
    return this.entries()
  }
  override forEach(visit: (value: V, key: number, map: Map<number, V>) => void) {
    this.sort()
    super.forEach(visit)
  }
}
