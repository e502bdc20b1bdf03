const BOSS_HOME = 3006
/** The void realm uses the picture of the world bosses' lair. */
const sameAs: Readonly<Record<number, number>> = { 3003: 3015 }

/** Returns the number of the picture for a boss map. Without a map, it is the bosses' home. */
export const pictureOf = (mapId = BOSS_HOME) => sameAs[mapId] ?? mapId
