/** Lists from which a player can be removed, as the server numbers them. */
export const Relation = { friend: 1, blocked: 4 } as const
