/** The members of an object that offer an operation, in the order in which they were made. */
export const membersWith = <K extends string>(owner: object, operation: K): Record<K, () => void>[] =>
  Object.values(owner).filter((member) => typeof member?.[operation] === 'function')
