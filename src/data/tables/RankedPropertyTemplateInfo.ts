import { byte, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { PROPERTYTYPE } from '../types/PropertyType'
import { propertyValues } from './textKinds'

/** The client does not use this table yet. */
export class RankedPropertyTemplateInfo extends record({
  id: byte,
  type: byte,
  name: text,
  icon: text,
  rank: short,
  propertyValues,
}) {
  // Part of the agreed interface, not called yet

  getBattlePower() {
    return PROPERTYTYPE.getTotalPower(this.propertyValues)
  }
}
