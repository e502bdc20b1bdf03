import { app, gameData } from '../../../core/app'
import { LEVELTYPE } from '../../../data/types/LevelType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { POPUPTYPE } from '../../../data/types/PopUpType'
import type { LocalIconController } from '../LocalIconController'
import { MenuIcon } from './MenuIcon'

/** The last day after the server's start on which ingots can be invested. */
const LAST_DAY = 7

/** Opens the investment of ingots. Visible only while it is on offer. */
export class MenuYBInvestIcon extends MenuIcon {
  constructor(owner: LocalIconController) {
    super(owner, {
      picture: 'sceneIconNew/ui_ybInvestIcon.png',
      x: 429,
      y: gameData.screenHeight - 38,
      kinds: [POPUPTYPE.PAY_YUANBAOINVEST],
      act: () => app.moduleManager.openModule(MODULETYPE.vip, [PANELTABTYPE.openYBInvest]),
    })
  }
  override start() {
    super.start()
    const { eventTypes, openActivityInfo, selfPlayerInfo } = gameData
    this.ties.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.update)
    this.ties.listen(openActivityInfo, eventTypes.openInfo_ybInvestInfoUpdate, this.update)
    this.ties.listen(app.eventBus, eventTypes.global_dayUpdate, this.update)
  }

  override isOpen() {
    const { openActivityInfo, selfPlayerInfo, serverTime } = gameData
    return (
      serverTime.getOpenServerDay() <= LAST_DAY &&
      selfPlayerInfo.level >= LEVELTYPE.tabOpenYBInvestLevel &&
      openActivityInfo.openYBInvestInfo.checkOpen()
    )
  }
  override show() {
    this.update()
    super.show()
  }
  private update() {
    this.setVisible(this.isOpen())
  }
}
