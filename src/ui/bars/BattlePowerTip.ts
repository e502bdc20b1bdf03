import { app, gameData } from '../../core/app'
import { NumberCountUpUtils } from '../../data/labels/NumberCountUpUtils'
import { FIGURETYPE } from '../../data/types/FigureType'
import { NxNode } from '../display/NxNode'
import { ImageNumberLabel } from '../number/ImageNumberLabel'

const NUMBER_STYLE = 12

/** Counts up by how much the own battle power has grown. It is used again for every gain. */
export class BattlePowerTip extends NxNode {
  private readonly background = this.keep(app.uiFactory.newNxSprite())
  private readonly title = this.keep(app.uiFactory.newNxSprite())
  private readonly plus = this.keep(app.uiFactory.newNxSprite())
  private readonly number = this.keep(new ImageNumberLabel())
  /** The tip hides a second after the counter has first called back. */
  private readonly counter = this.keep(
    new NumberCountUpUtils(this.number, 0, () => app.ticker.addFrameCallback(this.onTick, this)),
  )
  private frameCount = 0

  constructor() {
    super()
    this.background.setFrame('boardNew/ui_alphaBoard.png')
    this.title.setFrame('boardNew/ui_battlePower3.png')
    this.plus.setFrame(`number/number${NUMBER_STYLE}_+.png`)
    this.number.setType(NUMBER_STYLE)
    for (const part of [this.background, this.number, this.title, this.plus]) {
      part.setAnchorPoint(0, 1)
      this.addChild(part)
    }
    this.setScale(0.8)
    this.setPosition(gameData.screenWidth / 2, gameData.screenHeight / 2 - 73)
    this.plus.setPosition(-this.plus.width, 0)
    this.title.setPosition(this.plus.x - this.title.width, 0)
    this.background.setPosition(this.title.x, 0)
    const options = { position: { x: 200, y: -50 }, container: this.background, disposeOnEnd: false }
    this.keep(app.effectFactory.attachEffect(FIGURETYPE.FIGHT_FIRE, options))
  }

  /** Anything but a gain takes down what is shown. */
  show(addValue: number) {
    if (addValue <= 0) return this.hide()
    if (!this.getParent()) app.layerManager.topLayer.addChild(this, 99)
    this.reset()
    this.counter.setValue(0, false)
    this.counter.setValue(addValue)
  }
  hide() {
    this.removeFromParent()
  }

  private onTick() {
    if (++this.frameCount < app.ticker.framesPerSecond) return
    this.reset()
    this.hide()
  }
  private reset() {
    app.ticker.removeFrameCallback(this.onTick, this)
    this.frameCount = 0
  }

  override dispose() {
    this.reset()
    super.dispose()
  }
}
