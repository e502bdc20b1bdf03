/** The preview gains at most this many levels per piece of material. */
const MAX_AT_ONCE = 11

/** Returns the experience for a level. `undefined` if the level does not exist or requires a breakthrough. */
type Reach = (level: number) => number | undefined

function reachedLevel(level: number, total: number, reach: Reach, most: number) {
  let risen = level
  while (risen < level + most && total >= (reach(risen + 1) ?? Number.POSITIVE_INFINITY)) risen++
  return risen
}

/** Returns the level that a piece would reach if these materials were spent on it. */
export function levelAfter(level: number, total: number, gains: Iterable<number>, reach: Reach) {
  let risen = level
  let experience = total
  for (const gain of gains) {
    experience += gain
    risen = reachedLevel(risen, experience, reach, MAX_AT_ONCE)
  }
  return Math.max(risen, level + 1)
}
/** Returns the level after a breakthrough. It gains one level, and more if the piece has gathered enough experience. */
export const levelAfterBreakthrough = (level: number, total: number, reach: Reach) =>
  reachedLevel(level + 1, total, reach, MAX_AT_ONCE - 1)
