import type { Movement } from '../figures/pose'
import { color, darker, lighter } from '../palette'
import { brush, cos, d, dot, down, each, lit, move, oval, rimmed, rod, type Spot, shape, sin, turned } from '../picture'
import { alive, type Creature, type Draw } from './living'

const { ink, vermilion, gold } = color

/** One of many bent legs. `phase` sets when it is lifted. */
const leg = (movement: Movement, hip: Spot, knee: Spot, foot: Spot, phase: number, paint: string, width = 4) => {
  const turn = (movement.stride ?? 0) * 360 + phase
  const [swing, lift] = movement.stride === undefined ? [0, 0] : [6 * sin(turn), Math.max(0, 5 * cos(turn))]
  const flat = 1 - 0.6 * movement.sunk
  const path = d`M${hip.x} ${hip.y * flat}L${knee.x + swing * 0.5} ${knee.y * flat - lift}L${foot.x + swing} ${foot.y - lift}`
  return rod(path, paint, width)
}
const beads = (asleep: boolean | undefined, spots: [number, number, number][], paint: string = ink) =>
  each(spots, ([x, y, r]) =>
    asleep
      ? brush(d`M${x - r} ${y}q${r} ${r} ${2 * r} 0`, ink, 1.8)
      : dot(x, y, r, paint, rimmed(ink, 1.2)) + dot(x - r * 0.3, y - r * 0.35, r * 0.36, '#fff'),
  )

const crab: Draw = (movement, view) => {
  const shell = '#d9623f'
  const front = view === 'front'
  const hit = Math.max(0, movement.blow)
  const low = 10 * movement.sunk
  const claw = (side: number) =>
    leg(
      { ...movement, stride: 0 },
      { x: side * 22, y: -18 },
      { x: side * 38, y: -24 - 6 * hit },
      { x: side * (36 - 4 * hit), y: -34 - 10 * hit + low * 2 },
      90,
      shell,
      6,
    ) +
    move(
      side * (36 - 5 * hit),
      -40 - 12 * hit + low * 2,
      turned(
        side * (-20 + 30 * hit),
        shape('M-12 8Q-17-12-3-21L-2-7 5-19Q17-10 11 8Q0 14-12 8z', lit(shell, 0.35), shell, 2) +
          brush('M-7-3Q-7-9-5-12', lighter(shell, 0.6), 2),
      ),
    )
  const body =
    each([-1, 1], (side) =>
      each([0, 1, 2], (i) =>
        leg(
          movement,
          { x: side * 20, y: -12 },
          { x: side * (33 + i * 2), y: -17 + i * 5 },
          { x: side * (37 + i * 3 - 5), y: -2 + i * 2 },
          i * 120 + side * 60,
          shell,
        ),
      ),
    ) +
    move(
      0,
      low,
      shape('M-27-16Q-24-35 0-36 26-35 28-16 20-4 0-3-20-4-27-16z', down(lighter(shell, 0.4), shell), shell, 2) +
        brush('M-12-27h.1M-4-30h.1M6-28h.1M14-24h.1M-18-20h.1', lighter(shell, 0.55), 3.4),
    )
  const eyes = move(
    0,
    low,
    each([-8, 10], (x) => rod(`M${x}-33V-42`, shell, 2.6)) +
      (front
        ? beads(movement.asleep, [
            [-8, -45, 4],
            [10, -45, 4],
          ])
        : dot(-8, -45, 4, ink) + dot(10, -45, 4, ink)) +
      (front ? brush('M-8-12Q1-7 10-12', darker(shell, 0.6), 2) : ''),
  )
  return front ? eyes + body + claw(-1) + claw(1) : claw(-1) + claw(1) + body + eyes
}

