import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** A pill for mounts or partners. */
export class HorseNeidanTemplateInfo extends record({
  templateId: int,
  /** The upgrade system that uses it. */
  type: int,
  /** How many can be used. */
  numLimit: int,
  propertyList: propertyValues,
}) {}
