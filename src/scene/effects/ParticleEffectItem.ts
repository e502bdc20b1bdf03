import { app } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { EngineNode } from '../../platform/engine/EngineNode'

/** A figure of a scripted effect. All speeds are per frame. */
export interface ParticleItemInfo {
  effectId: number
  /** The frame of the effect in which the figure appears. */
  bornFrame?: number
  /** Drawing order among the figures. */
  zOrder?: number
  /** If true, the figure is below the fighters, with its position in that container. */
  isAddBottomContainer?: boolean
  /** A `DIRECTTYPE`. */
  faceDirection?: number

  // Position in its container, with y pointing up
  x?: number
  y?: number
  speedX?: number
  speedY?: number
  accelX?: number
  accelY?: number
  /** Number of frames in which the figure moves. */
  moveFrames?: number

  alpha?: number
  alphaSpeed?: number
  /** Frames until the figure begins to fade. */
  alphaStartFrame?: number
  /** Clockwise degrees. */
  rotation?: number
  rotationSpeed?: number
  /** Negative = mirrored. */
  scaleX?: number
  scaleY?: number
  scaleXSpeed?: number
  scaleYSpeed?: number
}

const defaults = {
  x: 0,
  y: 0,
  speedX: 0,
  speedY: 0,
  accelX: 0,
  accelY: 0,
  moveFrames: Number.POSITIVE_INFINITY,
  alpha: 255,
  alphaSpeed: 0,
  alphaStartFrame: 0,
  rotation: 0,
  rotationSpeed: 0,
  scaleX: 1,
  scaleY: 1,
  scaleXSpeed: 0,
  scaleYSpeed: 0,
}

const steps = [
  'speedX',
  'speedY',
  'accelX',
  'accelY',
  'alphaSpeed',
  'rotationSpeed',
  'scaleXSpeed',
  'scaleYSpeed',
] as const

/** Plays a figure of a scripted effect, and lets it appear, move, fade, turn and grow. */
export class ParticleEffectItem {
  private readonly figure
  /** The current values. */
  private readonly now = { ...defaults }
  private age = 0
  private hasAppeared = false
  /** Whether only the animation changes, so that nothing has to be updated. */
  private isStill = false

  constructor(private info: ParticleItemInfo) {
    const options = { disposeOnEnd: false, loadKind: COMMONSTATICTYPE.releaseNever }
    this.figure = app.effectFactory.create(info.effectId, options)
    // Hide the figure after its last frame.
    this.figure?.setCallback(() => this.figure?.stopAndHide())
  }

  /** Restarts the same figure with new values. */
  setInfo(info: ParticleItemInfo) {
    this.info = info
    this.hasAppeared = false
  }
  get bornFrame() {
    return this.info.bornFrame ?? 0
  }

  /** Without a container, the figure is never shown. */
  step(frames: number, container: EngineNode, bottomContainer: EngineNode | undefined) {
    if (!this.hasAppeared) this.appear(this.info.isAddBottomContainer ? bottomContainer : container)
    if (!this.isStill) this.update(frames)
  }
  private appear(container: EngineNode | undefined) {
    const { figure, info } = this
    this.hasAppeared = true
    this.age = 0
    Object.assign(this.now, defaults, info)
    this.isStill = !steps.some((step) => info[step])
    this.applyToFigure()
    if (!figure || !container) return
    figure.init(container, info.zOrder)
    if (info.faceDirection) figure.getInfo().setFaceDirection(info.faceDirection)
    figure.stopFramePlayback()
    figure.playAction()
  }

  private update(frames: number) {
    const { now } = this
    this.age += frames
    if (this.age <= now.moveFrames) {
      now.speedX += now.accelX * frames
      now.speedY += now.accelY * frames
      now.x += now.speedX * frames
      now.y += now.speedY * frames
    }
    if (this.age >= now.alphaStartFrame) now.alpha = clamp(now.alpha + now.alphaSpeed * frames)
    now.rotation += now.rotationSpeed * frames
    now.scaleX += now.scaleXSpeed * frames
    now.scaleY += now.scaleYSpeed * frames
    this.applyToFigure()
  }
  private applyToFigure() {
    const { figure, now } = this
    figure?.move(now.x, now.y)
    figure?.setAlpha(now.alpha)
    figure?.setRotate(now.rotation)
    figure?.setScale(now.scaleX, now.scaleY)
  }

  stopAndHide() {
    this.hasAppeared = false
    this.figure?.stopAndHide()
  }
  dispose() {
    this.figure?.dispose()
  }
}

const clamp = (alpha: number) => Math.min(Math.max(alpha, 0), 255)
