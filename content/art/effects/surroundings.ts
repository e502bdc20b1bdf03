import {
  around,
  type Ball,
  brush,
  cos,
  d,
  dot,
  down,
  each,
  move,
  oval,
  rim,
  sin,
  times,
  turned,
  wash,
} from '../picture'
import { arc, FLAT, gold, jade, outlined, ring, silk, stroke, type Tint, trace, water, wave } from './ink'
import { type Effect, endless, faded, once, rush, span, swarm, swell } from './motion'
import { cloud, glint, leaf } from './sparks'

// Ways and marks

/** A ring painted in one go; behind it lies another land. */
const gate = endless(10, 6, (time) => {
  const frame = (radius: number, width: number, tint: Tint, start: number, dry: number) =>
    move(0, -66, stroke(arc(radius, start, start + 345), width, tint, { dry, press: 1 }), 0.8, 1.04)
  const foot = (x: number, size: number, phase: number) => {
    const balls = [-1, 0, 1].map(
      (i): Ball => [x + i * size + 3 * sin(360 * time + phase), i ? 0 : size * -0.5, size * (i ? 0.75 : 1)],
    )
    return cloud(balls, ['#6f93a5', '#f2fafb', '#b9d6df'])
  }
  const land =
    oval(0, 0, 40, 53, down('#fdf3d8', '#cfe6ea', '#7fb0c4')) +
    dot(12, -24, 8, '#f2b04a') +
    wash('M-38 14Q-24-22-12-8-2-30 10-4 22-14 38 12 34 44 0 53-34 44-38 14z', '#6d9aa8') +
    wash('M-39 20Q-20-2-4 20 12 4 39 22 32 46 0 53-32 46-39 20z', '#3f6b7d')
  return (
    oval(0, 0, 60, 22, '#23303a60') +
    move(
      0,
      -66,
      land +
        times(2, (i) => {
          const start = 360 * time + 180 * i
          return trace(arc(20 + 12 * i, start, start + 170, 1.34), 7, '#ffffffa0', { dry: 0.7, press: 1 })
        }),
    ) +
    frame(52, 18, ['#16222c', '#35506a', '#9cc3d6'], 100, 0.45) +
    frame(43, 5, gold, 290, 0.7) +
    foot(-38, 12, 0) +
    foot(36, 14, 140) +
    swarm('gate', 7, time, (life, _, chance, i) =>
      glint((i % 2 ? 1 : -1) * (40 + 14 * chance), -10 - 118 * life, (6 + 4 * chance) * swell(life), water),
    )
  )
})
const teleport = once([3, 3, 3, 3, 3, 4, 4, 5], (time) => {
  const up = rush(span(time, 0, 0.6))
  const age = span(time, 0.35, 1)
  return (
    wave(58, 11, span(time, -0.04, 0.8), water) +
    times(4, (i) => {
      const start = 500 * time + 90 * i
      const y = -14 - 34 * i * up - 20 * time
      return stroke(arc(40 - 5 * i, start, start + 250, 0.34, 0, y), 11 * (1 - age), water, {
        dry: 0.4 + age,
        press: 1,
      })
    }) +
    swarm('teleport', 9, 0, (far, angle, chance) =>
      glint((44 - 20 * time) * cos(angle), -10 - 150 * time * (0.4 + far), (6 + 6 * chance) * swell(time), water),
    )
  )
})
const target = endless(8, 5, (time) => {
  const reach = 56 - 6 * swell(time)
  const pointer = wash('M-8 0 7-8 3 0 7 8z', silk[2], outlined(silk[0], 2.4))
  return (
    ring(42, 9, silk, 180 * time, 150) +
    ring(42, 9, silk, 180 * time + 180, 150) +
    each([0, 90, 180, 270], (angle) =>
      move(reach * cos(angle), reach * FLAT * sin(angle), turned(angle, pointer), 1, 0.7),
    )
  )
})
/** A pointer that taps its target from the left. */
const pointer = endless(8, 4, (time) => {
  const arrow = 'M-72-9Q-50-13-36-11L-38-27 0 0-38 27-36 11Q-50 13-72 9-64 0-72-9z'
  const paint = wash(arrow, down('#f58a5c', silk[1], '#a52a20'), outlined(gold[2], 7))
  return move(-6 - 16 * swell(time), 0, paint + wash(arrow, 'none', outlined(gold[0], 2)))
})
const click = once([2, 2, 3, 3, 3, 4], (time) => {
  const pointer = wash('M0 8-9-3-4-3Q-2-11-4-18H4Q2-11 4-3L9-3z', jade[2], outlined(jade[0], 2.4))
  return wave(30, 8, time + 0.1, jade) + (time < 0.7 ? move(0, -8 - 26 * (1 - rush(time * 1.6)), pointer) : '')
})
const gather = endless(
  10,
  6,
  (time) =>
    ring(30, 7, jade, 360 * time, 210) +
    swarm('gather', 7, time, (life, angle, chance) => {
      const [x, y] = [23 * cos(angle), 8 * sin(angle) - 56 * life]
      return chance < 0.5 ? leaf(x, y, 0.6 * swell(life), angle + 200 * life) : glint(x, y, 10 * swell(life))
    }),
)

