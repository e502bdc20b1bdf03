/** By number; it is always walked in ascending order. */
export class SortedMap<V> extends Map<number, V> {
  override set(key: number, value: V) {
    const later = this.has(key) ? [] : [...this].filter(([other]) => other > key)
    for (const [other] of later) this.delete(other)
    super.set(key, value)
    for (const [other, kept] of later) super.set(other, kept)
    return this
  }
}
