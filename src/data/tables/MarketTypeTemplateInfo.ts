import { list, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { MarketSubTypeInfo } from './MarketSubTypeInfo'

/** A category of the market. */
export class MarketTypeTemplateInfo extends record({
  type: short,
  title: text,
  useLevel: short,
  subTypes: list(short, MarketSubTypeInfo),
}) {
  get careerSex() {
    return this.subTypes[0]?.careerSex ?? 0
  }
}
