import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** A level of the partner. */
export class PartnerTemplateInfo extends record({
  level: int,
  /** Experience to the next level. */
  needExp: int,
  baseAttr: propertyValues,
}) {}
