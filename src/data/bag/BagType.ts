/** Where an item is stored. The missing kinds 2 and 3 hold items that no window shows. */
export const BAGTYPE = {
  main: 1,
  /** Equipment that the own role wears. */
  worn: 4,
  partner: 6,
  partnerWorn: 7,
  horse: 8,
  horseWorn: 9,
  warehouse: 10,
  /** Finds of treasure hunts. */
  treasure: 11,
} as const
