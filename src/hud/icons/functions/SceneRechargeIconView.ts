import { app, gameData } from '../../../core/app'
import type { IconBaseItemInfo } from '../../../data/icons/IconBaseItemInfo'
import { POPUPTYPE } from '../../../data/types/PopUpType'
import { openRecharge } from '../../../ui/dialogs/purchase'
import { SceneBaseIconView } from '../SceneBaseIconView'

const FIRST_RECHARGE_DOTS = [POPUPTYPE.FIRST_PAY]
const LATER_RECHARGE_DOTS = [
  POPUPTYPE.PAY_BINDYUANBAOGIFT,
  POPUPTYPE.OPEN_LEICHONG,
  POPUPTYPE.PAY_YUANBAOINVEST_1,
  POPUPTYPE.PAY_MONTHINVEST,
]

/** The icon of the recharge window. It shows the first recharge reward until that is claimed. */
export class SceneRechargeIconView extends SceneBaseIconView {
  private get isFirstPending() {
    return !gameData.openActivityInfo.isGotFirstChargeAward()
  }

  override start() {
    super.start()
    const { openActivityInfo, eventTypes } = gameData
    this.ties.listen(openActivityInfo, eventTypes.openInfo_recordsUpdate, () => this.update(this.getInfo()))
  }
  override update(info: IconBaseItemInfo) {
    super.update(info)
    if (this.isFirstPending) this.loadImage('sceneIconNew/mainmenu_btn105_1.png')
  }

  override getPopTypeLst() {
    return this.isFirstPending ? FIRST_RECHARGE_DOTS : LATER_RECHARGE_DOTS
  }
  override get watchedPopTypes() {
    return [...FIRST_RECHARGE_DOTS, ...LATER_RECHARGE_DOTS, ...this.getPopTypeLstForEffect()]
  }
  override getPopTypeLstForEffect() {
    return [POPUPTYPE.FIRST_CHARGE_1]
  }

  override onClick() {
    super.onClick()
    if (this.isFirstPending) app.eventBus.announce(gameData.eventTypes.show_LuckyRechargePanel)
    else openRecharge()
  }
}
