import { bool, int, list, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { PropertyValueInfo } from '../../data/items/PropertyValueInfo'

/** The rolled lines of an item, which some messages carry alone. */
export const rollProperties = list(ubyte, PropertyValueInfo)

/** One piece or stack; its id stands before the record. */
export class ItemRecord extends record({
  cellIndex: short,
  templateId: int,
  bagType: ubyte,
  isBound: bool,
  count: int,
  suitLv: int,
  qhLevel: short,
  /** For equipment over all levels, otherwise within the level. */
  progress: int,
  /** The stage of equipment that people wear, the quality of all else. */
  stageOrQuality: short,
  level: short,
  /** Seconds; 0 never. */
  expireTime: int,
  rollProperties,
  jiLianProperty: list(ubyte, PropertyValueInfo),
}) {}
