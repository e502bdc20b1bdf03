import { bool, int, list, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'

const XiLianLineRecord = record({
  /** From 1 on. */
  lineIndex: ubyte,
  quality: short,
  id: short,
  value: int,
  maxValue: int,
  isLock: bool,
})

/** The lines that re-rolling has given to categories of equipment. */
export const xiLianCategories = list(
  ubyte,
  record({ categoryId: ubyte, isOpenXiLian: bool, lines: list(ubyte, XiLianLineRecord) }),
)
