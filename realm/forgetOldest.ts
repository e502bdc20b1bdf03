/** Call this after each addition to a map or set that must not grow beyond `most` entries. Returns what was removed. */
export function forgetOldest<K>(kept: Map<K, unknown> | Set<K>, most: number) {
  const [oldest] = kept.keys()
  if (kept.size <= most || oldest === undefined) return undefined
  kept.delete(oldest)
  return oldest
}
