import { color, darker, lighter } from '../palette'
import { across, around, brush, d, dot, down, each, lit, move, oval, rect, rim, times, twice, wash } from '../picture'
import { roof } from './buildings'
import { inked, outline, pick, posts, shadow, slab, type Thing } from './thing'

const { gold, goldLight, vermilion } = color
const plank = '#b98353'

const barrel = (x: number, y: number) =>
  move(
    x,
    y,
    inked('M-11 0q-4-14 0-28H11q4 14 0 28z', across('#c08a58', '#8b5a3c')) +
      brush('M-12-7H12M-12-21H12', '#5a4436', 2.2) +
      oval(0, -28, 11, 3.6, '#d6a878', outline),
  )
const crate = (x: number, y: number, size = 1) =>
  move(
    x,
    y,
    slab(-14, -24, 28, 24, '#c08f5c') +
      slab(-14, -30, 28, 7, '#d6ab7a') +
      brush('M-13-23l26 22m0-22l-26 22', '#8b5a3c', 2.2),
    size,
  )
const jar = (x: number, y: number, paint: string) =>
  move(
    x,
    y,
    inked('M-7 0q-9-12-1-22h16q8 10-1 22z', across(lighter(paint, 0.3), darker(paint, 0.2))) +
      oval(0, -23, 8, 3.4, vermilion, outline),
  )
const sack = (x: number, y: number) =>
  move(x, y, inked('M-12 0q-5-16 6-20l-3-5h12l-3 5q12 4 7 20z', down('#e9d7ae', '#c2a878')))

/** Four poles under a striped cloth, with goods of all colors. */
const stall: Thing = (chance) => {
  const cloth = pick(chance, ['#b9604e', '#5f8ba0', '#d09a4a', '#7f9a5b'])
  const goods = pick(chance, [
    ['#e0873f', '#d9584a', '#e8c04a', '#8fae62'],
    ['#f3ead6', '#7fa3a0', '#a9c3c0', '#c98a65'],
    ['#b05a6a', '#5f8ba0', '#e8c88a', '#8a58a0'],
  ])
  const row = (y: number) => times(7, (i) => dot(i * 12 - 36, y, 5.6, pick(chance, goods), outline))
  return (
    shadow(52) +
    posts([-44, 44], -84) +
    slab(-48, -34, 96, 32, plank) +
    brush('M-24-33V-3M0-33V-3M24-33V-3', '#8b5a3c', 1.6) +
    row(-45) +
    row(-37) +
    inked('M-46-104H46L60-78q-7 8-15 0-7 8-15 0-8 8-15 0-7 8-15 0-8 8-15 0-7 8-15 0-8 8-15 0-8 8-15 0z', '#f3ead6') +
    wash(
      'M-46-104h12l-11 26q-7 8-15 0zm23 0h12l-4 26q-7 8-15 0zm23 0h12l4 26q-7 8-15 0zm23 0h12l11 26q-7 8-15 0z',
      cloth,
    ) +
    brush('M-46-104H46', darker(cloth, 0.4), 4)
  )
}
const boat =
  (more = '') =>
  () =>
    oval(4, 4, 78, 12, '#1d4a5238') +
    inked('M-80-20q24 14 80 14t80-14q-12 26-40 28H-40Q-68 6-80-20z', lit('#8b5f42', 0.2, 0.4)) +
    wash('M-72-15q26 10 72 10t72-10q-20 14-72 14t-72-14z', '#5a3d2c') +
    brush('M-40-8v8M0-6v8M40-8v8', '#c08f5c', 4) +
    more +
    brush('M-86 6q20 8 50 7m60 3q30 0 60-10', '#ffffff', 2, 0.7)
const canopy =
  inked('M-36-6q0-38 36-40t36 40z', across('#c9b07a', '#8f7748')) +
  brush('M-20-8q0-28 12-36M20-8q0-28-10-36M0-8v-38', '#6b5638', 1.6)

