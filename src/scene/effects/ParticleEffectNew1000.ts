import { ParticleEffectBase } from './ParticleEffectBase'

/** A thrust at the target. */
export class ParticleEffectNew1000 extends ParticleEffectBase {
  protected buildItems() {
    return [{ effectId: 1301 }]
  }
}
