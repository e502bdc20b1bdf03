import { gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { basicPower, Looks } from './Looks'

/** The partner's looks. The spirit sword uses them, too. */
export const partnerLooks: Looks = new Looks({
  type: COMMONSTATICTYPE.style_Partner,
  popType: POPUPTYPE.PARTNER_HANNHUA,
  list: () =>
    gameData.upgSysTotalInfo.partnerInfo
      .getFashionTempIdList()
      .flatMap((id) => gameData.templates.fashionTemplateList.getFashionInfo(id) ?? []),
  prefers: [(look) => partnerLooks.canActivate(look), (look) => partnerLooks.isWorn(look)],
  worth: basicPower,
  readyColor: COLORTYPE.blue,
})
