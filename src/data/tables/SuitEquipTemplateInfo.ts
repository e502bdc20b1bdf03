import { int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The conditions and the price for adding a piece of equipment to a suit. */
export class SuitEquipTemplateInfo extends record({
  /** The suit level. 1 = 侠客, 2 = 宗师. */
  type: int,
  category: int,
  stage: int,
  career: int,
  leastQualiary: int,
  leastStart: int,
  /** Rows of item and count. */
  itemList: intRows,
  suitName: text,
}) {}
