import { getPointDistance } from '../../core/utils/points'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { towards } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'

/** Pixels from the target up to the sky, and from the ground up to the falling balls. */
const HEIGHT = 500
const SCALE = 0.8

const shots = [
  { bornFrame: 11, aside: 0, distance: 0 },
  { bornFrame: 16, aside: 90, distance: 50 },
  { bornFrame: 26, aside: 0, distance: 0 },
  { bornFrame: 31, aside: -90, distance: 50 },
]
/** `farther` counts from the target. */
const blasts = [
  { dropFrame: 36, boomFrame: 48, aside: 0, farther: 0 },
  { dropFrame: 41, boomFrame: 53, aside: 60, farther: -70 },
  { dropFrame: 46, boomFrame: 59, aside: 0, farther: 130 },
  { dropFrame: 51, boomFrame: 65, aside: -50, farther: -70 },
]

/** Fireballs fly up into the sky, and fall down around the target. */
export class ParticleEffectNew2001 extends ParticleEffectBase {
  protected buildItems() {
    const { selfPos, targetPos } = this
    const scaleY = DIRECTTYPE.isLeftward(this.direction) ? -SCALE : SCALE
    const ball = { effectId: 2203, scaleX: SCALE, scaleY }
    const up = DIRECTTYPE.getAngleDegrees(selfPos, { x: targetPos.x, y: targetPos.y - HEIGHT })
    const ahead = DIRECTTYPE.getAngleDegrees(selfPos, targetPos)
    const distance = getPointDistance(selfPos, targetPos)
    const places = blasts.map(({ aside, farther }) => towards(ahead + aside, distance + farther))
    return [
      ...shots.map((shot) => ({
        ...ball,
        bornFrame: shot.bornFrame,
        ...towards(up + shot.aside, shot.distance),
        rotation: up,
      })),
      ...blasts.map(({ boomFrame }, i) => ({
        effectId: 2202,
        bornFrame: boomFrame,
        ...places[i],
        scaleX: SCALE,
        scaleY: SCALE,
      })),
      ...blasts.map(({ dropFrame }, i) => ({
        ...ball,
        bornFrame: dropFrame,
        x: places[i]?.x ?? 0,
        y: (places[i]?.y ?? 0) + HEIGHT,
        rotation: 90,
      })),
    ]
  }
}
