import type { PropertyValueInfo } from '../../src/data/items/PropertyValueInfo'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { PROPERTYTYPE } from '../../src/data/types/PropertyType'

const isStar = ({ id }: { id: number }) => PROPERTYTYPE.isStarProperty(id)

/** Counts the star lines of a piece of equipment. */
export const countStars = (rollProperties: readonly { id: number }[]) => rollProperties.filter(isStar).length
/** Returns this many star lines for a piece, and no other lines. */
export const starLines = (template: ItemTemplateInfo | undefined, count: number): PropertyValueInfo[] =>
  template instanceof EquipTemplateInfo ? (template.fakeRolls[0] ?? []).filter(isStar).slice(0, count) : []
