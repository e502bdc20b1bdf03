import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { intText, propertyValues } from './textKinds'

/** A gem of one level. */
export class StoneTemplateInfo extends record({
  /** The item category of the gem. */
  type: int,
  level: int,
  /** The first attribute is the gem's effect. */
  propertyList: propertyValues,
  itemTemplateId: intText,
}) {}
