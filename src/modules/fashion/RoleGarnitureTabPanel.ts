import { gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { inGroups, Looks, lastStarIfAny, score } from '../growth/Looks'
import { ClosetTabPanel } from './ClosetTabPanel'
import type { RoleFashionModule } from './RoleFashionModule'

const type = COMMONSTATICTYPE.style_Garniture
const looks: Looks = new Looks({
  type,
  popType: POPUPTYPE.FASHION_GARNITURE,
  list: () => {
    const { fashionTemplateList } = gameData.templates
    return inGroups(fashionTemplateList.getFashionListByCareer(type, gameData.selfPlayerInfo.career), 2, 1)
  },
  prefers: [(look) => looks.canActivate(look), (look) => looks.canRise(look)],
  worth: score,
  topOf: lastStarIfAny,
  hasOwnPrice: true,
  readyColor: COLORTYPE.green,
})

/** Back ornaments. */
export class RoleGarnitureTabPanel extends ClosetTabPanel {
  constructor(place: TabPlace<RoleFashionModule>) {
    const { garnitureClosetProIdList, garnitureProIdList } = gameData.fashionInfo
    super(place, 'roleGarniturePanel.ExportJson', {
      looks,
      name: '背饰等级',
      popType: POPUPTYPE.FASHION_GARNITURE_CLOSET,
      bonuses: garnitureClosetProIdList.map((id, i) => [id, garnitureProIdList[i] ?? 0]),
    })
  }

  /** The worn ornament, or the first one in the list. */
  protected get wornFigure() {
    const { wornFashionId } = gameData.fashionInfo.getFashionInfo(type) ?? {}
    const worn = wornFashionId ? gameData.templates.fashionTemplateList.getFashionInfo(wornFashionId) : undefined
    return (worn ?? looks.kind.list()[0])?.figureId
  }
}
