import { app, gameData } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { NxNode } from '../../ui/display/NxNode'
import { BasePanel } from '../../ui/panels/BasePanel'
import { newScreenBoard } from '../../ui/panels/LayerManager'

/** Points that the finger has to move up. */
const SWIPE = 50
/** Seconds until the ride begins without a swipe. */
const START_AFTER = 10
/** The character to whom the first ride leads. */
const GROOM = 100105
const UPWARDS = -90

/**
 * Asks for a swipe upwards, with which the player mounts for the first time and rides to the groom. Players who are
 * riding by now are not asked. Nothing follows if the panel is disposed of.
 */
export class RideGuidePanel extends BasePanel {
  override maskOpacity = 70
  private from = 0

  constructor() {
    super()
    const { screenWidth, screenHeight } = gameData
    const catcher = this.addChild(newScreenBoard('boardNew/ui_alphaBoard.png'))
    catcher.setPosition(catcher.x - screenWidth / 2, -screenHeight / 2)
    const end = (_: NxNode, __: number, _x: number, y: number) => {
      if (y - this.from > SWIPE) this.ride()
    }
    catcher.addListener(this, undefined, { onBegan: (_, __, _x, y) => (this.from = y), onEnded: end })
    const arrow = this.addChild(app.uiFactory.newNxSprite(), 2)
    arrow.setPosition(-5, -107)
    arrow.loadOutPic('guideRiderArrow.png')
    const pointer = app.effectFactory.attachEffect(FIGURETYPE.GUIDE_ARROW, {
      container: this,
      depth: 5,
      disposeOnEnd: false,
    })
    pointer?.setRotate(UPWARDS)
    this.newSeenCounter((left) => left || this.ride()).start(START_AFTER)
  }

  override prepare() {
    if (app.sceneModule?.sceneInfo.roleList.selfRole?.roleInfo.isRiding()) this.ride()
  }
  private ride() {
    this.dispose()
    app.sceneModule?.walkController.rideHorse(true)
    gameData.roleOrders.byItself(() => app.eventBus.announce(gameData.eventTypes.trigger_walkToNpc, GROOM))
  }
}
