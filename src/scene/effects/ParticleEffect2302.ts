import { towards } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'
import type { ParticleItemInfo } from './ParticleEffectItem'

const FLIGHT_FRAMES = 18
const flash = (bornFrame: number, scale: number): ParticleItemInfo => ({
  effectId: 2301,
  bornFrame,
  y: -50,
  scaleX: scale,
  scaleY: scale / 2,
})
const blades = [
  { angle: -45, bornFrame: 4, zOrder: 3, scale: 0.8, speed: 0.5 },
  { angle: 0, bornFrame: 0, zOrder: 5, scale: 1, speed: 3 },
  { angle: 45, bornFrame: 4, zOrder: 1, scale: 1.2, speed: 0.5 },
  { angle: 135, bornFrame: 0, zOrder: 4, scale: 1.2, speed: 0.5 },
  { angle: 180, bornFrame: 4, zOrder: 2, scale: 1, speed: 3 },
  { angle: -135, bornFrame: 0, zOrder: 6, scale: 0.8, speed: 0.5 },
]

/** Two flashes on the ground, and six blades that fly out to all sides and stay there. */
export class ParticleEffect2302 extends ParticleEffectBase {
  protected override rebuildOnPlay() {
    return false
  }
  protected buildItems() {
    return [flash(10, 2), flash(12, 2.5), ...blades.map(newBlade)]
  }
}

function newBlade({ angle, bornFrame, zOrder, scale, speed }: (typeof blades)[number]): ParticleItemInfo {
  const start = towards(angle, speed)
  const faster = towards(angle, 1)
  return {
    effectId: 2302,
    bornFrame,
    zOrder,
    speedX: start.x,
    speedY: start.y,
    accelX: faster.x,
    accelY: faster.y,
    moveFrames: FLIGHT_FRAMES,
    scaleX: scale,
    scaleY: scale,
  }
}
