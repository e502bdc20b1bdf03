/**
 * Items that stand for currencies. The client adds them to the currency as soon as they are gained, so they are in no
 * bag.
 */
export const [experience, copper, insight, merit, chivalry, bound] = [
  100_002, 100_003, 100_005, 100_006, 100_007, 100_008,
]
