/** One number for two whole ones; ascending by the first, then by the second. */
export const pairKey = (first: number, second: number) => first * 2 ** 32 + second
