import { bool, int, list, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'

const XiLianLineRecord = record({
  /** Counted from 1. */
  lineIndex: ubyte,
  quality: short,
  id: short,
  value: int,
  maxValue: int,
  isLock: bool,
})

/** The re-rolled lines of each category of equipment. */
export const xiLianCategories = list(
  ubyte,
  record({ categoryId: ubyte, isOpenXiLian: bool, lines: list(ubyte, XiLianLineRecord) }),
)
