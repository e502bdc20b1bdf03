import type { Point } from '../../platform/engine/EngineNode'

/** Size of the secret realm's window. */
export const boardSize = { width: 960, height: 690 }

// biome-ignore format: a path
const path = [
  [215, 180], [279, 218], [211, 251], [143, 286], [208, 307], [285, 350], [214, 383], [145, 418], [215, 452], [282, 484],
  [340, 512], [418, 482], [488, 448], [558, 483], [622, 522], [696, 489], [768, 450], [691, 406], [627, 383], [697, 347],
  [770, 312], [691, 271], [769, 245], [841, 212], [774, 178], [692, 140],
] as const

/** Positions of the squares in the secret realm's window, from first to last. y points up. */
export const boardSquares: readonly Readonly<Point>[] = path.map(([x, y]) => ({ x, y }))
