import { int } from '../../core/kinds'
import { record } from '../../core/record'

/** The essence that a dragon pattern takes and holds; those with two attributes cost more. */
export class LongWenExpTemplateInfo extends record({
  level: int,
  quality: int,
  /** For one attribute, for two: the step to this level. */
  num0: int,
  num1: int,
  /** What it holds, and gives back when it is resolved. */
  totalSingleExp: int,
  totalDoubleExp: int,
}) {
  getCostByAttrCount(count: number) {
    return [undefined, this.num0, this.num1][count]
  }
  getTotalExp(count: number) {
    return [undefined, this.totalSingleExp, this.totalDoubleExp][count]
  }
}
