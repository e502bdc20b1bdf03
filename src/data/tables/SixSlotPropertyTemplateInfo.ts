import { short, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** The value that each of six slots gains per level, up to a total level. */
export class SixSlotPropertyTemplateInfo extends record({
  maxLevel: short,
  slotValues: propertyValues,
  unused: unused(4),
}) {}
