import type { EngineNode } from '../../platform/engine/EngineNode'

/** A scripted effect: the class that plays it, and what it plays with. */
export interface ParticleEffectInfo {
  cls: new (container: EngineNode, info: ParticleEffectInfo) => { play(): void }
}

/** Scripted effects by their id. Whoever writes one registers it here. */
export class ParticleEffectList {
  readonly effectInfos = new Map<number, ParticleEffectInfo>()
}
