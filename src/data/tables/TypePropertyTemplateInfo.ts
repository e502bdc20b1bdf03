import { byte, short, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** The client does not use this table yet. */
export class TypePropertyTemplateInfo extends record({
  id: short,
  type: byte,
  unused: unused(2),
  values: ints,
  propertyList: propertyValues,
}) {}
