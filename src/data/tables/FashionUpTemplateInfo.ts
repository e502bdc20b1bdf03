import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, propertyValues } from './textKinds'

/** The price and the attributes of raising a look to a star. */
export class FashionUpTemplateInfo extends record({
  templateId: int,
  /** The star. */
  level: int,
  /** Rows of item and count. */
  upgradeItems: intRows,
  attr: propertyValues,
}) {}