/** Eight legs; a queen has a crown. */
export const spider =
  (coat: string, mark: string, queen = false): Draw =>
  (movement, view) => {
    const front = view === 'front'
    const hit = Math.max(0, movement.blow)
    const reach = (side: number, i: number) =>
      leg(
        movement,
        { x: side * 9, y: -22 },
        { x: side * (24 + i * 5) + 8 * (i === 3 ? hit : 0), y: -46 + i * 3 - 16 * (i === 3 ? hit : 0) },
        { x: side * (40 + i * 2 - (i % 2) * 8) + 10 * (i === 3 ? hit : 0), y: -8 + i * 3.4 - 20 * (i === 3 ? hit : 0) },
        i * 90 + side * 45,
        coat,
        4.4,
      )
    const low = 14 * movement.sunk
    const belly = move(
      front ? -14 : 12,
      low - 36,
      oval(0, 0, 24, 21, down(lighter(coat, 0.35), coat, darker(coat, 0.2)), rimmed(coat, 2)) +
        shape('M0-13L6-4 0 4-6-4zM0 4L4 10 0 16-4 10z', mark, mark, 1.4) +
        brush('M-15-7q3-6 8-7M15-7q-3-6-8-7', lighter(coat, 0.5), 2),
    )
    const head = move(
      front ? 10 : -8,
      low - 22,
      oval(0, 0, 14, 12, lit(coat, 0.3), rimmed(coat, 2)) +
        (front
          ? beads(
              movement.asleep,
              [
                [-5, -1, 3.4],
                [6, -1, 3.4],
              ],
              '#ff6a4a',
            ) +
            (movement.asleep
              ? ''
              : beads(
                  false,
                  [
                    [-9, -6, 1.9],
                    [-2, -7.6, 1.9],
                    [4, -7.6, 1.9],
                    [10, -6, 1.9],
                  ],
                  '#ff6a4a',
                )) +
            shape('M-5 7q-1 8 3 9l1-8zM5 7q1 8-3 9L1 8z', '#fff6e0', '#8a7a66', 1.4)
          : '') +
        (queen
          ? shape('M-10-10q-3-12 2-15l4 7 4-11 4 11 4-7q6 3 2 15-10-4-20 0z', down('#fbe9b6', gold), gold) +
            dot(0, -15, 2.4, vermilion)
          : ''),
    )
    const legs = (side: number) => each([0, 1, 2, 3], (i) => reach(side, i))
    return front ? belly + legs(-1) + legs(1) + head : head + legs(-1) + legs(1) + belly
  }

const scorpion: Draw = (movement, view) => {
  const coat = '#8f5a3a'
  const front = view === 'front'
  const hit = Math.max(0, movement.blow)
  const low = 8 * movement.sunk
  const bend = (i: number) => -155 + 32 * i - 40 * movement.sunk + hit * (50 - 8 * i)
  const tail: Spot[] = [{ x: -24, y: -16 }]
  for (let i = 0; i < 5; i++) {
    const { x, y } = tail[i] as Spot
    tail.push({
      x: x + (12 + 4 * hit) * cos(bend(i)),
      y: y + (12 + 2 * hit) * sin(bend(i)) * (1 - 0.6 * movement.sunk),
    })
  }
  const end = tail.at(-1) as Spot
  const sting =
    each(tail, ({ x, y }, i) => dot(x, y, 8 - i * 0.5, lit(coat, 0.3), rimmed(coat, 2))) +
    move(
      end.x,
      end.y,
      turned(
        60 + 50 * hit,
        shape('M-7-2Q0-10 7-3Q14 4 10 14Q6 6-2 7Q-8 5-7-2z', down('#f0a04a', '#a5432f'), '#7a2f22', 1.8),
      ),
    )
  const claw = (side: number) =>
    leg(
      { ...movement, stride: 0 },
      { x: 12, y: -12 },
      { x: 28 + 4 * hit, y: -16 + side * 9 },
      { x: 40 + 10 * hit, y: -10 + side * 9 },
      90,
      coat,
      5,
    ) +
    move(44 + 10 * hit, -10 + side * 9, shape('M-6 5Q-9-8 4-11L14-9 6-4 16 0Q10 9 2 9z', lit(coat, 0.35), coat, 1.8))
  const body =
    each([-1, 1], (side) =>
      each([0, 1, 2], (i) =>
        leg(
          movement,
          { x: i * 9 - 12, y: -9 },
          { x: i * 12 - 18, y: side < 0 ? -19 : -7 },
          { x: i * 14 - 20, y: side < 0 ? -7 : 3 },
          i * 120 + side * 60,
          coat,
          3.4,
        ),
      ),
    ) +
    move(
      0,
      low,
      each([-20, -12, -4, 5], (x, i) => oval(x, -12, 11, 8.6 + i, lit(coat, 0.3), rimmed(coat, 2))) +
        (front
          ? beads(
              movement.asleep,
              [
                [4, -21, 3],
                [12, -19, 2.8],
              ],
              '#ffce5a',
            )
          : ''),
    )
  return claw(-1) + (front ? sting + body : body + sting) + claw(1)
}

const crawl = (draw: Draw, size = 1) =>
  alive((movement, view) => move(14 * movement.blow, 0, draw(movement, view)), size, 8)
export const crawlers: Record<string, Creature> = {
  crab: crawl(crab),
  spider: crawl(spider('#5f5468', '#e0a24e'), 0.85),
  scorpion: crawl(scorpion),
}
