import type { EngineNode } from '../../platform/engine/EngineNode'

/** An effect that a program draws, of figures and other parts. */
export interface ParticleEffect {
  /** Where it shows from the next time on. */
  setTopContainer(container: EngineNode): void
  play(): void
  dispose(): void
}

/** A scripted effect: the class that plays it, and what it plays with. */
export interface ParticleEffectInfo {
  cls: new (container: EngineNode, info: ParticleEffectInfo) => ParticleEffect
}

/** Scripted effects by their id. Whoever writes one registers it here. */
export class ParticleEffectList {
  readonly effectInfos = new Map<number, ParticleEffectInfo>()
}
