import { color, darker, lighter } from '../palette'
import { across, around, brush, d, dot, down, each, move, oval, rim, times, turned, wash } from '../picture'
import { roof } from './buildings'
import { between, inked, outline, pick, posts, shadow, slab, type Thing } from './thing'

const { vermilion } = color
const bird = (body: string, neck: string, beak: string, tail: string) =>
  oval(2, 3, 15, 4, '#2c343038') +
  inked('M-16-8Q-22-16-26-16q2 12 10 14Q0 6 10-4q6-8 0-13Q-6-20-16-8z', down(lighter(body, 0.2), darker(body, 0.12))) +
  brush('M-12-9q8-6 16-1', darker(body, 0.4), 2) +
  brush('M-24-15l6 5', tail, 3) +
  brush('M7-12Q14-20 11-28', color.ink, 8.4) +
  brush('M7-12Q14-20 11-28', neck, 5.6) +
  dot(12, -30, 5.4, neck, outline) +
  wash('M16-32l9 3-9 2z', beak) +
  dot(13.4, -31, 1.2, color.ink)
const goose = bird('#b09a80', '#7d6650', '#e0913c', '#f6eed8')
const duck = bird('#f7efdc', '#f7efdc', '#e8a040', '#e0d2b4')
/** Wild geese on their way, and their shadows far below. */
const flying =
  inked('M-2-4Q-18-26-44-30Q-34-12-16 0zM6-6Q14-30 38-40Q34-18 16-2z', '#8f7a64') +
  brush('M-36-27q10 14 22 20M32-34q-6 16-18 26', '#6b5644', 2) +
  inked('M-20 6Q-4-10 18-8q8 3 2 8Q0 10-20 6z', '#c9b494') +
  brush('M18-5Q30-8 38-16', color.ink, 7.4) +
  brush('M18-5Q30-8 38-16', '#6f5a48', 4.8) +
  dot(39, -17, 4.6, '#6f5a48', outline) +
  wash('M43-20l8 0-7 4z', '#e0913c')
const flock = () =>
  each([-3, -2, -1, 0, 1, 2, 3], (place) => {
    const [x, y] = [50 - Math.abs(place) * 58, place * 46 - Math.abs(place) * 10]
    return oval(x + 20, y + 190, 16, 5, '#2c343024') + move(x, y, flying, 0.8)
  })

const beast = (paint: string, size: number, legs: number, more: string) =>
  shadow(34 * size) +
  brush(`M-20-8v${legs}M-12-6v${legs}M14-6v${legs}M22-8v${legs}`, darker(paint, 0.5), 6.6 * size) +
  inked('M-30-22Q-28-36-6-36q24-4 32 8 6 14-2 22-26 8-46 2-10-6-8-18z', down(lighter(paint, 0.2), darker(paint, 0.2))) +
  more

