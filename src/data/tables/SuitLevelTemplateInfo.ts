import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** The bonus for wearing several pieces of a suit. Each suit has three tiers. */
export class SuitLevelTemplateInfo extends record({
  id: int,
  /** 1 = jewellery, 2 = armour. */
  suitType: int,
  /** The suit level. */
  type: int,
  stage: int,
  /** The number of pieces for this tier. */
  minimum: int,
  /** The number of pieces of the complete suit. */
  maximum: int,
  propertyLst: propertyValues,
}) {}
