/** For a getter whose value never changes: the value takes the place of the getter, so that it is only made once. */
export function keepValue<T>(owner: object, name: string, value: T) {
  Object.defineProperty(owner, name, { value })
  return value
}
