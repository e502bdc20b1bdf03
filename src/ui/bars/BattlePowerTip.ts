import { app, gameData } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import { NxNode } from '../display/NxNode'
import { ImageNumberLabel } from '../number/ImageNumberLabel'
import { NumberCountUpUtils } from '../number/NumberCountUpUtils'

const NUMBER_STYLE = 12
/** Upper left corner of the number, from the middle of the screen: below the own role. */
const ON_MAP = { x: 0, y: -73 }
/** Upper left corner of the number, from the middle of the screen: beside a title. */
const ON_WINDOW = { x: 190, y: 337 }
/** Milliseconds. */
const SHOWN_TIME = 1000

/** Shows how much the own battle power has grown. One tip is reused for all gains. */
export class BattlePowerTip extends NxNode {
  private readonly background = this.addChild(app.uiFactory.newNxSprite())
  private readonly number = this.addChild(new ImageNumberLabel())
  private readonly title = this.addChild(app.uiFactory.newNxSprite())
  private readonly plus = this.addChild(app.uiFactory.newNxSprite())
  private readonly counter = this.keep(new NumberCountUpUtils(this.number, 0, () => this.hideSoon()))
  private gain = 0
  private hideTime = Number.POSITIVE_INFINITY

  constructor() {
    super()
    this.background.setFrame('boardNew/ui_alphaBoard.png')
    this.title.setFrame('boardNew/ui_battlePower3.png')
    this.plus.setFrame(`number/number${NUMBER_STYLE}_+.png`)
    this.number.setType(NUMBER_STYLE)
    for (const part of [this.background, this.number, this.title, this.plus]) part.setAnchorPoint(0, 1)
    this.setScale(0.8)
    this.plus.setPosition(-this.plus.width, 0)
    this.title.setPosition(this.plus.x - this.title.width, 0)
    this.background.setPosition(this.title.x, 0)
    const options = { position: { x: 200, y: -50 }, container: this.background, disposeOnEnd: false }
    app.effectFactory.attachEffect(FIGURETYPE.FIGHT_FIRE, options)
    this.everyFrame(this.watch)
  }

  /**
   * Shows a gain. Gains that follow while it still counts up are added, because a new level may bring several. Any other
   * value hides the tip.
   */
  show(addValue: number) {
    if (addValue <= 0) return this.hide()
    const isCounting = this.getParent() && this.counter.isCounting
    this.gain = isCounting ? this.gain + addValue : addValue
    this.moveAside()
    if (!this.getParent()) app.layerManager.topLayer.addChild(this, 99)
    if (!isCounting) this.counter.setValue(0, false)
    this.hideTime = Number.POSITIVE_INFINITY
    this.counter.setValue(this.gain)
  }
  hide() {
    this.hideTime = Number.POSITIVE_INFINITY
    this.removeFromParent()
  }

  /** The counter calls back several times. Only the first call counts. */
  private hideSoon() {
    this.hideTime = Math.min(this.hideTime, app.statusOverlays.seenTime + SHOWN_TIME)
  }
  private watch() {
    if (!this.getParent()) return
    this.moveAside()
    if (app.statusOverlays.seenTime >= this.hideTime) this.hide()
  }
  /** Moves out of the way of windows, also of those that open later: a new level often opens one. */
  private moveAside() {
    const { x, y } = app.layerManager.isPlayerBusy ? ON_WINDOW : ON_MAP
    this.setPosition(gameData.screenWidth / 2 + x, gameData.screenHeight / 2 + y)
  }
}
