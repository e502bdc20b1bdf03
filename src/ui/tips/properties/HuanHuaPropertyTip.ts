import { gameData } from '../../../core/app'
import type { FashionTemplateInfo } from '../../../data/tables/FashionTemplateInfo'
import { CardTip } from './CardTip'

/** What a look brings at its star; one that the own player lacks counts as having the first. */
export class HuanHuaPropertyTip extends CardTip {
  constructor({ type, templateId, name, stars }: FashionTemplateInfo) {
    super(name)
    const owned = gameData.fashionInfo.getFashionItem(type, templateId)
    const row = stars[owned?.isNotExpired() ? owned.star : 1] ?? stars[1]
    this.addText('【详细属性】')
    this.addProperties(row?.propertyValues ?? [])
  }
}
