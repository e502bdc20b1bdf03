import { darker } from '../palette'
import { around, brush, dot, move, oval, type Picture, rim, turned, wash } from '../picture'

const ink = '#4a2a1c'
const heart = wash('M0 2.6Q-4-0.2-2-2.2-0.6-3.2 0-1.4 0.6-3.2 2-2.2 4-0.2 0 2.6z', '#e0483a')
const pair = (draw: (side: number) => string) => draw(-1) + draw(1)
/** In a box of 28 around the middle; `part` runs from 0 to 1 through the frames. */
const eyes = {
  open: () => pair((side) => oval(side * 4.2, -1.6, 1.5, 2.1, ink)),
  happy: () => brush('M-6.4-1q2-3 4 0M2.4-1q2-3 4 0', ink, 1.5),
  shut: () => brush('M-6.4-1.6q2 2 4 0M2.4-1.6q2 2 4 0', ink, 1.5),
  wide: () => pair((side) => dot(side * 4.3, -2, 2.9, '#ffffff', rim(ink, 0.9)) + dot(side * 4.3, -2, 1.1, ink)),
  angry: () => pair((side) => dot(side * 4, -0.8, 1.4, ink)) + brush('M-6.6-5-2.2-2.8M6.6-5 2.2-2.8', ink, 1.5),
  sad: () => pair((side) => oval(side * 4, -1, 1.4, 1.9, ink)) + brush('M-6.6-3.6-2.6-5M6.6-3.6 2.6-5', ink, 1.2),
  cross: () => brush('M-6-3.4l3.4 3.4m0-3.4-3.4 3.4M2.6-3.4l3.4 3.4m0-3.4-3.4 3.4', ink, 1.4),
  wink: () => oval(-4.2, -1.6, 1.5, 2.1, ink) + brush('M2.4-1.4h4', ink, 1.6),
  hearts: () => pair((side) => move(side * 4.3, -1.8, heart)),
  dazed: (part: number) =>
    pair((side) => move(side * 4.3, -1.8, turned(part * 360 * side, brush('M0 0q1.6-1.6 2.2.4t-3 2-2.4-3.4', ink, 1)))),
  dark: () => wash('M-8-4H8V-1.6a3 3 0 0 1-6 .2h-4a3 3 0 0 1-6-.2z', ink),
}
const mouths = {
  smile: 'M-3.6 3.6q3.6 3.4 7.2 0',
  frown: 'M-3.4 6q3.4-3.2 6.8 0',
  flat: 'M-3 5H3',
  wavy: 'M-4 5q1.4-1.8 2.7 0t2.7 0 2.6 0',
  smirk: 'M-2.6 5q3.4.6 5.4-1.8',
}
const open = {
  laugh:
    wash('M-4.6 2.8H4.6Q4.2 8 0 8-4.2 8-4.6 2.8z', '#8a2a1c') +
    wash('M-3 6.6Q0 4.6 3 6.6 1.8 8 0 8-1.8 8-3 6.6z', '#f08a7a'),
  oh: oval(0, 5.2, 2, 2.6, '#8a2a1c'),
  teeth: wash('M-4.4 3.2H4.4V6.4H-4.4z', '#ffffff', rim(ink, 1)) + brush('M-1.5 3.4v2.8M1.5 3.4v2.8', ink, 0.7),
  tongue: brush('M-3.4 3.8H3.4', ink, 1.4) + wash('M-0.6 4.2H3V6.6a1.8 1.8 0 0 1-3.6 0z', '#f08a7a'),
  wail: wash('M-3.6 7.4Q-3.8 3 0 3 3.8 3 3.6 7.4z', '#8a2a1c'),
}
const swing = (part: number) => Math.sin(part * 2 * Math.PI)
const moves = {
  bob: (part: number) => `translate(0 ${swing(part)})`,
  shake: (part: number) => `translate(${1.4 * swing(part * 3)} 0)`,
  sway: (part: number) => `rotate(${9 * swing(part)})`,
  jump: (part: number) => `translate(0 ${-2.4 * Math.abs(swing(part))})`,
  roll: (part: number) => `rotate(${part * 360})`,
  still: () => 'translate(0 0)',
}
const drop = (x: number, y: number) => wash(`M${x} ${y - 2.4}q2 2.6 0 3.8-2-1.2 0-3.8z`, '#5fb4e8')
const extras = {
  none: () => '',
  tears: (part: number) => pair((side) => drop(side * 5.4, 1 + 8 * ((part * 2 + (side > 0 ? 0.5 : 0)) % 1))),
  sweat: (part: number) => drop(8.4, -7 + 5 * part),
  zzz: (part: number) => brush(`M6-${8 + 3 * part}h3l-3 3h3`, '#4a6d92', 1.2),
  blush: () => pair((side) => oval(side * 7, 2.4, 2, 1.2, '#f0807090')),
  rage: (part: number) => brush('M5-11l2 2M9-11l-2 2M7-8v0', '#c63a2c', 1 + 0.8 * Math.abs(swing(part))),
  heart: (part: number) => move(8, -7 - 3 * part, heart),
  clap: (part: number) =>
    pair((side) => oval(side * (3 + 3 * Math.abs(swing(part * 2))), 10, 2.4, 3, '#f2c48a', rim(ink, 0.8))),
}

