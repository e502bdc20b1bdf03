import { wildMonsters } from '../tables/monsters'
import { manualMoves } from '../tables/skills'

/** Where to fight on one's own: the highest level first, then the monsters that suit it. */
const fightingGrounds = wildMonsters
  .toSorted((a, b) => b.level - a.level)
  .map(({ level, id }) => `${level},${id}`)
  .join('|')

export const textsFromTables: Record<string, string> = {
  200001: fightingGrounds,
  ...Object.fromEntries(
    Object.entries(manualMoves).flatMap(([manual, moves]) =>
      moves.map((name, i) => [`zhaoshi${Number(manual) * 100 + i + 1}`, name]),
    ),
  ),
}
