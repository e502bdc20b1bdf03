/** Lower ids belong to roles, and to monsters that only clients know. */
let lastId = 1_000_000

/** Returns an id for an object on a map. */
export const nextId = () => ++lastId
