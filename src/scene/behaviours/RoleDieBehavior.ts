import { Ties } from '../../core/Ties'
import { getPointDistance } from '../../core/utils/points'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import type { SceneMediator } from '../SceneMediator'

/** Pixels per frame at the beginning. */
const SPEED = 40
// In frames
const START_FRAME = 3
const FADE_FRAME = 16
const END_FRAME = 30

/** Returns the height above the ground: the body is thrown up, falls a bit too deep, and bounces once. */
function getHeight(frame: number) {
  if (frame <= 16) return (frame - 10) * 5
  return frame > 18 && frame <= 23 ? (frame - 21) * 3 : 0
}

/** Lets a killed fighter slide away from the attacker and fade. */
export class RoleDieBehavior {
  private readonly ties = new Ties(this)
  private readonly velocity: Point = { x: 0, y: 0 }
  private readonly position: Point = { x: 0, y: 0 }
  private frames = 0
  private isPlaying = false

  constructor(
    private readonly fighter: SceneFighterInfo,
    private readonly mediator: SceneMediator,
  ) {}

  /** `deathPoint` only sets the direction. Ignored while a slide is running. */
  init(deathPoint: Readonly<Point>) {
    if (this.isPlaying) return
    const { scenePos } = this.fighter
    const distance = getPointDistance(scenePos, deathPoint) || 1
    this.velocity.x = Math.ceil(((deathPoint.x - scenePos.x) / distance) * SPEED)
    this.velocity.y = Math.ceil(((deathPoint.y - scenePos.y) / distance) * SPEED)
    this.frames = 0
    this.isPlaying = true
    this.ties.everyFrame(this.slide)
  }

  private slide(_seconds: number, frames: number) {
    this.frames += frames
    const { frames: passed, position, velocity, fighter } = this
    // The view may appear later than the death.
    const view = this.mediator.module.findObjectView(fighter.getObjType(), fighter.getObjId())
    if (passed > START_FRAME && passed <= END_FRAME) {
      const slowed = Math.max(0.1, (10 - passed) / 10)
      position.x = Math.trunc(fighter.scenePos.x + velocity.x * slowed)
      position.y = Math.trunc(fighter.scenePos.y + velocity.y * slowed)
      fighter.setScenePos(position)
      view?.setHeightOffset(getHeight(passed))
    }
    if (passed > FADE_FRAME) view?.setAlpha(Math.max(0, 255 - (passed - FADE_FRAME) * 18))
    if (passed > END_FRAME) this.stop()
  }

  private stop() {
    this.isPlaying = false
    this.ties.cut()
  }
  dispose() {
    this.stop()
  }
}
