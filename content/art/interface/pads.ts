import { color } from '../palette'
import {
  around,
  brush,
  dot,
  down,
  move,
  oval,
  type Picture,
  place,
  rect,
  rim,
  soft,
  times,
  turned,
  wash,
} from '../picture'
import { change } from './controls'
import { type Drawn, numbered } from './drawn'
import { drawnGoods } from './goods/drawnGoods'
import { disc, picture, round } from './parts'
import { horse } from './signs/living'
import { smallSigns } from './signs/small'

const { gold, goldDeep, goldLight, lacquerDeep } = color
const night = '#1d1411'

/** Controls of the game itself are dark glass. Buttons that open windows are parchment. */
const glass = (size: number, body: string) =>
  round(
    size,
    dot(0, 0, size / 2 - 1, `${night}90`) +
      dot(0, 0, size / 2 - 3, around('#6b473a', '#4a2f28', '#2c1b18'), rim(gold, 1.8)) +
      oval(0, -size * 0.24, size * 0.27, size * 0.11, '#ffffff1c') +
      body,
  )
const chevron = (y: number, size: number) => {
  const path = `M${-size} ${y + size * 0.45} 0 ${y - size * 0.45} ${size} ${y + size * 0.45}`
  return brush(path, lacquerDeep, size * 0.75) + brush(path, goldLight, size * 0.4)
}
/** Two chevrons that point up, turned by quarters. */
const fold = (size: number, quarters: number) =>
  glass(size, turned(quarters * 90, chevron(-size * 0.1, size * 0.19) + chevron(size * 0.13, size * 0.19)))
/** Fits at every rotation. */
const lattice = times(4, (i) => {
  const [x, y] = [(i % 2) * 13 - 11.5, (i >> 1) * 13 - 11.5]
  return rect(x, y, 10, 10, 2.5, i === 1 ? '#e8614b' : goldLight, rim(lacquerDeep, 1.2))
})

/** A ring over an icon: its middle is open. */
const frame = (size: number, band: number, studs = '') => {
  const radius = size / 2 - 1 - band / 2
  return round(
    size,
    dot(0, 0, radius, 'none', rim(`${night}a0`, band + 2)) +
      dot(0, 0, radius, 'none', rim('#3b241c', band - 1)) +
      dot(0, 0, radius + band / 2 - 1.2, 'none', rim(gold, 1.8)) +
      dot(0, 0, radius - band / 2 + 1, 'none', rim(goldDeep, 1.4)) +
      studs,
  )
}
const stud = times(4, (i) =>
  turned(
    45 + i * 90,
    move(0, -55, wash('M0-5.5 6.5 0 0 5.5-6.5 0z', down(goldLight, goldDeep), rim(lacquerDeep, 1.4))),
  ),
)
/** The normal attack: spear, cannon and bow, as plain or as fine as their number says. */
const attack = (weapon: number, sky: string[]) =>
  round(106, dot(0, 0, 52, around(...sky)) + move(0, 0, drawnGoods[weapon]?.() ?? '', 1.24))

const joystick = () =>
  round(
    156,
    dot(0, 0, 73, around(`${night}50`, `${night}78`, `${night}d8`), rim(lacquerDeep, 6)) +
      dot(0, 0, 73, 'none', rim(gold, 2.4)) +
      dot(0, 0, 45, 'none', rim(goldLight, 1.2, 0.5)) +
      times(4, (i) => turned(i * 90, chevron(-58, 9))) +
      times(4, (i) => turned(45 + i * 90, dot(0, -58, 2.6, goldLight))),
  )
/** The light on the side of the finger. */
const gleam = () =>
  round(
    156,
    wash('M52-54A75 75 0 0 1 52 54Q66 0 52-54z', '#ffd45290', soft(5)) +
      wash('M57-47A74 74 0 0 1 57 47Q70 0 57-47z', '#fff3c0'),
  )

/** One chain across, from rim to rim. */
const chain = (): Picture => {
  const link = (i: number) => {
    const [x, y] = [5.5 + i * 8.5, 36 + Math.sin((i / 6) * Math.PI) * 4]
    const [rx, ry] = i % 2 ? [5.6, 2] : [5.6, 4]
    return oval(x, y, rx, ry, 'none', rim(lacquerDeep, 4.6)) + oval(x, y, rx, ry, 'none', rim('#c9b48c', 2))
  }
  return picture(62, 72, times(7, link))
}

const padlock = new Map(smallSigns).get('iconNew/ui_lockIcon1')

/** The joystick, skill buttons and buttons that fold the rows of icons, without ".png". */
export const pads: Drawn[] = [
  ['ui_controllPadSmall', joystick],
  ['ui_controllPadLight', gleam],
  [
    'ui_padBtn',
    () =>
      round(
        76,
        disc(76, around('#fffaf0', '#f3ddb0', '#b98a48')) +
          dot(0, 0, 28, 'none', rim(goldDeep, 1.2, 0.6)) +
          move(1, 2, horse(), 0.74),
      ),
  ],
  ['cellNew/ui_cell4', () => frame(90, 6)],
  ['cellNew/ui_cell8', () => frame(120, 8, stud)],
  ...numbered('sceneIconNew/ui_defaultAttackIcon_#', [1000, 1001, 1002], (weapon) =>
    attack(weapon, ['#d8705a', '#8f2f24', '#4a1511']),
  ),
  ...numbered('sceneIconNew/ui_attackIcon_#', [1018, 1019, 1020], (weapon) =>
    attack(weapon, ['#ffe9a8', '#e0703a', '#7a2018']),
  ),
  ['iconNew/ui_chainIcon', chain],
  ['iconNew/ui_skillLock1', () => picture(42, 42, padlock ? place(padlock(), 0, 0, 42 / 44) : '')],
  ['ui_exchangeSkilBtn', () => glass(64, move(0, 0, change(), 0.66))],
  ['sceneIconNew/ui_menuBtn1', () => fold(50, 0)],
  ['sceneIconNew/ui_menuBtn2', () => glass(50, lattice)],
  ['sceneIconNew/ui_menuBtn3', () => fold(36, 1)],
]
