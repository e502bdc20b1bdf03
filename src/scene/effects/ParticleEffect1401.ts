import { towards } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'
import type { ParticleItemInfo } from './ParticleEffectItem'

const RADIUS = 100
/** Pixels by which the middle of the ring is below that of the effect. */
const DROP = 60
const blades: [angle: number, scale: number][] = [
  [-45, 0.8],
  [0, 0.85],
  [45, 0.9],
  [135, 0.9],
  [180, 0.85],
  [-135, 0.8],
  [-30, 1.1],
  [30, 1.2],
  [150, 1.2],
  [-150, 1.1],
]
/** Number of blades that fly. The others appear later and do not move. */
const FLYING = 6

/** A large burst in a ring of blades. Six of them fly out. */
export class ParticleEffect1401 extends ParticleEffectBase {
  protected override rebuildOnPlay() {
    return false
  }
  protected buildItems() {
    const burst: ParticleItemInfo = { effectId: 1402, scaleX: 3.5, scaleY: 3.5, zOrder: 1 }
    return [burst, ...blades.map(newBlade)]
  }
}

function newBlade([angle, scale]: [number, number], i: number): ParticleItemInfo {
  const { x, y } = towards(angle, RADIUS)
  const isFlying = i < FLYING
  const speed = towards(angle, isFlying ? 8 : 0)
  const slowing = towards(angle, isFlying ? -0.167 : 0)
  return {
    effectId: 1401,
    bornFrame: isFlying ? 10 : 20,
    zOrder: 30,
    x,
    y: y - DROP,
    speedX: speed.x,
    speedY: speed.y,
    accelX: slowing.x,
    accelY: slowing.y,
    scaleX: Math.abs(angle) > 90 ? -scale : scale,
    scaleY: scale * (isFlying ? 1.4 : 2),
  }
}
