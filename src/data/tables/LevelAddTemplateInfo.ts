import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** What a total over all worn equipment adds. The next tier has the next id. */
export class LevelAddTemplateInfo extends record({
  id: int,
  lv_min: int,
  lv_max: int,
  /**
   * Total of 1 strengthening levels, 2 stars, 11 gem levels; 4 the career level; the lowest 12 stage, 13 strengthening,
   * 14 level of all pieces.
   */
  type: int,
  propertyList: propertyValues,
}) {}
