import { BossTemplateInfo } from '../../src/data/tables/BossTemplateInfo'
import { MapMonsterTemplateInfo } from '../../src/data/tables/MapMonsterTemplateInfo'
import { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { SCRIPTTYPE } from '../../src/data/types/ScriptType'
import { monsters as heads } from '../art/interface/heads'
import type { Spot } from '../art/picture'
import { equipId, stages } from './equipment'
import { effectFigures, figure } from './figures'
import { landOf, type Place, places, spot } from './places'
import { rows, upTo } from './rows'
import { skillBooks } from './skills'

const { HORSE_CLAW, PARTNER_MOE } = CATEGORYTYPE

/** Column and row are where players meet the monster. */
type Monster = [id: number, name: string, creature: string, level: number, place: Place, column: number, row: number]

const common: Monster[] = [
  [200101, '灰狼', 'wolf', 1, 'bamboo', 15, 24],
  [200102, '竹叶青', 'snake', 3, 'bamboo', 25, 30],
  [200105, '笋精', 'shoot', 4, 'bamboo', 8, 13],
  [200103, '偷笋野猪', 'boar', 5, 'bamboo', 33, 26],
  [200104, '剪径喽啰', 'bandit', 8, 'bamboo', 30, 14],
  [200201, '斗鸡', 'rooster', 9, 'creek', 8, 29],
  [200202, '金蟾', 'toad', 11, 'creek', 20, 26],
  [200203, '稻草人', 'scarecrow', 13, 'creek', 6, 9],
  // Far from the stronger monsters, so that no attack hits both. Otherwise auto-fight would go on to the stronger ones.
  [200301, '寨门弓手', 'banditArcher', 14, 'stronghold', 31, 27],
  [200302, '铁面刀手', 'bandit', 16, 'stronghold', 8, 27],
  [200305, '藤牌手', 'banditShield', 18, 'stronghold', 19, 18],
  [200303, '铁面力士', 'banditBrute', 20, 'stronghold', 15, 11],
  [200306, '霹雳手', 'banditBomber', 22, 'stronghold', 25, 5],
  [200304, '黑衣刺客', 'assassin', 25, 'stronghold', 12, 6],
  [200401, '落雁恶狼', 'wolf', 35, 'geeseSlope', 8, 27],
  [200403, '芦苇精', 'reed', 38, 'geeseSlope', 28, 24],
  [200404, '头雁', 'goose', 41, 'geeseSlope', 26, 17],
  [200402, '啸林虎', 'tiger', 45, 'geeseSlope', 8, 20],
  [200501, '霜蛇', 'frostSnake', 60, 'coldPool', 6, 20],
  [200503, '冰魄', 'iceSprite', 67, 'coldPool', 7, 11],
  [200502, '冰狼', 'iceBeast', 75, 'coldPool', 34, 13],
  [200601, '守冢石人', 'guardian', 90, 'swordTomb', 12, 19],
  [200603, '阴兵', 'ghostWarrior', 98, 'swordTomb', 29, 17],
  [200602, '剑灵', 'walkingSword', 110, 'swordTomb', 9, 14],
  [200801, '夜枭', 'owl', 130, 'woodSea', 9, 17],
  [200803, '树桩怪', 'stump', 140, 'woodSea', 11, 9],
  [200802, '通臂猿', 'ape', 155, 'woodSea', 32, 14],
  [200804, '苔猿', 'mossApe', 165, 'woodSea', 27, 8],
  [200901, '赤脊蜥', 'lizard', 180, 'dragonValley', 12, 26],
  [200903, '沙蝎', 'scorpion', 190, 'dragonValley', 25, 29],
  [200904, '金雕', 'eagle', 200, 'dragonValley', 15, 11],
  [200902, '谷中夜叉', 'yaksha', 215, 'dragonValley', 27, 15],
  [201001, '天罡卫', 'starGuard', 240, 'starTerrace', 11, 17],
  [201003, '浑天灵', 'starSphere', 270, 'starTerrace', 28, 17],
  [201002, '九尾灵狐', 'foxSpirit', 300, 'starTerrace', 5, 7],
]
/**
 * Monsters that only the server places: in dungeons, in battles and in events. Their level in a dungeon is the one that
 * opens it.
 */
const sent: Monster[] = [
  [210001, '塔中木人', 'puppet', 13, 'tower', 15, 9],
  [210006, '纸人', 'paperServant', 13, 'tower', 9, 12],
  [210002, '镇塔灵兽', 'dragon', 13, 'tower', 15, 15],
  [210003, '山中孤狼', 'wolf', 16, 'trial', 26, 20],
  [210004, '盗贼', 'thief', 7, 'horseSlope', 33, 26],
  [210005, '试炼武师', 'disciple', 21, 'trial', 30, 14],
  [711002, '赤焰灵', 'foxSpirit', 16, 'trial', 15, 24],
  [711003, '蓝霜灵', 'iceSprite', 16, 'trial', 15, 24],
  [711004, '碧藤灵', 'reed', 16, 'trial', 15, 24],
  [711005, '紫雷灵', 'starSphere', 16, 'trial', 15, 24],
  [210101, '血蝠', 'bat', 18, 'bossDen', 5, 12],
  [210102, '洞蛛', 'spider', 18, 'bossDen', 25, 11],
  [210103, '洞窟巨熊', 'bear', 22, 'bossDen', 16, 15],
  [210201, '飞贼', 'thief', 15, 'town', 9, 12],
  [210202, '醉汉', 'drunkard', 15, 'town', 13, 21],
  [210203, '恶犬', 'hound', 15, 'town', 31, 26],
  [210301, '角抵力士', 'wrestler', 50, 'sportsField', 11, 11],
  [210302, '剑舞姬', 'swordDancer', 50, 'sportsField', 19, 11],
  [210303, '笼中虎', 'tiger', 50, 'sportsField', 15, 13],
  [210401, '赤营戟兵', 'redSoldier', 60, 'leagueField', 20, 16],
  [210402, '赤营弓手', 'redArcher', 60, 'leagueField', 20, 8],
  [210403, '青营刀兵', 'blueSoldier', 60, 'leagueField', 35, 16],
  [210404, '青营炮手', 'blueGunner', 60, 'leagueField', 35, 8],
  [210501, '赤营军旗', 'redBanner', 60, 'contestField', 15, 22],
  [210502, '青营军旗', 'blueBanner', 60, 'contestField', 32, 13],
  [210503, '无主军旗', 'freeBanner', 60, 'contestField', 26, 18],
  [210504, '石将军', 'stoneGeneral', 60, 'contestField', 30, 28],
  [210601, '书院弟子', 'disciple', 40, 'academy', 12, 17],
  [210602, '书妖', 'book', 40, 'academy', 21, 14],
  [210603, '闲云鹤', 'crane', 40, 'academy', 10, 14],
  [210701, '铁钳蟹', 'crab', 10, 'boatRide', 12, 9],
  [210702, '老海龟', 'turtle', 10, 'boatRide', 19, 19],
]
/** The villains of the trial, each after some of their followers. The last one is a couple. */
const villains: Monster[] = [
  [210011, '竹林老熊', 'bear', 21, 'trial', 30, 14],
  [210012, '断桥刀客', 'pirate', 41, 'trial', 30, 14],
  [210013, '铁面余党', 'banditKing', 61, 'trial', 30, 14],
  [210014, '寒潭水鬼', 'yaksha', 81, 'trial', 30, 14],
  [210015, '剑冢守灵', 'ghostWarrior', 101, 'trial', 30, 14],
  [210016, '雪山双煞', 'assassin', 121, 'trial', 30, 14],
  [210017, '雪山双煞', 'snowBlade', 121, 'trial', 30, 14],
]
/** Pirates who jump ashore from their ships. */
const pirates: Monster[] = [
  [210703, '海盗', 'pirate', 10, 'boatRide', 17, 13],
  [210704, '海盗炮手', 'pirateGunner', 10, 'boatRide', 18, 10],
]
/**
 * First the bosses of the lands, then those in the window of bosses. The weakest of each map is near the place where
 * players arrive.
 */
const lords: Monster[] = [
  [220002, '竹海大王', 'pandaKing', 10, 'bamboo', 7, 36],
  [220003, '犟牛王', 'buffaloKing', 15, 'creek', 27, 11],
  [220001, '铁面人', 'banditKing', 20, 'stronghold', 19, 9],
  [220004, '雁王', 'gooseKing', 55, 'geeseSlope', 12, 12],
  [220005, '玄武', 'xuanwu', 85, 'coldPool', 25, 7],
  [220006, '剑圣', 'swordSaint', 125, 'swordTomb', 14, 6],
  [220007, '千年树妖', 'treeLord', 175, 'woodSea', 23, 11],
  [220008, '骨龙', 'boneDragon', 235, 'dragonValley', 25, 11],
  [220009, '天罡星君', 'starLord', 320, 'starTerrace', 19, 12],
  [220010, '海霸王', 'pirateLord', 20, 'boatRide', 37, 18],
  [220101, '蛛后', 'spiderQueen', 20, 'bossDen', 20, 17],
  [220102, '披甲战象', 'warElephant', 60, 'bossDen', 15, 8],
  [220103, '六臂机关人', 'automaton', 120, 'bossDen', 22, 11],
  [220104, '大元帅', 'marshal', 220, 'bossDen', 8, 12],
  [220201, '无形剑圣', 'swordSaint', 40, 'voidRealm', 19, 12],
  [220202, '无面狂刀', 'banditKing', 90, 'voidRealm', 12, 17],
  [220203, '无量星君', 'starLord', 160, 'voidRealm', 26, 17],
  [220301, '门神', 'doorGod', 55, 'bossHome', 15, 10],
  [220302, '醒狮', 'lionDance', 100, 'bossHome', 8, 13],
  [220303, '山长', 'headmaster', 150, 'bossLoft', 24, 12],
  [220304, '镇楼玄武', 'xuanwu', 230, 'bossLoft', 15, 10],
]

// Bodies, one for each creature

const FIRST_BODY = 10_100
const lordly = [...new Set(lords.map(([, , creature]) => creature))]
const GRAVE = 'grave'
const everybody = [...common, ...sent, ...villains, ...pirates, ...lords]
const kinds = [...new Set(everybody.map(([, , creature]) => creature)), GRAVE]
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
  Object.entries(heights).flatMap(([height, creatures]) => creatures.split(' ').map((one) => [one, Number(height)])),
)
for (const creature of kinds) {
  const height = heightOf.get(creature)
  const lordliness = { bodyWidth: 110, _adtFigureId: effectFigures.lordRing ?? 0 }
  const more = { ...(height ? { bodyHeight: height } : {}), ...(lordly.includes(creature) ? lordliness : {}) }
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
  ([id, name, creature, level, place, column, row]: Monster) => {
    const power = (isBoss ? 12 : 1) * (20 + level * 6)
    const life = Math.round(power * 20 * (isBoss ? endurance(level) : 1))
    return {
      id,
      name,
      hp: life,
      homeMapId: places[place],
      level,
      targetPos: spot(landOf(place), column, row),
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
const graveOf = (boss: Monster) => {
  const [bossId, name] = boss
  return {
    ...toRow(false)(boss),
    id: bossId + 5000,
    name: `${name}之墓`,
    figureId: bodyOf(GRAVE),
    flags: 1110,
    addAngerValue: 0,
    scripts: [[`${SCRIPTTYPE.monster_is_dead_boss}`, `${bossId}`]],
  }
}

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
    const [to, from] = [row.targetPos, deck[i] ?? row.targetPos]
    return { ...row, bornPoints: [[to.x, to.y, from.x, from.y]], bornJumpType: WAITING_JUMP }
  }),
  ...lords.map(toRow(true)),
  ...lords.filter(([, , , , place]) => bossTypes[place]).map(graveOf),
])

