import { towards } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'

const arrows = [
  { bornFrame: 30, aside: -40, turn: -12 },
  { bornFrame: 40, aside: -20, turn: -5 },
  { bornFrame: 20, aside: 0, turn: 0 },
  { bornFrame: 25, aside: 20, turn: 5 },
  { bornFrame: 35, aside: 40, turn: 12 },
]

/** Five arrows in a fan that opens from the middle. */
export class ParticleEffectNew3001 extends ParticleEffectBase {
  protected buildItems() {
    const { angle } = this
    return [
      { effectId: 3104, ...towards(angle, 1), rotation: angle },
      ...arrows.map(({ bornFrame, aside, turn }) => ({
        effectId: 3105,
        bornFrame,
        ...towards(angle + aside, 50),
        rotation: angle + turn,
      })),
    ]
  }
}
