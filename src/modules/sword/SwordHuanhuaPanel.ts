import { gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { HuanhuaTabPanel } from '../growth/HuanhuaTabPanel'
import { inGroups, Looks, score } from '../growth/Looks'
import type { SwordModule } from './SwordModule'

const type = COMMONSTATICTYPE.style_Sword
const looks: Looks = new Looks({
  type,
  popType: POPUPTYPE.SWORD_HUANHUA,
  list: () => {
    const { fashionTemplateList } = gameData.templates
    return inGroups(fashionTemplateList.getFashionListByCareer(type, gameData.selfPlayerInfo.career), 0, 1)
  },
  prefers: [(look) => looks.canActivate(look), (look) => looks.isWorn(look)],
  worth: score,
  hasOwnPrice: true,
  readyColor: COLORTYPE.green,
  showsCareer: true,
})

/** The looks of the sword sheath. */
export class SwordHuanhuaPanel extends HuanhuaTabPanel<SwordModule> {
  constructor(place: TabPlace<SwordModule>) {
    super(place, 'swordHuanhuaPanel.ExportJson', {
      looks,
      captions: { activate: '激活', rise: '升阶', full: '已满阶' },
      isLarge: true,
      showsStage: true,
      namePicture: ({ icon }) => `fashionName/fashionName${icon}.png`,
      refusal: (look) => (looks.needsCareer(look) ? '暂不满足转职条件，请继续努力！' : undefined),
    })
  }
}
