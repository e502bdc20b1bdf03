import { app, gameData } from '../core/app'
import type { EventOf } from '../core/GameEvent'
import { NxNode } from '../ui/display/NxNode'
import { BAR_MARGIN, FlyFigureEffect } from '../ui/effects/FlyFigureEffect'

/** The width for which the picture with the marks is drawn. */
const MARKS_WIDTH = 1200
const MARKS_SHIFT = 40
/** Milliseconds between two flights of orbs. */
const FLIGHT_PAUSE = 1500

/** The bar along the lower edge of the screen that shows the own player's progress to the next level. */
export class ExpBar extends NxNode {
  private readonly bar = app.uiFactory.newSpriteProgressBar('barNew/ui_expBar.png', gameData.screenWidth - BAR_MARGIN)
  private nextFlight = 0

  constructor() {
    super()
    const { screenWidth, selfPlayerInfo, eventTypes } = gameData
    const strip = this.addChild(app.uiFactory.newNxSprite())
    strip.setFrame('boardNew/ui_alphaBoard1.png')
    strip.setScaleX(screenWidth / strip.width)
    strip.setPosition(screenWidth / 2, 3)
    this.addChild(this.bar).setPosition(0, 4)
    const marks = this.addChild(app.uiFactory.newNxSprite())
    marks.loadOutPic('ui_expBarCell.png')
    marks.setScaleX(screenWidth / MARKS_WIDTH)
    marks.setPosition(screenWidth / 2 + MARKS_SHIFT, 5)
    this.update()
    this.listen(app.eventBus, eventTypes.playerInfo_selfInfoUpdate, this.update)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.update)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_expUpdate, this.onGained)
  }

  private update() {
    this.bar.setPercent(getPercent())
  }
  private onGained({ data: gain }: EventOf<'playerInfo_expUpdate'>) {
    this.update()
    const now = gameData.serverTime.getServerTime()
    if (gain <= 0 || now <= this.nextFlight) return
    this.nextFlight = now + FLIGHT_PAUSE
    for (const direction of [-1, 1] as const) new FlyFigureEffect(direction, this.bar.getPercent())
  }
}

/** Returns whole percent. At the highest level the bar is always full. */
function getPercent() {
  const { level, exp } = gameData.selfPlayerInfo
  const { playerLevelTemplateList: levels } = gameData.templates
  if (level >= levels.maxLevel) return 100
  const begin = levels.getInfo(level)?.totalExp ?? 0
  const end = levels.getInfo(level + 1)?.totalExp ?? 0
  return end > begin ? Math.floor(((exp - begin) * 100) / (end - begin)) : 0
}
