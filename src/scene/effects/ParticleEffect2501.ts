import { onScreen, tall } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'
import { FLASH } from './ScreenFlashBoard'

/** Positions from the middle of the screen. */
const pyres = [
  { bornFrame: 21, x: -164, y: 79, scale: 0.8 },
  { bornFrame: 30, x: 110, y: 107, scale: 0.8 },
  { bornFrame: 39, x: 300, y: -20, scale: 0.8 },
  { bornFrame: 48, x: -338, y: -80, scale: 0.8 },
  { bornFrame: 57, x: -480, y: 72, scale: 0.8 },
  { bornFrame: 66, x: 526, y: 86, scale: 0.8 },
  { bornFrame: 0, x: 0, y: -120, scale: 1.5, zOrder: 30 },
  { bornFrame: 54, x: 458, y: -201, scale: 1 },
  { bornFrame: 60, x: -274, y: -261, scale: 1 },
  { bornFrame: 66, x: 0, y: -120, scale: 1.5, zOrder: 30 },
]

/** Fire over the whole screen. */
export class ParticleEffect2501 extends ParticleEffectBase {
  protected override rebuildOnPlay() {
    return false
  }
  protected override getFlashType() {
    return FLASH.flicker
  }
  protected buildItems() {
    const wildfire = { effectId: 2502, x: onScreen(0, 0).x, y: -100, scaleX: 3, scaleY: 4, zOrder: 30 }
    return [
      ...pyres.map(({ x, y, scale, ...more }) => ({
        effectId: 2501,
        ...onScreen(x, y),
        ...tall(scale),
        ...more,
      })),
      wildfire,
      { ...wildfire, bornFrame: 75 },
    ]
  }
}
