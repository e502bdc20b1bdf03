import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** A bonus for reaching a total over all worn equipment. The next tier has the next id. */
export class LevelAddTemplateInfo extends record({
  id: int,
  lv_min: int,
  lv_max: int,
  /**
   * What is counted. Totals: 1 = strengthening levels, 2 = stars, 11 = gem levels. 4 = the career level. The lowest
   * value of all pieces: 12 = stage, 13 = strengthening, 14 = level.
   */
  type: int,
  propertyList: propertyValues,
}) {}
