/** A level as it stands behind names and on pictures: Lv.80. */
export const lv = (level: number | string) => `Lv.${level}`
