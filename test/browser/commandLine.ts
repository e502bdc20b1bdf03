const SIZE = /^(\d+)x(\d+)$/
const [, , ...given] = process.argv
const [name, width, height] = given.flatMap((word) => SIZE.exec(word) ?? [])

/** The size of the page, from an argument such as "844x390". */
export const size = { name, width: Number(width ?? 1280), height: Number(height ?? 720) }
/** All other arguments. */
export const words = given.filter((word) => !SIZE.test(word))
