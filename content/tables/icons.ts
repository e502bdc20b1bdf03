/** What flies into the bag when something of a category, or of the next ones, is gained. */
const flying: [category: number, icon: number][] = [
  [1, 15],
  [2, 8],
  [3, 12],
  [4, 14],
  [5, 13],
  [6, 10],
  [8, 5],
  [9, 19],
  [10, 11],
  [11, 10],
  [1041, 19],
  [1200, 20],
  [1401, 18],
  [1402, 1],
  [1407, 18],
  [1411, 3],
  [1412, 1],
  [1419, 20],
  [1421, 18],
  [1423, 9],
  [2000, 6],
  [2201, 17],
  [2202, 7],
  [2231, 11],
  [2235, 12],
  [2236, 6],
  [3000, 2],
]
/** The first icons of the second and the third sheet. */
const sheets = [104_100, 140_100]

/** The pictures of an item, whose icon is the category and two digits. */
export const pictures = (icon: number) => ({
  icon,
  iconSheet: 1 + sheets.filter((first) => icon >= first).length,
  gainIcon: flying.findLast(([category]) => icon >= category * 100)?.[1] ?? 0,
  gainIconSheet: 1,
})
