import type { EngineNode, Point } from '../../platform/engine/EngineNode'

/** A scripted effect, drawn by code with figures and other parts. */
export interface ParticleEffect {
  getEffectInfo(): ParticleEffectInfo

  // Takes effect the next time it plays

  setTopContainer(container: EngineNode): void
  /** For parts that are drawn below the fighters. */
  setBottomContainer(container: EngineNode): void
  /** Position in the container. y points up. */
  move(x: number, y: number): void

  // Positions of attacker and target, in map pixels. The points change later, so copy them.

  setSelfPos(point: Readonly<Point>): void
  setTargetPos(point: Readonly<Point>): void
  /** Direction from attacker to target, in degrees clockwise. The effect arranges its parts along it. */
  setAngle(degrees: number): void
  /** The same angle, but the effect is rotated as a whole. */
  setRotate(degrees: number): void
  /** One of `DIRECTTYPE`. */
  setFaceDirection(direction: number): void

  play(): void
  /** Hides the effect until it plays again. */
  stopAndHide(): void
  dispose(): void
}

/** The class that plays a scripted effect, and the settings that it needs. */
export interface ParticleEffectInfo {
  cls: new (container: EngineNode, info: ParticleEffectInfo) => ParticleEffect
  /** In seconds. */
  duration: number
  /** If true, the effect fills the screen and has no place on the map. */
  screenLayer?: boolean
  needBottomContainer?: boolean
  setAngle?: boolean
  setRotate?: boolean
  needDir?: boolean
}

/** Scripted effects by id. */
export class ParticleEffectList {
  readonly effectInfos = new Map<number, ParticleEffectInfo>()

  register(effects: Readonly<Record<number, ParticleEffectInfo>>) {
    for (const [id, info] of Object.entries(effects)) this.effectInfos.set(Number(id), info)
  }
}
