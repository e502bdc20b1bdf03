import { app, gameData } from '../../core/app'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { Point } from '../../platform/engine/EngineNode'
import { NxNode } from '../../ui/display/NxNode'
import type { TouchPhase } from '../../ui/display/TouchClickHelper'
import type { ScenePanelController } from '../ScenePanelController'

const PLACE: Point = { x: 175, y: 158 }
const MIDDLE: Point = { x: 0, y: 0 }

// Points from its middle
/** Closer to the middle, a thumb shows no direction. */
const DEAD_ZONE = Math.sqrt(300)
/** Further away, a tap on the knob counts as a push. */
const TAP_REACH = 20
const KNOB_REACH = 117

const DIM_BRIGHTNESS = 150
const FULL_BRIGHTNESS = 255
const ENLARGED = 1.3

/** The joystick at the lower left, which steers the own role. A tap on its knob mounts or dismounts. */
export class ControlPadView extends NxNode {
  private readonly pad = this.addPicture('ui_controllPadSmall.png')
  private readonly light = this.addPicture('ui_controllPadLight.png')
  private readonly knob = this.addPicture('ui_padBtn.png')
  private isHeld = false
  /** Whether the thumb has pushed the knob since it came down. */
  private isPushed = false

  constructor(private readonly controller: ScenePanelController) {
    super()
    this.light.setScale(ENLARGED)
    this.light.setVisible(false)
    this.setBrightness(DIM_BRIGHTNESS)
    this.pad.addListener(this, undefined, { onBegan: this.press, onMoved: this.steer, onEnded: this.releaseTouch })
    // The pad receives the same touch later.
    this.knob.addListener(this, this.ride, { swallow: false })
    const { enterMapServerComplate, guideMovieSceenLock } = gameData.eventTypes
    // On the next map, a thumb that is still down steers again with its next move. After a cut-scene it has to come
    // down again.
    this.listen(app.eventBus, enterMapServerComplate, this.rest)
    this.listen(app.eventBus, guideMovieSceenLock, this.releaseTouch)
    this.setPosition(PLACE.x, PLACE.y)
    app.layerManager.hudBottomContainer.addChild(this)
  }
  private addPicture(frame: string) {
    const picture = this.addChild(app.uiFactory.newNxSprite())
    picture.setFrame(frame)
    return picture
  }

  show() {
    this.setVisible(true)
  }
  hide() {
    this.releaseTouch()
    this.setVisible(false)
  }
  /** The joystick has no red dot. */
  updatePaoPaoNum() {}

  private press(pad: NxNode, phase: TouchPhase, x: number, y: number) {
    this.isHeld = true
    this.isPushed = false
    this.setBrightness(FULL_BRIGHTNESS)
    pad.setScale(ENLARGED)
    this.steer(pad, phase, x, y)
  }
  private steer(_pad: NxNode, _phase: TouchPhase, x: number, y: number) {
    if (!this.isHeld || gameData.selfPlayerInfo.escorting) return
    const thumb = this.toLocal(x, y)
    const distance = Math.hypot(thumb.x, thumb.y)
    if (distance <= DEAD_ZONE) this.rest()
    else this.push(DIRECTTYPE.getAngleDegrees(MIDDLE, thumb), distance)
  }
  private push(angle: number, distance: number) {
    gameData.joystickAngle = angle
    this.isPushed ||= distance > TAP_REACH
    const radians = (angle * Math.PI) / 180
    const reach = Math.min(distance, KNOB_REACH)
    this.knob.setPosition(Math.cos(radians) * reach, Math.sin(radians) * reach)
    this.light.setRotation(-angle)
    this.light.setVisible(true)
  }
  private rest() {
    gameData.joystickAngle = gameData.JOYSTICK_RELEASED
    this.knob.setPosition(0, 0)
    this.light.setVisible(false)
  }
  /** The end of a touch does not stop the role during an escort, because the task leads it then. */
  private releaseTouch() {
    if (!this.isHeld) return
    this.isHeld = false
    this.setBrightness(DIM_BRIGHTNESS)
    this.rest()
    if (gameData.selfPlayerInfo.escorting) return
    this.pad.setScale(1)
    app.eventBus.announce(gameData.eventTypes.global_padReset)
  }
  private setBrightness(opacity: number) {
    this.pad.setOpacity(opacity)
    this.knob.setOpacity(opacity)
  }

  private ride() {
    const { sceneInfo, sceneModule } = this.controller
    const { selfRole } = sceneInfo.roleList
    if (this.isPushed || !selfRole?.actionState.canMove()) return
    sceneModule.walkController.rideHorse(!selfRole.roleInfo.isRiding(), false)
  }

  override dispose() {
    this.releaseTouch()
    super.dispose()
  }
}