export const country = {
  goose: (chance) => move(0, 0, goose, chance() < 0.5 ? -0.9 : 0.9, 0.9),
  flock,
  ducks: () =>
    brush('M-34 4q20 8 60 4', '#ffffff', 2, 0.7) +
    move(-16, 0, duck, 0.8) +
    move(18, 6, duck, 0.7) +
    move(38, 0, duck, 0.45) +
    move(50, 8, duck, 0.45),
  hens: () =>
    each(
      [
        [-14, 0, 1],
        [12, 8, -1],
      ],
      ([x, y, side]) =>
        move(
          x,
          y,
          oval(2, 2, 11, 3, '#2c343038') +
            brush('M-2-2v4m5-4v4', '#d9903a', 1.8) +
            inked('M-12-14q2 14 14 13 10-2 9-13l3-8q-7-4-9 3-6 8-17 5z', '#e9d3a8') +
            wash('M9-23q0-5 3-4 1-4 4 0l1 4z', vermilion) +
            dot(12, -18, 1.2, color.ink),
          side,
          1,
        ),
    ),
  buffalo: () =>
    beast(
      '#6f6a72',
      1,
      12,
      move(
        34,
        -28,
        inked('M-12-8Q0-16 12-6q6 14-2 22-12 2-16-8z', '#7a757e') +
          brush('M-8-10Q-24-14-20-26M10-10Q22-18 14-28', '#e3d7bc', 5) +
          dot(2, 0, 1.8, color.ink) +
          dot(10, 1, 1.8, color.ink) +
          oval(7, 10, 6, 4, '#a59aa0'),
      ),
    ) + brush('M-30-24q-8 6-6 18', '#4a454e', 2.6),
  deer: () =>
    move(
      0,
      0,
      beast('#b98a5a', 0.7, 20, '') +
        brush('M-14-30h.1m8 4h.1m8-5h.1m8 4h.1', '#f3e3c8', 4) +
        inked('M18-30Q26-44 24-56l14 4q4 10-6 14-2 10-6 16z', '#c2946a') +
        brush('M26-56q-8-8-4-18m0 8-8-4M32-56q6-8 4-18m-1 8 8-5', '#7a5a44', 2.8) +
        dot(31, -49, 1.6, color.ink),
      0.9,
    ),
  panda: () =>
    shadow(30) +
    inked('M-22 2q-8-30 22-32 28 2 22 32-22 6-44 0z', '#fbf6ea') +
    inked('M-24 4q-2-12 10-12t8 12zm30 0q0-12 10-12t10 12z', '#3a3436') +
    inked('M-20-24q16 14 40 0l2 10q-20 14-44 0z', '#3a3436') +
    each([-15, 15], (x) => dot(x, -57, 7, '#3a3436', outline)) +
    oval(0, -42, 21, 18, '#fffaf0', outline) +
    each([-8, 8], (x) => oval(x, -42, 5.5, 6.5, '#3a3436') + dot(x, -43, 1.6, '#ffffff')) +
    oval(0, -35, 3, 2, '#3a3436') +
    brush('M-26-14Q0-24 24-40', '#7aa267', 4) +
    wash('M22-40q10-10 18-4-8 8-18 4zm0 0q-2-12 8-16 4 10-8 16z', '#8bb072'),
  gulls: (chance) =>
    times(3, (i) =>
      move(
        i * 40 - 40 + between(chance, -10, 10),
        between(chance, -60, 0),
        oval(20, 90, 10, 3, '#1d4a5230') +
          inked('M0 2q-12-14-26-8 16 0 20 10h12q4-10 20-10Q12-12 0 2z', '#fffdf6') +
          wash('M8 2l7 2-7 2z', '#e8a040'),
      ),
    ),
  dolphins: () =>
    each([-34, 22], (x) =>
      move(
        x,
        x / 5,
        inked(
          'M-24 2Q-14-26 12-22 26-18 30-2 12-12-2-2-12 4-24 2zM-2-22q2-12 12-14-2 8 0 14z',
          down('#7f9fb4', '#c3d6dc'),
        ) +
          dot(20, -12, 1.6, color.ink) +
          brush('M-34 5q10-6 20 0t20 0 20 0', '#ffffff', 4.4, 0.9),
      ),
    ),
  crow: () =>
    oval(2, 2, 10, 3, '#2c343038') +
    inked('M-18-4Q-8-20 4-22q10-4 10 4 0 12-14 16-6 2-18 2z', '#3f3a48') +
    wash('M13-20l8 3-8 2z', '#8a8090') +
    dot(9, -18, 1.3, '#fbf3e0') +
    brush('M-2-2v4m5-4v4', '#2f2a36', 1.6),
  hay: () =>
    shadow(42) +
    inked('M-34 4q-8-44 26-64 8-12 14 0 34 18 28 64-34 8-68 0z', down('#ecd08a', '#c79a4c')) +
    brush('M-22-4q0-24 16-44m-4 46q2-20 6-44m10 44q0-22-4-42m20 40q-2-22-14-40', '#a87c38', 1.8, 0.6) +
    brush('M-30-20Q0-10 30-20', '#a87c38', 2.4),
  scarecrow: () =>
    shadow(18) +
    posts([0], -74, 2, '#8b5a3c', 5) +
    brush('M-28-52H28', '#8b5a3c', 5) +
    inked('M-26-56H26l2 12-14 2 4 26H-18l4-26-14-2z', '#6f8ba0') +
    dot(0, -68, 11, '#ecd8a8', outline) +
    inked('M-20-74Q0-96 20-74z', '#d9b25c') +
    brush('M-4-68h.1M5-68h.1M-4-62q4 3 8 0', '#5a4032', 2.4),
  mill: () =>
    shadow(100) +
    slab(-60, -8, 120, 13, '#b5b0a0') +
    slab(-54, -84, 108, 78, down('#d9c9a8', '#f3ead6')) +
    slab(-16, -62, 32, 56, '#9c5440') +
    slab(22, -60, 24, 24, '#f8e6b4') +
    brush('M34-60v24M22-48h24', '#8b5a3c', 1.6) +
    roof(-80, 156, 56, '#c4a264') +
    move(
      -84,
      -34,
      dot(0, 0, 44, 'none', rim('#5a3d2c', 9)) +
        dot(0, 0, 44, 'none', rim('#a9744a', 5)) +
        dot(0, 0, 30, 'none', rim('#8b5a3c', 3)) +
        times(10, (i) => turned(i * 36, brush('M0 0V-46', '#8b5a3c', 4) + slab(-9, -54, 18, 9, '#a9744a'))) +
        dot(0, 0, 6, '#5a3d2c'),
    ) +
    brush('M-120 8q20-8 40 0t40 2', '#ffffff', 4, 0.8),
  fishRack: () =>
    shadow(40) +
    posts([-36, 36], -60) +
    brush('M-38-58H38M-38-38H38', '#a9744a', 3.4) +
    times(7, (i) =>
      move(
        i * 10 - 30,
        -58 + (i % 2) * 20,
        inked('M0 2q6 8 0 18-6-10 0-18zm0 16l5 6h-10z', i % 3 ? '#9fb0b6' : '#d9a06a'),
      ),
    ),
  woodpile: () =>
    shadow(38) +
    each(
      [
        [-20, 0],
        [0, 0],
        [20, 0],
        [-10, -14],
        [10, -14],
        [0, -28],
      ],
      ([x, y]) =>
        dot(x, y - 7, 9.4, '#8b5a3c', outline) + dot(x, y - 7, 6.4, '#dcb98a') + dot(x, y - 7, 2.6, '#b98a5c'),
    ),
  lotus: (chance) =>
    times(5, (i) => {
      const [x, y] = [i * 15 - 30, between(chance, -12, 12)]
      return inked(
        d`M${x} ${y}L${x + 13} ${y - 4}A14 7 0 1 1 ${x + 9} ${y - 7}z`,
        pick(chance, ['#7fb07a', '#8fbf86', '#6fa070']),
      )
    }) +
    times(2, (i) =>
      move(
        i * 26 - 10,
        between(chance, -14, 0),
        inked('M0 0Q-12-4-10-14-4-12 0-18 4-12 10-14 12-4 0 0z', '#f6c9d0') +
          wash('M0-1q-5-6 0-14 5 8 0 14z', '#fbe6ea'),
      ),
    ),
  beacon: () =>
    shadow(84) +
    inked('M-62 6L-44-150H44L62 6Q0 20-62 6z', across('#cfc6b4', '#a59a86')) +
    brush(
      times(8, (i) => d`M${-58 + i * 2.4} ${-12 - i * 17}H${58 - i * 2.4}`),
      '#7f7564',
      1.6,
      0.5,
    ) +
    slab(-50, -164, 100, 16, '#c5bba8') +
    each([-44, -18, 8, 32], (x) => slab(x, -178, 13, 16, '#cfc6b4')) +
    inked('M-12 8V-34q12-14 24 0V8z', '#4d4038') +
    dot(0, -190, 70, around('#ffcf8070', '#ffb05000')) +
    wash('M-18-164Q-26-196 0-222 22-196 18-164z', '#e2592b') +
    wash('M-9-164Q-12-184 2-200 12-184 9-164z', '#ffd15c'),
  pagoda: () =>
    shadow(80) +
    slab(-52, -10, 104, 17, '#b5b0a0') +
    each([0, 1, 2, 3], (i) => {
      const half = 40 - i * 7
      const y = -8 - i * 64
      return (
        slab(-half, y - 54, half * 2, 54, down('#d9cdb2', '#f5ecd8')) +
        inked(d`M-10 ${y}V${y - 26}q10-12 20 0V${y}z`, '#8d4736') +
        roof(y - 50, half * 2 + 38, 18, '#5f7880')
      )
    }) +
    dot(0, -282, 80, around('#ffe9a8a0', '#ffe9a830', '#ffe9a800')) +
    slab(-10, -290, 20, 22, '#ffe08a') +
    roof(-288, 44, 24, '#a4543f') +
    brush('M0-314v-12', '#cfa252', 4),
  shells: (chance) =>
    times(4, (i) =>
      move(
        i * 14 - 20,
        between(chance, -8, 8),
        inked('M0 3Q-9-2-6-8 0-13 6-8 9-2 0 3z', pick(chance, ['#f6d9cc', '#f3e6c8', '#e9b8a8'])) +
          brush('M0 2V-8M0 2-4-7M0 2l4-9', '#b58a78', 1),
      ),
    ),
  hut: () =>
    brush('M-70 14V-30M-24 18V-30M24 18V-30M70 14V-30', '#6b4630', 8) +
    slab(-84, -36, 168, 12, '#b98353') +
    slab(-56, -104, 112, 70, '#c99a62') +
    brush('M-56-88H56M-56-70H56M-56-52H56', '#8b5a3c', 1.6) +
    slab(-14, -88, 28, 54, '#5a4032') +
    slab(24, -80, 22, 20, '#f8e6b4') +
    roof(-98, 164, 54, '#c4a264') +
    brush('M-60-34v-18M-82-34v-18m0 4h24', '#8b5a3c', 3) +
    brush('M60-30q10 20 4 40', '#8f8a72', 3),
} satisfies Record<string, Thing>
