import { gameData } from '../../core/app'
import { bool, int, list, long, text, ubyte, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { CATEGORYTYPE } from '../types/CategoryType'

/** How a battle has ended. What the values tell depends on the battle: scores, places, what was gained. */
export class WarComplateInfo extends record({
  /** The battle. */
  warId: int,
  isWin: bool,
  value1: long,
  value2: long,
  value3: long,
  value4: long,
  value5: long,
  value6: long,
  value7: long,
  value8: long,
  value9: long,
  /** The opponent, where there is only one. */
  otherName: playerName,
  text2: text,
  items: list(ubyte, record({ templateId: int, count: int, unused: unused(2) })),
}) {
  // Agreed on, not used yet

  /** Without coins. */
  get itemList() {
    return this.known.filter(({ template }) => template.category !== CATEGORYTYPE.TONGBI)
  }
  get tongQian() {
    const coins = this.known.filter(({ template }) => template.category === CATEGORYTYPE.TONGBI)
    return coins.reduce((sum, { template, count }) => sum + (template.effectParams[0] ?? 0) * count, 0)
  }
  private get known() {
    return this.items.flatMap(({ templateId, count }) => {
      const template = gameData.templates.itemTemplateList.getItem(templateId)
      return template && count > 0 ? [{ template, count }] : []
    })
  }
}
