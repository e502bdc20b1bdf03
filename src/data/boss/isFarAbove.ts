const FAR = 100

/** Whoever is so many levels above a boss gets nothing from it, but in the void realm. */
export const isFarAbove = (level: number, bossLevel: number) => level >= bossLevel + FAR
