import { gameData } from '../../core/app'
import { int } from '../../core/kinds'
import { record } from '../../core/record'

/** An attribute line of an item, a level or a title. */
export class PropertyValueInfo extends record({ id: int, value: int, maxValue: int }) {
  /** Color grade of a line that only shows a possible roll. 0 for real lines. */
  colorLevel = 0

  constructor(id = 0, value = 0, maxValue = 0) {
    super({ id, value, maxValue })
  }

  /** Returns the percentage of the highest possible value, cut to two decimals. 0 without a highest value. */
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
