// The same for windows, for the map and for the practice server

/** World bosses that a player may fight on one day. */
export const MOST_TIRE = 3

const FAR = 100
/** Whoever is so many levels above a boss gets nothing from it, but in the void realm. */
export const isFarAbove = (level: number, bossLevel: number) => level >= bossLevel + FAR
