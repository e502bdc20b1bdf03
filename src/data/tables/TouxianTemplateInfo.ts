import { byte, int } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** A rank title. */
export class TouxianTemplateInfo extends record({
  id: byte,
  battlePower: int,
  /** Battle power, item and count that the promotion takes. */
  condition: ints,
  propertyList: propertyValues,
}) {}
