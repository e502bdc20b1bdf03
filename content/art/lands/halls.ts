import { color } from '../palette'
import {
  across,
  around,
  brush,
  dot,
  down,
  each,
  lit,
  move,
  oval,
  rect,
  rim,
  times,
  turned,
  twice,
  wash,
} from '../picture'
import { roof } from './buildings'
import { between, inked, outline, pick, posts, shadow, slab, type Thing } from './thing'

const { gold, goldLight, vermilion } = color
const spectator = (x: number, y: number, robe: string, hair: string, cheer: boolean) =>
  move(
    x,
    y,
    inked('M-9 0q0-14 9-14t9 14z', robe) +
      (cheer ? brush('M-7-10l-6-12M7-10l6-12', robe, 4.4) : '') +
      dot(0, -19, 7.4, '#f7d6b4', outline) +
      wash('M-7.6-18q0-10 7.6-10t7.6 10q-8-6-15.2 0z', hair) +
      brush('M-2.6-18h.1m5 0h.1', color.ink, 1.8),
  )

export const halls = {
  stand: (chance) =>
    shadow(110) +
    posts([-104, 104], -128, 2, '#7a4f36', 7) +
    times(
      3,
      (i) =>
        slab(-104 + i * 4, -70 + i * 26, 208 - i * 8, 24, pick(chance, ['#b98353', '#c08f5c'])) +
        times(9, (k) =>
          chance() < 0.86
            ? spectator(
                -84 + i * 3 + k * 21,
                -66 + i * 26,
                pick(chance, ['#5b82a8', '#c9584a', '#d9a04a', '#7f9a5b', '#8a6a9a', '#e9dcc0']),
                pick(chance, ['#3a2a2b', '#4a3a38', '#8a7a72']),
                chance() < 0.4,
              )
            : '',
        ),
    ) +
    slab(-108, -12, 216, 16, '#8d4736') +
    times(7, (i) => wash(`M${i * 30 - 102}-10h24l-12 12z`, i % 2 ? gold : '#f3ead6')) +
    roof(-124, 236, 40, '#a4543f'),
  gong: () =>
    shadow(36) +
    posts([-32, 32], -86, 2, '#8d4736', 7) +
    brush('M-38-84H38', '#8d4736', 8) +
    dot(0, -46, 24, around('#ffe9a8', '#d9a04a', '#a9742c'), outline) +
    dot(0, -46, 9, '#e8be68', rim('#8f6530', 1.4)) +
    brush('M-12-68-16-80M12-68l4-12', '#5a4036', 2),
  prize: () =>
    shadow(36) +
    slab(-28, -24, 56, 27, '#8d4736') +
    rect(-22, -18, 44, 14, 1, gold) +
    each(
      [
        [-13, -24],
        [13, -24],
        [0, -38],
      ],
      ([x, y]) =>
        move(
          x,
          y,
          inked('M-14-8Q0 0 14-8 12 2 0 2t-14-10z', lit(gold, 0.4, 0.2)) + oval(0, -6, 6.4, 5, goldLight, outline),
        ),
    ),
  shelf: (chance) =>
    shadow(54) +
    slab(-48, -128, 96, 130, '#7a4a34') +
    times(
      4,
      (i) =>
        rect(-43, -123 + i * 31, 86, 26, 0, '#3f2a24') +
        times(11, (k) =>
          chance() < 0.88
            ? rect(
                -41 + k * 7.6,
                -121 + i * 31 + between(chance, 0, 5),
                6.4,
                24,
                0,
                pick(chance, ['#c9584a', '#e3cfa0', '#5b82a8', '#7f9a5b', '#d9a04a', '#8a6a9a']),
              )
            : '',
        ),
    ) +
    slab(-52, -136, 104, 10, '#8d5a40'),
  palaceLamp: () =>
    dot(0, -84, 90, around('#ffe9a878', '#ffd98a20', '#ffd98a00')) +
    shadow(24) +
    slab(-15, -7, 30, 10, '#7a3a2a') +
    brush('M0-6V-52', '#7a3a2a', 6) +
    inked('M-12-56H12L19-84 12-110H-12L-19-84z', down('#fff0c0', '#f6b860')) +
    brush('M-6-56-9-84-6-110M6-56 9-84 6-110', '#a4443a', 2) +
    slab(-15, -58, 30, 7, '#a4443a') +
    inked('M-24-108Q-14-112-10-122H10q4 10 14 14z', '#a4443a') +
    dot(0, -125, 4, gold, outline) +
    brush('M-20-106v14M20-106v14', vermilion, 2.4),
  trigrams: () =>
    move(
      0,
      -10,
      dot(0, 0, 92, '#c9a86a66', rim('#a9824a', 3)) +
        dot(0, 0, 80, 'none', rim('#a9824a', 1.6)) +
        times(8, (i) =>
          turned(
            i * 45,
            brush(
              i % 2 ? 'M-10-70h7m6 0h7M-10-63h20M-10-56h7m6 0h7' : 'M-10-70h20M-10-63h7m6 0h7M-10-56h20',
              '#7f5f34',
              3.4,
            ),
          ),
        ) +
        dot(0, 0, 46, '#f3ead6', rim('#7f5f34', 2.4)) +
        wash('M0-46A46 46 0 0 1 0 46A23 23 0 0 1 0 0A23 23 0 0 0 0-46z', '#5a4a44') +
        dot(0, -23, 7, '#5a4a44') +
        dot(0, 23, 7, '#f3ead6'),
      1,
      0.62,
    ),
  rosette: () =>
    move(
      0,
      0,
      dot(0, 0, 110, '#e9dfc860', rim('#b3a68a', 3)) +
        dot(0, 0, 96, 'none', rim('#b3a68a', 1.6)) +
        times(12, (i) => turned(i * 30, wash('M0-92Q16-70 0-46-16-70 0-92z', i % 2 ? '#c98a6a' : '#8fa7a4'))) +
        dot(0, 0, 42, 'none', rim('#b3a68a', 2.4)),
      1,
      0.6,
    ),
  screen: () =>
    shadow(66) +
    each(
      [-42, -14, 14, 42],
      (x, i) =>
        slab(x - 14, -92 + (i % 2) * 4, 28, 92, '#8d4736') +
        rect(x - 10, -86 + (i % 2) * 4, 20, 70, 0, down('#e6ecd8', '#cfe0d8')),
    ) +
    brush('M-50-34q14-20 26-8t22-14 28 12 24-8', '#6f9a8c', 5, 0.7) +
    dot(30, -70, 7, '#e8a08a') +
    brush('M-46-20H48', '#7fa3a0', 2, 0.6),
  altar: () =>
    shadow(70) +
    slab(-62, -36, 124, 38, '#8d4736') +
    inked('M-66-46H66l-6 12H-60z', '#a4543f') +
    wash('M-34-40H34v34L0-16-34-6z', '#d9a04a') +
    each([-46, 46], (x) => slab(x - 4, -64, 8, 20, '#f3ead6') + wash(`M${x - 3}-64q-2-6 3-12 5 6 3 12z`, '#ffb050')) +
    inked('M-18-46q-4-18 18-20 22 2 18 20z', lit(gold, 0.3, 0.2)) +
    brush('M-6-66v-16M0-66v-20M6-66v-16', '#b5452e', 2),
  sphere: () =>
    dot(0, -96, 130, around('#bfe3ff50', '#8fc0ff20', '#8fc0ff00')) +
    oval(10, 4, 78, 20, '#1d274858') +
    inked('M-56-6v10q56 22 112 0V-6z', '#8f98b8') +
    oval(0, -6, 56, 16, '#c3cbe0', outline) +
    brush('M-34-8Q-30-36 0-40 30-36 34-8', '#8f6530', 9) +
    brush('M-34-8Q-30-36 0-40 30-36 34-8', gold, 5) +
    each([0, 60, 120], (turn) =>
      move(
        0,
        -98,
        turned(turn, oval(0, 0, 58, 20, 'none', rim('#8f6530', 7)) + oval(0, 0, 58, 20, 'none', rim(gold, 4))),
      ),
    ) +
    dot(0, -98, 58, 'none', rim('#8f6530', 8)) +
    dot(0, -98, 58, 'none', rim(goldLight, 4.6)) +
    dot(0, -98, 13, around('#ffffff', '#a9d8ff', '#5f9be0'), outline) +
    brush('M-30-120h.1M34-84h.1M10-140h.1M-22-70h.1', '#ffffff', 5),
  starPillar: () =>
    shadow(28) +
    slab(-22, -12, 44, 16, '#9aa3c4') +
    slab(-13, -150, 26, 140, across('#c3cbe4', '#97a0c6', '#7680a8')) +
    brush('M-4-126 5-108-3-90 6-72-2-54 4-38', '#ffe9a8', 1.6) +
    brush('M-4-126h.1M5-108h.1M-3-90h.1M6-72h.1M-2-54h.1M4-38h.1', '#fff6d0', 5) +
    slab(-19, -162, 38, 13, '#aeb6d4') +
    dot(0, -176, 34, around('#dff0ff90', '#9fd0ff00')) +
    dot(0, -176, 9, '#e6f4ff', outline),
  bell: () =>
    shadow(80) +
    slab(-64, -12, 128, 17, '#a7afcc') +
    posts([-50, 50], -112, -10, '#7a4a5a', 8) +
    posts([-34, 34], -112, -14, '#5f3a4c', 6) +
    brush('M-50-98H50', '#7a4a5a', 8) +
    inked('M-20-92q20-14 40 0l4 40q6 8 6 14-30 8-60 0 0-6 6-14z', lit('#8a7a4a', 0.35, 0.2)) +
    brush('M-22-66H22M-25-50H25', '#5f5230', 2.4) +
    roof(-106, 156, 54, '#4f6690'),
  craneStatue: () =>
    shadow(26) +
    slab(-20, -12, 40, 15, '#9aa3c4') +
    brush('M-2-12v-30M6-12v-30', '#6f789c', 3) +
    inked('M-26-40Q-8-64 14-54q10 8 2 16-18 10-42 2z', '#e6eaf4') +
    wash('M-26-40q-10 0-14-6 16-6 26-2z', '#4a5578') +
    brush('M12-50Q24-66 18-86', color.ink, 8) +
    brush('M12-50Q24-66 18-86', '#e6eaf4', 5) +
    dot(18, -89, 6, '#e6eaf4', outline) +
    wash('M23-91l14 3-14 2z', '#8f98b8') +
    dot(16, -94, 3, vermilion),
  statue: () =>
    shadow(66) +
    slab(-44, -26, 88, 30, '#a9a08c') +
    brush('M-36-11H36', '#8a8270', 3) +
    inked('M-34-26Q-30-96-18-112H18Q30-96 34-26z', across('#cfc8b6', '#a39b88')) +
    inked('M-12-40Q0-120 12-40z', '#b9b19e') +
    brush('M-30-40Q-14-86 0-92 14-86 30-40M-20-100Q0-84 20-100', '#7f7766', 2.4) +
    dot(0, -126, 17, '#cfc8b6', outline) +
    inked('M-13-136Q0-156 13-136z', '#a39b88') +
    brush('M-7-126q3 2 5 0m4 0q3 2 5 0M-4-117q4 3 8 0', '#6b6455', 1.8) +
    brush('M24-96V-34', '#7f7766', 5),
  steps: () =>
    times(8, (i) => slab(-56 + i, -8 - i * 13, 112 - i * 2, 14, i % 2 ? '#c99a62' : '#b98353')) +
    twice(inked('M52 6L60 6 50-118H44z', '#8d4736') + dot(56, 0, 7, gold, outline)) +
    wash('M-46-112H46V-180H-46z', down('#1d1210', '#3b2a26')),
  cushions: () =>
    each([-24, 24], (x) => oval(x, 0, 17, 8, '#c9584a', outline) + oval(x, -3, 15, 6.4, '#d9705c')) +
    slab(-9, -14, 18, 12, '#8d5a40') +
    brush('M-3-16h.1m6 0h.1', '#f6eed8', 5),
} satisfies Record<string, Thing>
