import { type WeaponName, weapons } from '../figures/weapons'
import { color } from '../palette'
import { around, brush, dot, down, each, lit, move, oval, rect, rim, shape, turned, wash } from '../picture'
import type { Drawn } from './drawn'
import { dragonFace } from './goods/tokens'
import { frames, picture } from './parts'
import { view } from './stages'

const { gold, goldDeep, lacquer, lacquerDeep, vermilion } = color

/** A divine weapon so large that nine holes find room along it. */
function weapon(name: WeaponName, x: number, y: number, turn: number, size: number) {
  const [width, height] = [594, 544]
  return picture(
    width,
    height,
    view(name, 'night', width, height, width / 2, 240, 190).body +
      `<g opacity=".8">${move(x, y, turned(turn, weapons[name].draw(0)), size)}</g>` +
      rect(3, height - 110, width - 6, 107, 0, down('#1d141100', '#1d1411a0')),
  )
}

/** A bronze vessel over the fire; its mouth lies 140 above the picture's foot. */
function cauldron(width: number, height: number) {
  const foot = height - 26
  const flame = 'M0 0Q-20-14-8-36Q-4-24 2-30Q0-46 10-58Q10-42 20-30Q30-14 10 0z'
  const bronze = '#8a6a3c'
  return picture(
    width,
    height,
    view('melting', 'night', width, height, width / 2, 250, 96).body +
      oval(150, foot, 120, 20, around('#ff9a3ac0', '#ff7a2a40', '#ff7a2a00')) +
      each([84, 118, 152, 186], (x, i) =>
        move(x, foot + 4, wash(flame, down('#ffe08a', '#ff9a3a', vermilion)), i % 2 ? 1.15 : 0.9),
      ) +
      each([-1, 1], (side) =>
        move(150, height, shape('M52-62L84-60L76-14L62-14z', lit(bronze, 0.2, 0.4), bronze, 2.4), side, 1),
      ) +
      each([-1, 1], (side) =>
        move(
          150,
          height,
          brush('M92-142V-176H118V-132', lacquerDeep, 15) + brush('M92-142V-176H118V-132', bronze, 9),
          side,
          1,
        ),
      ) +
      move(
        150,
        height,
        shape('M-118-136Q-116-44 0-44T118-136z', lit(bronze, 0.35, 0.5), bronze, 2.6) +
          brush('M-108-104Q0-84 108-104', gold, 3, 0.8) +
          move(0, -84, dragonFace(vermilion, 1.15)) +
          oval(0, -138, 122, 24, lit(bronze, 0.5, 0.1), rim(lacquerDeep, 2.6)) +
          oval(0, -138, 106, 18, around('#fff6c8', '#ffc24a', '#c8502a'), rim(lacquer, 2)),
      ) +
      dot(150, height - 170, 90, around('#ffe08a70', '#ffb34a28', '#ffb34a00')) +
      frames(width, height, [1, 3, 'none', rim(lacquer, 2)], [3, 2, 'none', rim(goldDeep, 1.4)]),
  )
}

/** Scenes in which dragon patterns are put into weapons and melted, without ".png". */
export const patternScenes: Drawn[] = [
  ['longWenBack1', () => weapon('dragonSpear', 196, 330, -40, 5.6)],
  ['longWenBack2', () => weapon('redCannon', 230, 290, -33, 6)],
  ['longWenBack3', () => weapon('moonBow', 330, 200, 130, 7.4)],
  ['longwenResolveBack', () => cauldron(300, 544)],
]
