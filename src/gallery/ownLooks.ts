import { gameData } from '../core/app'
import { FashionItemInfo } from '../data/fashion/FashionItemInfo'

/** Gives the own player looks of a style type, with their stars. The first look is worn. */
export function ownLooks(type: number, stars: Readonly<Record<number, number>>) {
  const fashionItems = Object.entries(stars).map(([templateId, star]) =>
    Object.assign(new FashionItemInfo(), { templateId: Number(templateId), star }),
  )
  gameData.fashionInfo.init([{ type, wornFashionId: fashionItems[0]?.templateId ?? 0, fashionItems }])
}
