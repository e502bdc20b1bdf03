import type { Picture } from '../picture'

/** A picture under its name, drawn only when somebody asks for it. */
export type Drawn = [name: string, draw: () => Picture]

/** Pictures that one function draws, by name, with what it takes for each. */
export const drawn = <T extends unknown[]>(draw: (...values: T) => Picture, table: Record<string, T>): Drawn[] =>
  Object.entries(table).map(([name, values]) => [name, () => draw(...values)])

/** A picture for each value: "star#" becomes star1, star2 and so on. */
export const numbered = <T>(
  name: string,
  values: readonly T[],
  draw: (value: T, i: number) => Picture,
  first = 1,
): Drawn[] => values.map((value, i) => [name.replace('#', `${i + first}`), () => draw(value, i)])
