import { gameData } from '../../../core/app'
import type { FashionTemplateInfo } from '../../../data/tables/FashionTemplateInfo'
import { CardTip } from './CardTip'

/** The attributes of a look at its star, or at the first star if the player does not have it. */
export class HuanHuaPropertyTip extends CardTip {
  constructor({ type, templateId, name, stars }: FashionTemplateInfo) {
    super(name)
    const owned = gameData.fashionInfo.getFashionItem(type, templateId)
    const row = stars[owned?.isNotExpired() ? owned.star : 1] ?? stars[1]
    this.addText('【详细属性】')
    this.addProperties(row?.propertyValues ?? [])
  }
}
