import { app, gameData } from '../../core/app'
import { platform } from '../../platform/Platform'
import { LoadingBar } from '../display/LoadingBar'
import { NxNode } from '../display/NxNode'
import { blockTaps } from '../display/onPress'
import type { loadingPanel } from './LoadingPanel.layout'

const BACKGROUNDS = 3
const BAR = { width: 1003, height: 13, belowCenter: 287.5 }
const LOGO_SCALE = 0.55
/** Position of the logo by background. The first one has no logo. */
const logoPlaces = [undefined, { x: 159, y: 615 }, { x: 1071, y: 615 }]

/** Covers the screen while a map loads. */
export class LoadingPanel extends NxNode<typeof loadingPanel> {
  private readonly barBg = this.addChild(app.uiFactory.newNxSprite(), 3)
  private readonly bar = this.addChild(new LoadingBar(), 4)
  /** A light at the end of the filled part. */
  private readonly barLight = this.bar.addChild(app.uiFactory.newNxSprite())
  private readonly gameLogo = this.addChild(app.uiFactory.newNxSprite(), 3)
  private background = -1
  private loadingValue = 0

  constructor() {
    super('loadingPanel.ExportJson')
    const mask = this.getChildByName('maskBg')
    const { screenWidth, screenHeight, screenEdge } = gameData
    mask.setContentSize(screenWidth + 2 * screenEdge, screenHeight)
    blockTaps(mask)
    // The picture has the size of the panel, so it must be enlarged for larger screens.
    this.getChildByName('bg').setScale(Math.max(mask.width / this.width, mask.height / this.height))
    // On screens of any height, the texts keep their distance to the lower edge and the logo to the upper one.
    const below = (screenHeight - this.height) / 2
    const [x, y] = [this.width / 2, this.height / 2 - BAR.belowCenter - below]
    for (const name of ['tipsBg', 'tipsLabel'] as const) {
      const part = this.getChildByName(name)
      part.setPositionY(part.y - below)
    }
    this.barBg.setPosition(x + 2, y)
    this.barBg.loadOutPic('ui_readingBarBg.png')
    this.bar.setPosition(x, y)
    this.bar.setContentSize(BAR.width, BAR.height)
    this.bar.loadOutPic('ui_readingBar.png')
    this.barLight.setPosition(0, 7)
    this.barLight.loadOutPic('ui_readingBar_lightPoint.png')
    this.gameLogo.setScale(LOGO_SCALE)
    this.chooseBackground()
  }

  /** Call `setValue` to move the bar. Until then it shows its last value, which at first is a full bar. */
  show() {
    if (!this.getParent()) app.layerManager.topLayer.addChild(this, 1000)
    const tips = app.descriptionTable.getDescription('loading_descript').split('##')
    this.setTip(tips[this.pick(tips.length)] ?? '')
    this.setPosition((gameData.screenWidth - this.width) / 2, (gameData.screenHeight - this.height) / 2)
  }

  /** Replaces the random tip until the panel is shown again. */
  setTip(text: string) {
    this.getChildByName('tipsLabel').setString(text)
  }

  /** Chooses the background in advance, so that its picture is loaded before it is visible. */
  private chooseBackground() {
    const chosen = this.pick(BACKGROUNDS)
    if (chosen === this.background) return
    this.background = chosen
    this.getChildByName('bg').loadOutPic(`loadingBg${chosen}.jpg`)
    const place = logoPlaces[chosen]
    this.gameLogo.setVisible(place !== undefined)
    if (!place) return
    this.gameLogo.loadOutPic('ui_gameLogo.png')
    this.gameLogo.setPosition(place.x, place.y + (gameData.screenHeight - this.height) / 2)
  }

  /** Keeps the panel for the next map, for which another background may be chosen. */
  hide() {
    if (!this.getParent()) return
    this.removeFromParent()
    app.preloadManager.whenIdle(() => {
      if (!this.released && !this.getParent()) this.chooseBackground()
    })
  }

  setValue(percent: number) {
    this.loadingValue = percent
    this.bar.setPercent(percent)
    this.barLight.setPositionX((BAR.width * percent) / 100)
  }
  getPercent() {
    return this.loadingValue
  }

  private pick(count: number) {
    return Math.floor(platform.random() * count)
  }
}
