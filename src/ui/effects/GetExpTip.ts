import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { parsePercent } from '../../core/utils/numberTexts'
import { ImageNumberLabel } from '../number/ImageNumberLabel'

const NUMBER_STYLE = 106
/** Small enough that a gain has moved out of the way before the next one appears. */
const SCALE = 0.6
/** Left end of the text, from the middle of the screen: beside the own role, clear of dialogs, prompts and skills. */
const START_OFFSET = { x: 50, y: -95 }
/** Points per frame. */
const RISE_SPEED = 2
/** Opacity per frame. */
const FADE_SPEED = 15
// In frames
const FADE_START = 73
const LAST_TICK = 90

/** A text with gained experience that rises beside the own role and fades out. */
export class GetExpTip {
  private readonly label = new ImageNumberLabel()
  private readonly ties = new Ties(this)
  private ticks = 0

  /** `percent` is the bonus rate in ten-thousandths. It is shown only for monsters. */
  show(value: number, percent: number, isFromMonster: boolean) {
    this.label.setType(NUMBER_STYLE, undefined, SCALE)
    this.label.setString(`+e${value}${isFromMonster && percent ? `(+${parsePercent(percent)})` : ''}`)
    this.label.setAnchorPoint(0, 0.5)
    this.label.setPosition(gameData.screenWidth / 2 + START_OFFSET.x, gameData.screenHeight / 2 + START_OFFSET.y)
    // Below the windows, because gains must not cover them, except for gains from a window that hides the map.
    const { hudLayer, topLayer } = app.layerManager
    const layer = isFromMonster || hudLayer.visible ? hudLayer : topLayer
    layer.addChild(this.label, 99)
    this.ties.everyFrame(this.rise)
    this.ties.listen(app.eventBus, gameData.eventTypes.common_resetGame, this.dispose)
  }

  private rise(_seconds: number, frames: number) {
    this.ticks += frames
    if (this.ticks > LAST_TICK) return this.dispose()
    this.label.setPositionY(this.label.y + RISE_SPEED * frames)
    if (this.ticks >= FADE_START) this.label.setOpacity(Math.max(0, this.label.opacity - FADE_SPEED * frames))
  }

  dispose() {
    this.ties.cut()
    this.label.dispose()
  }
}
