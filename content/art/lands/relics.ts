import { color, darker, lighter } from '../palette'
import { across, around, brush, d, dot, down, each, lit, move, oval, rim, times, turned, twice, wash } from '../picture'
import { roof } from './buildings'
import { crown, trunk } from './plants'
import { between, type Chance, inked, outline, pick, shadow, slab, type Thing } from './thing'

const { gold, goldLight, steel, vermilion } = color
const bone = '#f3e6cc'

const bare: Thing = (chance) => {
  let twigs = ''
  const grow = (x: number, y: number, angle: number, length: number, width: number) => {
    const toX = x + length * Math.cos(angle)
    const toY = y + length * Math.sin(angle)
    twigs +=
      brush(d`M${x} ${y}L${toX} ${toY}`, '#3f3234', width + 2) + brush(d`M${x} ${y}L${toX} ${toY}`, '#6f5a58', width)
    if (width < 2) return
    grow(toX, toY, angle - between(chance, 0.2, 0.7), length * 0.74, width * 0.62)
    grow(toX, toY, angle + between(chance, 0.2, 0.8), length * 0.7, width * 0.56)
  }
  grow(0, 0, -1.57 + between(chance, -0.15, 0.15), 44, 11)
  return shadow(30) + twigs
}
const rib = (side: number, high: number) =>
  `M${side * 58} 4Q${side * 96} ${-high * 0.5} ${side * 50} ${-high * 0.86}Q${side * 24} ${-high} ${side * 4} ${-high * 0.98}`
const bones = (path: string, width: number) =>
  brush(path, '#7a5a48', width + 3.6) + brush(path, '#d9c4a0', width) + move(-1.5, -1.5, brush(path, bone, width * 0.6))

const blade = (chance: Chance, high: number, paint: string = steel) => {
  const lean = between(chance, -14, 14)
  const guard = pick(chance, [gold, '#8f6530', '#7a6a72'])
  return turned(
    lean,
    inked(`M-4 2V${-high}H4V2L0 6z`, across(lighter(paint, 0.5), darker(paint, 0.2))) +
      brush(`M0-4V${-high + 4}`, darker(paint, 0.3), 1.2) +
      slab(-11, -high - 5, 22, 6, guard) +
      brush(`M0 ${-high - 6}v-16`, pick(chance, ['#5a3a30', '#7a2f2a', '#3f4a5a']), 5) +
      dot(0, -high - 24, 3.6, guard, outline) +
      (chance() < 0.25 ? brush(`M0 ${-high - 24}q12 4 10 22m-10-22q16 0 18 16`, vermilion, 2) : ''),
  )
}

