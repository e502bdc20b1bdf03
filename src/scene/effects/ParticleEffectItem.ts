import { app } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { EngineNode } from '../../platform/engine/EngineNode'

/** One figure of a scripted effect. All steps are for a frame. */
export interface ParticleItemInfo {
  effectId: number
  /** Frame of the effect in which it appears. */
  bornFrame?: number
  /** Among the others. */
  zOrder?: number
  /** Under the fighters, where the container's own places count. */
  isAddBottomContainer?: boolean
  /** One of `DIRECTTYPE`. */
  faceDirection?: number

  // In its container, y up
  x?: number
  y?: number
  speedX?: number
  speedY?: number
  accelX?: number
  accelY?: number
  /** Frames after which it stays where it is. */
  moveFrames?: number

  alpha?: number
  alphaSpeed?: number
  /** Frames before it begins to fade. */
  alphaStartFrame?: number
  /** Clockwise degrees. */
  rotation?: number
  rotationSpeed?: number
  /** Less than 0 is mirrored. */
  scaleX?: number
  scaleY?: number
  scaleXSpeed?: number
  scaleYSpeed?: number
}

const usual = {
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

/** Plays one figure of a scripted effect: it appears, moves, fades, turns and grows. */
export class ParticleEffectItem {
  private readonly figure
  /** How it is now. */
  private readonly now = { ...usual }
  private age = 0
  private isBorn = false
  /** Its pictures are all that moves. */
  private isStill = false

  constructor(private info: ParticleItemInfo) {
    const options = { disposeOnEnd: false, loadKind: COMMONSTATICTYPE.releaseNever }
    this.figure = app.effectFactory.create(info.effectId, options)
    // It goes with its last picture.
    this.figure?.setCallback(() => this.figure?.stopAndHide())
  }

  /** The same figure, elsewhere; it appears anew. */
  setInfo(info: ParticleItemInfo) {
    this.info = info
    this.isBorn = false
  }
  get bornFrame() {
    return this.info.bornFrame ?? 0
  }

  /** Without a container it never shows. */
  step(frames: number, container: EngineNode, bottomContainer: EngineNode | undefined) {
    if (!this.isBorn) this.beBorn(this.info.isAddBottomContainer ? bottomContainer : container)
    if (!this.isStill) this.update(frames)
  }
  private beBorn(container: EngineNode | undefined) {
    const { figure, info } = this
    this.isBorn = true
    this.age = 0
    Object.assign(this.now, usual, info)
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
    this.isBorn = false
    this.figure?.stopAndHide()
  }
  dispose() {
    this.figure?.dispose()
  }
}

const clamp = (alpha: number) => Math.min(Math.max(alpha, 0), 255)
