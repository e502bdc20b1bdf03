import type { EngineNode, Point } from '../../platform/engine/EngineNode'

/** An effect that a program draws, of figures and other parts. */
export interface ParticleEffect {
  getEffectInfo(): ParticleEffectInfo

  // Where it shows from the next time on

  setTopContainer(container: EngineNode): void
  /** For what lies under the fighters. */
  setBottomContainer(container: EngineNode): void
  /** In its container, y up. */
  move(x: number, y: number): void

  // From whom it comes and whom it strikes, in pixels of the map. The points change later; keep copies.

  setSelfPos(point: Readonly<Point>): void
  setTargetPos(point: Readonly<Point>): void
  /** Clockwise degrees from one to the other: it is built along them. */
  setAngle(degrees: number): void
  /** The same: it is turned as a whole. */
  setRotate(degrees: number): void
  /** One of `DIRECTTYPE`. */
  setFaceDirection(direction: number): void

  play(): void
  /** Until it plays again. */
  stopAndHide(): void
  dispose(): void
}

/** A scripted effect: the class that plays it, and what it wants to know. */
export interface ParticleEffectInfo {
  cls: new (container: EngineNode, info: ParticleEffectInfo) => ParticleEffect
  /** Seconds. */
  duration: number
  /** It fills the screen, and stands nowhere on the map. */
  screenLayer?: boolean
  needBottomContainer?: boolean
  setAngle?: boolean
  setRotate?: boolean
  needDir?: boolean
}

/** Scripted effects by their id. */
export class ParticleEffectList {
  readonly effectInfos = new Map<number, ParticleEffectInfo>()

  register(effects: Readonly<Record<number, ParticleEffectInfo>>) {
    for (const [id, info] of Object.entries(effects)) this.effectInfos.set(Number(id), info)
  }
}
