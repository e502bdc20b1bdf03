import type { Movement } from '../figures/pose'
import { color, darker, lighter } from '../palette'
import {
  around,
  brush,
  d,
  dot,
  down,
  each,
  lit,
  move,
  oval,
  rimmed,
  rod,
  shape,
  sin,
  turned,
  twice,
  wash,
} from '../picture'
import { alive, type Creature, springy } from './living'
import { crystal } from './pieces'

const { ink, cream } = color

export interface Spirit {
  /** Draws a spirit that stands on (0, 0) and looks to the right. `face` is empty when it looks away. */
  draw: (face: string, movement: Movement, front: boolean) => string
  face?: [x: number, y: number, size?: number]
  /** The color of glowing eyes. */
  glow?: string
  hop?: number
  float?: number
  reach?: number
  stiff?: boolean
}

/** Two eyes and a mouth, around (0, 0). */
const features = (asleep: boolean, glow?: string) =>
  asleep
    ? brush('M-9-1q3 3 6 0M5-1q3 3 6 0', ink, 2) + brush('M-1 6h5', ink, 1.8)
    : each([-6, 8], (x) =>
        glow
          ? dot(x, 0, 6, around(`${glow}a0`, `${glow}00`)) +
            oval(x, 0, 2.8, 3.6, glow) +
            oval(x - 0.6, -1, 1, 1.4, '#fff')
          : oval(x, 0, 2.8, 4, ink) + dot(x - 0.8, -1.6, 1.2, '#fff'),
      ) +
      brush('M-10-6L-2.6-3.4M4.6-3.4L12-6', ink, 2.2) +
      brush('M-2 7q3.4 2.4 6.6 0', ink, 1.8)

const shoot = (y: number, wide: number, high: number, paint: string) =>
  shape(
    d`M${-wide} ${y}Q${-wide * 1.1} ${y - high * 0.6} ${wide * 0.1} ${y - high}Q${wide * 1.1} ${y - high * 0.6} ${wide} ${y}Q0 ${y + 7} ${-wide} ${y}z`,
    down(lighter(paint, 0.3), paint),
    paint,
  )
