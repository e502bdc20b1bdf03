import { short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, propertyValues } from './textKinds'

/** A level of a skill. */
export class SkillLevelInfo extends record({
  /** The required player level. */
  useLevel: short,
  level: short,
  /** The values for the placeholders of the description, separated by commas. */
  descArgs: text,
  /** A note below the description. */
  newDescriptText: text,
  costItems: intRows,
  effectParams: propertyValues,
}) {}
