import { color } from '../palette'
import type { Look } from './figure'

const { gold, goldLight, vermilion, cream, jade, indigo, plum } = color

const rogue: Look = { robe: '#8a6a4a', trim: '#4a3a30', sash: '#a5432f', head: 'wrap', beard: true, weapon: 'sabre' }
const ghostly = { skin: '#d5ece6', hair: '#6f8f96', iris: '#5fe0c4' }
const soldier = (robe: string, trim: string): Look => ({
  robe,
  trim,
  sash: '#3b2a26',
  head: 'helmet',
  outfit: 'uniform',
})
const red = soldier('#c24a38', goldLight)
const blue = soldier('#3f6fa5', '#e6eef2')
const sailor: Look = {
  robe: '#2f6f78',
  trim: '#f3e0b4',
  sash: '#d9584a',
  head: 'patch',
  outfit: 'vest',
  skin: '#e0ac7c',
}

// biome-ignore format: a table
/** People who fight on the roads, in camps and tombs, and at sea. */
export const fighters = {
  bandit: rogue,
  banditArcher: { ...rogue, robe: '#6f7a5a', sash: '#c9a25a', beard: false, weapon: 'bow', back: '#7d4c35', pack: 'quiver' },
  banditBrute: { ...rogue, robe: '#9a5a44', sash: '#3b2a26', head: 'bald', outfit: 'vest', skin: '#e3b083', weapon: 'club', size: 1.15, broad: 1.4 },
  banditShield: { ...rogue, robe: '#5f6f78', sash: '#d9a04a', head: 'band', beard: false, other: 'shield' },
  banditBomber: { ...rogue, robe: '#4f4a44', trim: '#c9a25a', head: 'hat', beard: 'goatee', weapon: 'bomb', back: '#8a6a4a', pack: 'bundle' },
  assassin: { robe: '#3f4654', trim: '#6a7486', sash: '#8a2f2a', head: 'hood', weapon: 'sword', cloak: '#2c313c' },
  thief: { robe: '#4a5568', trim: '#8a94a5', sash: '#e2a63a', head: 'hood', weapon: 'fists', back: '#7a8f5a', pack: 'bundle', size: 0.92 },
  drunkard: { robe: '#8f7a9a', trim: cream, sash: '#d9843a', head: 'wild', beard: 'short', skin: '#f2b594', weapon: 'fists', other: 'gourd', broad: 1.2 },
  ghostWarrior: { ...ghostly, robe: '#5f8f98', trim: '#c5e6df', sash: '#3f6a74', head: 'helmet', outfit: 'rags', weapon: 'halberd' },
  redSoldier: { ...red, weapon: 'halberd' },
  redArcher: { ...red, weapon: 'bow', back: '#7d4c35', pack: 'quiver' },
  blueSoldier: { ...blue, weapon: 'sabre', other: 'shield' },
  blueGunner: { ...blue, weapon: 'cannon' },
  wrestler: { robe: '#c63a2c', trim: gold, sash: '#2f4f7a', head: 'knot', outfit: 'vest', skin: '#eebd92', weapon: 'fists', size: 1.1, broad: 1.75 },
  swordDancer: { robe: '#d9688a', trim: '#ffe9e2', sash: '#f2c45a', head: 'long', outfit: 'gown', weapon: 'sword', back: '#f0a0b4', pack: 'fans' },
  yaksha: { robe: '#5a3a4a', trim: gold, sash: '#e2a63a', head: 'horns', hair: '#8a2f2a', skin: '#7fa08a', iris: '#ffd86b', outfit: 'vest', weapon: 'trident', size: 1.15, broad: 1.35 },
  starGuard: { robe: '#46538f', trim: goldLight, sash: '#8fb4e8', head: 'crown', hair: '#c9d3ee', iris: '#6f8fe0', outfit: 'armour', weapon: 'dragonSpear', cloak: '#2f3a78', cut: 'clouds', size: 1.1 },
  disciple: { robe: '#f0ece0', trim: indigo, sash: '#3f4955', head: 'band', weapon: 'staff' },
  pirate: { ...sailor, weapon: 'sabre' },
  pirateGunner: { ...sailor, robe: '#8a4a3a', sash: '#3f8f8a', head: 'wrap', beard: 'goatee', outfit: 'tunic', weapon: 'thunderCannon' },
} satisfies Record<string, Look>

