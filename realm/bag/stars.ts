import type { PropertyValueInfo } from '../../src/data/items/PropertyValueInfo'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { PROPERTYTYPE } from '../../src/data/types/PropertyType'

const isStar = ({ id }: { id: number }) => PROPERTYTYPE.isStarProperty(id)

/** Some of the lines that a piece may roll count as its stars. */
export const countStars = (rollProperties: readonly { id: number }[]) => rollProperties.filter(isStar).length
/** The lines of a piece that has so many, and no others. */
export const starLines = (template: ItemTemplateInfo | undefined, count: number): PropertyValueInfo[] =>
  template instanceof EquipTemplateInfo ? (template.fakeRolls[0] ?? []).filter(isStar).slice(0, count) : []
