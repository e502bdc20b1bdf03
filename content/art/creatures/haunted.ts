import { color } from '../palette'
import {
  across,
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
  times,
  turned,
  wash,
} from '../picture'
import type { Spirit } from './spirits'

const { ink, vermilion, gold, goldLight, steel } = color

/** Old things that came alive. */
export const haunted: Record<string, Spirit> = {
  /** 稻草人: hops on its pole. */
  scarecrow: {
    face: [2, -62, 0.9],
    hop: 12,
    stiff: true,
    draw: (face, _, front) =>
      rod('M0 0V-50', '#a9744a', 4) +
      rod('M-38-42H40', '#a9744a', 4) +
      each([-1, 1], (side) =>
        brush(
          `M${side * 32}-42l${side * 10}-6m${side * -10} 6 ${side * 12} 0m${side * -12} 0 ${side * 9} 7`,
          '#d9b95f',
          2.4,
        ),
      ) +
      shape('M-30-48H32L30-34 16-33 18-14 10-18 4-11-4-18-12-12-14-33-28-34z', lit('#5f8ba0'), '#5f8ba0') +
      shape('M4-32h9v9H4z', '#d98a5a', '#8a4a30', 1.4) +
      brush('M-10-28h7m-7 4h7', '#3f6278', 1.4) +
      dot(1, -61, 15, lit('#e9d3a0', 0.3), rimmed('#a58a5a')) +
      brush('M-9-50l-4 6m8-4-1 6m7-6v6m7-7 3 6', '#d9b95f', 2.4) +
      face +
      shape('M-25-68Q0-62 27-69L12-74 6-90Q0-94-7-89L-11-73z', lit('#d9b36c'), '#a97c3d') +
      brush('M-11-75Q1-71 12-76', vermilion, 3) +
      (front ? shape('M24-49Q22-60 32-59L38-56 34-54Q34-47 27-46z', '#3b3436') + dot(31, -56.4, 1, '#fff') : ''),
  },
  /** 剑灵: an old sword that walks by itself. */
  walkingSword: {
    hop: 10,
    reach: 24,
    stiff: true,
    draw: (_, movement, front) =>
      dot(0, -44, 50, around('#8fe3d03c', '#8fe3d000')) +
      shape('M-8-56H10V-10L1 2-8-10z', across('#f4f8f8', '#a9bcc4', '#7c9099'), steel, 2) +
      brush('M1-52V-8', '#6f818a', 1.8) +
      brush('M-4-46l4 6-4 6 4 6', '#5fb0a0', 2) +
      shape('M-25-62Q-14-54 1-55T27-62Q30-52 20-50-4-44-18-50-27-54-25-62z', lit(gold), '#8f6530') +
      dot(1, -58, 9, '#fffaf0', rimmed('#8f6530', 2)) +
      (front
        ? movement.asleep
          ? brush('M-6-58q7 4 14 0', ink, 2)
          : dot(3, -57, 4.6, '#2f9f8a') +
            dot(3.4, -57, 2.4, ink) +
            dot(1.6, -59, 1.4, '#fff') +
            brush('M-6-65L8-63', '#8f6530', 2.6)
        : brush('M-6-58h14', '#8f6530', 2)) +
      rod('M1-68V-84', '#7a4a3a', 5.6) +
      brush('M-1.6-71l5-3m-5-2 5-3m-5-2 5-3', goldLight, 1.6) +
      dot(1, -88, 5, lit(gold), rimmed(gold)) +
      brush(d`M1 -88q${-12 - 3 * sin(movement.breath * 360)} 2 -14 16m14-16q-18-4-22 10`, vermilion, 2.6),
  },
  /** 书妖: reads whoever comes near. */
  book: {
    face: [2, -28],
    float: 16,
    draw: (face, movement) => {
      const flap = 12 * sin(movement.breath * 360 + (movement.stride ?? 0) * 360)
      const page = (side: number) =>
        move(
          0,
          0,
          turned(
            -flap * 0.8,
            shape('M2-44Q20-54 42-46V-10Q20-18 2-8z', down('#fffaf0', '#ecdcb8'), '#a98f6e') +
              brush('M10-38q12-4 24-1m-24 7q12-4 24-1m-24 7q10-3 20-1', '#b99766', 1.6),
          ),
          side,
          1,
        )
      return (
        shape('M-44-6Q-20-16 0-5 20-16 46-6L44-2Q20-10 2 0-20-10-42-2z', lit('#8a3a4a'), '#5a2430') +
        page(-1) +
        page(1) +
        shape('M-16-46Q1-52 18-46V-8Q1-14-16-8z', '#fbf3e0', '#a98f6e') +
        face +
        brush('M12-10q2 10-2 18', vermilion, 3.4) +
        each([-26, 0, 28], (x, i) =>
          move(
            x,
            -60 - 5 * sin(movement.breath * 360 + i * 110),
            brush(['M-4-4H4M0-4V5M-4 5H4', 'M-4-4L4 4M4-4-4 4M0-6V6', 'M-4-3H4M-3 2H3M0-6V6'][i] ?? '', '#4a3a6a', 1.8),
          ),
        )
      )
    },
  },
  /** 浑天灵: rings of brass round an eye. */
  starSphere: {
    float: 12,
    reach: 22,
    stiff: true,
    draw: (_, movement, front) => {
      const ring = (angle: number, high: number) =>
        turned(
          angle,
          oval(0, 0, 27, high, 'none', 'stroke="#6f4a20" stroke-width="6"') +
            oval(0, 0, 27, high, 'none', `stroke="${gold}" stroke-width="3"`),
        )
      const turn = 360 * movement.breath
      return move(
        0,
        -32,
        dot(0, 0, 44, around('#bcd4ff70', '#bcd4ff00')) +
          ring(-24, 27) +
          ring(30, 9) +
          dot(0, 0, 15, down('#e6f0ff', '#7f9fe0', '#3f4f9a'), rimmed('#3f4f9a', 2)) +
          (front
            ? movement.asleep
              ? brush('M-8 0q8 5 16 0', '#1d2450', 2.4)
              : oval(2, 0, 7, 8.4, '#fffdf0') + dot(3.4, 0.4, 4.4, '#2b3580') + dot(2, -1.6, 1.6, '#fff')
            : '') +
          ring(-66, 10) +
          times(3, (i) =>
            move(
              34 * sin(turn + i * 120 + 90),
              12 * sin(turn + i * 120),
              turned(20, shape('M0-5L1.4-1.4 5 0 1.4 1.4 0 5-1.4 1.4-5 0-1.4-1.4z', '#fff6c8', gold, 1.2)),
            ),
          ),
      )
    },
  },
  /** 纸人: cut for a feast long over. */
  paperServant: {
    face: [2, -58, 0.9],
    hop: 7,
    stiff: true,
    draw: (face, movement, front) => {
      const sway = 7 * sin(movement.breath * 360)
      return (
        shape('M-16-2L-8-40H12L20-2 12-6 7 0 2-6-4 0-9-6z', down('#ffffff', '#e9e3d5'), '#8a7f70') +
        shape(d`M-8-40L-34 ${-30 + sway}L-32 ${-20 + sway}L-8-28z`, '#fbf6ec', '#8a7f70') +
        shape(d`M12-40L38 ${-32 - sway}L37 ${-22 - sway}L12-28z`, '#fbf6ec', '#8a7f70') +
        wash('M-8-40H12L13-30H-9z', vermilion) +
        brush('M2-30V-6M-8-22l20 0', '#c9584a', 2) +
        oval(2, -57, 18, 17, '#fffdf6', rimmed('#8a7f70')) +
        (front ? dot(-9, -53, 4, '#ef8f84') + dot(13, -53, 4, '#ef8f84') : '') +
        face +
        shape('M-17-62Q2-70 21-62L14-72H8V-82H-4V-72H-10z', '#3b3436') +
        brush('M-12-66Q2-71 16-66', vermilion, 2.6) +
        brush('M14-16l8 0m-4-3 4 3-4 3', '#b9ae9c', 1.4)
      )
    },
  },
}
