import { int, times } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** The attributes of a dragon pattern at a level. */
export class LongWenAttrTemplateInfo extends record({
  level: int,
  /** Its item category. */
  runeCategory: int,
  attrLst: times(5, propertyValues),
}) {
  /** Counts from 1, while the qualities of items begin at 2: pass the item's quality − 1. */
  attrByQuality(quality: number) {
    return this.attrLst[quality - 1]
  }
}
