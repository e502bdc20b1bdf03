import { gameData } from '../../core/app'
import { int } from '../../core/kinds'
import { record } from '../../core/record'

/** One attribute line of an item, a level or a title. */
export class PropertyValueInfo extends record({ id: int, value: int, maxValue: int }) {
  /** Colour grade of a line that only shows what could be rolled; 0 for real ones. */
  colorLevel = 0

  constructor(id = 0, value = 0, maxValue = 0) {
    super({ id, value, maxValue })
  }

  /** The share of the highest value that could be rolled, cut to two decimals; 0 without one. */
  getPercent() {
    return this.maxValue > 0 ? Math.trunc((this.value * 10000) / this.maxValue) / 100 : 0
  }

  getPropertyTemplate() {
    return gameData.templates.propertyTemplateList.getProperty(this.id)
  }

  getClone() {
    const clone = new PropertyValueInfo(this.id, this.value, this.maxValue)
    clone.colorLevel = this.colorLevel
    return clone
  }
}
