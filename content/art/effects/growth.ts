import { fallenGear } from '../../tables/equipment'
import { drawnGoods } from '../interface/goods/drawnGoods'
import { plaque } from '../interface/parts'
import { artifactTalents } from '../interface/talents/gear'
import { lettering, writtenWidth } from '../lettering'
import { color, darker, lighter, qualityColors } from '../palette'
import { around, brush, cos, d, dot, down, each, move, oval, rect, rim, sin, times, turned, wash } from '../picture'
import { arc, FLAT, fire, gold, ink, line, outlined, ring, silk, stroke, type Tint, trace, type Way } from './ink'
import { type Effect, endless, faded, once, rush, span, swarm, swell } from './motion'
import { bang, flake, flames, gilding, glint, glow, smoke, splash } from './sparks'

const { vermilion } = color

// Messages to the player

/** Words that are stamped: large first, then pressed down. */
const stamped = (words: string, size: number, part: number, paint: string = gold[2], edge = '#6a3514') =>
  part > 0 ? move(0, 0, lettering(0, 0, words, size, paint, edge), 1 + 0.8 * (1 - rush(part)) ** 2) : ''

/** Ribbons rise round a figure, and a word appears over it. */
const risen = (word: string) =>
  once([3, 3, 3, 4, 5, 20, 5, 5, 5], (time) => {
    const up = rush(span(time, 0, 0.36))
    const age = span(time, 0.7, 1)
    const ribbon = (side: number, reach: number, tint: Tint) => {
      const way: Way = (along) => ({
        x: side * (reach * sin(20 + 130 * along) ** 0.7 + 8 * sin(along * 480)),
        y: 10 - 142 * along,
      })
      return stroke(way, 13, tint, { to: 0.1 + 0.9 * up, from: 0.75 * age, dry: 0.25 + 0.8 * age, press: 1.2 })
    }
    // Only the front half, because it is drawn over the figure.
    const hem = (reach: number, tint: Tint, part: number) =>
      stroke(arc(reach * (0.3 + 0.7 * rush(part)), -24, 204, FLAT), 13 * (1 - part), tint, {
        dry: 0.2 + part,
        press: 1,
      })
    return (
      hem(74, gold, span(time, -0.05, 0.6)) +
      hem(54, silk, span(time, 0.12, 0.75)) +
      each([-1, 1], (side) => ribbon(side, 60, gold) + ribbon(side, 45, silk)) +
      gilding(time * 1.5, 12, 62, 120, 5) +
      move(0, -152, faded(2.2 - 2.2 * age, stamped(word, 44, span(time, 0.18, 0.4))))
    )
  })
/** A broad stroke of ink, the words in gold on it, and a seal. */
const message = (words: string, seal: string) =>
  once([3, 3, 3, 3, 4, 38, 3, 4, 4], (time) => {
    const drawn = rush(span(time, 0, 0.17))
    const age = span(time, 0.82, 1.02)
    const end = writtenWidth(words, 40) / 2 + 30
    const run = { to: 0.12 + 0.88 * drawn, from: 0.5 * age, press: 4 }
    const sign = rect(-15, -15, 30, 30, 5, vermilion, rim(silk[0], 2)) + lettering(0, 0, seal, 24, color.cream)
    return faded(
      2.4 - 2.4 * age,
      trace(line(-end - 44, 3, end + 24, -2, 4), 74, ink[0], { ...run, dry: 0.3 + age }) +
        trace(line(-end - 10, 36, end - 6, 33, 2), 7, gold[1], { ...run, dry: 0.6 + age }) +
        (age < 0.6 ? move(-14, 0, stamped(words, 40, span(time, 0.1, 0.2))) : '') +
        (time > 0.2 && age < 0.6 ? move(end - 8, 4, turned(-6, sign), 1 + 0.8 * (1 - span(time, 0.2, 0.26))) : ''),
    )
  })

