import { ParticleEffectBase } from './ParticleEffectBase'

/** A whirl around the attacker's feet. */
export class ParticleEffectNew1002 extends ParticleEffectBase {
  protected buildItems() {
    const { x } = this.selfPos
    const y = -this.selfPos.y
    const wide = { scaleX: 1.5, scaleY: 1.5, isAddBottomContainer: true }
    return [
      { effectId: 1501, x: x + 20, y: y - 35, isAddBottomContainer: true },
      { effectId: 1601, bornFrame: 10, x, y, ...wide },
      { effectId: 1402, x, y, ...wide },
    ]
  }
}
