import { bool, int, list, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { PropertyValueInfo } from '../../data/items/PropertyValueInfo'

/** The rolled lines of an item. Some messages contain only these. */
export const rollProperties = list(ubyte, PropertyValueInfo)

/** One item or stack. Messages send its id before the record. */
export class ItemRecord extends record({
  cellIndex: short,
  templateId: int,
  bagType: ubyte,
  isBound: bool,
  count: int,
  suitLv: int,
  qhLevel: short,
  /** Over all levels for equipment, otherwise within the level. */
  progress: int,
  /** The stage for equipment of players, the quality for all other items. */
  stageOrQuality: short,
  level: short,
  /** In seconds. 0 = never. */
  expireTime: int,
  rollProperties,
  jiLianProperty: list(ubyte, PropertyValueInfo),
}) {}
