import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { strSplitToIntArrays } from '../../core/utils/splitText'
import { ints, propertyValues, textOf } from './textKinds'

/** A stage in the cultivation of a martial-art manual. Every tenth is a breakthrough. */
export class XiulianTemplateInfo extends record({
  /** The id of the manual. */
  id: int,
  stage: int,
  /** The player level that unlocks the manual. Only set in the first stage. */
  openLv: int,
  /** The chance of success in percent: the first number of the second row. */
  succeedChannce: textOf(
    (source) => strSplitToIntArrays(source)[1]?.[0] ?? 0,
    (chance: number) => `0,0|${chance},0`,
  ),
  processMax: int,
  /** An item and a count. A breakthrough costs these items. All other stages cost the count as experience. */
  cost: ints,
  propertyList: propertyValues,
  /** The skills that the stage unlocks: the second number of each row. */
  activeSkillIds: textOf(
    (source) => strSplitToIntArrays(source).map(([, id = 0]) => id),
    (ids: readonly number[]) => ids.map((id) => `0,${id}`).join('|'),
  ),
}) {}