export const relics = {
  bare,
  ribs: () =>
    oval(16, 6, 90, 14, '#6f3a2850') +
    bones(rib(-1, 176) + rib(1, 176), 15) +
    inked('M-15-164Q-4-176-2-204 10-188 15-164 8-152 0-152t-15-12z', down(bone, '#cdb48e')),
  skull: () =>
    oval(16, 6, 150, 30, '#6f3a2850') +
    inked(
      'M-130-6q0-30 40-44Q-70-112 0-118q80-6 112 40 20 30 14 70-20 14-60 10Q20-6-20 0t-70 4-40-10z',
      down(bone, '#cdb48e'),
    ) +
    inked('M4-62q24-22 48-4-10 24-36 20-12-6-12-16z', '#4d372e') +
    dot(30, -56, 6, '#e8a04a') +
    inked('M-104-30q8-10 18-4-4 10-16 8z', '#4d372e') +
    inked('M20-114Q40-176 110-186 70-160 66-104zM60-106q40-44 90-34-36 12-50 48z', down('#e3cfa8', '#a98a66')) +
    each([-110, -88, -66, -44, -22, 2, 26], (x) => inked(`M${x} -2l7 22 8-22z`, '#fff8e6')) +
    brush('M-84-46q30 10 60-4m40 34q30 4 60-12', '#a98a66', 2.4),
  spine: () =>
    oval(8, 4, 30, 7, '#6f3a2850') +
    inked('M-20 2q-4-16 8-20l2-24q10-8 18 0l4 24q12 4 6 20-18 6-38 0z', down(bone, '#cdb48e')) +
    brush('M-8-12q10 4 20 0', '#a98a66', 2),
  /** An ancient tree in which something lives. */
  oldTree: (chance) =>
    shadow(120) +
    trunk(
      '#7f6650',
      'M-70 10q30-14 34-60Q-34-120-48-170L48-170Q28-110 36-56 40-6 78 8 40 16 20 8 0 18-22 8-44 18-70 10z',
      'M-24 0q-8-60-2-110M8 2q-4-50 4-120M26-10q-6-40 0-80',
    ) +
    inked('M-10 6q-4-34 12-40 16 6 12 40z', '#3f3029') +
    dot(2, -14, 4, '#ffd98a') +
    brush('M-36-66q20 8 66 0', '#c9573a', 4) +
    times(5, (i) => inked(`M${i * 13 - 30}-64h8l-2 14-4 3z`, '#fbf3e0')) +
    crown(chance, '#5f8f6c', [
      [-70, -170, 52, 34],
      [70, -172, 52, 34],
      [-34, -206, 52, 40],
      [36, -208, 54, 40],
      [0, -176, 60, 36],
      [0, -232, 44, 32],
    ]),
  shrine: () =>
    shadow(36) +
    slab(-26, -10, 52, 13, '#a5a294') +
    slab(-18, -46, 36, 37, '#c5c0b0') +
    inked('M-10-10V-32q10-10 20 0v22z', '#4a4038') +
    dot(0, -20, 6, '#ffd98a') +
    roof(-44, 58, 22, '#7a8a80') +
    brush('M-20-4q8-6 14-2m16-30q8-4 10 2', '#8aa062', 4) +
    brush('M-16 6v-8m32 8v-6', '#c9573a', 3),
  stump: () =>
    shadow(32) +
    inked('M-24 4q6-6 5-24h38q-1 18 6 24-24 8-49 0z', down('#8a6a50', '#5f4636')) +
    oval(0, -20, 19, 7, '#d9b98a', outline) +
    oval(0, -20, 11, 4, 'none', rim('#a9835a', 1.6)) +
    brush('M18-6h.1m5 4h.1', '#d9584a', 7) +
    brush('M18-2v4m5 0v4', '#f6eed8', 3),
  trunk: () =>
    shadow(70) +
    inked('M-66-2q-8-14 2-26Q0-34 62-24q10 12 2 24Q0 8-66-2z', down('#8a6f58', '#5a4436')) +
    oval(62, -12, 8, 12.5, '#d9b98a', outline) +
    oval(62, -12, 4, 7, 'none', rim('#a9835a', 1.6)) +
    brush('M-50-24q20 8 50 2m-40 12q30 4 70 0', '#4a382e', 1.8, 0.6) +
    brush('M-46-28q14-4 24 0m20 0q10-4 22 1', '#7f9f62', 7) +
    brush('M-10-30l-8-16', '#6f5442', 7),
  mushrooms: (chance) =>
    times(5, (i) =>
      move(
        i * 11 - 22,
        between(chance, -5, 5),
        inked('M-2.4 0v-10h4.8V0z', '#f6eed8') +
          inked('M-9-9q1-10 9-10t9 10z', i % 2 ? '#d9704a' : '#c9583f') +
          brush('M-4-13h.1m7 1h.1', '#fff4e0', 3),
        between(chance, 0.7, 1.2),
      ),
    ),
  glowcaps: (chance) =>
    dot(0, -8, 40, around('#9fe8ff50', '#9fe8ff00')) +
    times(5, (i) =>
      move(
        i * 11 - 22,
        between(chance, -5, 5),
        inked('M-2 0v-12h4V0z', '#d6ecf2') +
          inked('M-9-10q1-11 9-11t9 11z', '#7fc9e8') +
          brush('M-4-14h.1m7 1h.1', '#eafcff', 3),
        between(chance, 0.7, 1.3),
      ),
    ),
  bonesHeap: () =>
    brush('M-20 0l18-10m-8 12 24-4M2-14l14 8', '#8a7a66', 6) +
    brush('M-20 0l18-10m-8 12 24-4M2-14l14 8', bone, 4) +
    move(-4, -14, inked('M-9-5q0-11 9-11t9 11l-3 6v5h-12v-5z', bone) + brush('M-4-5h.1M4-5h.1', '#3b2a26', 4.4)),
  brazier: () =>
    dot(0, -46, 62, around('#ffcf8078', '#ffb05028', '#ffb05000')) +
    shadow(22) +
    brush('m-13 0 6-28M13 0 7-28M0 3v-30', '#5a4a42', 4.4) +
    wash('M-13-34Q-18-60 0-80 16-60 13-34z', '#e2592b') +
    wash('M-7-34Q-8-50 1-62 9-50 7-34z', '#ffd15c') +
    inked('M-21-40h42Q17-23 0-23t-21-17z', '#7d6a5c'),
  blueFire: () =>
    dot(0, -46, 70, around('#a0dcff88', '#6fb8ff30', '#6fb8ff00')) +
    shadow(22) +
    slab(-7, -32, 14, 34, '#b9c0d6') +
    slab(-14, -4, 28, 8, '#a3abc6') +
    wash('M-13-36Q-18-60 0-80 16-60 13-36z', '#5fa8e8') +
    wash('M-7-36Q-8-50 1-62 9-50 7-36z', '#e0f6ff') +
    inked('M-20-42h40Q16-27 0-27t-20-15z', '#c9b06a'),
  fire: () =>
    dot(0, -20, 66, around('#ffcf8068', '#ffb05000')) +
    shadow(26) +
    each([-22, -12, 0, 12, 22], (x) => oval(x, 4 - Math.abs(x) * 0.16, 6.5, 4.6, '#a59d92', outline)) +
    brush('M-15-2L13-10M-13-11L15-1', '#6b4630', 7) +
    wash('M-14-6q-6-22 8-30 0-14 10-22 2 14 8 24 8 16 0 28z', '#e2592b') +
    wash('M-7-6Q-9-20 2-32 12-20 8-6z', '#ffd15c'),
  chest: () =>
    shadow(30) +
    inked('M-26 2V-24H26V2z', '#9c6238') +
    inked('M-26-24q2-18 26-18t26 18z', '#b57a48') +
    slab(-5, -28, 10, 13, gold) +
    brush('M-24-23H24M-16-36V0M16-36V0', gold, 3),
  throne: () =>
    shadow(56) +
    slab(-44, -12, 88, 16, '#8a8296') +
    inked('M-28-12V-84q28-30 56 0v72z', down('#a9503f', '#6f2f2a')) +
    inked('M-20-40V-78q20-18 40 0v38z', '#d9a04a') +
    slab(-32, -34, 64, 22, '#8d4736') +
    each([-36, 36], (x) => slab(x - 6, -44, 12, 34, '#7a4038') + dot(x, -46, 7, gold, outline)) +
    twice(brush('M24-90q14-6 12-24', bone, 6)),
  pillar: () =>
    shadow(26) +
    slab(-20, -10, 40, 14, '#b5b0a0') +
    slab(-13, -170, 26, 162, across('#d3705a', '#b04a3a', '#7a3028')) +
    slab(-18, -180, 36, 13, gold) +
    brush('M-12-30Q14-40 12-56T-12-82 12-108-10-134', gold, 5) +
    brush('M-10-134q-2-12 10-12l6 6', gold, 6) +
    dot(2, -142, 1.4, color.ink),
  stonePillar: (chance) => {
    const high = between(chance, 60, 150)
    return (
      shadow(26) +
      slab(-18, -8, 36, 11, '#a39cb0') +
      inked(d`M-13-8V${-high}l8 5 7-8 6 6 5-4V-8z`, across('#c3bccd', '#8a8399')) +
      brush(d`M-6-14V${-high + 14}M3-14V${-high + 10}`, '#6f6880', 2, 0.6)
    )
  },
  chain: () =>
    shadow(16) +
    slab(-8, -58, 16, 60, '#8f8a92') +
    dot(0, -62, 9, 'none', rim('#4a4550', 4)) +
    brush('M8-56q18 34 46 30', '#4a4550', 5) +
    brush('M8-56q18 34 46 30', '#8a8592', 2, 0.8),
  swords: (chance) => {
    const high = between(chance, 34, 52)
    return (
      oval(8, 2, 20, 5, '#2c343040') +
      (chance() < 0.3 ? move(16, -6, blade(chance, high * 0.8)) : '') +
      blade(chance, high, pick(chance, [steel, '#a08a7a', '#8f9aa5'])) +
      inked('M-12 4q2-7 10-7t14 7z', '#8f8680')
    )
  },
  greatSword: () =>
    dot(0, -150, 150, around('#ffe9b030', '#ffe9b018', '#ffe9b000')) +
    shadow(90) +
    inked('M-20 0V-210H20V0L0 12z', across('#eef3f5', '#b4c3ca', '#7f929c')) +
    brush('M0-4V-204', '#6f818a', 3) +
    brush('M-10-30v-120M10-60v-110', '#ffffff', 2, 0.5) +
    brush('M0-60q-8 8 0 16t0 16m0-90q8 8 0 16t0 16', '#6f9aa8', 4) +
    inked('M-58-226q30 10 58 6t58-6q4 14-10 20-48 6-96 0-14-6-10-20z', lit(gold, 0.3, 0.3)) +
    dot(0, -216, 9, vermilion, outline) +
    inked('M-9-226V-288H9v62z', '#4a3230') +
    brush('M-8-236l16-10m-16-2 16-10m-16-2 16-10m-16-2 16-10', goldLight, 2.4) +
    dot(0, -298, 13, gold, outline) +
    brush('M0-290q36 10 30 60m-30-60q44 2 46 44', vermilion, 5) +
    inked('M-64 12q4-26 26-24 12-18 34-8 20-12 36 6 24-2 30 26-60 20-126 0z', down('#b5aaa4', '#80767a')) +
    brush('M-36-6l10 12m26-20-6 16m34-8-8 12', '#5f565c', 2),
  stele: (chance) =>
    shadow(30) +
    slab(-26, -10, 52, 13, '#9a948c') +
    turned(
      between(chance, -6, 6),
      inked('M-18-8V-70q18-16 36 0v62z', across('#c5c0b6', '#979088')) +
        brush('M-8-60v14m0 6v10m8-32v12m0 6v14m8-30v10m0 8v12', '#6f6a64', 3),
    ) +
    brush('M-22-2q6-6 12-4m20 2q8-4 14 2', '#8a9a6a', 4),
} satisfies Record<string, Thing>
