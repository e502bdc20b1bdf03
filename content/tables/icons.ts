/**
 * Pictures that fly into the bag when an item is gained. Each is also used for the following categories, up to the next
 * picture.
 */
const flying = [
  100, 200, 300, 400, 500, 600, 700, 800, 900, 1000, 1101, 1200, 104_100, 105_100, 120_005, 140_100, 140_201, 140_401,
  140_502, 140_800, 141_100, 141_200, 141_600, 141_904, 142_004, 142_103, 142_202, 142_300, 143_003, 143_401, 200_000,
  220_102, 220_202, 222_108, 223_504, 223_601, 300_207,
]
/** The first icons of the second and the third sheet. */
const sheets = [104_100, 140_100]
/**
 * Whether an icon is in the fifth sheet. It contains what nobody has on the first days: later equipment, skill books
 * and titles.
 */
const isLate = (icon: number) =>
  (icon < 1100 && icon % 100 >= 12) || (icon > 142_200 && icon < 142_300) || (icon > 220_120 && icon < 220_200)

/** Returns the pictures of an item. Its icon is the category and two digits. */
export const pictures = (icon: number) => ({
  icon,
  iconSheet: isLate(icon) ? 5 : 1 + sheets.filter((first) => icon >= first).length,
  gainIcon: flying.findLast((first) => Math.floor(icon / 100) >= Math.floor(first / 100)) ?? 0,
  gainIconSheet: 1,
})
