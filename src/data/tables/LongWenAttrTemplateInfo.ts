import { int, times } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** The attributes of a dragon pattern at a level. */
export class LongWenAttrTemplateInfo extends record({
  level: int,
  /** The item category of the pattern. */
  runeCategory: int,
  attrLst: times(5, propertyValues),
}) {
  /** Returns the attributes for a quality from 1. Item qualities begin at 2, so pass the item's quality − 1. */
  attrByQuality(quality: number) {
    return this.attrLst[quality - 1]
  }
}
