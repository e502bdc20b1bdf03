import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, propertyValues } from './textKinds'

/** A star of a look: its attributes and its price. */
export class FashionStarInfo extends record({
  fightValue: int,
  /** The star. */
  level: short,
  propertyValues,
  /** Rows of item and count; those of star 1 activate the look. */
  requiredItems: intRows,
}) {}
