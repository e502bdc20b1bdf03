import { app, gameData } from '../../core/app'
import type { ParticleEffect, ParticleEffectInfo } from '../../data/effects/ParticleEffectList'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { EngineNode, Point } from '../../platform/engine/EngineNode'
import { NxNode } from '../../ui/display/NxNode'
import { ParticleEffectItem, type ParticleItemInfo } from './ParticleEffectItem'

/**
 * A scripted effect of several figures. Subclasses list the figures; this class shows each in its frame until the
 * effect is over. Each effect has one instance: playing it again restarts it.
 */
export abstract class ParticleEffectBase extends NxNode implements ParticleEffect {
  // Positions of the attacker and the target, in pixels of the map
  protected readonly selfPos: Point = { x: 0, y: 0 }
  protected readonly targetPos: Point = { x: 0, y: 0 }
  /** Clockwise degrees from the attacker to the target. */
  protected angle = 0
  protected direction: number = DIRECTTYPE.bottomRight
  /** −1 until the first step is over. */
  protected frameCount = -1
  private readonly items: ParticleEffectItem[] = []
  private bottomContainer: EngineNode | undefined

  constructor(
    private topContainer: EngineNode,
    private readonly info: ParticleEffectInfo,
  ) {
    super()
  }
  getEffectInfo() {
    return this.info
  }

  setTopContainer(container: EngineNode) {
    this.topContainer = container
  }
  setBottomContainer(container: EngineNode) {
    this.bottomContainer = container
  }
  move(x: number, y: number) {
    this.setPosition(x, y)
  }
  setSelfPos({ x, y }: Readonly<Point>) {
    Object.assign(this.selfPos, { x, y })
  }
  setTargetPos({ x, y }: Readonly<Point>) {
    Object.assign(this.targetPos, { x, y })
  }
  setAngle(degrees: number) {
    this.angle = degrees
  }
  setRotate(degrees: number) {
    this.setRotation(degrees)
  }
  setFaceDirection(direction: number) {
    this.direction = direction
  }

  /** Returns the same figures in the same order each time. */
  protected abstract buildItems(): ParticleItemInfo[]
  /** Whether the figures depend on the positions of attacker and target. */
  protected rebuildOnPlay() {
    return true
  }
  /** Returns a `FLASH` for effects that light up the whole screen, or 0. */
  protected getFlashType() {
    return 0
  }

  play() {
    if (!this.items.length) {
      for (const item of this.buildItems()) this.items.push(this.keep(new ParticleEffectItem(item)))
    } else if (this.rebuildOnPlay()) {
      for (const [i, item] of this.buildItems().entries()) this.items[i]?.setInfo(item)
    }
    if (!this.getParent()) this.topContainer.addChild(this)
    const flashType = this.getFlashType()
    if (flashType) gameData.sceneEffectCache.screenFlash.play(flashType)
    this.frameCount = -1
    this.everyFrame(this.onTick)
  }

  protected onTick(_seconds: number, frames: number) {
    for (let i = this.items.length - 1; i >= 0; i--) {
      const item = this.items[i]
      if (item && this.frameCount >= item.bornFrame) item.step(frames, this, this.bottomContainer)
    }
    this.frameCount += frames
    if (this.frameCount >= this.info.duration * app.ticker.framesPerSecond) this.stopAndHide()
  }
  stopAndHide() {
    app.ticker.removeFrameCallback(this.onTick, this)
    for (const item of this.items) item.stopAndHide()
    this.removeFromParent()
  }
}
