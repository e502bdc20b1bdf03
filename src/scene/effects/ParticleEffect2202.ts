import { towards } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'

const blasts = [
  { bornFrame: 0, scale: 0.8, aside: -6 },
  { bornFrame: 5, scale: 0.9, aside: 5 },
  { bornFrame: 10, scale: 1, aside: -4 },
  { bornFrame: 15, scale: 1.1, aside: 3 },
]

/** Four blasts, each further away, on alternating sides. */
export class ParticleEffect2202 extends ParticleEffectBase {
  protected buildItems() {
    return blasts.map(({ bornFrame, scale, aside }, i) => ({
      effectId: 2202,
      bornFrame,
      ...towards(this.angle + aside, 80 + 100 * i),
      scaleX: this.isMirrored(i) ? -scale : scale,
      scaleY: scale,
    }))
  }
  /** Upwards and downwards, every second blast is mirrored; to the left, all of them. */
  private isMirrored(place: number) {
    const { angle } = this
    if (angle > 60 && angle <= 120) return place % 2 === 1
    if (angle >= -120 && angle <= -60) return place % 2 === 0
    return Math.abs(angle) > 120
  }
}
