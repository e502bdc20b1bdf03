import type { BossTemplateInfo } from '../tables/BossTemplateInfo'
import type { ItemTemplateList } from '../tables/ItemTemplateList'

// Shared by the windows, the map and the practice server

/** World bosses that a player may fight in a day. */
export const MAX_TIRE = 3

/**
 * Ids in the cost table for the first, second … fight of a day in the void realm. The last one is for all further
 * fights.
 */
const voidRealmCosts = [58, 59, 60, 61, 62]
export const voidRealmCost = (fight: number) =>
  voidRealmCosts[Math.min(Math.max(fight, 1), voidRealmCosts.length) - 1] ?? 0

/** Players whose anger reaches this value have to leave the void realm. */
export const MAX_ANGER = 100

const FAR_LEVELS = 100
/** Players who are this many levels above a boss get nothing from it, except in the void realm. */
export const isFarAbove = (level: number, bossLevel: number) => level >= bossLevel + FAR_LEVELS

/** Returns what a boss can drop for a career: no equipment of the others. */
export const dropsFor = (career: number, { dropItems }: BossTemplateInfo, { records }: ItemTemplateList) =>
  dropItems.filter(({ templateId }) => [0, career].includes(records.get(templateId)?.career ?? 0))

/** After this many deaths at world bosses, players have to wait for `pause` seconds before they can revive for free. */
export const FATIGUE = { deaths: 5, pause: 60 }
