interface Looks {
  clothes: number
  weapon: number
}

/** Fashion ids of the outfits that the first recharge promises to each career. */
export const firstRechargeLooks: Readonly<Record<number, Looks>> = {
  1: { clothes: 160_022, weapon: 161_001 },
  2: { clothes: 160_023, weapon: 161_002 },
  3: { clothes: 160_024, weapon: 161_003 },
}
