import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { keepValue } from '../../core/utils/keepValue'
import { strSplitToIntArrays } from '../../core/utils/splitText'
import { intRows, textOf } from './textKinds'

const BEST_LINES = 4

/** The prices for re-rolling a slot, by the number of locked lines. */
export class XiLianTemplateInfo extends record({
  category: int,
  /** Rows of an unused number, stones and ingots. */
  costs: intRows,
  /** The attributes of the best result. */
  bestPrperty: textOf(
    (source) =>
      strSplitToIntArrays(source)
        .slice(0, BEST_LINES)
        .map(([id = 0]) => id),
    (ids: readonly number[]) => ids.join('|'),
  ),
  /** The price of one more line, in ingots. */
  openCostMoney: int,
}) {
  /** The stones that a re-roll costs. */
  get itemNumLst() {
    return this.columnOf('itemNumLst', 1)
  }
  /** The ingots for a re-roll that guarantees a purple line or better. */
  get needYBLst() {
    return this.columnOf('needYBLst', 2)
  }
  private columnOf(name: string, column: number): readonly number[] {
    return keepValue(
      this,
      name,
      this.costs.map((row) => row[column] ?? 0),
    )
  }
}
