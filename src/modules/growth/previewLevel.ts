/** So many levels are previewed for a single piece of material, however much it brings. */
const MOST_AT_ONCE = 11

/** The experience at which a level is reached by itself; none for one that does not exist or takes a breakthrough. */
type Reach = (level: number) => number | undefined

function rise(level: number, total: number, reach: Reach, most: number) {
  let risen = level
  while (risen < level + most && total >= (reach(risen + 1) ?? Number.POSITIVE_INFINITY)) risen++
  return risen
}

/** Where a piece with so much experience would be after each of these has been used up for it. */
export function levelAfter(level: number, total: number, gains: Iterable<number>, reach: Reach) {
  let [risen, experience] = [level, total]
  for (const gain of gains) {
    experience += gain
    risen = rise(risen, experience, reach, MOST_AT_ONCE)
  }
  return Math.max(risen, level + 1)
}
/** The breakthrough itself is a level; what the piece has gathered already may lift it further. */
export const levelAfterBreakthrough = (level: number, total: number, reach: Reach) =>
  rise(level + 1, total, reach, MOST_AT_ONCE - 1)
