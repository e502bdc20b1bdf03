import { gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { HuanhuaTabPanel } from '../growth/HuanhuaTabPanel'
import { basicPower, Looks } from '../growth/Looks'
import type { CloakModule } from './CloakModule'

const type = COMMONSTATICTYPE.style_Cloak
const looks = new Looks({
  type,
  popType: POPUPTYPE.CLOAK_HUANHUA,
  list: () => gameData.templates.fashionTemplateList.getFashionListByCareer(type, gameData.selfPlayerInfo.career) ?? [],
  worth: basicPower,
  topOf: ({ maxLevel }) => maxLevel,
  readyColor: COLORTYPE.green,
  showsCareer: true,
})

/** Changes the look of the cloak. */
export class CloakHuanhuaPanel extends HuanhuaTabPanel<CloakModule> {
  constructor(place: TabPlace<CloakModule>) {
    super(place, 'cloakHuanhuaPanel.ExportJson', {
      looks,
      captions: { activate: '激活', rise: '升星', full: '已满阶' },
      notEnoughText: '材料不足',
      rows: { count: 5, nameWidth: 124, valueWidth: 58 },
      isLarge: true,
      showsStage: true,
      namePicture: ({ changeJobLv }) => `cloak/cloakNameCareerLv${changeJobLv}.png`,
      refusal: (look) => (!looks.isOwned(look) && looks.needsCareer(look) ? '转职等级不足' : undefined),
    })
  }
}
