// The same for windows, for the map and for the practice server

/** World bosses that a player may fight on one day. */
export const MOST_TIRE = 3

/** Rows of the cost table for the first, second … fight of a day in the void realm; the last goes for all others. */
const voidRealmCosts = [58, 59, 60, 61, 62]
export const voidRealmCost = (fight: number) =>
  voidRealmCosts[Math.min(Math.max(fight, 1), voidRealmCosts.length) - 1] ?? 0

/** Whoever has angered the void realm so much has to go. */
export const MOST_ANGER = 100

const FAR = 100
/** Whoever is so many levels above a boss gets nothing from it, but in the void realm. */
export const isFarAbove = (level: number, bossLevel: number) => level >= bossLevel + FAR

/** Who has died so often at world bosses cannot rise for free before so many seconds. */
export const FATIGUE = { deaths: 5, pause: 60 }
