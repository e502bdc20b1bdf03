import { tall } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'

const rain = [
  { bornFrame: 30, x: 167, y: -131, scale: 1, rotation: 4 },
  { bornFrame: 40, x: 20, y: -22, scale: 1, rotation: 0 },
  { bornFrame: 0, x: -132, y: -100, scale: 0.9, rotation: -8 },
  { bornFrame: 20, x: 6, y: -194, scale: 1, rotation: -4 },
  { bornFrame: 20, x: -100, y: -48, scale: 0.7, rotation: -8 },
  { bornFrame: 10, x: 226, y: -58, scale: 1, rotation: 8 },
]

/** Arrows rain down around the attacker. */
export class ParticleEffectNew3002 extends ParticleEffectBase {
  protected buildItems() {
    return [
      { effectId: 3102, y: -50, scaleX: 1.2, scaleY: 1.2, alphaSpeed: -3, alphaStartFrame: 25 },
      ...rain.map(({ scale, ...place }) => ({ effectId: 3103, ...place, ...tall(scale) })),
    ]
  }
}
