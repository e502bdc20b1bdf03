import { ParticleEffectBase } from './ParticleEffectBase'

/** A sweep in front of the attacker. */
export class ParticleEffectNew1001 extends ParticleEffectBase {
  protected buildItems() {
    return [{ effectId: 1302, faceDirection: this.direction }]
  }
}