const blade = (path: string, paint: string) => shape(path, lit(paint), paint, 1.6)
const legs = (movement: Movement, paint: string, gap = 6) => {
  const swing = movement.stride === undefined ? 0 : 5 * sin(movement.stride * 720)
  return each([-1, 1], (side) => rod(d`M${side * gap} -7L${side * gap + side * swing} -2h4`, paint, 3.6))
}
export const spirits: Record<string, Spirit> = {
  /** 笋: digs itself out when somebody takes shoots. */
  shoot: {
    face: [2, -17],
    draw: (face, movement) =>
      legs(movement, '#c9b26a', 5) +
      twice(blade('M14-20Q26-32 36-26Q30-14 15-14z', '#8fb25a')) +
      shoot(-6, 18, 26, '#c9a862') +
      shoot(-22, 15, 22, '#b5b25f') +
      shoot(-36, 9.6, 22, '#93b35a') +
      (face && wash('M-13-8Q-16-24 2-27Q19-24 16-8Q2-2-13-8z', '#f6ecc8')) +
      face,
  },
  /** 芦苇: ears and blades on a small body. */
  reed: {
    face: [2, -22],
    hop: 6,
    draw: (face, movement) => {
      const wind = 5 * sin(movement.breath * 360)
      return (
        legs(movement, '#a58a4a', 5) +
        each(
          [-26, -15, -4, 8, 20, 31],
          (lean, i) =>
            brush(d`M${lean * 0.3} -26Q${lean * 0.5} -50 ${lean + wind} ${-66 - (i % 2) * 9}`, '#a58a4a', 2.6) +
            move(
              lean + wind,
              -66 - (i % 2) * 9,
              turned(lean * 0.8 + 8, shape('M-4 10Q-8-8 0-20Q8-8 4 10z', down('#fffaf0', '#e3cfa6'), '#a58a5a', 1.5)),
            ),
        ) +
        twice(blade('M10-22Q30-34 38-12Q26-18 12-12z', '#b9a552')) +
        shape('M-15-6Q-20-30 0-35Q22-32 17-6Q1 0-15-6z', down('#e9d9a4', '#c2a860'), '#a58a4a', 2) +
        brush('M-12-9l2-7m4 9v-8m14 8-2-8m8 6-2-7', '#a58a4a', 1.4) +
        brush('M-14-12Q1-6 17-12', '#8a5a3a', 3) +
        face
      )
    },
  },
  toad: {
    hop: 17,
    reach: 22,
    draw: (_, movement, front) => {
      const skin = '#8f9a52'
      const bulge = 3 * sin(movement.breath * 360)
      return (
        each(
          [-1, 1],
          (side) =>
            oval(side * 18 + 1, -5, 9, 6.4, darker(skin, 0.12), rimmed(skin)) +
            brush(d`M${side * 20 + 3} -1h6m-4-2 5-1`, darker(skin, 0.5), 1.6),
        ) +
        shape('M-24-8Q-26-32-6-36Q4-38 14-35Q30-30 26-8Q2 3-24-8z', lit(skin, 0.3), skin, 2) +
        brush('M-16-24h.1M-10-31h.1M-3-27h.1M-18-15h.1M20-26h.1M12-30h.1', darker(skin, 0.3), 5) +
        (front
          ? oval(4, -10, 17 + bulge * 0.4, 8 + bulge * 0.5, '#efe6b0') +
            brush('M-14-18Q4-11 23-18', darker(skin, 0.6), 2.2) +
            each(
              [-6, 15],
              (x) =>
                dot(x, -33, 7.4, lit(skin), rimmed(skin)) +
                (movement.asleep
                  ? brush(`M${x - 4}-32q4 3 8 0`, ink, 2)
                  : dot(x + 0.6, -33, 4.6, '#f2c94f', rimmed(ink, 1.2)) + oval(x + 0.6, -33, 3, 1.5, ink)),
            ) +
            (movement.blow > 0.8
              ? brush('M6-14Q30-22 58-18', '#c9504a', 5) + dot(58, -18, 4, '#e0706a', rimmed('#8a2f2a', 1.4))
              : '')
          : each([-8, 12], (x) => dot(x, -34, 6.4, skin, rimmed(skin))))
      )
    },
  },
  /** Something lives in the old stump. */
  stump: {
    face: [2, -19, 1.1],
    glow: '#ffd86b',
    draw: (face, movement) =>
      legs(movement, '#7a5a44', 9) +
      rod('M-18-24Q-32-26-34-40m4 6-8 0M20-24Q32-24 38-36m-5 5 7 2', '#8a6a50', 4) +
      shape('M-24-4Q-16-10-18-38Q0-44 21-38Q19-10 27-4Q2 4-24-4z', down('#a58465', '#6f5240'), '#6f5240', 2) +
      oval(1.5, -38, 19.5, 7, '#e3c296', rimmed('#8a6a50')) +
      oval(1.5, -38, 11, 3.8, 'none', rimmed('#c9a070', 1.4)) +
      (face && oval(2, -17, 14, 11, '#3b2a22')) +
      face +
      move(
        -13,
        -40,
        shape('M-2 0v-8h5v8z', cream, '#a98f6e', 1.3) +
          shape('M-9-7q0-10 9-10t10 10z', '#d9604a', '#8a3a2c', 1.5) +
          brush('M-4-12h.1M3-13h.1', '#fff4e0', 2.6),
      ) +
      move(
        13,
        -40,
        shape('M-2 0v-5h4v5z', cream, '#a98f6e', 1.3) + shape('M-6-4q0-7 6-7t6 7z', '#e08a4a', '#8a4a2c', 1.4),
      ) +
      brush('M-20-8q4-5 8-3m26 2q5-4 8 1', '#8fae62', 4),
  },
  iceSprite: {
    face: [2, -24],
    float: 10,
    draw: (face, movement) =>
      dot(0, -26, 34, around('#d8f4ff80', '#d8f4ff00')) +
      crystal(-13, 0, -42, 34) +
      crystal(15, 0, 44, 32) +
      crystal(-7, 0, -20, 48) +
      crystal(9, 0, 18, 46) +
      crystal(1, 0, 0, 58) +
      shape('M-15-6L-18-24-8-36H12L21-24 17-6 2 3z', down('#ffffff', '#bfe6f6', '#8fc6e2'), '#4f8fb8') +
      face +
      each([-32, 34], (x, i) =>
        move(x, -30 + 4 * sin(movement.breath * 360 + i * 180), shape('M0-8L5 0 0 8-5 0z', '#e8f8ff', '#5f9fc4', 1.4)),
      ),
  },
  bat: {
    face: [2, -42, 0.9],
    glow: '#ff8a5a',
    float: 18,
    reach: 26,
    draw: (face, movement) => {
      const flap = 26 * sin(movement.breath * 720 + (movement.stride ?? 0) * 720)
      return (
        twice(
          move(
            8,
            -40,
            turned(
              -flap,
              shape('M0-6Q16-26 44-22Q36-14 38-4Q29-8 25 2Q17-4 12 6Q6 2 0 8z', down('#8a6f9a', '#5a4668'), '#4a3a56') +
                brush('M2-3Q18-18 42-21M4-1Q20-10 36-5M3 2Q14-4 24 1', '#3b2d46', 1.5),
            ),
          ),
        ) +
        twice(shape('M4-52L14-70 17-48z', '#6f5880', '#4a3a56') + wash('M8-54L13-64 15-50z', '#d9a0a8')) +
        shape('M-15-40Q-16-56 1-56 19-56 18-40 16-24 1-23-13-24-15-40z', lit('#7a6288', 0.3), '#4a3a56') +
        (face && oval(2, -30, 9, 6, '#b9a0c0') + face + shape('M-1-34l2 5 2-5zm6 0 2 5 2-5z', '#fff', '#b9ae9c', 1))
      )
    },
  },
  owl: {
    hop: 12,
    reach: 22,
    draw: (_, movement, front) => {
      const coat = '#8a6f5a'
      const open = Math.max(0, movement.blow, movement.lift / 40)
      const feathers = (y: number, list: number[]) =>
        each(list, (x) => shape(`M${x - 5} ${y}q5 9 10 0z`, '#e9d9b8', '#8a6f5a', 1.2))
      return (
        twice(
          move(
            17,
            -32,
            turned(
              -70 * open,
              shape('M0-8Q14-4 13 18L8 14 6 24 1 17-3 25-5 8z', lit(coat), darker(coat, 0.1)) +
                brush('M4 2v9m4-6v8', darker(coat, 0.35), 1.4),
            ),
            1,
            1 + 0.5 * open,
          ),
        ) +
        brush('M-7 0v-4m4 4v-4M7 0v-4m4 4v-4', '#e0a23f', 3.4) +
        shape('M-20-24Q-24-50 2-52Q28-50 24-24Q22-3 2-2-18-3-20-24z', lit(coat, 0.3), coat, 2) +
        wash('M-11-18Q2-26 15-18Q14-5 2-5-10-5-11-18z', '#f3e6c8') +
        feathers(-19, [-5, 3, 11]) +
        feathers(-12, [-1, 7]) +
        twice(shape('M8-46L22-62 21-42z', lit(coat), coat)) +
        (front
          ? each(
              [-7, 12],
              (x) =>
                dot(x, -37, 10, '#f3e6c8', rimmed(coat, 1.6)) +
                (movement.asleep
                  ? brush(`M${x - 5}-37q5 4 10 0`, ink, 2.2)
                  : dot(x, -37, 6, '#f6b53a', rimmed(ink, 1.3)) +
                    dot(x + 0.6, -37, 3.2, ink) +
                    dot(x - 0.8, -39, 1.5, '#fff')),
            ) +
            brush('M-18-47L-1-42M6-42L23-47', darker(coat, 0.4), 3.4) +
            shape('M-1-34h7l-3.4 8z', '#e0a23f', '#8f6530', 1.4)
          : brush('M-12-40q6 4 0 8m12-8q6 4 0 8m12-8q6 4 0 8', darker(coat, 0.3), 1.8))
      )
    },
  },
}

export const sprite = ({ draw, face, glow, ...spring }: Spirit): Creature => {
  const looks = (asleep = false) => (face ? move(face[0], face[1], features(asleep, glow), face[2]) : '')
  const body = springy(
    (movement, view) => draw(view === 'front' ? looks(movement.asleep) : '', movement, view === 'front'),
    spring,
  )
  return alive(body, 1, spring.float ? 0 : 12)
}
