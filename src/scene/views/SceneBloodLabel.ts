import { app, gameData } from '../../core/app'
import { print } from '../../core/log'
import { NxNode } from '../../ui/display/NxNode'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'

/** The hit points of a fighter. What it has just lost drains away behind the bar. */
export class SceneBloodLabel extends NxNode {
  private readonly trailingBar
  private readonly redBar

  constructor(private readonly info: SceneFighterInfo) {
    super()
    this.setCascadeOpacityEnabled(true)
    this.addChild(app.uiFactory.newNxSprite()).setFrame('barNew/ui_sceneHpBg.png')
    this.trailingBar = this.addChild(app.uiFactory.newLoadingBar('barNew/ui_sceneHpTmpBar.png'))
    this.redBar = this.addChild(app.uiFactory.newLoadingBar('barNew/ui_sceneHpBar.png'))
    this.listen(info, gameData.eventTypes.playerInfo_hpUpdate, this.onHpChanged)
    this.onHpChanged()
    this.stopTrailing()
  }

  setShown(isShown: boolean) {
    this.setVisible(isShown)
    if (!isShown) this.stopTrailing()
  }

  private onHpChanged() {
    const maxHp = this.info.getMaxHp()
    if (!maxHp) return print('A fighter without hit points')
    this.redBar.setPercent(Math.trunc((this.info.getHp() * 100) / maxHp))
    this.everyFrame(this.trail)
  }
  private trail() {
    this.trailingBar.setPercent(this.trailingBar.getPercent() - 1)
    if (this.trailingBar.getPercent() <= this.redBar.getPercent()) this.stopTrailing()
  }
  private stopTrailing() {
    app.ticker.removeFrameCallback(this.trail, this)
    this.trailingBar.setPercent(this.redBar.getPercent())
  }
}
