import { onScreen, tall } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'
import { FLASH } from './ScreenFlashBoard'

/** Positions from the middle of the screen. */
const whirls = [
  { bornFrame: 10, x: 0, y: -60, scale: 1.5, zOrder: 20 },
  { bornFrame: 30, x: -220, y: 64, scale: 0.8 },
  { bornFrame: 40, x: 303, y: 73, scale: 0.8 },
  { bornFrame: 50, x: 212, y: -178, scale: 0.8 },
  { bornFrame: 60, x: -235, y: -153, scale: 0.8 },
  { bornFrame: 75, x: 0, y: -60, scale: 1.5, zOrder: 20 },
  { bornFrame: 85, x: 0, y: -60, scale: 1.5, zOrder: 20 },
]

/** Whirlwinds over the whole screen. */
export class ParticleEffect1501 extends ParticleEffectBase {
  protected override rebuildOnPlay() {
    return false
  }
  protected override getFlashType() {
    return FLASH.storm
  }
  protected buildItems() {
    return [
      ...whirls.map(({ x, y, scale, ...more }) => ({
        effectId: 1501,
        ...onScreen(x, y),
        ...tall(scale),
        ...more,
      })),
      { effectId: 1502, x: onScreen(0, 0).x, scaleX: 3, scaleY: 2, zOrder: 30 },
    ]
  }
}
