import { DIRECTTYPE } from '../../data/types/DirectType'
import { ParticleEffectBase } from './ParticleEffectBase'

/** A cannon fires at the target. */
export class ParticleEffectNew2000 extends ParticleEffectBase {
  protected buildItems() {
    const scaleY = DIRECTTYPE.isLeftward(this.direction) ? -1 : 1
    return [
      { effectId: 2204, x: 100, scaleX: 1.5, scaleY: 1.5, zOrder: 2 },
      { effectId: 2301, x: 20, scaleY, zOrder: 3 },
    ]
  }
}