export const wares = {
  stall,
  barrels: (chance) => shadow(30) + barrel(-10, -6) + (chance() < 0.6 ? barrel(14, -4) : sack(14, 0)) + barrel(2, 4),
  crates: (chance) => shadow(32) + crate(-14, -4) + crate(15, -2) + (chance() < 0.6 ? crate(-2, -30, 0.8) : sack(4, 6)),
  jars: () =>
    shadow(28) + jar(-16, -4, '#a9744a') + jar(2, -6, '#8f9a7a') + jar(-6, 4, '#7a5a48') + jar(16, 2, '#a9744a'),
  cart: () =>
    shadow(46) +
    posts([-30], -18) +
    slab(-40, -32, 72, 12, plank) +
    sack(-22, -30) +
    sack(0, -32) +
    sack(20, -30) +
    dot(14, -10, 15, 'none', rim('#6b4630', 4)) +
    brush('M14-24v28M0-10h28M32-24l34 14', '#8b5a3c', 3),
  well: () =>
    shadow(34) +
    posts([-24, 24], -66, -6) +
    inked('M-30-10v12q30 12 60 0v-12z', down('#cfc8b6', '#a59d8b')) +
    oval(0, -10, 30, 11, '#d8d2c2', outline) +
    oval(0, -11, 20, 7, '#3f5a60') +
    brush('M-24-58H24M4-58v34', '#6b4630', 3) +
    slab(-3, -28, 14, 12, '#8b5a3c') +
    roof(-62, 76, 22, '#c4a264'),
  lamp: () =>
    shadow(14) +
    dot(0, -76, 40, around('#ffe9a870', '#ffe9a800')) +
    posts([0], -92, 0, '#6b4630', 5) +
    brush('M-2-88H16', '#6b4630', 4) +
    move(
      13,
      -72,
      oval(0, 0, 9, 11, down('#ffd98a', vermilion), outline) + brush('M-4-12h8m-8 24h8M0 12v8', goldLight, 2),
    ),
  board: () =>
    shadow(36) +
    posts([-30, 30], -62, 0, '#7a4f36', 6) +
    slab(-34, -58, 68, 40, '#c99a62') +
    slab(-26, -52, 20, 26, '#f6eed8') +
    slab(-2, -50, 24, 18, '#f3e0b4') +
    slab(4, -30, 16, 9, '#f6eed8') +
    brush('M-22-46h12m-12 6h12m-12 6h8M2-44h16m-16 6h12', '#8b5a3c', 1.6) +
    roof(-60, 84, 16, '#76888c'),
  table: () =>
    shadow(34) +
    oval(0, -22, 28, 10, plank, outline) +
    posts([-14, 14], -18) +
    oval(0, -24, 24, 8, '#cf9c6a') +
    jar(2, -22, '#f3ead6') +
    brush('M-13-25h.1m5 4h.1m20-3h.1', '#f6eed8', 5) +
    each([-40, 40], (x) => slab(x - 9, -12, 18, 5, '#a9744a') + posts([x - 6, x + 6], -8, 2)),
  archway: () =>
    each(
      [-84, -34, 34, 84],
      (x) => slab(x - 10, -6, 20, 12, '#b5b0a0') + rect(x - 6, -128, 12, 124, 1, across('#c65a45', '#8d3a2e'), outline),
    ) +
    slab(-92, -108, 184, 14, '#8d4736') +
    slab(-44, -130, 88, 14, '#8d4736') +
    rect(-26, -116, 52, 26, 2, color.indigo, rim(gold, 3)) +
    brush('M-14-103h28', goldLight, 4) +
    twice(move(64, 0, roof(-110, 66, 24, '#5f7880'))) +
    roof(-134, 112, 30, '#5f7880'),
  censer: () =>
    shadow(32) +
    slab(-24, -8, 48, 12, '#b5b0a0') +
    brush('M-12-8v-10M12-8v-10', '#6f5a3c', 5) +
    inked('M-22-40H22q2 24-22 26-24-2-22-26z', lit('#a98a4a', 0.3, 0.3)) +
    brush('M-22-40q-8-10 0-14m44 14q8-10 0-14', '#7a5f34', 3.4) +
    brush('M-6-44v-16M0-44v-20M6-44v-16', '#b5452e', 2) +
    oval(4, -76, 7, 12, '#ffffff40') +
    oval(10, -98, 10, 14, '#ffffff30'),
  pedestal: () =>
    oval(8, 2, 66, 22, around('#2c343060', '#2c343040', '#2c343000')) +
    inked('M-50-14v14q50 24 100 0v-14z', down('#cfc6b2', '#9f9682')) +
    oval(0, -14, 50, 18, '#dcd4c2', outline) +
    inked('M-36-26v10q36 16 72 0v-10z', down('#d8d0bd', '#aba28e')) +
    oval(0, -26, 36, 13, '#ece5d4', outline) +
    oval(0, -26, 28, 9.5, 'none', rim(gold, 2)) +
    brush('M-42-2q4 4 10 5m64 0q6-1 10-5M-14 8h28', '#8f8672', 2),
  lion: () =>
    shadow(26) +
    slab(-24, -16, 48, 18, '#b5b0a0') +
    brush('M-18-7H18', '#8f8a7a', 2) +
    inked('M-18-16q-4-20 4-34h24q8 16 8 34z', down('#dcd8ca', '#a5a294')) +
    inked('M-18-52q-6-22 16-24 22 2 18 24 2 12-16 12t-18-12z', '#d0ccbe') +
    brush('M-14-64h.1m5-7h.1m9-1h.1m8 5h.1m3 10h.1m-26 4h.1', '#b3afa2', 8) +
    brush('M-7-56h.1M7-56h.1', color.ink, 4) +
    brush('M-5-47q5 4 10 0M-8-38q-4 10-2 20M8-38q6 10 4 20', '#6b675d', 2),
  drum: () =>
    shadow(32) +
    brush('M-20 0-8-30M20 0 8-30M-20-8H20', '#7a4f36', 5) +
    dot(0, -50, 30, '#b3402f', rim('#5a2a20', 2)) +
    dot(0, -50, 23, '#f3e3bf', rim('#8f6530', 2)) +
    brush(
      times(12, (i) => d`M${26.5 * Math.cos(i * 0.524)} ${26.5 * Math.sin(i * 0.524) - 50}h.1`),
      gold,
      4,
    ) +
    dot(0, -50, 6, '#d9b98a'),
  boat: boat(),
  sampan: boat(canopy + brush('M56-10v-52', '#6b4630', 3) + oval(60, -56, 6, 8, vermilion, outline)),
  junk: () =>
    oval(6, 6, 122, 17, '#1d4a5240') +
    inked('M-120-34q30 10 120 10t110-34l14 2q-10 50-44 62H-74q-36-8-46-40z', lit('#94633f', 0.2, 0.45)) +
    brush('M-112-22q40 12 112 10t108-28M-98-6q40 12 98 10t92-20', '#5f3f2c', 2) +
    move(82, 0, slab(-22, -66, 44, 34, '#b98353') + slab(-12, -58, 24, 14, '#f8e6b4') + roof(-66, 54, 16, '#8a6a4a')) +
    posts([-6], -190, -20, '#6b4630', 6) +
    posts([-78], -120, -24, '#6b4630', 5) +
    inked('M-4-186q44 10 58 30v100q-40-12-58 0z', down('#e9d3a0', '#c9a468')) +
    brush('M-3-160q40 6 56 20M-3-132q40 4 56 14M-3-104q40 2 56 10M-3-78q40-2 56 4', '#8b5f42', 2.4) +
    inked('M-77-116q24 6 32 16v60q-20-6-32 0z', down('#e9d3a0', '#c9a468')) +
    brush('M-76-96q20 4 30 10M-76-74q20 2 30 8M-76-56q20 0 30 4', '#8b5f42', 2.2) +
    inked('M-6-190h30l-8 7 8 7h-30z', vermilion) +
    brush('M-126 8q40 12 100 10m40 2q60-2 90-14', '#ffffff', 2.4, 0.8),
  nets: () =>
    shadow(44) +
    posts([-40, 0, 40], -66) +
    brush('M-40-62Q-20-48 0-62Q20-48 40-62', '#6b4630', 3) +
    wash('M-40-60Q-20-46 0-60Q20-46 40-60V-26Q20-6 0-22-20-6-40-26z', '#a8c0b87a') +
    brush(
      'M-34-56v36m10-32v38m10-38v32m10-36v34m10-30v36m10-32v34m10-38v34M-40-46q20 12 40 0t40 0m-80 14q20 12 40 0t40 0',
      '#6f8a84',
      1.1,
    ) +
    brush('M-34-20h.1m14 6h.1m14-8h.1m20 8h.1m16-6h.1', '#d98a4a', 4.4),
  laundry: () =>
    posts([-46, 46], -74) +
    brush('M-46-70Q0-60 46-70', '#8f7748', 1.6) +
    inked('M-38-68h22l2 34h-24z', '#7fa3c0') +
    inked('M-10-65h20v26h-20z', '#f3ead6') +
    inked('M16-66h20l3 30H14z', '#c9705a'),
} satisfies Record<string, Thing>
