import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { intText, propertyValues } from './textKinds'

/** A gem of one level. */
export class StoneTemplateInfo extends record({
  /** Its item category. */
  type: int,
  level: int,
  /** The first is its effect. */
  propertyList: propertyValues,
  itemTemplateId: intText,
}) {}
