import { ParticleEffectBase } from './ParticleEffectBase'

/** A sweep before the attacker. */
export class ParticleEffectNew1001 extends ParticleEffectBase {
  protected buildItems() {
    return [{ effectId: 1302, faceDirection: this.direction }]
  }
}
