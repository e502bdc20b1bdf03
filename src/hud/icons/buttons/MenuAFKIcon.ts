import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'

const pictures = {
  off: 'sceneIconNew/mainmenu_btn304.png',
  on: 'sceneIconNew/mainmenu_btn304_1.png',
  paused: 'sceneIconNew/mainmenu_btn304_2.png',
}

/** Switches auto-fight. Shows whether it is on, off, or paused while the player uses the controls. */
export class MenuAFKIcon extends BaseMoveEffecIconView {
  override readonly ignoresSecondTap = true
  private isAutoFight = false

  constructor(owner: LocalIconController) {
    super(owner, pictures.off)
    this.setPosition(gameData.screenWidth - 49, gameData.screenHeight - 392)
  }
  override start() {
    super.start()
    const { eventTypes, selfPlayerInfo } = gameData
    this.ties.listen(selfPlayerInfo, eventTypes.playerInfo_afkcancelByHand, this.updateAFKState)
    this.ties.listen(app.eventBus, eventTypes.common_resetGame, () => this.setAutoFight(false))
    // A new role has not paused anything yet.
    this.ties.listen(app.eventBus, eventTypes.playerInfo_selfInfoUpdate, this.updateAFKState)
  }

  setAutoFight(isAutoFight: boolean) {
    if (isAutoFight === this.isAutoFight) return
    this.isAutoFight = isAutoFight
    this.updateAFKState()
  }
  private updateAFKState() {
    const isPaused = gameData.selfPlayerInfo.getCancelAFKByHand()
    this.loadImage(pictures[isPaused ? 'paused' : this.isAutoFight ? 'on' : 'off'])
  }

  /** During a pause, a tap ends both the pause and auto-fight. */
  override onClick() {
    super.onClick()
    const { selfPlayerInfo, eventTypes } = gameData
    if (selfPlayerInfo.escorting) return say('护送中')
    app.sceneModule?.hunt.fightHere()
    if (selfPlayerInfo.getCancelAFKByHand()) {
      selfPlayerInfo.setCancelAFKByHand(false)
      this.isAutoFight = true
    }
    app.eventBus.announce(eventTypes.sceneInfo_afkSwitch, !this.isAutoFight)
  }
}
