import type { LongWenBase } from '../../../data/forge/LongWenBase'
import type { PropertyValueInfo } from '../../../data/items/PropertyValueInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import type { NxLabel } from '../../../ui/display/NxLabel'
import { PropertyItem } from '../../../ui/lists/PropertyItem'
import { legibleColor } from '../../../ui/text/legibleColor'
import { lv } from '../../../ui/text/lv'

/** Writes a text like "破军龙纹Lv.3" in the color of its quality. `ending` replaces the level. */
export function showPatternName(label: NxLabel, { itemTemplate, level }: LongWenBase, ending: string = lv(level)) {
  label.setColor(legibleColor(COLORTYPE.getColorByQuality(itemTemplate?.quality), COLORTYPE.brown))
  label.setString(`${itemTemplate?.name ?? ''}${ending}`)
}

/** Creates a row like "攻击+120", with the difference to another value. */
export function newAttributeRow({ id, value, maxValue }: PropertyValueInfo, compareValue = value) {
  const row = new PropertyItem()
  row.setSymbol(1)
  row.setValue(id, value, maxValue, compareValue)
  return row
}
