/** Combines two whole numbers into one key. Keys are ordered by the first number, then by the second. */
export const pairKey = (first: number, second: number) => first * 2 ** 32 + second
