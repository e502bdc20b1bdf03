/** Removes the first occurrence of the item, if there is one. */
export function arrayRemoveItem<T>(list: T[], item: T) {
  const index = list.indexOf(item)
  if (index >= 0) list.splice(index, 1)
}

/** `Array.find` for any iterable, such as the values of a map. */
export function findIn<T>(values: Iterable<T>, test: (value: T) => boolean) {
  for (const value of values) if (test(value)) return value
  return undefined
}

export function sumOf<T>(values: Iterable<T>, amount: (value: T) => number) {
  let sum = 0
  for (const value of values) sum += amount(value)
  return sum
}

/** Adds up the values of each id, in the order in which the ids first appear. */
export function sumsById(values: Iterable<{ readonly id: number; readonly value: number }>) {
  const sums = new Map<number, number>()
  for (const { id, value } of values) sums.set(id, (sums.get(id) ?? 0) + value)
  return sums
}

/** Whether the lists have a value in common. Part of the agreed interface, not called yet. */
export function arrayHasEquote<T>(a: readonly T[] | undefined, b: readonly T[] | undefined) {
  return !!a && !!b && a.some((value) => b.includes(value))
}
