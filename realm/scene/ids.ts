/** Below are those of roles and of monsters that only clients know. */
let lastId = 1_000_000

/** For whatever stands or lies on a map. */
export const nextId = () => ++lastId
