/** Replaces a getter with its value, so that it is computed only once. */
export function keepValue<T>(owner: object, name: string, value: T) {
  Object.defineProperty(owner, name, { value })
  return value
}
