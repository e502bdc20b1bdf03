import { gameData } from '../../core/app'
import { plainFirst } from '../../data/fashion/plainFirst'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { Looks, lastStarIfAny, score } from '../growth/Looks'
import { ClosetTabPanel } from './ClosetTabPanel'
import type { RoleFashionModule } from './RoleFashionModule'

const type = COMMONSTATICTYPE.style_Fashion
const looks: Looks = new Looks({
  type,
  popType: POPUPTYPE.FASHION_CLOTH,
  list: () => plainFirst(type),
  prefers: [(look) => looks.canActivate(look), (look) => looks.canRise(look), (look) => looks.isWorn(look)],
  worth: score,
  topOf: lastStarIfAny,
  readyColor: COLORTYPE.green,
})

/** Clothes, shown on the player's own figure. */
export class RoleFashionTabPanel extends ClosetTabPanel {
  private readonly role = this.getChildByName('partnerNode').addChild(
    new FigureEffectView(gameData.selfPlayerInfo.figureStyle),
  )

  constructor(place: TabPlace<RoleFashionModule>) {
    const { fashionClosetProIdList, fashionProIdList } = gameData.fashionInfo
    super(place, 'roleFashionPanel.ExportJson', {
      looks,
      name: '时装等级',
      popType: POPUPTYPE.FASHION_CLOTH_CLOSET,
      bonuses: fashionClosetProIdList.map((id, i) => [id, fashionProIdList[i] ?? 0]),
    })
  }

  protected override showFigure(figureId: number) {
    this.role.createClothEffect(figureId)
  }
  protected get wornFigure() {
    const { fashionInfo, selfPlayerInfo, templates } = gameData
    const owned = fashionInfo.getFashionInfo(type)
    if (!owned) return CAREERSEXTYPE.getDefaulFigureId(selfPlayerInfo.career, type)
    return owned.wornFashionId ? templates.fashionTemplateList.getFashionInfo(owned.wornFashionId)?.figureId : undefined
  }
}
