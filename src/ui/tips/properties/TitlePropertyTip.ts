import { gameData } from '../../../core/app'
import { sumsById } from '../../../core/utils/lists'
import { PropertyValueInfo } from '../../../data/items/PropertyValueInfo'
import { CardTip } from './CardTip'

/** The sum of the attributes of all titles of the player. */
export class TitlePropertyTip extends CardTip {
  constructor() {
    super('【总属性加成】')
    const titles = [...gameData.titleList.getList().values()].flatMap((title) => title.getTemplate() ?? [])
    const battlePower = titles.reduce((sum, title) => sum + title.battlePower, 0)
    const sums = sumsById(titles.flatMap(({ properties }) => properties))
    const total = [...sums].sort(([a], [b]) => a - b).map(([id, value]) => new PropertyValueInfo(id, value))
    this.addProperties(total)
    if (battlePower <= 0) this.addText('无')
    this.addText(`战力  ${battlePower}`)
  }
}