/** Normal monsters, sorted by level. */
export const wildMonsters = common.map(([id, name, , level]) => ({ id, name, level })).sort((a, b) => a.level - b.level)

/** Returns the stage of equipment that players of this level wear. */
const stageAt = (level: number) => stages.findLastIndex((stage) => stage.level <= level) + 1

export const mapMonsters = rows(
  MapMonsterTemplateInfo,
  [...common, ...pirates, ...lords].map(([monsterId, , , level, place]) => ({
    mapId: places[place],
    monsterId,
    minLevel: level,
    maxLevel: level + 20,
    commendDefense: level * 12,
    equipDrops: [
      [stageAt(level), 3, 20],
      [stageAt(level), 4, 4],
    ],
    exp: (level + 5) * 300,
  })),
)

/** Returns all skill books of one quality, from the plainest (stage 1) to the best. */
const booksOf = (stage: number) => {
  const qualities = skillBooks.map(({ quality = 0 }) => quality)
  const quality = Math.max(Math.min(...qualities), Math.min(Math.max(...qualities), stage))
  return skillBooks.flatMap((book) => (book.quality === quality ? (book.templateId ?? []) : []))
}
const [PLAINEST, SLOTS] = [2, 6]
/** Returns equipment of two qualities: the one of this stage and the one below. */
const wornFrom = (first: number, stage: number) =>
  upTo(stage, Math.max(PLAINEST, stage - 1)).flatMap((quality) =>
    upTo(first + SLOTS - 1, first).map((category) => category * 1000 + quality),
  )
