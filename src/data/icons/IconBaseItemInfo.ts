import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { ICONTYPE } from '../types/IconType'

/** A function icon over the map: whether it is shown, and its picture. */
export class IconBaseItemInfo extends EventDispatcher {
  readonly iconTemplate

  constructor(readonly type: number) {
    super()
    this.iconTemplate = gameData.templates.iconTemplateList.getTempItemInfo(type)
  }

  /** Takes the server's data. Only icons of activities use it. */
  update(_data?: readonly number[]) {}

  canShow(): boolean {
    const { iconTemplate, type } = this
    const level = gameData.selfPlayerInfo.level
    if (!iconTemplate || level < iconTemplate.openLevel) return false
    const { zhuanZhiInfo, openActivityInfo, serverTime } = gameData
    switch (type) {
      case ICONTYPE.transfer:
        return zhuanZhiInfo.isSceneIconShow()
      case ICONTYPE.leichong:
        return openActivityInfo.isLeiChongOffered()
      case ICONTYPE.buyCloud:
        return openActivityInfo.openCloudBuyInfo.isInOpenDay()
      case ICONTYPE.everyDayCharge:
        return serverTime.getOpenServerDay() !== 1
      case ICONTYPE.openActivity:
        return (
          openActivityInfo.getIsShowChongBangIcon() ||
          openActivityInfo.getIsShowOpenKuangHuanIcon() ||
          openActivityInfo.getIsShowSevenDayIcon() ||
          openActivityInfo.getIsShowOpenQYSG()
        )
      default:
        return true
    }
  }

  /** Whether to remove the icon for good after an update. */
  shouldRemove() {
    return false
  }
  getIconPath() {
    return this.iconTemplate?.icon ?? ''
  }
}
