import { after } from '../../core/after'
import { app, gameData } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import { NxNode } from '../../ui/display/NxNode'
import { newScreenBoard } from '../../ui/panels/LayerManager'

const DARKNESS = 70
/** Points that the finger has to move up. */
const SWIPE = 50
/** Milliseconds until the ride begins without a swipe. */
const LONGEST_WAIT = 10_000
/** The character to whom the first ride leads. */
const GROOM = 100105
const UPWARDS = -90

/**
 * Asks for a swipe upwards, with which the player mounts for the first time. Belongs in the middle of the top layer.
 * Continues only after the swipe or a long wait; disposing of it cancels the ride.
 */
export class RideGuidePanel extends NxNode {
  private from = 0

  constructor() {
    super()
    const { screenWidth, screenHeight } = gameData
    this.setPosition(screenWidth / 2, screenHeight / 2)
    const mask = this.addChild(newScreenBoard())
    mask.setPosition(mask.x - this.x, -this.y)
    mask.setOpacity(DARKNESS)
    const end = (_: NxNode, __: number, _x: number, y: number) => {
      if (y - this.from > SWIPE) this.ride()
    }
    mask.addListener(this, undefined, { onBegan: (_, __, _x, y) => (this.from = y), onEnded: end })
    const arrow = this.addChild(app.uiFactory.newNxSprite(), 2)
    arrow.setPosition(-5, -107)
    arrow.loadOutPic('guideRiderArrow.png')
    const pointer = app.effectFactory.attachEffect(FIGURETYPE.GUIDE_ARROW, {
      container: this,
      depth: 5,
      disposeOnEnd: false,
    })
    pointer?.setRotate(UPWARDS)
    this.keep({ dispose: after(LONGEST_WAIT, () => this.ride()) })
    // Dismount first, because this teaches the player how to mount.
    app.sceneModule?.walkController.rideHorse(false)
  }

  private ride() {
    this.dispose()
    app.sceneModule?.walkController.rideHorse(true)
    app.eventBus.announce(gameData.eventTypes.trigger_walkToNpc, GROOM)
  }
}
