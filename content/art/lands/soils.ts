import { around, d, down, oval, times, wash } from '../picture'
import { between, type Chance } from './thing'

/** The colors of a land. */
export interface Soil {
  base: string
  /** Colors of large soft patches. */
  tones: readonly string[]
  /** Colors of plants. */
  tuft: readonly [dark: string, light: string]
  litter: readonly (keyof typeof import('./litter')['litter'])[]
  path: string
  stone: string
  water: string
  /** Layers of the rock, from the top. */
  rock: readonly string[]
  /** The color of high ground, and its height. */
  top: string
  cliff: number
  /** The color of brick walls. */
  wall: string
  /** Draws mist and light over everything, for each 512 pixels. */
  air?: (x: number, y: number, chance: Chance) => string
}

const plain = {
  path: '#ead9b1',
  stone: '#d9d2c0',
  water: '#8fc3c4',
  rock: ['#aaa08e'],
  top: '#b9c98c',
  cliff: 84,
  wall: '#a7a094',
}

const mist =
  (paint: string, count: number): Soil['air'] =>
  (x, y, chance) =>
    times(count, () =>
      oval(
        x + chance() * 512,
        y + chance() * 512,
        Math.round(between(chance, 180, 340)),
        Math.round(between(chance, 36, 80)),
        around(`${paint}b0`, `${paint}60`, `${paint}00`),
      ),
    )
/** Slanting light between the trees. */
const beams: Soil['air'] = (x, y, chance) =>
  times(2, () => {
    const at = x + chance() * 512
    const wide = between(chance, 30, 80)
    return wash(
      d`M${at} ${y - 200}h${wide}l${wide - 380} 760h${-wide * 2}z`,
      down('#fff6c800', '#fff6c840', '#fff6c828', '#fff6c800'),
    )
  })

