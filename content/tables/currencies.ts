/** Items that stand for what no bag holds. The client counts them up elsewhere as soon as they are gained. */
export const [experience, copper, insight, merit, chivalry, bound] = [
  100_002, 100_003, 100_005, 100_006, 100_007, 100_008,
]
