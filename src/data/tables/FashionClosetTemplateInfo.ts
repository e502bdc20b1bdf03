import { byte, short } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** A level of the closet that collects the looks of a style type. */
export class FashionClosetTemplateInfo extends record({
  level: short,
  type: byte,
  /** Experience from the start to this level. */
  exp: short,
  propertyList: propertyValues,
}) {}
