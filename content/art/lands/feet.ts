import type { Kind } from './things'

/**
 * The area at the foot of a thing that nobody can enter: its width, and its depth upwards from where it stands. Gates
 * have a passage in the middle. Things that are not listed block nobody. In units of the drawings, which maps enlarge.
 */
// biome-ignore format: a table
export const feet: Partial<Record<Kind, readonly [width: number, depth: number, passage?: number]>> = {
  cottage: [158, 90], house: [204, 90], shop: [204, 90], inn: [250, 130], smithy: [158, 90], hall: [342, 130],
  temple: [372, 150], cityGate: [256, 130], pavilion: [144, 34], gardenWall: [42, 10], gardenWallDown: [12, 42],
  moonGate: [126, 12, 40],
  stall: [64, 26], barrels: [44, 18], crates: [48, 20], jars: [44, 16], cart: [70, 22], well: [50, 22],
  lamp: [14, 8], board: [56, 10], table: [56, 18], archway: [180, 10, 56], censer: [46, 18], pedestal: [84, 44],
  lion: [40, 16], drum: [48, 16], boat: [110, 30], sampan: [110, 30], junk: [190, 46], nets: [70, 12],
  laundry: [84, 8],
  palisade: [42, 12], palisadeDown: [12, 42], rail: [42, 6], railDown: [6, 42], barricade: [70, 18],
  redTent: [110, 34], blueTent: [110, 34], tent: [110, 34], redFlag: [14, 8], blueFlag: [14, 8], blackFlag: [14, 8],
  watchtower: [76, 30], redTower: [76, 30], blueTower: [76, 30], rack: [64, 14], dummy: [26, 10],
  catapult: [110, 30], cage: [60, 24], skulls: [18, 8], bandits: [290, 100], campGate: [256, 14, 96],
  banditGate: [256, 14, 96],
  swords: [24, 8], greatSword: [110, 34], stele: [44, 14],
  stand: [216, 100], gong: [56, 12], prize: [50, 20], shelf: [104, 24], palaceLamp: [36, 12], screen: [120, 12],
  altar: [120, 26], sphere: [120, 40], starPillar: [40, 16], bell: [120, 40], craneStatue: [36, 14],
  statue: [90, 34], steps: [120, 100],
  buffalo: [60, 18], deer: [40, 14], panda: [44, 16], hay: [60, 22], scarecrow: [20, 8], mill: [200, 90],
  fishRack: [66, 10], woodpile: [56, 16], beacon: [124, 60], pagoda: [104, 60], hut: [170, 90],
  tree: [24, 12], peach: [24, 12], plum: [24, 12], maple: [24, 12], ginkgo: [24, 12], pine: [20, 10], fir: [20, 10],
  willow: [24, 12], bamboo: [40, 14], oldTree: [120, 36], bush: [34, 12], dryBush: [34, 12], azalea: [34, 12],
  rock: [56, 22], redRock: [73, 29], snowRock: [56, 22], mossRock: [62, 24], gardenRock: [50, 16], spike: [46, 16],
  ice: [46, 16], gems: [46, 16], reef: [90, 24], peaks: [150, 30], vent: [44, 16],
  frozen: [130, 30],
  bare: [22, 10], ribs: [132, 12, 96], skull: [240, 70], spine: [44, 14], shrine: [50, 18], stump: [46, 18],
  trunk: [110, 18], brazier: [34, 14], blueFire: [34, 14], fire: [40, 16], chest: [48, 18], throne: [90, 26],
  pillar: [36, 14], stonePillar: [36, 14], chain: [20, 8],
}
/**
 * The area in which a thing hides those behind it: its width and height. The upper half of some buildings is narrower.
 */
// biome-ignore format: a table
export const tall: Partial<Record<Kind, readonly [width: number, height: number, upperWidth?: number]>> = {
  cottage: [200, 150], house: [240, 150], shop: [240, 150], inn: [290, 260, 212], smithy: [200, 170],
  hall: [360, 260, 258], temple: [380, 300, 280], cityGate: [260, 360], pavilion: [170, 210], redTent: [120, 110],
  blueTent: [120, 110], tent: [120, 110], watchtower: [100, 240], redTower: [100, 240], blueTower: [100, 240],
  bandits: [320, 190], mill: [220, 140], beacon: [120, 220], pagoda: [120, 330], hut: [170, 160], stand: [230, 170],
  shelf: [100, 140], palaceLamp: [40, 130], sphere: [120, 160], starPillar: [40, 180], bell: [160, 170],
  statue: [90, 150], tree: [110, 130], peach: [110, 120], plum: [110, 120], maple: [100, 120], ginkgo: [100, 120],
  pine: [120, 130], fir: [70, 160], willow: [100, 140], bamboo: [70, 170], oldTree: [240, 270], bare: [100, 120],
  skull: [260, 190], throne: [90, 120], pillar: [50, 180], greatSword: [120, 310], frozen: [160, 170],
  stall: [110, 110], archway: [200, 173], campGate: [250, 135], banditGate: [250, 135], moonGate: [140, 82],
  redFlag: [50, 150], blueFlag: [50, 150], blackFlag: [50, 150], skulls: [44, 125], ribs: [160, 180], peaks: [74, 110],
  board: [100, 80], screen: [110, 90], rack: [75, 90], gong: [80, 88], drum: [60, 80], well: [90, 88], laundry: [90, 70],
  craneStatue: [60, 90], scarecrow: [50, 84], panda: [64, 80], catapult: [120, 110],
  lion: [46, 76], buffalo: [84, 56], stele: [50, 78], shrine: [76, 74], altar: [126, 82], stonePillar: [34, 116],
}