/** Something that runs automatically, with three dots that light up in turn. */
const underWay = (words: string) =>
  endless(4, 15, (time) => {
    const end = writtenWidth(words, 36) / 2
    const mark = (i: number) => dot(end + i * 13, 8, 4, time * 4 > i ? gold[2] : '#8a7a66', rim('#3a211a', 2))
    return (
      trace(line(-end - 56, 2, end + 66, -2, 4), 50, `${ink[0]}a0`, { press: 4 }) +
      lettering(-12, 0, words, 36, gold[2], '#6a3514') +
      times(3, mark)
    )
  })

/** A famous title in golden fire. Light runs over its board. */
const famous = (title: string, base: string) => {
  const board = plaque(title, base)
  const half = board.width / 2
  const tongues = Array.from({ length: 9 }, (_, i): [number, number, number] => {
    const x = (i / 4 - 1) * (half - 14)
    return [x, -6, 22 + 12 * cos((90 * x) / half)]
  })
  return endless(8, 6, (time) => {
    const x = (2 * time - 1) * (half - 18)
    const shine = faded(swell(time), wash(`M${x - 6} 12 ${x + 4}-12h7L${x + 1} 12z`, '#fff6d0b0'))
    return flames(time, tongues) + move(-half, -board.height / 2, board.body) + shine
  })
}

/** Burns behind a number that grows, high above the origin. */
const lowFire = endless(8, 5, (time) =>
  flames(
    time,
    [14, 22, 29, 34, 37, 38, 36, 33, 28, 21, 13].map((high, i) => [18 * i - 186, -80 - 3 * (i % 2), high] as const),
  ),
)

const goldStar =
  wash(
    'M0-20Q2-20 6-7 20-7 20-4 20-2 9 4 14 18 11 19 9 20 0 11-9 20-11 19-14 18-9 4-20-2-20-4-20-7-6-7-2-20 0-20z',
    down('#fff3c0', '#ffd04a', '#e8932a'),
    outlined('#7a4314', 3),
  ) + brush('M-3-11-6-5', '#ffffff', 3)
const star = once([2, 2, 2, 3, 3, 3, 4, 4], (time) => {
  const chips = swarm('star', 8, 0, (far, angle, chance) => {
    const way = (14 + 30 * far) * rush(time)
    return flake(
      way * cos(angle),
      way * sin(angle) + 12 * time * time,
      (3 + 3 * chance) * (1 - time),
      400 * time * chance,
    )
  })
  const size = 1.05 * swell(Math.min(1, time * 1.2 + 0.15))
  return (
    bang(0, 0, 26 * swell(Math.min(1, time * 2 + 0.2)), gold) + move(0, 0, turned(100 * time, goldStar), size) + chips
  )
})
/** A star that falls into its place and stays there. */
const starWon = once([3, 2, 2, 3, 3, 4, 4, 6], (time) => {
  const fall = span(time, 0, 0.2)
  const age = span(time, 0.2, 0.9)
  const ray = (i: number) =>
    trace(line(34 + 20 * age, 0, 54 + 18 * rush(age), 0), 8 * (1 - age), i % 2 ? gold[1] : silk[1], { press: 1 })
  return (
    (age ? times(10, (i) => turned(i * 36, ray(i))) : '') +
    move(0, 0, turned(60 * (1 - fall), goldStar), 3 - fall + 0.35 * sin(540 * age) * (1 - age)) +
    glint(-24, -26, 16 * swell(span(time, 0.5, 0.95)))
  )
})
/** A word is stamped as if by a hammer. */
const struck = (word: string) =>
  once([2, 2, 2, 3, 3, 5, 20, 4, 4], (time) => {
    const age = span(time, 0, 0.5)
    const gone = span(time, 0.84, 1.02)
    const ray = stroke(line(20 + 26 * rush(age), 0, 46 + 34 * rush(age), 0), 11 * (1 - age), gold, {
      dry: 0.3 + age,
      press: 1,
    })
    return (
      bang(0, 0, 56 * (1 - age * 1.2)) +
      times(8, (i) => turned(i * 45 + 20, ray)) +
      splash(0, 0, 84, age, fire[1]) +
      gilding(time * 1.2, 9, 42, -36) +
      faded(2 - 2 * gone, stamped(word, 38, span(time, 0.06, 0.16)))
    )
  })
