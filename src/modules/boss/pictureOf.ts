/** The void realm looks like the lair of the world's bosses. */
const sameAs: Readonly<Record<number, number>> = { 3003: 3015 }

/** The number of the picture that shows a map. */
export const pictureOf = (mapId: number) => sameAs[mapId] ?? mapId
