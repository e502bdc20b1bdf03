import { short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, propertyValues } from './textKinds'

/** What a skill is at one of its levels. */
export class SkillLevelInfo extends record({
  /** The player level that it takes. */
  useLevel: short,
  level: short,
  /** What fills the description, parted by commas. */
  descArgs: text,
  /** A note below it. */
  newDescriptText: text,
  costItems: intRows,
  effectParams: propertyValues,
}) {}