/** The soil of each kind of land. */
export const soils = {
  meadow: {
    ...plain,
    base: '#c3d398',
    tones: ['#dfe6b4', '#aac683', '#d9d79a', '#b4cf9a'],
    tuft: ['#7f9a5b', '#a3b56e'],
    litter: ['grass', 'grass', 'grass', 'flowers', 'clover', 'pebbles'],
  },
  wood: {
    ...plain,
    base: '#9dba80',
    tones: ['#bccf92', '#86a873', '#aeb886', '#7a9f72'],
    tuft: ['#5f8452', '#86a25f'],
    path: '#dccb9c',
    top: '#a8bf80',
    litter: ['grass', 'grass', 'leaves', 'leaves', 'clover', 'flowers'],
    air: beams,
  },
  autumn: {
    ...plain,
    base: '#dfc47c',
    tones: ['#ecd898', '#cfae62', '#dcb46c', '#c9bd76'],
    tuft: ['#a98440', '#d2aa54'],
    path: '#ecdab0',
    water: '#86b0b8',
    rock: ['#b39a80'],
    top: '#d9bd70',
    litter: ['grass', 'grass', 'grass', 'leaves', 'clover', 'pebbles'],
  },
  frost: {
    ...plain,
    base: '#a9c3d4',
    tones: ['#c9dde8', '#93b0c6', '#b9cfe0', '#9fc0cc'],
    tuft: ['#7f9fb8', '#e6f2f7'],
    path: '#d3e3ec',
    stone: '#b9c9d9',
    water: '#5fa3c2',
    rock: ['#a9c3da', '#8fa9c6', '#7a92b0', '#6a81a2'],
    top: '#27334a',
    cliff: 130,
    litter: ['pebbles', 'cracks', 'snow', 'snow'],
  },
  ash: {
    ...plain,
    base: '#b5a69c',
    tones: ['#c9bcae', '#9c9094', '#bfa696', '#a89ca6'],
    tuft: ['#85766a', '#b59f7c'],
    path: '#d0c2ae',
    rock: ['#94868c'],
    top: '#a5968f',
    litter: ['pebbles', 'cracks', 'grass', 'pebbles'],
    air: mist('#eee2de', 1),
  },
  hill: {
    ...plain,
    base: '#c7b585',
    tones: ['#d9c99a', '#b09f70', '#bcae7a', '#a8a677'],
    tuft: ['#8a8650', '#aea562'],
    path: '#e3d0a4',
    rock: ['#a58f78', '#96806a'],
    top: '#a9aa70',
    litter: ['grass', 'grass', 'pebbles', 'cracks', 'clover'],
  },
  moss: {
    ...plain,
    base: '#7f9f82',
    tones: ['#98b48f', '#698b77', '#8aa27a', '#5d8273'],
    tuft: ['#4c7058', '#7fa374'],
    path: '#b5b18a',
    stone: '#b0b5a8',
    water: '#6fa5a8',
    rock: ['#87918a'],
    top: '#76977a',
    litter: ['grass', 'grass', 'clover', 'leaves', 'pebbles'],
    air: mist('#e3efe6', 3),
  },
  canyon: {
    ...plain,
    base: '#e2a878',
    tones: ['#f0c498', '#cd8a60', '#dc9c70', '#c98566'],
    tuft: ['#ad7040', '#d9a35c'],
    path: '#f2d3a6',
    water: '#7fb8b0',
    rock: ['#d98a5c', '#b85f40', '#e0a070', '#a9533a', '#c97850', '#a85a40'],
    top: '#e3a574',
    cliff: 150,
    litter: ['pebbles', 'cracks', 'pebbles', 'grass'],
  },
  night: {
    ...plain,
    base: '#7f8bb0',
    tones: ['#97a3c6', '#6b779e', '#8a90ba', '#7490b4'],
    tuft: ['#5a6690', '#8fb0b4'],
    path: '#a9b3d0',
    stone: '#a3adca',
    water: '#33456f',
    rock: ['#7d87b2', '#6a74a0', '#59638f', '#4a5684', '#3d4a78'],
    top: '#7784a8',
    wall: '#7f88ac',
    litter: ['pebbles', 'grass', 'clover'],
  },
  court: {
    ...plain,
    base: '#dcc9a0',
    tones: ['#ead9b4', '#cdb888', '#d9c08e', '#d3c9a0'],
    tuft: ['#a59a62', '#c3b478'],
    litter: ['pebbles', 'grass', 'pebbles'],
  },
  hall: {
    ...plain,
    base: '#b0714c',
    tones: ['#bf8058', '#a36542', '#b87850', '#a96c4a'],
    tuft: ['#7a4a34', '#c98a60'],
    path: '#a5403a',
    stone: '#d9c49a',
    rock: ['#8d4a3a'],
    top: '#2a1c1a',
    wall: '#9c5440',
    litter: ['boards'],
  },
  steppe: {
    ...plain,
    base: '#cdc784',
    tones: ['#dfd99c', '#b5b670', '#d3bf80', '#bfc888'],
    tuft: ['#8f9450', '#b5b068'],
    rock: ['#b3a086'],
    top: '#bfc07a',
    litter: ['grass', 'grass', 'pebbles', 'clover', 'flowers'],
  },
  beach: {
    ...plain,
    base: '#f2e2b6',
    tones: ['#f9eecb', '#e6d09c', '#efd8a8', '#e9dfb8'],
    tuft: ['#a9ac68', '#c9c07c'],
    path: '#e6cf9c',
    water: '#5fb3c4',
    rock: ['#b5a58c'],
    top: '#b9cb8c',
    litter: ['pebbles', 'pebbles', 'grass'],
  },
  cave: {
    ...plain,
    base: '#77727f',
    tones: ['#8d8793', '#67636f', '#7f7a72', '#5f5d6c'],
    tuft: ['#5f5b68', '#8a8592'],
    rock: ['#7d7688', '#6f6978', '#625c6c'],
    top: '#2f2b36',
    cliff: 110,
    litter: ['pebbles', 'cracks'],
  },
  paper: {
    ...plain,
    base: '#ecdcb4',
    tones: ['#f6ebcd', '#dccb9a', '#e3d3a2', '#cfcf9f'],
    tuft: ['#b5b27c', '#c9c08c'],
    litter: ['grass', 'clover', 'clover'],
  },
} satisfies Record<string, Soil>
