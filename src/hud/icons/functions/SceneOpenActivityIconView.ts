import { app, gameData } from '../../../core/app'
import { POPUPTYPE } from '../../../data/types/PopUpType'
import { SceneBaseIconView } from '../SceneBaseIconView'

/** The notices of the unfolded buttons, in their order. */
const ACTIVITIES = [POPUPTYPE.OPEN_CHONGBANG, POPUPTYPE.COLLECTWORD, POPUPTYPE.OPEN_SEVENDAY, POPUPTYPE.QYSG_CANREWARD]

/** Unfolds four activities of the server's first days. Only those on offer count. */
export class SceneOpenActivityIconView extends SceneBaseIconView {
  override isShowTriggerBtn() {
    const { openActivityInfo } = gameData
    return [
      openActivityInfo.getIsShowChongBangIcon(),
      openActivityInfo.getIsShowOpenKuangHuanIcon(),
      openActivityInfo.getIsShowSevenDayIcon(),
      openActivityInfo.getIsShowOpenQYSG(),
    ]
  }
  override getTriggerPopList() {
    return ACTIVITIES.map((kind) => app.mainPopTester?.popCoutDic.get(kind))
  }

  override getPopTypeLst() {
    const shown = this.isShowTriggerBtn()
    return ACTIVITIES.filter((_kind, i) => shown[i])
  }
  override get watchedPopTypes() {
    return [...ACTIVITIES, ...this.getPopTypeLstForEffect()]
  }
  override getPopTypeLstForEffect() {
    return [POPUPTYPE.OPEN_ACTIVITY_1]
  }
}