const forgeFailed = once([3, 3, 3, 4, 4, 4, 4, 13, 4, 4], (time) => {
  const gone = span(time, 0.8, 1.02)
  const crack = 'M-6-40 4-22-5-8 8 6-3 20 5 40'
  const word = turned(-4 * span(time, 0.1, 0.3), stamped('失败', 38, span(time, 0.08, 0.22), '#e6e0d8', '#4a4340'))
  return (
    smoke(0, 0, 36, 16, span(time, 0, 0.54), ['#3a3432', '#8d857e', '#c9c2ba'], 1) +
    faded(1.6 - 2 * span(time, 0.25, 0.55), brush(crack, ink[0], 7) + brush(crack, '#e8e0d4', 2.4)) +
    faded(2 - 2 * gone, move(0, 3 * gone, word))
  )
})

// Glows by quality

const shades = (quality: number): Tint => {
  const base = qualityColors[quality] ?? color.gold
  return [darker(base, 0.45), base, lighter(base, 0.72)]
}
/** Lights run round a cell or a button. */
const running = (width: number, height: number, tint: Tint, lights = 2, more: (time: number) => string = () => '') => {
  const [x, y] = [width / 2, height / 2]
  const edge = (along: number) => {
    const side = Math.floor(along * 4) % 4
    const far = ((along * 4) % 1) * 2 - 1
    const across = far * x
    const down = far * y
    return side === 0
      ? d`${across} ${-y}`
      : side === 1
        ? d`${x} ${down}`
        : side === 2
          ? d`${-across} ${y}`
          : d`${-x} ${-down}`
  }
  const tail = (head: number) => (i: number) => {
    const spots = [0, 1, 2, 3].map((step) => edge(head - 0.016 * (3 * i + step)))
    return brush(`M${spots.join('L')}`, tint[i < 2 ? 2 : 1], 4.6 - 0.9 * i)
  }
  return endless(
    10,
    5,
    (time) =>
      rect(-x, -y, width, height, 5, 'none', rim(tint[1], 4, 0.6)) +
      rect(-x, -y, width, height, 5, 'none', rim(tint[2], 1.4, 0.6 + 0.3 * sin(360 * time))) +
      times(lights, (i) => times(4, tail(1 + (time + i) / lights))) +
      more(time),
  )
}
const cell = (quality: number) => {
  const tint = shades(quality)
  return running(74, 74, tint, quality > 5 ? 3 : 2, (time) =>
    quality > 4 ? glint(-30, -28, 10 * swell(time), tint) + glint(28, 30, 10 * swell((time + 0.5) % 1), tint) : '',
  )
}
/** Marks things that the player can touch. */
const gleam = endless(10, 6, (time) => {
  const spark = (i: number) => glint(27 * cos(120 * (i + time)), 27 * sin(120 * (i + time)), 8 + 3 * sin(360 * time))
  return glow(0, 0, 40, gold[1]) + times(3, spark) + glint(0, 0, 21 + 4 * sin(360 * time))
})
/** Runs around an icon, from one side of its name to the other, without hiding the drawing. */
const iconGlow = endless(10, 6, (time) => {
  const [left, right] = [145, 395]
  const light = (i: number) => {
    const end = left + 180 * (i + time)
    const tail = Math.max(end - 110, left)
    const head = Math.min(end, right)
    if (head - tail < 5) return ''
    const star = end < right ? glint(32 * cos(end), 32 * sin(end), 11) : ''
    return stroke(arc(32, tail, head), 6, gold, { press: 1 }) + star
  }
  return move(0, -7, times(2, light))
})
/** Flies to where something was gained. */
const orb = endless(6, 4, (time) => {
  const coil = (i: number) => stroke(arc(13, 180 * i + 360 * time, 180 * i + 360 * time + 140), 5, gold, { press: 1 })
  return glow(0, 0, 26, gold[1]) + dot(0, 0, 7, gold[2], rim(gold[0], 2)) + times(2, coil)
})
/** Flames round the full gauge of rage. */
const anger = endless(8, 5, (time) =>
  times(16, (i) => turned(i * 22.5, flames(time + i * 0.375, [[0, -35, i % 2 ? 19 : 27]]))),
)
/** Around an item on the ground. Better ones also have a beam of light. */
const drop = (quality: number) => {
  const tint = shades(quality)
  const high = 40 + quality * 9
  const beam = wash(`M-13 2-7-${high + 20}H7L13 2Q0 9-13 2z`, down(`${tint[1]}00`, `${tint[1]}90`, `${tint[2]}10`))
  return endless(10, 5, (time) => {
    const coil: Way = (along) => ({ x: 12 * sin(along * 500 + time * 360), y: 2 - high * along })
    return (
      oval(0, 0, 30, 13, `${tint[1]}28`) +
      (quality > 3 ? beam + trace(coil, 5, tint[2], { dry: 0.5, press: 1 }) : '') +
      ring(28, 7, tint, 360 * time, 200) +
      swarm('drop', 3 + quality, time, (life, angle, chance) =>
        glint(22 * cos(angle), 8 * sin(angle) - (24 + 7 * quality) * life, (5 + 5 * chance) * swell(life), tint),
      )
    )
  })
}
const byQuality = (name: string, first: number, draw: (quality: number) => Effect) =>
  Object.fromEntries(Array.from({ length: 8 - first }, (_, i) => [`${name}${first + i}`, draw(first + i)]))

