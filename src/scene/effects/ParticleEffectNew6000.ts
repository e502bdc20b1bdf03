import { getPointDistance } from '../../core/utils/points'
import { ParticleEffectBase } from './ParticleEffectBase'

const FRAMES = 10

/** A dash to the target. */
export class ParticleEffectNew6000 extends ParticleEffectBase {
  protected buildItems() {
    return [{ effectId: 336, speedX: getPointDistance(this.selfPos, this.targetPos) / FRAMES }]
  }
}
