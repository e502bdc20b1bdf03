/** Adds a record to the group with this key. Groups keep the order of the file. */
export function addToGroup<T>(groups: Map<number, T[]>, key: number, record: T) {
  const group = groups.get(key)
  if (group) group.push(record)
  else groups.set(key, [record])
}
