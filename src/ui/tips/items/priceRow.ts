import { app, gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { TIPPLACE } from './itemActions'
import type { KnownItem } from './KnownItem'
import { TipRow } from './TipRow'

const colorOf = (isCovered: boolean) => (isCovered ? COLORTYPE.grayBrown : COLORTYPE.red)

/** Returns the row with the price of an item in this place, or `undefined` if it is not for sale there. */
export function newPriceRow({ template, marketSellNum }: KnownItem, place: number) {
  const { selfPlayerInfo, clubInfo } = gameData
  if (place === TIPPLACE.marketOffer) {
    const color = colorOf((selfPlayerInfo.moneyInfo.yb ?? 0) >= marketSellNum)
    const icon = app.resourcePaths.getMoneyIconPath(MONEYTYPE.yb)
    return new TipRow({ caption: '价格：', value: marketSellNum, color, icon })
  }
  const isGiven = place === TIPPLACE.guildDonation
  const { exchangeIntegral } = template
  if (!exchangeIntegral || !(isGiven || place === TIPPLACE.guildWarehouse)) return undefined
  const color = colorOf(isGiven || clubInfo.wareHouseScore >= exchangeIntegral)
  return new TipRow({ caption: '积分：', value: exchangeIntegral, color, icon: 'iconNew/ui_club_cang.png' })
}
