import { droppedPieces } from '../../src/data/items/droppedPieces'
import { BossTemplateInfo } from '../../src/data/tables/BossTemplateInfo'
import { MapMonsterTemplateInfo } from '../../src/data/tables/MapMonsterTemplateInfo'
import { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { ItemQuality } from '../../src/data/types/ColorType'
import { SCRIPTTYPE } from '../../src/data/types/ScriptType'
import { monsters as heads } from '../art/interface/heads'
import type { Spot } from '../art/picture'
import { bag } from './drops'
import { beastGear, careers, equipId, equipment, jewellery, stages } from './equipment'
import { effectFigures, figure } from './figures'
import { type GoodName, item } from './goods'
import { landOf, type Place, places, spot } from './places'
import { idsByName, rows, upTo } from './rows'
import { skillBooks } from './skills'

const { PARTNER_MOE, personEquipList } = CATEGORYTYPE

interface Monster {
  id: number
  name: string
  creature: string
  level: number
  place: Place
  /** Where players meet the monster. */
  at: readonly [column: number, row: number]
  /** An item that it drops now and then. */
  trophy?: GoodName
}

const common = [
  { id: 200101, name: '灰狼', creature: 'wolf', level: 1, place: 'bamboo', at: [15, 24], trophy: '狼牙' },
  { id: 200102, name: '竹叶青', creature: 'snake', level: 3, place: 'bamboo', at: [25, 30] },
  { id: 200105, name: '笋精', creature: 'shoot', level: 4, place: 'bamboo', at: [8, 13] },
  { id: 200103, name: '偷笋野猪', creature: 'boar', level: 5, place: 'bamboo', at: [33, 26] },
  { id: 200104, name: '剪径喽啰', creature: 'bandit', level: 8, place: 'bamboo', at: [30, 14] },
  { id: 200201, name: '斗鸡', creature: 'rooster', level: 9, place: 'creek', at: [8, 29] },
  { id: 200202, name: '金蟾', creature: 'toad', level: 11, place: 'creek', at: [20, 26] },
  { id: 200203, name: '稻草人', creature: 'scarecrow', level: 13, place: 'creek', at: [6, 9] },
  // Far from the stronger monsters, so that no attack hits both. Otherwise auto-fight would go on to the stronger ones.
  { id: 200301, name: '寨门弓手', creature: 'banditArcher', level: 14, place: 'stronghold', at: [31, 27] },
  { id: 200302, name: '铁面刀手', creature: 'bandit', level: 16, place: 'stronghold', at: [8, 27] },
  { id: 200305, name: '藤牌手', creature: 'banditShield', level: 18, place: 'stronghold', at: [19, 18] },
  { id: 200303, name: '铁面力士', creature: 'banditBrute', level: 20, place: 'stronghold', at: [15, 11] },
  { id: 200306, name: '霹雳手', creature: 'banditBomber', level: 22, place: 'stronghold', at: [25, 5] },
  { id: 200304, name: '黑衣刺客', creature: 'assassin', level: 25, place: 'stronghold', at: [12, 6] },
  { id: 200401, name: '落雁恶狼', creature: 'wolf', level: 35, place: 'geeseSlope', at: [8, 27], trophy: '狼牙' },
  { id: 200403, name: '芦苇精', creature: 'reed', level: 38, place: 'geeseSlope', at: [28, 24] },
  { id: 200404, name: '头雁', creature: 'goose', level: 41, place: 'geeseSlope', at: [26, 17] },
  { id: 200402, name: '啸林虎', creature: 'tiger', level: 45, place: 'geeseSlope', at: [8, 20] },
  { id: 200501, name: '霜蛇', creature: 'frostSnake', level: 60, place: 'coldPool', at: [6, 20] },
  { id: 200503, name: '冰魄', creature: 'iceSprite', level: 67, place: 'coldPool', at: [7, 11] },
  { id: 200502, name: '冰狼', creature: 'iceBeast', level: 75, place: 'coldPool', at: [34, 13], trophy: '狼牙' },
  { id: 200601, name: '守冢石人', creature: 'guardian', level: 90, place: 'swordTomb', at: [12, 19] },
  { id: 200603, name: '阴兵', creature: 'ghostWarrior', level: 98, place: 'swordTomb', at: [29, 17] },
  { id: 200602, name: '剑灵', creature: 'walkingSword', level: 110, place: 'swordTomb', at: [9, 14] },
  { id: 200801, name: '夜枭', creature: 'owl', level: 130, place: 'woodSea', at: [9, 17] },
  { id: 200803, name: '树桩怪', creature: 'stump', level: 140, place: 'woodSea', at: [11, 9] },
  { id: 200802, name: '通臂猿', creature: 'ape', level: 155, place: 'woodSea', at: [32, 14] },
  { id: 200804, name: '苔猿', creature: 'mossApe', level: 165, place: 'woodSea', at: [27, 8] },
  { id: 200901, name: '赤脊蜥', creature: 'lizard', level: 180, place: 'dragonValley', at: [12, 26] },
  { id: 200903, name: '沙蝎', creature: 'scorpion', level: 190, place: 'dragonValley', at: [25, 29] },
  { id: 200904, name: '金雕', creature: 'eagle', level: 200, place: 'dragonValley', at: [15, 11] },
  { id: 200902, name: '谷中夜叉', creature: 'yaksha', level: 215, place: 'dragonValley', at: [27, 15] },
  { id: 201001, name: '天罡卫', creature: 'starGuard', level: 240, place: 'starTerrace', at: [11, 17] },
  { id: 201003, name: '浑天灵', creature: 'starSphere', level: 270, place: 'starTerrace', at: [28, 17] },
  { id: 201002, name: '九尾灵狐', creature: 'foxSpirit', level: 300, place: 'starTerrace', at: [5, 7] },
] as const satisfies readonly Monster[]
/**
 * Monsters that only the server places: in dungeons, in battles and in events. Each stage of a dungeon has those of its
 * map with the highest level that is not above its own.
 */
const sent = [
  { id: 210002, name: '镇塔灵兽', creature: 'dragon', level: 13, place: 'tower', at: [15, 15] },
  { id: 210001, name: '塔中木人', creature: 'puppet', level: 13, place: 'tower', at: [15, 9] },
  { id: 210006, name: '纸人', creature: 'paperServant', level: 38, place: 'tower', at: [9, 12] },
  { id: 210003, name: '山中孤狼', creature: 'wolf', level: 16, place: 'trial', at: [26, 20] },
  { id: 210004, name: '盗贼', creature: 'thief', level: 7, place: 'horseSlope', at: [33, 26] },
  { id: 711002, name: '赤焰灵', creature: 'foxSpirit', level: 16, place: 'trial', at: [15, 24] },
  { id: 711003, name: '蓝霜灵', creature: 'iceSprite', level: 16, place: 'trial', at: [15, 24] },
  { id: 711004, name: '碧藤灵', creature: 'reed', level: 16, place: 'trial', at: [15, 24] },
  { id: 711005, name: '紫雷灵', creature: 'starSphere', level: 16, place: 'trial', at: [15, 24] },
  { id: 210101, name: '血蝠', creature: 'bat', level: 18, place: 'bossDen', at: [5, 12] },
  { id: 210102, name: '洞蛛', creature: 'spider', level: 18, place: 'bossDen', at: [25, 11] },
  { id: 210103, name: '洞窟巨熊', creature: 'bear', level: 22, place: 'bossDen', at: [16, 15] },
  { id: 210201, name: '飞贼', creature: 'thief', level: 15, place: 'town', at: [9, 12] },
  { id: 210202, name: '醉汉', creature: 'drunkard', level: 15, place: 'town', at: [13, 21] },
  { id: 210203, name: '恶犬', creature: 'hound', level: 15, place: 'town', at: [31, 26] },
  { id: 210301, name: '角抵力士', creature: 'wrestler', level: 50, place: 'sportsField', at: [11, 11] },
  { id: 210302, name: '剑舞姬', creature: 'swordDancer', level: 50, place: 'sportsField', at: [19, 11] },
  { id: 210303, name: '笼中虎', creature: 'tiger', level: 50, place: 'sportsField', at: [15, 13] },
  { id: 210401, name: '赤营戟兵', creature: 'redSoldier', level: 60, place: 'leagueField', at: [20, 16] },
  { id: 210402, name: '赤营弓手', creature: 'redArcher', level: 60, place: 'leagueField', at: [20, 8] },
  { id: 210403, name: '青营刀兵', creature: 'blueSoldier', level: 60, place: 'leagueField', at: [35, 16] },
  { id: 210404, name: '青营炮手', creature: 'blueGunner', level: 60, place: 'leagueField', at: [35, 8] },
  { id: 210501, name: '赤营军旗', creature: 'redBanner', level: 60, place: 'contestField', at: [15, 22] },
  { id: 210502, name: '青营军旗', creature: 'blueBanner', level: 60, place: 'contestField', at: [32, 13] },
  { id: 210503, name: '无主军旗', creature: 'freeBanner', level: 60, place: 'contestField', at: [26, 18] },
  { id: 210504, name: '石将军', creature: 'stoneGeneral', level: 60, place: 'contestField', at: [30, 28] },
  { id: 210601, name: '书院弟子', creature: 'disciple', level: 40, place: 'academy', at: [12, 17] },
  { id: 210602, name: '书妖', creature: 'book', level: 40, place: 'academy', at: [21, 14] },
  { id: 210603, name: '闲云鹤', creature: 'crane', level: 40, place: 'academy', at: [10, 14] },
  { id: 210701, name: '铁钳蟹', creature: 'crab', level: 10, place: 'boatRide', at: [12, 9] },
  { id: 210702, name: '老海龟', creature: 'turtle', level: 10, place: 'boatRide', at: [19, 19] },
] as const satisfies readonly Monster[]
/** The villains of the trial, with a servant of the same level for each stage. The last villain is a couple. */
const villains = [
  { id: 210005, name: '试炼武师', creature: 'disciple', level: 21, place: 'trial', at: [30, 14] },
  { id: 210011, name: '竹林老熊', creature: 'bear', level: 21, place: 'trial', at: [30, 14] },
  { id: 210021, name: '断桥飞贼', creature: 'thief', level: 41, place: 'trial', at: [30, 14] },
  { id: 210012, name: '断桥刀客', creature: 'pirate', level: 41, place: 'trial', at: [30, 14] },
  { id: 210022, name: '铁面喽啰', creature: 'bandit', level: 61, place: 'trial', at: [30, 14] },
  { id: 210013, name: '铁面余党', creature: 'banditKing', level: 61, place: 'trial', at: [30, 14] },
  { id: 210023, name: '寒潭冰灵', creature: 'iceSprite', level: 81, place: 'trial', at: [30, 14] },
  { id: 210014, name: '寒潭水鬼', creature: 'yaksha', level: 81, place: 'trial', at: [30, 14] },
  { id: 210024, name: '剑冢石俑', creature: 'guardian', level: 101, place: 'trial', at: [30, 14] },
  { id: 210015, name: '剑冢守灵', creature: 'ghostWarrior', level: 101, place: 'trial', at: [30, 14] },
  { id: 210025, name: '雪山恶狼', creature: 'iceBeast', level: 121, place: 'trial', at: [30, 14] },
  { id: 210016, name: '雪山双煞', creature: 'assassin', level: 121, place: 'trial', at: [30, 14] },
  { id: 210017, name: '雪山双煞', creature: 'snowBlade', level: 121, place: 'trial', at: [30, 14] },
] as const satisfies readonly Monster[]
/** Pirates who jump ashore from their ships. */
const pirates = [
  { id: 210703, name: '海盗', creature: 'pirate', level: 10, place: 'boatRide', at: [17, 13] },
  { id: 210704, name: '海盗炮手', creature: 'pirateGunner', level: 10, place: 'boatRide', at: [18, 10] },
] as const satisfies readonly Monster[]
/**
 * First the bosses of the lands, then those in the window of bosses. The weakest of each map is near the place where
 * players arrive. Nobody gets anything from a boss that is a hundred levels weaker, so the den has one for everybody.
 */
const bossMonsters = [
  { id: 220002, name: '竹海大王', creature: 'pandaKing', level: 10, place: 'bamboo', at: [7, 36] },
  { id: 220003, name: '犟牛王', creature: 'buffaloKing', level: 15, place: 'creek', at: [27, 11] },
  { id: 220001, name: '铁面人', creature: 'banditKing', level: 20, place: 'stronghold', at: [19, 9] },
  { id: 220004, name: '雁王', creature: 'gooseKing', level: 55, place: 'geeseSlope', at: [12, 12] },
  { id: 220005, name: '玄武', creature: 'xuanwu', level: 85, place: 'coldPool', at: [25, 7] },
  { id: 220006, name: '剑圣', creature: 'swordSaint', level: 125, place: 'swordTomb', at: [14, 6] },
  { id: 220007, name: '千年树妖', creature: 'treeLord', level: 175, place: 'woodSea', at: [23, 11] },
  { id: 220008, name: '骨龙', creature: 'boneDragon', level: 235, place: 'dragonValley', at: [25, 11] },
  { id: 220009, name: '天罡星君', creature: 'starLord', level: 320, place: 'starTerrace', at: [19, 12] },
  { id: 220010, name: '海霸王', creature: 'pirateLord', level: 20, place: 'boatRide', at: [37, 18] },
  { id: 220101, name: '蛛后', creature: 'spiderQueen', level: 20, place: 'bossDen', at: [15, 12] },
  { id: 220102, name: '披甲战象', creature: 'warElephant', level: 60, place: 'bossDen', at: [10, 18] },
  { id: 220103, name: '六臂机关人', creature: 'automaton', level: 120, place: 'bossDen', at: [20, 18] },
  { id: 220104, name: '大元帅', creature: 'marshal', level: 220, place: 'bossDen', at: [22, 11] },
  { id: 220105, name: '盘根老祖', creature: 'treeLord', level: 320, place: 'bossDen', at: [10, 6] },
  { id: 220106, name: '守穴骨龙', creature: 'boneDragon', level: 420, place: 'bossDen', at: [18, 6] },
  { id: 220201, name: '无形剑圣', creature: 'swordSaint', level: 40, place: 'voidRealm', at: [19, 12] },
  { id: 220202, name: '无面狂刀', creature: 'banditKing', level: 90, place: 'voidRealm', at: [12, 17] },
  { id: 220203, name: '无量星君', creature: 'starLord', level: 160, place: 'voidRealm', at: [26, 17] },
  { id: 220301, name: '门神', creature: 'doorGod', level: 55, place: 'bossHome', at: [15, 10] },
  { id: 220302, name: '醒狮', creature: 'lionDance', level: 100, place: 'bossHome', at: [8, 13] },
  { id: 220303, name: '山长', creature: 'headmaster', level: 150, place: 'bossLoft', at: [24, 12] },
  { id: 220304, name: '镇楼玄武', creature: 'xuanwu', level: 230, place: 'bossLoft', at: [15, 10] },
] as const satisfies readonly Monster[]

// Bodies, one for each creature

const FIRST_BODY = 10_100
const bossCreatures: readonly string[] = [...new Set(bossMonsters.map(({ creature }) => creature))]
const GRAVE = 'grave'
const everybody = [...common, ...sent, ...villains, ...pirates, ...bossMonsters]
export type MonsterName = (typeof everybody)[number]['name']
/** Returns the id of a monster. */
export const monster = idsByName<MonsterName>(everybody)
for (const { id, trophy } of everybody as readonly Monster[]) if (trophy) bag(id, [[item(trophy)]])
const kinds: readonly string[] = [...new Set(everybody.map(({ creature }) => creature)), GRAVE]
const bodyOf = (creature: string) => FIRST_BODY + kinds.indexOf(creature)
/** The height of name labels, for creatures that are smaller or taller than people. */
const heights: Record<number, string> = {
  50: 'lizard',
  60: 'hound toad turtle',
  70: 'bear boar goose rooster shoot spider stump wolf',
  80: 'crab grave iceBeast owl scorpion',
  90: 'crane iceSprite tiger',
  100: 'ape book horse paperServant starSphere',
  140: 'banditBrute blueGunner blueSoldier foxSpirit ghostWarrior gooseKing redArcher redSoldier',
  150: 'guardian lionDance pandaKing starGuard wrestler yaksha',
  170: 'blueBanner freeBanner redBanner stoneGeneral',
  180: 'headmaster',
  190: 'banditKing dragon',
  200: 'automaton pirateLord starLord swordSaint xuanwu',
  220: 'boneDragon doorGod marshal',
  230: 'warElephant',
  240: 'treeLord',
}
const heightOf = new Map(
  Object.entries(heights).flatMap(([height, creatures]) =>
    creatures.split(' ').map((creature) => [creature, Number(height)]),
  ),
)
for (const creature of kinds) {
  const height = heightOf.get(creature)
  const bossLooks = { bodyWidth: 190, _adtFigureId: effectFigures.lordRing ?? 0 }
  const more = { ...(height ? { bodyHeight: height } : {}), ...(bossCreatures.includes(creature) ? bossLooks : {}) }
  figure(bodyOf(creature), creature, { creature }, more)
}

const BOSS = 1
/**
 * Bosses are made for players with equipment, so they have more life. From this level on, equipment also adds
 * percentages.
 */
const FINE_LEVEL = 60
const endurance = (level: number) => (level < FINE_LEVEL ? 1.4 : 2)
const toRow =
  (isBoss: boolean) =>
  ({ id, name, creature, level, place, at }: Monster) => {
    const power = (isBoss ? 12 : 1) * (20 + level * 6)
    const life = Math.round(power * 20 * (isBoss ? endurance(level) : 1))
    return {
      id,
      name,
      hp: life,
      homeMapId: places[place],
      level,
      targetPos: spot(landOf(place), ...at),
      figureId: bodyOf(creature),
      headIcon: heads.indexOf(creature) + 1,
      bornEffectId: isBoss ? (effectFigures.quake ?? 0) : 0,
      type: isBoss ? BOSS : 0,
      face: 1 + (id % 2),
      fightValue: power * 10,
      hpBarCount: isBoss ? 5 : 1,
      max_hp: life,
      attack_physics: power,
      defanse_phyiscs: Math.round(power / 2),
      hit_rate: Math.round(power / 4),
      tough: Math.round(power / 4),
      dodge: Math.round(power / 8),
      critical: Math.round(power / 8),
      // Shown beside the monster's name, so only bosses have it.
      addAngerValue: isBoss ? 20 : 0,
    }
  }

const bossTypes: Partial<Record<Place, number>> = { bossDen: 1, voidRealm: 2, bossHome: 3, bossLoft: 3 }
/** Marks the place where a boss died until it returns. Nobody can attack or select it, and auto-fight ignores it. */
const graveOf = (boss: Monster) => ({
  ...toRow(false)(boss),
  id: boss.id + 5000,
  name: `${boss.name}之墓`,
  figureId: bodyOf(GRAVE),
  flags: 1110,
  addAngerValue: 0,
  scripts: [[`${SCRIPTTYPE.monster_is_dead_boss}`, `${boss.id}`]],
})

/** Places on the deck of the junk, and a kind of jump that starts after a moment. */
const deck: Spot[] = [
  { x: 430, y: 448 },
  { x: 530, y: 446 },
]
const WAITING_JUMP = 4
export const monsters = rows(MonsterTemplateInfo, [
  ...[...common, ...sent, ...villains].map(toRow(false)),
  ...pirates.map((pirate, i) => {
    const row = toRow(false)(pirate)
    const to = row.targetPos
    const from = deck[i] ?? row.targetPos
    return { ...row, bornPoints: [[to.x, to.y, from.x, from.y]], bornJumpType: WAITING_JUMP }
  }),
  ...bossMonsters.map(toRow(true)),
  ...bossMonsters.filter(({ place }) => bossTypes[place]).map(graveOf),
])

/** Normal monsters, sorted by level. */
export const wildMonsters = common.map(({ id, name, level }) => ({ id, name, level })).sort((a, b) => a.level - b.level)

/** Returns the stage of equipment that players of this level wear. */
const stageAt = (level: number) => stages.findLastIndex((stage) => stage.level <= level) + 1

const PIECES_PER_DAY = 20
/**
 * Returns the experience from a minute of fights, as a number with three digits that the map can show. It grows so fast
 * that high levels, too, take only a few minutes.
 */
const experienceAt = (level: number) => Number((3 * (level + 5) ** 2.5).toPrecision(3))

/** Returns the stage and the quality of the equipment that normal monsters drop. */
function gearAt(level: number) {
  const worn = equipment.filter(({ category, useLevel }) => personEquipList.includes(category) && useLevel <= level)
  const [piece] = droppedPieces(worn, false)
  return piece ? [piece.effectParams[0] ?? 0, piece.quality] : []
}
export const mapMonsters = rows(
  MapMonsterTemplateInfo,
  [...common, ...pirates, ...bossMonsters].map(({ id: monsterId, level, place }) => ({
    mapId: places[place],
    monsterId,
    minLevel: level,
    maxLevel: level + 20,
    commendDefense: level * 12,
    equipDrops: [[...gearAt(level), PIECES_PER_DAY]],
    exp: experienceAt(level),
  })),
)

/** Returns all skill books of one quality, from the plainest (stage 1) to the best. */
const booksOf = (stage: number) => {
  const qualities = skillBooks.map(({ quality = 0 }) => quality)
  const quality = Math.max(Math.min(...qualities), Math.min(Math.max(...qualities), stage))
  return skillBooks.flatMap((book) => (book.quality === quality ? (book.templateId ?? []) : []))
}
const LOWEST_QUALITY = ItemQuality.green
const HIGHEST_QUALITY = ItemQuality.pink
const SLOT_COUNT = 6
/** Returns equipment of partners in two qualities: the one of this stage and the one below. */
const wornAtStage = (stage: number) =>
  upTo(Math.min(HIGHEST_QUALITY, stage), Math.max(LOWEST_QUALITY, stage - 1)).flatMap((quality) =>
    upTo(PARTNER_MOE + SLOT_COUNT - 1, PARTNER_MOE).map((category) => beastGear(category, quality)),
  )
const forMounts = (['驯兽草', '赤血丹', '金刚丹', '疾风丹', '踏雪丹'] as const).map(item)
/** Loot of all bosses, besides equipment. */
const everyBoss = ['侠客石', '宗师石', '试炼残票', '锻造精铁', '洗炼石'] as const
/** Loot of bosses for mounts and partners, by the stage of the player's equipment. */
const companionLoot: Partial<Record<Place, (stage: number) => number[]>> = {
  bossDen: (stage) => [item('灵晶'), ...wornAtStage(stage), ...booksOf(stage)],
  bossHome: () => forMounts,
  bossLoft: () => forMounts,
  voidRealm: () => [item('随机龙纹'), item('绝学残页')],
}

export const bosses = rows(
  BossTemplateInfo,
  bossMonsters.flatMap(({ id: bossID, level, place, at }: Monster) => {
    const stage = stageAt(level)
    const quality = stages[stage - 1]?.qualities.at(-1) ?? 4
    const pieces = personEquipList.flatMap((category) =>
      (jewellery.includes(category) ? [0] : careers).map((career) => equipId({ category, stage, quality, career })),
    )
    const others = [...everyBoss.map(item), ...(companionLoot[place]?.(stage) ?? [])]
    const bossType = bossTypes[place]
    if (!bossType) return []
    return {
      bossID,
      bossType,
      dropItems: [...pieces, ...others].map((templateId) => ({ templateId, count: 1 })),
      mapID: places[place],
      posList: [spot(landOf(place), ...at)],
    }
  }),
)
