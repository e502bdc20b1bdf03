import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** A pill that mounts or partners swallow. */
export class HorseNeidanTemplateInfo extends record({
  templateId: int,
  /** The upgrade system that takes it. */
  type: int,
  /** How many it takes at most. */
  numLimit: int,
  propertyList: propertyValues,
}) {}
