import { towards } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'

/** Two arrows side by side, followed by the main one. */
export class ParticleEffectNew3000 extends ParticleEffectBase {
  protected buildItems() {
    const { angle } = this
    return [
      { effectId: 3106, ...towards(angle + 90, 20), rotation: angle + 2, zOrder: 2 },
      { effectId: 3106, bornFrame: 12, ...towards(angle - 90, 20), rotation: angle - 2, zOrder: 2 },
      { effectId: 3107, bornFrame: 24, rotation: angle, zOrder: 3 },
    ]
  }
}
