import { creatures } from '../creatures/creatures'
import { humanBosses } from '../creatures/humanBosses'
import { figureBox, type Look } from '../figures/figure'
import { people } from '../figures/folk'
import { type HeadStyle, type Style, styles } from '../figures/hair'
import { color } from '../palette'
import { around, dot, inside, move, type Picture, rim } from '../picture'
import { type Career, careers, type Face, hero, shoulders } from './portrait'

type Person = Face & { robe: string; trim: string }
const born = { hair: '#3a2a2b', front: 'parted', back: 'knot' } as const
/** In the order of the careers' numbers. */
const heroes: Record<Career, [man: Face, woman: Face]> = {
  spear: [
    { ...born, front: 'swept', back: 'tail', brow: 'stern', pin: 'crown' },
    { ...born, back: 'tail', gentle: true, pin: 'plumes' },
  ],
  cannon: [
    { hair: '#5a3428', front: 'wild', back: 'short', brow: 'stern', pin: 'band' },
    { hair: '#5a3428', front: 'fringe', back: 'loops', gentle: true, iris: '#8a5a2a' },
  ],
  bow: [
    { ...born, hair: '#2f3338', pin: 'feather' },
    { ...born, front: 'fringe', back: 'long', gentle: true, iris: '#4f7f6c', brow: 'kind', pin: 'flower' },
  ],
}
// biome-ignore format: a table
export const portraits = {
  elder: { hair: '#d9d3c8', back: 'knot', old: true, beard: 'long', brow: 'kind', robe: '#8a7a5a', trim: color.cream },
  herbalist: { ...born, gentle: true, brow: 'kind', pin: 'flower', robe: color.jade, trim: color.cream },
  smith: { hair: '#3a2a2b', front: 'wild', brow: 'stern', beard: 'stubble', pin: 'band', skin: '#e3b083', robe: '#7a5a48', trim: '#3b2a26' },
  scholar: { ...born, pin: 'cap', robe: '#e9eef0', trim: color.indigo },
  fisher: { ...born, old: true, beard: 'short', brow: 'kind', pin: 'hat', skin: '#eabb8e', robe: '#a9946a', trim: '#6f5a3c' },
  hostess: { ...born, gentle: true, back: 'loops', pin: 'flower', iris: '#7a4a3a', robe: '#c6564a', trim: color.goldLight },
  child: { hair: '#4a3028', front: 'fringe', back: 'loops', gentle: true, robe: '#e2a65a', trim: color.vermilion },
  monk: { hair: '#3a2a2b', brow: 'kind', pin: 'dots', robe: '#d9a04a', trim: '#8a4a30' },
  escort: { ...born, front: 'swept', beard: 'short', brow: 'stern', pin: 'band', robe: '#4a5a6a', trim: color.gold },
  farmer: { ...born, pin: 'hat', brow: 'kind', skin: '#ecbd90', robe: '#8fae7a', trim: color.cream },
  woodcutter: { ...born, front: 'wild', beard: 'short', pin: 'band', robe: '#8a6a4a', trim: '#5f6f4a' },
  cook: { ...born, brow: 'kind', pin: 'band', beard: 'stubble', robe: '#e9eef0', trim: '#d9843a' },
  physician: { ...born, old: true, beard: 'long', brow: 'kind', pin: 'cap', robe: '#6f8f86', trim: color.cream },
  flowerGirl: { ...born, front: 'fringe', back: 'long', gentle: true, pin: 'flower', robe: '#f0a0a0', trim: color.cream },
  watchman: { ...born, beard: 'short', brow: 'stern', pin: 'band', robe: '#3f4f6a', trim: '#c9a25a' },
  musician: { ...born, front: 'fringe', back: 'long', gentle: true, pin: 'feather', iris: '#6a5a9a', robe: '#b9a9cf', trim: color.cream },
} satisfies Record<string, Person>

const disc = (size: number, drawing: string, sky: string[]): Picture => {
  const radius = size / 2
  const ring =
    dot(0, 0, radius - 2.5, 'none', rim(color.lacquer, 5)) + dot(0, 0, radius - 3.5, 'none', rim(color.gold, 2))
  return {
    width: size,
    height: size,
    body: move(radius, radius, `<g ${inside(radius - 2)}>${dot(0, 0, radius, around(...sky))}${drawing}</g>${ring}`),
  }
}
/** Hairstyles of people on the map, as portraits show them. */
const hairdos: Partial<Record<HeadStyle, Pick<Face, 'front' | 'back' | 'pin'>>> = {
  knot: { front: 'parted', back: 'knot' },
  tail: { front: 'swept', back: 'tail' },
  loops: { front: 'fringe', back: 'loops', pin: 'flower' },
  long: { front: 'parted', back: 'long', pin: 'flower' },
  braid: { front: 'fringe', back: 'short' },
  band: { front: 'swept', back: 'short', pin: 'band' },
  wrap: { front: 'parted', back: 'short' },
  kerchief: { front: 'parted', back: 'short' },
  fur: { front: 'fringe', back: 'short' },
  hat: { front: 'parted', back: 'short', pin: 'hat' },
  cap: { front: 'parted', back: 'short', pin: 'cap' },
  crown: { front: 'parted', back: 'knot', pin: 'crown' },
}
/** Headgear that portraits take from the figure, enlarged like its head. The place of its middle: */
const carriedOver: Partial<Record<HeadStyle, [x: number, y: number]>> = {
  braid: [-22, 6],
  wrap: [0, -8],
  kerchief: [0, -8],
  fur: [0, -8],
}
const NEARER = 3.15
/** Returns a portrait with this face, for a person with this look on the map. */
export function fromNear(
  person: Person,
  { head = 'band', beard, sash, robe, trim, hair = person.hair, skin }: Look,
): Person {
  const { pin, ...rest } = person
  const middle = carriedOver[head]
  const { top }: Style = styles[head]
  const worn = { front: true, hair, skin: skin ?? color.skin, iris: '', sash, trim, robe, flow: 0, asleep: false }
  return {
    ...rest,
    ...(hairdos[head] ?? { pin }),
    robe,
    trim,
    hair,
    ...(skin && { skin }),
    beard: typeof beard === 'string' ? beard : undefined,
    ...(middle && top && { over: move(...middle, top(worn), NEARER) }),
  }
}
export const headIcon = (person: Person, size = 88) =>
  disc(size, move(-size * 0.01, size * 0.06, shoulders(person, person.robe, person.trim), size / 240), [
    '#fdf3da',
    '#cfdccb',
    '#9db7ae',
  ])