type Face = [
  eyes: keyof typeof eyes,
  mouth: keyof typeof mouths | keyof typeof open,
  move: keyof typeof moves,
  extra?: keyof typeof extras,
  base?: string,
]
const faces: Face[] = [
  ['happy', 'smile', 'bob'],
  ['happy', 'laugh', 'jump'],
  ['open', 'smirk', 'sway'],
  ['hearts', 'smile', 'jump', 'heart'],
  ['sad', 'wail', 'shake', 'tears'],
  ['angry', 'teeth', 'shake', 'rage', '#f08a5a'],
  ['happy', 'laugh', 'roll'],
  ['shut', 'smile', 'sway', 'zzz'],
  ['wide', 'oh', 'still'],
  ['wink', 'tongue', 'sway'],
  ['dark', 'smirk', 'bob'],
  ['open', 'flat', 'sway', 'sweat'],
  ['happy', 'smile', 'bob', 'blush'],
  ['happy', 'laugh', 'bob', 'clap'],
  ['cross', 'wavy', 'still'],
  ['wide', 'wavy', 'shake', 'sweat'],
  ['dazed', 'wavy', 'sway'],
  ['sad', 'frown', 'bob', 'tears'],
  ['angry', 'frown', 'jump', 'rage'],
  ['open', 'laugh', 'jump', 'heart'],
  ['shut', 'flat', 'bob', 'sweat'],
  ['wide', 'laugh', 'shake'],
  ['wink', 'smile', 'sway'],
  ['open', 'oh', 'still', 'none', '#cfe0a0'],
]

/** The faces of the chat: 0005_0002 is the second picture of the fifth, in ten poses of two pictures. */
export function chatFace(number: number, frame: number): Picture {
  const [eye, mouth, motion, extra = 'none', base = '#f7cf6a'] = faces[(number - 1) % faces.length] ?? [
    'open',
    'smile',
    'still',
  ]
  const part = (((frame - 1) >> 1) % 10) / 10
  const speech =
    mouth in open ? open[mouth as keyof typeof open] : brush(mouths[mouth as keyof typeof mouths], ink, 1.5)
  const head =
    dot(0, 0, 11, around('#fff3c0', base, darker(base, 0.12)), rim(darker(base, 0.6), 1.4)) +
    oval(-3, -6.4, 4, 2, '#ffffff80')
  return {
    width: 28,
    height: 28,
    body: move(
      14,
      14.5,
      `<g transform="${moves[motion](part)}">${head}${eyes[eye](part)}${speech}</g>${extras[extra](part)}`,
    ),
  }
}
