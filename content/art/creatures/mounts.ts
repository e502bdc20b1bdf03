import type { Mount } from '../figures/figure'
import { movementOf } from '../figures/pose'
import { color } from '../palette'
import { brush, d, dot, down, each, lit, move, oval, rimmed, type Spot, shape, sin, turned } from '../picture'
import { type Beast, beast, kinds } from './beasts'
import { bird, birds } from './birds'
import { head } from './muzzles'
import { tufts } from './pieces'

const { gold, goldLight, vermilion, jade, indigo, plum } = color

/** The height of the rider, which is the same on all mounts. */
const SEAT = 56
const saddle = (cloth: string) =>
  shape('M-13-1H11L17 20Q0 28-18 20z', lit(cloth), cloth) +
  brush('M-16 17Q0 24 15 17', goldLight, 2.4) +
  dot(0, 11, 3.6, goldLight, rimmed(gold, 1.3)) +
  brush('M-15 21v5m6-3v5m6-4v5m6-5v5m6-6v5', gold, 1.6) +
  shape('M-15-5Q-13-9-9-5 0-1 9-6 13-9 15-4L14 2Q0 7-15 2z', lit(color.lacquerLight), color.lacquer)
const saddled =
  (traits: Beast, cloth: string): Mount =>
  (view, stride) => {
    const scale = SEAT / (traits.legs + 1.94 * traits.bulk)
    const gear = move(0, 0, saddle(cloth), 1 / scale)
    const movement = { ...movementOf('stand', 0), ...(stride === undefined ? {} : { stride, breath: stride }) }
    return move(0, 0, beast({ ...traits, gear }, movement, view, true), scale)
  }
/** Flies on the spot, a little up and down. */
const soaring =
  (draw: (stride: number, front: boolean) => string): Mount =>
  (view, stride = 0.1) =>
    move(0, -2.4 * sin(stride * 360), draw(stride, view === 'front'))

const cloud = (y: number, wide: number) =>
  tufts(
    [-1, -0.55, 0, 0.5, 1].map((part, i) => [part * wide, y - (i % 2) * 5, 8 + (i % 2) * 4]),
    down('#ffffff', '#dcebed'),
    '#b9cfd2',
  )

/** A dragon of paper on hoops of bamboo, as at the lantern feast. */
const paperDragon = (stride: number, front: boolean) => {
  const wave = (i: number) => sin(i * 62 - stride * 360)
  const hoops = Array.from({ length: 10 }, (_, i) => ({ x: i * 15 - 92, y: 11 * wave(i) * (1 - i / 14) - 38 }))
  const last = hoops[0] as Spot
  const neck = hoops[9] as Spot
  const body = each(hoops, ({ x, y }, i) => {
    const high = 6 + Math.min(11, 2.4 * i)
    return (
      (i % 2 ? shape(d`M${x - 6} ${y - high + 1}l5-12 7 12z`, vermilion) : '') +
      (i % 4 === 2 ? brush(d`M${x} ${y + high}q-6 8 ${-2 - 4 * wave(i)} 17`, i % 8 ? jade : vermilion, 3) : '') +
      oval(x, y, 11, high, down('#fff3cf', i % 2 ? '#f2b05a' : '#f0d27a', '#d9823a'), rimmed('#b5622a')) +
      brush(d`M${x - 3} ${y - high + 2}q4 ${high - 2} 0 ${2 * high - 4}`, '#b5622a', 1.2, 0.7)
    )
  })
  const coat = { coat: '#f0b84a', dark: vermilion, light: '#fff3cf' }
  return (
    shape(d`M${last.x} ${last.y - 3}l-22-12 8 12-10 8 24-2z`, lit(vermilion), vermilion) +
    body +
    move(neck.x + 8, neck.y - 14, head('dragon', coat, front ? 'front' : 'back', false, true), 0.92)
  )
}
const gourd = (stride: number) =>
  cloud(-8, 34) +
  move(
    0,
    -32,
    turned(
      2 * sin(stride * 360 + 60),
      shape(
        'M-44-4Q-46-26-14-24Q0-24 8-17Q22-27 38-15L50-17V-3L39-3Q24 12 8 4Q0 18-18 18Q-44 16-44-4z',
        down('#f6cf7a', '#d9963f', '#a5602a'),
        '#c9823a',
      ) +
        brush('M-34-10Q-28-19-14-19', '#fff1c0', 4, 0.8) +
        shape('M48-19h9v18h-9z', vermilion) +
        brush('M6-18Q11-6 6 5', vermilion, 4) +
        brush('M6 4q-2 12-14 16m14-16q4 10 0 18', vermilion, 2.6),
    ),
  )

export const mounts = {
  horse: saddled(kinds.horse, vermilion),
  deer: saddled({ ...kinds.deer, bounds: true }, jade),
  tiger: saddled({ ...kinds.tiger, legs: 21, bounds: true }, indigo),
  crane: (view, stride = 0.1) =>
    move(0, 6, bird({ ...birds.crane, flies: 22 }, { ...movementOf('walk', 0), stride, breath: stride }, view), 1.4) +
    move(0, -SEAT, saddle(vermilion)),
  emberHorse: saddled({ ...kinds.horse, coat: '#9a4236', dark: '#f08a2c', light: '#f6c46a' }, indigo),
  whiteTiger: saddled(
    { ...kinds.tiger, coat: '#f1eee6', dark: '#4a4650', light: '#ffffff', legs: 21, bounds: true },
    plum,
  ),
  // From plain to legendary
  donkey: saddled(kinds.donkey, '#8a7a5a'),
  buffalo: saddled(kinds.buffalo, '#5f8ba0'),
  snowWolf: saddled(
    { ...kinds.wolf, coat: '#eef2f3', dark: '#9fb4c4', light: '#ffffff', legs: 19, bulk: 13, bounds: true },
    '#5f7fb0',
  ),
  panda: saddled({ ...kinds.panda, legs: 8, length: 14, bulk: 14, skull: 18, neck: [10, 8] }, jade),
  gourd: soaring(gourd),
  qilin: saddled({ ...kinds.qilin, bounds: true }, plum),
  cloudLion: (view, stride) =>
    cloud(-3, 34) + move(0, -6, saddled({ ...kinds.lion, legs: 14, bounds: true }, vermilion)(view, stride), 1, 0.9),
  paperDragon: soaring((stride, front) => paperDragon(stride, front) + move(0, -SEAT + 2, saddle(vermilion))),
} satisfies Record<string, Mount>
