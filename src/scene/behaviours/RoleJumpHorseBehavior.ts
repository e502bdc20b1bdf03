import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { SceneHorseInfo } from '../infos/SceneHorseInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'
import { SceneHorse } from '../views/SceneHorse'

/** Pixels. The mount appears this far behind its rider, and runs as far ahead when he has jumped off. */
const DISTANCE = 200
const FRAMES = 30
const HIGHEST_RISE = 150
/** Pixels per frame by which the mount is faster than its rider. */
const EXTRA_SPEED = 3
/** The same for a mount that has to catch up with a walking rider. */
const CATCH_UP_SPEED = 6

/** Returns the height: it rises by ten pixels per frame to the top, and falls again. */
const getRise = (frame: number) =>
  frame === FRAMES - 1 ? 0 : -Math.min((frame + 1) * 10, (FRAMES - frame) * 10, HIGHEST_RISE)

/** Lets the own role jump onto its mount, which comes from behind, or off it, while the mount runs away ahead. */
export class RoleJumpHorseBehavior {
  private readonly ties = new Ties(this)
  private horse: SceneHorse | undefined
  private horseInfo: SceneHorseInfo | undefined
  private isUp = false
  private frame = 0

  constructor(
    private readonly role: SelfSceneRoleInfo,
    private readonly module: SceneModule,
  ) {}

  /** A previous jump ends where it is. */
  startJump(isUp: boolean) {
    this.imediatelyStop()
    const view = this.module.roleController.ownRoleView
    if (!view) return
    this.isUp = isUp
    if (isUp) app.soundManager.playSound(SOUNDTYPE.HORSE_MOUNT)
    this.bringHorse()
    this.role.actionState.setJumping(true)
    view.playJumpHorse(isUp)
    this.frame = 0
    this.ties.everyFrame(this.jump)
  }

  private bringHorse() {
    const { role, module, isUp } = this
    const info = new SceneHorseInfo(module)
    info.setFigureId(role.roleInfo.getHorseFigureId())
    info.figureStyle.setAdtCharacterYOffset(role.figureStyle.parts[0]?.template?.getOffsetY() ?? 0, false)
    info.setFaceDirection(role.direction)
    info.setScenePos(isUp ? this.getPlaceAhead(-DISTANCE) : role.scenePos)
    const horse = new SceneHorse()
    horse.initView(info)
    horse.setInView(true)
    if (isUp) horse.setAlpha(0)
    this.horse = horse
    this.horseInfo = info
    info.speed = role.speed + (isUp && role.isMoving ? CATCH_UP_SPEED : EXTRA_SPEED)
    // The mount follows the path that its rider walks until the landing.
    const way = isUp ? [{ ...role.scenePos }, ...role.getWayAhead(role.speed * FRAMES)] : [this.getPlaceAhead(DISTANCE)]
    info.walkPath([{ ...info.scenePos }, ...way])
  }
  private getPlaceAhead(distance: number) {
    const { scenePos, direction } = this.role
    return DIRECTTYPE.getPointAtAngle(scenePos, -DIRECTTYPE.getRadianByDir(direction), distance)
  }

  private jump(_seconds: number, frames: number) {
    if (this.frame === FRAMES) return this.imediatelyStop()
    this.frame = Math.min(this.frame + frames, FRAMES)
    this.role.figureStyle.setAdtCharacterYOffset(getRise(this.frame - 1))
    const shown = (this.frame / FRAMES) * 255
    this.horse?.setAlpha(this.isUp ? shown : 255 - shown)
  }

  imediatelyStop() {
    const { horse, horseInfo, role } = this
    if (!horse) return
    this.ties.cut()
    horse.dispose()
    horseInfo?.dispose()
    this.horse = this.horseInfo = undefined
    role.figureStyle.setAdtCharacterYOffset(0)
    role.actionState.setJumping(false)
    this.module.roleController.ownRoleView?.endJumpHorse()
    // The server may have allowed mounting when the role was already gathering.
    if (role.actionState.isCollecting) this.module.walkController.rideHorse(false)
  }
  dispose() {
    this.imediatelyStop()
  }
}
