import { int } from '../../core/kinds'
import { record } from '../../core/record'

/** The essence that a dragon pattern costs and contains. Patterns with two attributes cost more. */
export class LongWenExpTemplateInfo extends record({
  level: int,
  quality: int,
  /** The price of the step to this level, for patterns with one and with two attributes. */
  num0: int,
  num1: int,
  /** The essence that the pattern contains and returns when it is dismantled. */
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