// Feet, hoofs and water

const puffs = (part: number, size: number, list: readonly (readonly [x: number, late: number])[]) =>
  each(list, ([x, late], i) => {
    const age = span(part, late, late + 0.75)
    const grown = 0.6 + 0.6 * rush(age)
    const balls = [-1, 0, 1].map(
      (k): Ball => [
        x * (1 + 0.7 * rush(age)) + k * size * 0.8,
        size * (-0.5 - 0.9 * age - (k ? 0 : 0.4)),
        size * (k ? 0.65 : 0.9) * grown * (i % 2 ? 0.85 : 1),
      ],
    )
    return age > 0 && age < 1 ? faded(2.2 - 2.2 * age, cloud(balls, ['#b39a70', '#f3ead6', '#ffffff'])) : ''
  })
const dust = once([2, 3, 3, 3, 4, 4], (time) =>
  puffs(time + 0.08, 7, [
    [-14, 0],
    [13, 0.06],
    [-2, 0.2],
  ]),
)
const hoofs = once([2, 3, 3, 3, 4, 4, 4], (time) => {
  const clod = wash('M-3 0 0-3 3-1 2 3-2 3z', '#8b7048', outlined('#4a3826', 1.6))
  const clods = swarm('clods', 7, 0, (far, angle, chance) => {
    const way = 48 * rush(time + 0.1) * (0.4 + far)
    const lift = 26 * swell(time + 0.1) * (0.5 + chance)
    return move(way * cos(angle), way * FLAT * sin(angle) - lift, clod, 1.3 - 1.3 * time)
  })
  return (
    puffs(time + 0.08, 11, [
      [-30, 0],
      [26, 0.08],
      [-6, 0.2],
    ]) + clods
  )
})
const ripples = endless(10, 6, (time) =>
  each([0, 0.5], (start) => {
    const life = (time + start) % 1
    const wide = 5 * (1.1 - life) * Math.min(1, life * 8)
    return faded(1.8 - 1.8 * life, ring(12 + 34 * life, wide, water, 20 + 200 * start, 352))
  }),
)
const splashing = once([2, 2, 3, 3, 4, 5], (time) => {
  const drop = wash('M0-9Q6 0 4 4 0 8-4 4-6 0 0-9z', water[2], outlined(water[0], 2))
  const drops = swarm('drops', 10, 0, (far, angle, chance) => {
    const way = 32 * rush(time) * (0.3 + 0.8 * far)
    const size = (0.5 + 0.5 * chance) * (1 - time)
    const lift = 44 * swell(Math.min(1, time * 1.2)) * (0.4 + chance)
    return size < 0.1 ? '' : move(way * cos(angle), way * FLAT * sin(angle) - lift, drop, size)
  })
  return wave(42, 8, time + 0.05, water) + drops
})

// Weather over a patch of the map. Nothing is cut off at its rim, so patches can lie side by side.

