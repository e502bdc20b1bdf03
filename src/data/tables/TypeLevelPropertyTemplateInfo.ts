import { int, ubyte, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** The client has no use for it yet. */
export class TypeLevelPropertyTemplateInfo extends record({
  level: int,
  type: ubyte,
  propertyList: propertyValues,
  unused: unused(2),
  values: ints,
}) {}