// biome-ignore format: a table
/** Partners, who walk beside players. */
export const partners: Record<string, Look> = {
  tippler: { robe: '#d9a04a', trim: '#8a4a30', sash: '#7a5a48', head: 'monk', outfit: 'vest', weapon: 'staff', other: 'gourd', broad: 1.5 },
  snowBlade: { robe: '#f1f4f6', trim: '#8fb4d9', sash: '#5b8fc4', head: 'veil', outfit: 'gown', weapon: 'sword', cloak: '#dfe9f0', cut: 'swan' },
  urchin: { robe: '#c98a45', trim: '#5a3a30', sash: vermilion, head: 'tufts', weapon: 'fists', back: '#7a8f5a', pack: 'bundle', size: 0.74 },
  huntress: { robe: '#7a8f5a', trim: '#e9d9bd', sash: '#a5603a', head: 'fur', outfit: 'winter', weapon: 'bow', back: '#7d4c35', pack: 'quiver' },
  granny: { robe: '#7a5a8a', trim: cream, sash: '#5f9b86', head: 'bun', hair: '#e3ddd2', outfit: 'gown', weapon: 'staff', back: '#c9a25a', pack: 'basket', size: 0.82 },
  calligrapher: { robe: '#3f4955', trim: '#e9eef0', sash: '#8a58a0', head: 'cap', beard: 'goatee', outfit: 'gown', weapon: 'brush', back: indigo, pack: 'scroll' },
  smithGiant: { robe: '#7a5a48', trim: '#c98a45', sash: '#3b2a26', head: 'band', beard: 'short', skin: '#e0a878', outfit: 'vest', weapon: 'hammer', size: 1.12, broad: 1.6 },
  lampMaiden: { robe: '#e7a59a', trim: goldLight, sash: plum, head: 'loops', outfit: 'feathers', weapon: 'fan', back: '#f0704a', pack: 'lanterns' },
}

// biome-ignore format: a table
/** People of the towns, dressed for their work. */
export const villagers = {
  farmer: { robe: '#8fae7a', trim: cream, sash: '#a9744a', head: 'hat', skin: '#ecbd90', weapon: 'hoe', back: '#c9a25a', pack: 'basket' },
  woodcutter: { robe: '#8a6a4a', trim: '#e9d9bd', sash: '#5f6f4a', head: 'band', beard: 'short', weapon: 'axe', back: '#8b5a3c', pack: 'wood' },
  smith: { robe: '#a5603a', trim: '#6f4a38', sash: '#3b2a26', head: 'band', beard: 'short', skin: '#e3b083', outfit: 'apron', weapon: 'hammer', broad: 1.3 },
  fisher: { robe: '#7f9aa0', trim: '#6f5a3c', sash: '#3f6a5a', head: 'hat', beard: 'long', hair: '#d9d3c8', outfit: 'straw', weapon: 'rod', other: 'basket' },
  physician: { robe: '#6f8f86', trim: cream, sash: '#8a5a3a', head: 'cap', beard: 'long', hair: '#cfc8bc', outfit: 'gown', other: 'gourd', back: '#b5834e', pack: 'box' },
  storyteller: { robe: '#4a5a7a', trim: '#e9eef0', sash: '#c9a25a', head: 'cap', beard: 'goatee', outfit: 'gown', weapon: 'fan', other: 'book' },
  lanternSeller: { robe: '#c9704a', trim: goldLight, sash: '#5f6f8a', head: 'kerchief', back: '#e2553f', pack: 'lanterns' },
  waiter: { robe: '#5f8ba0', trim: '#fffdf6', sash: '#d9584a', head: 'wrap', outfit: 'apron', other: 'bowl' },
  flowerGirl: { robe: '#f0a0a0', trim: '#fffaf0', sash: jade, head: 'braid', outfit: 'gown', other: 'basket', size: 0.88 },
  watchman: { robe: '#3f4f6a', trim: '#c9a25a', sash: '#8a2f2a', head: 'fur', beard: 'short', weapon: 'staff', other: 'lantern' },
  drummer: { robe: '#b3402f', trim: goldLight, sash: '#2f4f7a', head: 'band', weapon: 'club', back: '#b3402f', pack: 'drum' },
  sweeper: { robe: '#b59a6a', trim: '#8a5a3a', sash: '#7a5a48', head: 'monk', outfit: 'gown', weapon: 'broom' },
  lady: { robe: '#b9a9cf', trim: '#fffaf0', sash: '#d9688a', head: 'long', outfit: 'gown', weapon: 'parasol' },
} satisfies Record<string, Look>

export const people: Record<string, Look> = {
  ...Object.fromEntries(Object.entries(fighters).map(([name, look]) => [name, { stern: true, ...look }])),
  ...partners,
}
