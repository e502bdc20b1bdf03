import { towards } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'

const strokes = [
  { bornFrame: 0, scale: 0.9, aside: 6 },
  { bornFrame: 8, scale: 1, aside: -5 },
  { bornFrame: 16, scale: 1, aside: 4 },
  { bornFrame: 24, scale: 1.2, aside: -3 },
]

/** Four strokes, each further away, on alternating sides. */
export class ParticleEffect1203 extends ParticleEffectBase {
  protected buildItems() {
    return strokes.map(({ bornFrame, scale, aside }, i) => ({
      effectId: 1203,
      bornFrame,
      ...towards(this.angle + aside, 80 + 100 * i),
      scaleX: scale,
      scaleY: scale,
    }))
  }
}
