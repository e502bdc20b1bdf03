import { byte, int } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** A rank title. */
export class TouxianTemplateInfo extends record({
  id: byte,
  battlePower: int,
  /** The price of the promotion: required battle power, item, count. */
  condition: ints,
  propertyList: propertyValues,
}) {}
