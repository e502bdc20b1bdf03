import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import { strSplitToPropertyValues } from '../items/splitItems'
import { CATEGORYTYPE } from '../types/CategoryType'
import { ItemQuality } from '../types/ColorType'
import { extendRecord } from './extendRecord'
import { ItemTemplateInfo } from './ItemTemplateInfo'
import { intText, joinProperties, propertyValues, textOf, type WrittenProperty } from './textKinds'

/** Equipment of players, mounts and partners. */
export class EquipTemplateInfo extends extendRecord(ItemTemplateInfo, {
  baseProperties: propertyValues,
  /** Attribute lines that a piece may roll, in up to three sections. */
  fakeRolls: textOf(
    (source) => source.split('&').map(strSplitToPropertyValues),
    (sections: readonly (readonly WrittenProperty[])[]) => sections.map(joinProperties).join('&'),
  ),
  substituteFigureId: intText,
}) {
  override get fakeRollProperty() {
    const [normal = [], , best = []] = this.fakeRolls
    return this.isTopPiece ? [...graded(best, 5), ...graded(normal, 4)] : normal
  }
  override get needShowTuiJian() {
    return !this.isTopPiece
  }
  private get isTopPiece() {
    const { category, quality } = this
    return (
      quality === ItemQuality.pink &&
      (CATEGORYTYPE.isFangJu(category) || category === CATEGORYTYPE.ANQI || category === CATEGORYTYPE.WUQI)
    )
  }
}

function graded(properties: PropertyValueInfo[], colorLevel: number) {
  return properties.map((property) => Object.assign(property.getClone(), { colorLevel }))
}
