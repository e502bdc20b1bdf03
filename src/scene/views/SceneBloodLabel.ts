import { app, gameData } from '../../core/app'
import { print } from '../../core/log'
import { NxSprite } from '../../ui/display/NxSprite'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'

/** The health bar of a fighter. The last damage drains away behind it. */
export class SceneBloodLabel extends NxSprite {
  private readonly redBar = this.newBar('barNew/ui_sceneHpBar.png')
  /**
   * Empty unless it drains. It stays in its place, because new and removed nodes make the renderer rebuild the layer.
   */
  private readonly trailingBar = this.addChild(this.newBar('barNew/ui_sceneHpTmpBar.png'))

  constructor(private readonly info: SceneFighterInfo) {
    super()
    this.setFrame('barNew/ui_sceneHpBg.png')
    this.setCascadeOpacityEnabled(true)
    this.addChild(this.redBar, 1)
    for (const bar of [this.redBar, this.trailingBar]) bar.setPosition(this.width / 2, this.height / 2)
    this.listen(info, gameData.eventTypes.playerInfo_hpUpdate, this.onHpChanged)
    this.showHp()
    this.stopTrailing()
  }
  private newBar(frame: string) {
    return app.uiFactory.newLoadingBar(frame)
  }

  setShown(isShown: boolean) {
    this.setVisible(isShown)
    if (!isShown) this.stopTrailing()
  }

  private onHpChanged() {
    if (!this.info.getMaxHp()) return print('+++++++++++++最大生命值为0！+++++++++++++')
    const from = Math.max(this.trailingBar.getPercent(), this.redBar.getPercent())
    this.showHp()
    if (!this.visible) return this.stopTrailing()
    this.trailingBar.setPercent(from)
    this.everyFrame(this.trail)
  }
  private showHp() {
    const maxHp = this.info.getMaxHp()
    if (maxHp) this.redBar.setPercent(Math.trunc((this.info.getHp() * 100) / maxHp))
  }
  private trail(_seconds: number, frames: number) {
    this.trailingBar.setPercent(this.trailingBar.getPercent() - frames)
    if (this.trailingBar.getPercent() <= this.redBar.getPercent()) this.stopTrailing()
  }
  private stopTrailing() {
    app.ticker.removeFrameCallback(this.trail, this)
    this.trailingBar.setPercent(0)
  }
}
