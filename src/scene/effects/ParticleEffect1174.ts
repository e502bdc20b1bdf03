import { tall } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'

const SPREAD = 1.1
const peaks = [
  { bornFrame: 0, x: -75, y: 100, scale: 0.8 },
  { bornFrame: 10, x: -125, y: -40, scale: 0.8 },
  { bornFrame: 5, x: 75, y: -100, scale: 0.6 },
  { bornFrame: 15, x: 125, y: 40, scale: 0.6 },
  { bornFrame: 35, x: -250, y: 100, scale: 0.8 },
  { bornFrame: 25, x: -300, y: -150, scale: 1 },
  { bornFrame: 40, x: 200, y: -125, scale: 1 },
  { bornFrame: 20, x: 325, y: -50, scale: 0.8 },
  { bornFrame: 30, x: 150, y: 125, scale: 0.5 },
]

/** Ice shoots up around the attacker. */
export class ParticleEffect1174 extends ParticleEffectBase {
  protected override rebuildOnPlay() {
    return false
  }
  protected buildItems() {
    return peaks.map(({ bornFrame, x, y, scale }) => ({
      effectId: 3002,
      bornFrame,
      x: SPREAD * x,
      y: SPREAD * y,
      ...tall(scale),
    }))
  }
}
