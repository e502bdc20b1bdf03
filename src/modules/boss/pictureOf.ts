const HOME = 3006
/** The void realm looks like the lair of the world's bosses. */
const sameAs: Readonly<Record<number, number>> = { 3003: 3015 }

/** The number of the picture that shows a map where bosses live; without one, their home. */
export const pictureOf = (mapId = HOME) => sameAs[mapId] ?? mapId
