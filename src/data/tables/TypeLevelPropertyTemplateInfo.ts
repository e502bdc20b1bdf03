import { int, ubyte, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** The client does not use this table yet. */
export class TypeLevelPropertyTemplateInfo extends record({
  level: int,
  type: ubyte,
  propertyList: propertyValues,
  unused: unused(2),
  values: ints,
}) {}
