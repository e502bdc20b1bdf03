/** Returns a level as shown behind names and on pictures: Lv.80 */
export const lv = (level: number | string) => `Lv.${level}`
