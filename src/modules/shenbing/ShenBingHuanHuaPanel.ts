import { gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { HuanhuaTabPanel } from '../growth/HuanhuaTabPanel'
import { battlePower, Looks } from '../growth/Looks'
import type { ShenBingModule } from './ShenBingModule'

const type = COMMONSTATICTYPE.style_ShenBing
const looks = new Looks({
  type,
  popType: POPUPTYPE.SHENBING_HuanHua,
  list: () => gameData.templates.fashionTemplateList.getFashionListByCareer(type, gameData.selfPlayerInfo.career) ?? [],
  prefers: [1, 2, 3].map((state) => (look) => gameData.fashionInfo.getShenBingState(look) === state),
  worth: battlePower,
  readyColor: COLORTYPE.green,
})

/** The looks of the divine weapon. */
export class ShenBingHuanHuaPanel extends HuanhuaTabPanel<ShenBingModule> {
  constructor(place: TabPlace<ShenBingModule>) {
    super(place, 'shenbingHuanHuaPanel.ExportJson', {
      looks,
      captions: { activate: '激活', rise: '升星', full: '已满星' },
      rows: { count: 6, nameWidth: 114, valueWidth: 82 },
      namePicture: ({ templateId }) => `shenbing/${templateId}.png`,
      isLarge: true,
      waitsForPrice: true,
      isQuiet: true,
    })
  }

  protected override updateView() {
    super.updateView()
    const isOwned = this.selected && looks.isOwned(this.selected)
    this.getChildByName('txtLabel3').setString(isOwned ? '幻化属性' : '增加属性')
  }
}
