import { gameData } from '../../../core/app'
import { PropertyValueInfo } from '../../../data/items/PropertyValueInfo'
import type { TitleTemplateInfo } from '../../../data/tables/TitleTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { CardTip } from './CardTip'

/** What a title brings and where it is to be had; without one, what all titles of the own player bring together. */
export class TitlePropertyTip extends CardTip {
  constructor(title?: TitleTemplateInfo) {
    if (title) super(title.name, COLORTYPE.getColorByQuality(title.quality))
    else super('【总属性加成】')
    if (title) this.addTitle(title)
    else this.addTotal()
  }

  private addTitle({ battlePower, properties, toolId }: TitleTemplateInfo) {
    this.addText(`战力  ${battlePower}`)
    this.addHeading('【基础属性】')
    this.addProperties(properties)
    const source = gameData.templates.itemTemplateList.records.get(toolId)?.getSourceText()
    if (!source) return
    this.addHeading('【获取途径】')
    this.addText(source)
  }

  private addTotal() {
    const titles = [...gameData.titleList.getList().values()].flatMap((title) => title.getTemplate() ?? [])
    const battlePower = titles.reduce((sum, title) => sum + title.battlePower, 0)
    const values = new Map<number, number>()
    for (const { id, value } of titles.flatMap(({ properties }) => properties)) {
      values.set(id, (values.get(id) ?? 0) + value)
    }
    const total = [...values].sort(([a], [b]) => a - b).map(([id, value]) => new PropertyValueInfo(id, value))
    this.addProperties(total)
    if (battlePower <= 0) this.addText('无')
    this.addText(`战力  ${battlePower}`)
  }
}
