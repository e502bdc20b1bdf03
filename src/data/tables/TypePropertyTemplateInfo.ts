import { byte, short, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** The client has no use for it yet. */
export class TypePropertyTemplateInfo extends record({
  id: short,
  type: byte,
  unused: unused(2),
  values: ints,
  propertyList: propertyValues,
}) {}
