import { app, gameData } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import { onPress } from '../../ui/display/onPress'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { transferSuccessPanel } from './TransferSuccessPanel.layout'

/** Points per frame. */
const SPEED = 30
/** Frames to wait for the banners' pictures. */
const MAX_PICTURE_WAIT = 60

/**
 * Celebrates a new career level: two banners meet, light appears between them, they fly on, and the player's new figure
 * is shown.
 */
export class TransferSuccessPanel extends BasePanel<typeof transferSuccessPanel> {
  /** Uses the coordinates of the screen, because the banners fly from edge to edge. */
  private readonly sky = this.addChild(app.uiFactory.newNxNode())
  private readonly ribbon = this.newBanner('transferSuccessFontBg', 0.5)
  private readonly first = this.newBanner('transferSuccessFont1', 1)
  private readonly second = this.newBanner('transferSuccessFont2', 0)
  private flown = 0
  private waited = 0
  private isLeaving = false

  constructor() {
    super('transferSuccessPanel.ExportJson')
    const { career, careerLevel, figureStyle } = gameData.selfPlayerInfo
    const name = app.descriptionTable.getDescription(`zhuan${career}name${careerLevel}`)
    this.getChildByName('tipsLabel').setString(`恭喜大侠成功转职为${name}`)
    this.getChildByName('namePic').loadOutPic(`transferName/transferName${careerLevel}${career}.png`)
    this.getChildByName('figurePos').addChild(new FigureEffectView(figureStyle))
    onPress(this.getChildByName('okBtn'), () => this.dispose())

    const { screenWidth, screenHeight } = gameData
    this.sky.setPosition((this.width - screenWidth) / 2, (this.height - screenHeight) / 2)
    this.ribbon.setPosition(screenWidth / 2 + 16, screenHeight / 2 + 3.5)
    this.first.setPositionY(screenHeight / 2 + 43)
    this.second.setPositionY(screenHeight / 2 - 57)
    this.place(0)
    this.everyFrame(this.fly)
  }
  private newBanner(name: string, anchorX: number) {
    const banner = this.sky.addChild(app.uiFactory.newNxSprite())
    banner.setAnchorPoint(anchorX, 0.5)
    banner.loadOutPic(`transferName/${name}.png`)
    return banner
  }

  /** Moves the banners towards each other, and apart after the light. */
  private fly(_seconds: number, frames: number) {
    // Wait while a dialog hides the window or the pictures are loading.
    this.waited += frames
    const areLoaded = this.first.width > 0 && this.second.width > 0
    if (!this.isOnScreen || (!areLoaded && this.waited < MAX_PICTURE_WAIT)) return
    const { screenWidth } = gameData
    const end = this.isLeaving ? screenWidth + this.first.width : screenWidth / 2
    this.flown += SPEED * frames
    this.place(Math.min(this.flown, end))
    if (this.flown < end) return
    app.ticker.removeFrameCallback(this.fly, this)
    if (this.isLeaving) this.showPanel()
    else this.showEffect()
  }
  private place(x: number) {
    this.first.setPositionX(x)
    this.second.setPositionX(gameData.screenWidth - x)
  }

  private showEffect() {
    const position = { x: gameData.screenWidth / 2, y: gameData.screenHeight / 2 }
    const effect = app.effectFactory.create(FIGURETYPE.ZHUANZHI_SUCCESS, { position, disposeOnEnd: false })
    const leave = () => {
      this.isLeaving = true
      this.everyFrame(this.fly)
    }
    effect?.init(this.sky, 1)
    effect?.setCallback(leave)
    if (!effect?.playAction()) leave()
  }
  private showPanel() {
    this.sky.dispose()
    this.getChildByName('result').setVisible(true)
  }
}
