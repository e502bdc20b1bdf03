import { ItemQuality } from '../types/ColorType'

/** The lowest quality that monsters drop. */
const LOWEST_QUALITY = ItemQuality.blue
/** The highest quality that normal monsters drop. */
const NORMAL_QUALITY = ItemQuality.purple
/** The highest quality that bosses drop. */
const BOSS_QUALITY = ItemQuality.orange

/**
 * Returns what a monster drops of the equipment that can be worn at its level: the best stage, with the lowest quality
 * for normal monsters and the highest for bosses.
 */
export function droppedPieces<P extends { useLevel: number; quality: number }>(pieces: readonly P[], isBoss: boolean) {
  const known = pieces.filter(({ quality }) => quality <= (isBoss ? BOSS_QUALITY : NORMAL_QUALITY))
  const best = Math.max(...known.map(({ useLevel }) => useLevel))
  const fit = known.filter(({ useLevel }) => useLevel === best)
  const qualities = fit.map(({ quality }) => quality)
  const chosen = isBoss ? Math.max(...qualities) : Math.max(LOWEST_QUALITY, Math.min(...qualities))
  return fit.filter(({ quality }) => quality === chosen)
}
