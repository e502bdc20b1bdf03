import type { Picture } from '../picture'

/** The name of a picture, and a function that draws it on request. */
export type Drawn = [name: string, draw: () => Picture]

/** Returns pictures that one function draws, by name and with its arguments. */
export const drawn = <T extends unknown[]>(draw: (...values: T) => Picture, table: Record<string, T>): Drawn[] =>
  Object.entries(table).map(([name, values]) => [name, () => draw(...values)])

/** Returns a picture for each value: "star#" becomes star1, star2 and so on. */
export const numbered = <T>(
  name: string,
  values: readonly T[],
  draw: (value: T, i: number) => Picture,
  first = 1,
): Drawn[] => values.map((value, i) => [name.replace('#', `${i + first}`), () => draw(value, i)])
