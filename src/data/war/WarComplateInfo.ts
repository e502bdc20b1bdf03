import { gameData } from '../../core/app'
import { bool, int, list, long, text, ubyte, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { CATEGORYTYPE } from '../types/CategoryType'

/** The result of a battle. The meaning of the values depends on the battle, for example scores, ranks or rewards. */
export class WarComplateInfo extends record({
  /** Id of the battle. */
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
  /** Name of the opponent, if there is only one. */
  otherName: playerName,
  text2: text,
  items: list(ubyte, record({ templateId: int, count: int, unused: unused(2) })),
}) {
  // Part of the agreed interface, not called yet

  /** Does not include coins. */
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
