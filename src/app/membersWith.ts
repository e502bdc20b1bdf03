/** Returns the members of an object that have this method, in the order in which they were created. */
export const membersWith = <K extends string>(owner: object, operation: K): Record<K, () => void>[] =>
  Object.values(owner).filter((member) => typeof member?.[operation] === 'function')
