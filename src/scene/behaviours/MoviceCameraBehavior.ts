import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneMediator } from '../SceneMediator'

const DEFAULT_FRAMES = 100

/** Moves the camera from one place of the map to another. */
export class MoviceCameraBehavior {
  private readonly ties = new Ties(this)
  private readonly centre: Point = { x: 0, y: 0 }
  private readonly target: Point = { x: 0, y: 0 }
  private readonly step: Point = { x: 0, y: 0 }
  private stepsLeft = 0
  /** Set while the camera zooms. */
  private zoom: { scale: number; step: number } | undefined

  constructor(private readonly mediator: SceneMediator) {}

  /** `text` is "frames,scale,scale at the end". Missing parts have default values. */
  start(from: Readonly<Point>, to: Readonly<Point>, text: string) {
    const [steps = 0, scale, end] = text.split(',').map((piece) => Number.parseInt(piece, 10) || 0)
    const frames = steps > 0 ? steps : DEFAULT_FRAMES
    Object.assign(this.centre, { x: from.x, y: from.y })
    Object.assign(this.target, { x: to.x, y: to.y })
    Object.assign(this.step, { x: (to.x - from.x) / frames, y: (to.y - from.y) / frames })
    this.zoom = scale ? { scale, step: ((end || scale) - scale) / frames } : undefined
    this.stepsLeft = frames + 1
    this.ties.everyFrame(this.move)
  }

  private move(_seconds: number, frames: number) {
    const { centre, step, zoom } = this
    if (zoom) {
      app.layerManager.updateScale(zoom.scale)
      zoom.scale += zoom.step * frames
    }
    centre.x += step.x * frames
    centre.y += step.y * frames
    this.mediator.module.viewController.setForseMapCenter(centre, true)
    if (this.stepsLeft <= frames) this.stop()
    else this.stepsLeft -= frames
  }
  /** Moves the camera to its target at once. */
  stop() {
    if (!this.stepsLeft) return
    this.stepsLeft = 0
    this.ties.cut()
    if (this.zoom) app.layerManager.updateScale(gameData.GAME_SCALE)
    this.mediator.module.viewController.setForseMapCenter(this.target)
  }
}
