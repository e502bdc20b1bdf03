import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** What so many worn pieces of a suit add. Each suit has three tiers. */
export class SuitLevelTemplateInfo extends record({
  id: int,
  /** 1 jewellery, 2 armour. */
  suitType: int,
  /** The suit level. */
  type: int,
  stage: int,
  /** Pieces for this tier, and of the whole suit. */
  minimum: int,
  maximum: int,
  propertyLst: propertyValues,
}) {}
