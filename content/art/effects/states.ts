import { type Ball, brush, cos, d, dot, each, move, oval, rim, sin, times, turned, wash } from '../picture'
import { arc, FLAT, frost, gold, line, orbit, outlined, ring, silk, stroke, type Tint, trace, wind } from './ink'
import { type Effect, endless, faded, swarm, swell } from './motion'
import { cloud, flames, gilding, glint, leaf } from './sparks'

// Lasting states. They surround a body without hiding it: in front of the feet, on both sides, or over the head.

/** Things that rise on both sides; each is given its size. */
const beside = (
  seed: string,
  count: number,
  time: number,
  high: number,
  draw: (size: number, chance: number) => string,
) =>
  swarm(seed, count, time, (life, _, chance, i) =>
    move(
      (i % 2 ? 1 : -1) * (28 + 20 * chance) + 4 * sin(life * 360),
      4 - high * life,
      draw(Math.min(1, 2.6 * swell(life)), chance),
    ),
  )
const buff = endless(10, 5, (time) => orbit(46, 9, time, gold) + gilding(time, 9, 50, 96, 5))

/** 金钟罩: a bell of thin gold. */
const shield = endless(10, 5, (time) => {
  const bell = 'M-52 3Q-42-12-42-52-40-112 0-114 40-112 42-52 42-12 52 3 39-1 26 8 13 3 0 12-13 3-26 8-39-1-52 3z'
  const loop = 'M-5-114Q-9-126 0-127 9-126 5-114z'
  const bands = 'M-46-16Q0 0 46-16M-44-24Q0-8 44-24M-40-80Q0-66 40-80'
  return (
    wash(bell, 'url(#across-f6dfa478-f6dfa418-f6dfa408-f6dfa418-f6dfa460)', rim(gold[0], 4.4)) +
    brush(bands, gold[1], 1.8, 0.7) +
    wash(bell, 'none', rim(gold[2], 2)) +
    brush(loop, gold[0], 5.4) +
    brush(loop, gold[1], 2.6) +
    glint(-34, -66, 12 * swell(time)) +
    glint(36, -36, 10 * swell((time + 0.5) % 1))
  )
})
/** 疾风步: on a small cloud, with the wind round it. */
const speed = endless(8, 5, (time) => {
  const balls = [7, 10, 9, 11, 9, 6].map(
    (radius, i): Ball => [i * 14 - 34 + 2 * sin(360 * time + i * 60), 5 + 2 * cos(360 * time + i * 80), radius],
  )
  return cloud(balls, wind) + move(0, -12, orbit(52, 7, time, wind)) + move(0, -26, orbit(42, 5, time + 0.25, wind, 1))
})
/** The trail behind a figure that runs to the right, too fast to be seen. */
const wake = endless(6, 4, (time) =>
  [-14, 0, 14]
    .map((y, i) => {
      const part = (time + i / 3) % 1
      return faded(swell(part), brush(`M${Math.round(-24 - 60 * part)} ${y}h-${34 + i * 8}`, wind[i % 2 ? 1 : 2], 5))
    })
    .join(''),
)
const herbs: Tint = ['#3f7a35', '#8fcf62', '#f6ffe2']
const cross = wash('M-3-9h6v6h6v6H3v6h-6V3h-6v-6h6z', '#eaffd2', outlined(herbs[0], 2.4))
const heal = endless(
  10,
  5,
  (time) =>
    orbit(46, 9, time, herbs) +
    beside('heal', 7, time, 92, (size, chance) =>
      chance < 0.55 ? move(0, 0, cross, size) : leaf(0, 0, size, 60 * sin(360 * time) - 60),
    ),
)
const venom: Tint = ['#3d4d22', '#a5c64a', '#f4fbc4']
const poison = endless(10, 5, (time) => {
  const bubble = (size: number, chance: number) => {
    const radius = Math.round((3 + 4 * chance) * size)
    return (
      dot(0, 0, radius, chance < 0.3 ? '#9a6ab0' : venom[1], rim(venom[0], 1.8)) +
      dot(radius * -0.3, radius * -0.35, radius * 0.3, venom[2])
    )
  }
  const fumes = [8, 11, 8].map(
    (radius, i): Ball => [i * 15 - 15 + 2 * sin(time * 360 + i * 90), 2 * cos(time * 360 + i * 120) - 118, radius],
  )
  return (
    orbit(42, 8, time, venom) + beside('poison', 8, time, 78, bubble) + cloud(fumes, ['#4a3a52', '#8f79a0', '#c9b6d6'])
  )
})
// biome-ignore format: a table
const icicles = [[-44, -6, 15, -16], [-30, 6, 21, -9], [-12, 11, 15, -3], [8, 12, 19, 3], [28, 7, 23, 9], [44, -5, 15, 17]] as const
const frozen = endless(10, 6, (time) => {
  const star = 'M-8 0H8M-4-7 4 7M4-7-4 7'
  return (
    each(icicles, ([x, y, high, lean]) => {
      const icicle = wash(
        d`M-6 2-5 ${-0.6 * high} 0 ${-high} 5 ${-0.5 * high} 6 2z`,
        '#d3eefa',
        outlined(frost[0], 2.2),
      )
      return move(x, y, turned(lean, icicle + brush(d`M-1 0V${-0.6 * high}`, '#ffffff', 1.8)))
    }) +
    beside('frost', 8, 1 - time, 100, (size, chance) =>
      move(0, 0, turned(120 * chance + 60 * time, brush(star, '#4f8fb8', 4.4) + brush(star, '#ffffff', 2)), 0.9 * size),
    ) +
    glint(-28, -8, 9 * swell(time), frost) +
    glint(30, -10, 9 * swell((time + 0.5) % 1), frost)
  )
})
const sleep = endless(12, 6, (time) => {
  const snore = 'M-6-6H6L-6 6H6'
  const moon = 'M4-13A13 13 0 1 0 12 6 11 11 0 0 1 4-13z'
  return (
    times(3, (i) => {
      const life = (time + i / 3) % 1
      const size = (0.5 + 0.75 * life) * Math.min(1, 2 * swell(life))
      const drawing = brush(snore, '#3a4a6a', 6.4) + brush(snore, '#f4f0ff', 3)
      return size < 0.1 ? '' : move(16 + 30 * life + 5 * sin(life * 540), -98 - 44 * life, drawing, size)
    }) + move(-22, -112, turned(4 * sin(360 * time), wash(moon, '#ffe9a8', outlined('#8a6a34', 2.2))))
  )
})
// biome-ignore format: a table
const leaves = [[-36, -14, -150], [34, -22, -30], [-16, -8, 60], [18, 2, 20], [-26, -38, -120], [24, -36, -50], [2, 14, 90]] as const
const root = endless(8, 8, (time) => {
  const vine: Tint = ['#34502a', '#7fa648', '#d9ec9a']
  const run = { dry: 0.2, press: 1 }
  return (
    times(3, (i) => {
      const [from, to] = i % 2 ? [200, -20] : [-20, 200]
      return stroke(arc(33 - 5 * i, from, to, 0.36, 0, 4 - i * 13), 8.5, vine, run)
    }) +
    each([-34, 33], (x) =>
      stroke((along) => ({ x: x * (1 - 0.35 * along) + 5 * sin(along * 400 + x), y: 8 - 46 * along }), 7, vine, run),
    ) +
    each(leaves, ([x, y, turn], i) => leaf(x, y, 0.72, turn + 7 * sin(360 * time + i * 100)))
  )
})
const rage = endless(8, 5, (time) => {
  const vein = 'M-7-2.5Q-2.5-2.5-2.5-7M2.5-7Q2.5-2.5 7-2.5M7 2.5Q2.5 2.5 2.5 7M-2.5 7Q-2.5 2.5-7 2.5'
  return (
    flames(time, [
      [-40, 2, 30],
      [40, 3, 32],
      [-28, 10, 22],
      [29, 11, 21],
      [-50, -4, 18],
      [50, -5, 19],
    ]) + move(26, -106, brush(vein, silk[0], 5.4) + brush(vein, '#ff7a5c', 2.6), 1.1 + 0.15 * sin(720 * time))
  )
})
const stun = endless(8, 5, (time) => {
  const star = wash(
    'M0-8 2.4-2.6 8-2.4 3.8 1.4 5 7 0 4-5 7-3.8 1.4-8-2.4-2.4-2.6z',
    '#ffd452',
    outlined('#7a4a18', 2.2),
  )
  const path = stroke(arc(26, 360 * time, 360 * time + 270, 0.3, 0, -116), 4, gold, { dry: 0.6, press: 1 })
  return (
    path +
    times(4, (i) => {
      const turn = i * 90 + time * 90
      return move(26 * cos(turn), 8 * sin(turn) - 116, star, 0.85 + 0.25 * sin(turn))
    })
  )
})
/** Lies on the ground under bosses in the wild. */
const lordRing = endless(
  8,
  6,
  (time) =>
    oval(0, 0, 64, 27, '#3b141050') +
    each([0, 120, 240], (start) => ring(64, 12, silk, start + 120 * time, 104)) +
    times(6, (i) => {
      const turn = i * 60 - 60 * time
      return move(
        45 * cos(turn),
        45 * FLAT * sin(turn),
        turned(turn, trace(line(-8, 0, 9, 0), 7, silk[1], { dry: 0.3 })),
        1,
        0.6,
      )
    }),
)

export const states: Record<string, Effect> = {
  buff,
  shield,
  speed,
  heal,
  poison,
  frozen,
  sleep,
  root,
  rage,
  stun,
  lordRing,
  wake,
}
