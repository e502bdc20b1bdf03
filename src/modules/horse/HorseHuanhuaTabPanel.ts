import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { HuanhuaTabPanel } from '../growth/HuanhuaTabPanel'
import { inGroups, type Look, Looks, score } from '../growth/Looks'
import type { HorseModule } from './HorseModule'

/** Looks that the mount gets at a certain stage. */
const FROM_STAGE = 3
const FREE = 0

/** Returns `undefined` for a look that does not come with a stage. */
const stageOf = ({ templateId }: Look) => gameData.templates.horseTemplateList.getFashionIdList(templateId)?.[0]?.stage
/** Returns the looks of the reached stages and the next one, then all looks that are independent of stages. */
function listLooks() {
  const looks = gameData.templates.fashionTemplateList.getList(COMMONSTATICTYPE.style_Horse)
  const nextStage = gameData.upgSysTotalInfo.horseInfo.stage + 1
  const isNear = (look: Look) => (stageOf(look) ?? Number.POSITIVE_INFINITY) <= nextStage
  return [...inGroups(looks, FROM_STAGE).filter(isNear), ...inGroups(looks, FREE)]
}
const looks: Looks = new Looks({
  type: COMMONSTATICTYPE.style_Horse,
  popType: POPUPTYPE.HORSE_HUANHUA,
  list: listLooks,
  prefers: [(look) => looks.isWorn(look)],
  worth: score,
})

/** The looks of the mount. */
export class HorseHuanhuaTabPanel extends HuanhuaTabPanel<HorseModule> {
  constructor(place: TabPlace<HorseModule>) {
    super(place, 'horseHuanhuaPanel.ExportJson', {
      looks,
      captions: { activate: '激活', rise: '升星', full: '已满星' },
      priceTitles: ['激活条件', '升星消耗'],
      otherWay: (look) => (stageOf(look) ? `坐骑培养到${stageOf(look)}阶可激活` : ''),
    })
    this.listen(gameData.upgSysTotalInfo.horseInfo, gameData.eventTypes.ugpSys_Info_horseUpgrade, this.onStage)
  }

  /** A new stage may add looks, so select again. */
  private onStage() {
    this.showList()
    this.select(looks.getFirst(listLooks()))
  }
}
