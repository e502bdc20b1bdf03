import { getPointDistance } from '../../core/utils/points'
import { towards } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'

/** The ground under the target breaks up. */
export class ParticleEffectNew2002 extends ParticleEffectBase {
  protected buildItems() {
    const place = towards(this.angle, getPointDistance(this.selfPos, this.targetPos))
    return [
      { effectId: 2401, bornFrame: 39, ...place },
      { effectId: 2302, bornFrame: 64, ...place },
    ]
  }
}
