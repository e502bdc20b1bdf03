/**
 * Keeps an object for every owner, for example for every server in the process. It is made on first use:
 *
 *     const marketOf = keepFor((_realm: Realm) => new Market())
 */
export function keepFor<Owner extends object, T extends object>(make: (owner: Owner) => T) {
  const kept = new WeakMap<Owner, T>()
  return (owner: Owner) => {
    const known = kept.get(owner)
    if (known) return known
    const made = make(owner)
    kept.set(owner, made)
    return made
  }
}