/** Loot of bosses for mounts and partners, by the stage of the player's equipment. */
const spoils: Partial<Record<Place, (stage: number) => number[]>> = {
  bossDen: (stage) => [222_101, ...wornFrom(PARTNER_MOE, stage), ...booksOf(stage)],
  bossHome: (stage) => [104_701, ...wornFrom(HORSE_CLAW, stage)],
  bossLoft: (stage) => [104_701, ...wornFrom(HORSE_CLAW, stage)],
  voidRealm: () => [401_004],
}

export const bosses = rows(
  BossTemplateInfo,
  lords.flatMap(([bossID, , , level, place, column, row]) => {
    const stage = stageAt(level)
    const pieces = upTo(10).map((category) => {
      const career = category >= 6 && category <= 8 ? 0 : 1 + (category % 3)
      return {
        templateId: equipId({ category, stage, quality: stages[stage - 1]?.qualities.at(-1) ?? 4, career }),
        count: 1,
      }
    })
    const others = [240_001, 240_002, 240_201, 240_401, 210_001, ...(spoils[place]?.(stage) ?? [])]
    const bossType = bossTypes[place]
    if (!bossType) return []
    return {
      bossID,
      bossType,
      dropItems: [...pieces, ...others.map((templateId) => ({ templateId, count: 1 }))],
      mapID: places[place],
      posList: [spot(landOf(place), column, row)],
    }
  }),
)