// Loot of defeated monsters. It leaps and turns around its middle, so it has no shadow.

const gleaming = (x: number, y: number, drawing: string) =>
  endless(8, 6, (time) => drawing + glint(x, y, 15 * swell(Math.max(0, time * 2 - 1))))
/** Loot that looks as in the bag. */
const fallen = (good: number) => gleaming(13, -10, move(0, 0, drawnGoods[good]?.() ?? '', 0.7))
/** A picture for each kind of equipment. */
const gear = [...fallenGear.values()]
const fallenPieces = endless(gear.length, 20, (time) => {
  const good = gear[Math.round(time * gear.length)] ?? 0
  return move(0, 0, drawnGoods[good]?.() ?? '', 0.7)
})
/** A holy artifact, which floats over the ground in its own light. */
const floating = (talent: number) =>
  endless(12, 5, (time) => {
    const height = -38 + 4 * sin(360 * time)
    return (
      oval(0, 0, 30 - height / 20, 7, around('#1d141160', '#1d141100')) +
      move(
        0,
        height,
        dot(0, 0, 58, around('#fff3c0d0', '#ffd98a60', '#ffd98a00')) + (artifactTalents[talent]?.() ?? ''),
        1.1,
      ) +
      glint(22, height - 26, 14 * swell(Math.max(0, time * 2 - 1)))
    )
  })
export const growth: Record<string, Effect> = {
  levelUp: risen('升级'),
  careerChanged: risen('转职'),
  suitWoken: risen('激活'),
  taskAccepted: message('接受任务', '诺'),
  taskDone: message('完成任务', '赏'),
  autoFight: underWay('自动战斗'),
  autoWalk: underWay('自动寻路'),
  fire: lowFire,
  bestOfAll: famous('天下第一', qualityColors[7] ?? vermilion),
  bestLeader: famous('盟主', qualityColors[7] ?? vermilion),
  star,
  starWon,
  forged: struck('成功'),
  newRecord: struck('新纪录'),
  forgeFailed,
  ...byQuality('cell', 3, cell),
  buttonGlow: running(125, 51, gold),
  cardGlow: running(260, 167, gold),
  gleam,
  iconGlow,
  orb,
  anger,
  ...byQuality('drop', 1, drop),
  bag: fallen(300206),
  fallenPieces,
  coins: fallen(140201),
  ingot: fallen(140502),
  emperorSword: floating(43),
  eastBell: floating(19),
  skyMirror: floating(44),
  healingTripod: floating(46),
}