const weather = (
  seed: string,
  count: number,
  hold: number,
  draw: (x: number, y: number, life: number, chance: number) => string,
) =>
  endless(9, hold, (time) =>
    swarm(seed, count, time, (life, _, chance, i) =>
      draw(150 * ((i * 0.819) % 1) - 75, 90 * ((i * 0.671) % 1) - 45, life, chance),
    ),
  )
/** Comes and goes softly. */
const softly = (life: number) => Math.min(1, 4 * swell(life))
const snow = weather('snow', 16, 6, (x, y, life, chance) => {
  const size = Math.round((16 + 24 * chance) * softly(life)) / 10
  return size ? dot(x + 7 * sin(life * 360) + 10 * life, y - 28 + 56 * life, size, '#ffffff', rim('#9db9cc', 1)) : ''
})
const petals = weather('petals', 13, 6, (x, y, life, chance) => {
  const size = (0.5 + 0.5 * chance) * softly(life)
  const petal = wash('M0 7Q-8 1-4-6L0-3 4-6Q8 1 0 7z', chance < 0.5 ? '#fbd3da' : '#f4b3c0', outlined('#a85f72', 1.8))
  const flat = size * (0.55 + 0.45 * Math.abs(cos(life * 400)))
  const drawing = turned(300 * life + 360 * chance, petal)
  return size < 0.1 ? '' : move(x - 22 + 44 * life, y - 24 + 48 * life + 6 * sin(life * 540), drawing, size, flat)
})
const fireflies = weather('fireflies', 10, 8, (x, y, life, chance) => {
  const turn = 360 * (life + chance)
  const light = dot(0, 0, 9, around('#f4ff9ac0', '#d6f06a50', '#d6f06a00')) + dot(0, 0, 2, '#fdffd8', rim('#8aa83c', 1))
  return swell(life) < 0.08 ? '' : faded(swell(life), move(x + 12 * sin(turn), y - 12 * life + 8 * cos(turn), light))
})
const rain = weather('rain', 20, 3, (x, y, life, chance) => {
  const height = 0.7 - life
  const ring = life - 0.66
  const line = d`M${x - 26 * height} ${y - 84 * height}l${3 + 3 * chance} ${14 + 12 * chance}`
  return height > 0
    ? brush(line, '#5f86a0', 2.6, 0.5) + brush(line, '#eaf6fb', 1.2, 0.9)
    : oval(x + 6, y + 26, Math.round(30 * ring), Math.round(12 * ring), 'none', rim('#e4f3f9', 1.4, 0.9 + 2.6 * height))
})

/** Three birds, each with its own beat. */
const gulls = endless(8, 5, (time) =>
  each([0, 130, 250], (phase, i) => {
    const lift = 14 * sin(360 * time + phase)
    const wing = (side: 1 | -1) => d`M0 5Q${side * 12} ${-lift - 4} ${side * 30} ${-lift}Q${side * 14} ${8 - lift} 0 9z`
    const body = oval(0, 5, 9, 4.5, '#ffffff', outlined('#5a6f78', 1.6)) + wash('M8 4l8 2-8 3z', '#e8a040')
    const wings = each([1, -1], (side) => wash(wing(side), '#fffdf6', outlined('#5a6f78', 1.6)))
    return move(i * 58 - 58, (i % 2) * 34 - 20 - lift / 4, oval(14, 96, 13, 4, '#1d4a5230') + wings + body)
  }),
)

/** A shadow on the ground, around the origin. It fades slowly, so that its edge is invisible. */
export const shade = (wide: number) =>
  oval(0, 0, wide, Math.round(wide * 0.4), around('#1d141190', '#1d141178', '#1d141148', '#1d141112', '#1d141100'))
/** Under people, and under large beasts. */
const shadow = (wide: number) => endless(1, 60, () => shade(wide))

export const surroundings: Record<string, Effect> = {
  gate,
  teleport,
  target,
  pointer,
  click,
  gather,
  dust,
  hoofs,
  ripples,
  splash: splashing,
  snow,
  petals,
  fireflies,
  rain,
  gulls,
  shadow: shadow(34),
  broadShadow: shadow(58),
}