/** A person in a dialog, cut off by the lower edge. */
export const bust = (person: Person): Picture => ({
  width: 330,
  height: 330,
  body: move(165, 158, shoulders(person, person.robe, person.trim), 1.15),
})
export const careerHead = (number: number, woman = number === 3, size = 88) => {
  const career = (Object.keys(careers)[(number + 2) % 3] ?? 'spear') as Career
  return headIcon({ ...careers[career], ...(heroes[career][+woman] as Face) }, size)
}
export const fullLength = (career: Career, woman: boolean): Picture => ({
  width: 400,
  height: 560,
  // The spear is longer than anybody is tall.
  body: move(
    career === 'bow' ? 176 : 206,
    546,
    hero(career, heroes[career][+woman] as Face),
    career === 'spear' ? 0.9 : 0.93,
  ),
})

/** Returns the place and the radius of the head, for a person of this size. */
const face = (size: number): [x: number, y: number, radius: number] => {
  const skull = size > 1 ? size ** -0.45 : 1
  return [4 * size, -(66 + 18 * skull) * size, 28 * skull * size]
}
// biome-ignore format: a table
/** Add new ones at the end, because the order decides their numbers. Creatures that are missing have a human head. */
const muzzles: Record<string, [x: number, y: number, radius: number]> = {
  horse: [32, -59, 21], wolf: [29, -30, 20], boar: [28, -21, 22], tiger: [34, -32, 25], bear: [35, -34, 26], deer: [26, -55, 20],
  foxSpirit: [46, -63, 38], snake: [30, -84, 22], dragon: [33, -116, 36], crane: [29, -73, 17], ape: [7, -53, 23], guardian: [5, -80, 34],
  bandit: face(1), banditArcher: face(1), banditBrute: face(1.15), banditKing: face(1.55), assassin: face(1),
  hound: [18, -25, 18], fox: [17, -24, 18], rabbit: [14, -25, 17], panda: [18, -24, 19],
  donkey: [28, -47, 21], buffalo: [37, -36, 28], elephant: [37, -46, 31], lion: [31, -40, 27], qilin: [30, -60, 25],
  lizard: [31, -16, 22], turtle: [35, -21, 22], iceBeast: [33, -34, 24], goose: [25, -44, 17], rooster: [18, -40, 19], eagle: [23, -57, 20],
  frostSnake: [30, -82, 24], mossApe: [7, -58, 28], puppet: [3, -74, 22], crab: [0, -32, 34], spider: [8, -20, 19], scorpion: [13, -18, 20],
  shoot: [2, -26, 28], reed: [2, -30, 32], toad: [4, -24, 28], stump: [2, -28, 30], iceSprite: [2, -38, 32], bat: [2, -62, 26], owl: [3, -36, 25],
  scarecrow: [1, -68, 26], walkingSword: [1, -64, 26], book: [1, -46, 34], starSphere: [0, -44, 33], paperServant: [2, -62, 25],
  redBanner: [14, -84, 34], blueBanner: [14, -84, 34], freeBanner: [14, -84, 34], stoneGeneral: face(1.1),
  pandaKing: [4, -100, 34], gooseKing: [50, -86, 32], buffaloKing: [65, -62, 50], warElephant: [60, -76, 50], xuanwu: [40, -166, 38], spiderQueen: [19, -46, 34],
  spiritBoy: [3, -66, 20], spiritGirl: [3, -66, 20], lionDance: [42, -82, 44], treeLord: [3, -82, 40], boneDragon: [54, -134, 44], automaton: [1, -142, 32],
}
export const monsters = [...new Set([...Object.keys(muzzles), ...Object.keys(people), ...Object.keys(humanBosses)])]
const lair = ['#f0d9c0', '#c99a8a', '#7a4a48']
export function monsterHead(name: string, size = 88, sky = lair): Picture {
  const drawn = creatures[name]?.('front', 'stand', 0) ?? { ...figureBox, body: '' }
  const [x, y, radius] = muzzles[name] ?? face(people[name]?.size ?? drawn.width / figureBox.width)
  const scale = size / 2 / radius
  return disc(size, move((-drawn.width / 2 - x) * scale, (-drawn.height / 2 - y) * scale, drawn.body, scale), sky)
}
/** Returns a head by its number in `monsters`, from 1. */
export const anyMonster = (number: number) => monsterHead(monsters[(number - 1) % monsters.length] ?? 'wolf')
