/** Qualities: normal monsters drop from PLAIN to COMMON, bosses up to FINE. */
const [PLAIN, COMMON, FINE] = [3, 4, 5]

/**
 * Returns what a monster drops of the equipment that can be worn at its level: the best stage, with the lowest quality
 * for normal monsters and the highest for bosses.
 */
export function droppedPieces<P extends { useLevel: number; quality: number }>(pieces: readonly P[], isBoss: boolean) {
  const known = pieces.filter(({ quality }) => quality <= (isBoss ? FINE : COMMON))
  const best = Math.max(...known.map(({ useLevel }) => useLevel))
  const fit = known.filter(({ useLevel }) => useLevel === best)
  const qualities = fit.map(({ quality }) => quality)
  const chosen = isBoss ? Math.max(...qualities) : Math.max(PLAIN, Math.min(...qualities))
  return fit.filter(({ quality }) => quality === chosen)
}
