import { BossTemplateInfo } from '../../src/data/tables/BossTemplateInfo'
import { MapMonsterTemplateInfo } from '../../src/data/tables/MapMonsterTemplateInfo'
import { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { monsters as heads } from '../art/heads'
import { equipId, stages } from './equipment'
import { figure } from './figures'
import { landOf, type Place, places, spot } from './places'
import { rows, upTo } from './rows'

/** The grid's column and row are where the monster is to be met. */
type Monster = [id: number, name: string, creature: string, level: number, place: Place, column: number, row: number]

const common: Monster[] = [
  [200101, '灰狼', 'wolf', 1, 'bamboo', 6, 13],
  [200102, '竹叶青', 'snake', 3, 'bamboo', 6, 9],
  [200103, '偷笋野猪', 'boar', 5, 'bamboo', 17, 10],
  [200104, '剪径喽啰', 'bandit', 8, 'bamboo', 22, 10],
  [200301, '寨门弓手', 'banditArcher', 10, 'stronghold', 14, 11],
  [200302, '铁面刀手', 'bandit', 14, 'stronghold', 8, 8],
  [200303, '铁面力士', 'banditBrute', 18, 'stronghold', 22, 8],
  [200304, '黑衣刺客', 'assassin', 25, 'stronghold', 18, 5],
  [200401, '落雁恶狼', 'wolf', 35, 'geeseSlope', 6, 13],
  [200402, '啸林虎', 'tiger', 45, 'geeseSlope', 17, 10],
  [200501, '寒潭水蛇', 'snake', 60, 'coldPool', 8, 8],
  [200502, '洞窟巨熊', 'bear', 75, 'coldPool', 22, 8],
  [200601, '守冢石人', 'guardian', 90, 'swordTomb', 8, 8],
  [200602, '剑冢魅影', 'assassin', 110, 'swordTomb', 22, 8],
  [200801, '瀚海苍狼', 'wolf', 130, 'woodSea', 6, 13],
  [200802, '通臂猿', 'ape', 155, 'woodSea', 17, 10],
  [200901, '龙脊巨蟒', 'snake', 180, 'dragonValley', 6, 13],
  [200902, '谷中夜叉', 'banditBrute', 210, 'dragonValley', 17, 10],
  [201001, '天罡石卫', 'guardian', 240, 'starTerrace', 8, 8],
  [201002, '九尾灵狐', 'foxSpirit', 300, 'starTerrace', 22, 8],
]
/** Those of the dungeons, which the server sends in waves. */
const inDungeons: Monster[] = [
  [210001, '塔中幻影', 'assassin', 20, 'tower', 15, 6],
  [210002, '镇塔灵兽', 'dragon', 30, 'tower', 15, 6],
  [210003, '悟道木人', 'bandit', 40, 'trial', 17, 10],
  [210004, '脱缰烈马', 'horse', 40, 'trial', 17, 10],
  [210005, '试炼武师', 'banditBrute', 50, 'trial', 17, 10],
  [711002, '赤焰灵', 'foxSpirit', 50, 'trial', 17, 10],
  [711003, '蓝霜灵', 'crane', 50, 'trial', 17, 10],
  [711004, '碧藤灵', 'snake', 50, 'trial', 17, 10],
  [711005, '紫雷灵', 'ape', 50, 'trial', 17, 10],
]
/** The first one is the story's, the others stand in the window of bosses. */
const lords: Monster[] = [
  [220001, '铁面人', 'banditKing', 20, 'stronghold', 15, 4],
  [220101, '血目狼王', 'wolf', 50, 'bossDen', 8, 6],
  [220102, '独角蛟', 'dragon', 80, 'bossDen', 15, 6],
  [220103, '巨力猿王', 'ape', 120, 'bossDen', 22, 6],
  [220104, '千年石将', 'guardian', 180, 'bossDen', 15, 9],
  [220201, '虚无剑客', 'assassin', 60, 'voidRealm', 8, 6],
  [220202, '虚无狂刀', 'banditKing', 110, 'voidRealm', 15, 6],
  [220203, '虚无灵狐', 'foxSpirit', 160, 'voidRealm', 22, 6],
  [220301, '镇宅白虎', 'tiger', 60, 'bossHome', 8, 6],
  [220302, '守夜巨熊', 'bear', 100, 'bossHome', 15, 6],
  [220303, '盘柱金蟒', 'snake', 150, 'bossHome', 22, 6],
]

// Bodies, one for each creature and a larger one for bosses

const kinds = [...new Set([...common, ...inDungeons, ...lords].map(([, , creature]) => creature))]
const bodyOf = (creature: string, isBoss: boolean) => 10_100 + kinds.indexOf(creature) * 2 + Number(isBoss)
for (const creature of kinds) {
  figure(bodyOf(creature, false), creature, { creature })
  const size = 1.4
  figure(bodyOf(creature, true), creature, { creature }, { figureScaleX: size, figureScaleY: size, bodyHeight: 170 })
}

const BOSS = 1
const toRow =
  (isBoss: boolean) =>
  ([id, name, creature, level, place, column, row]: Monster) => {
    const power = (isBoss ? 12 : 1) * (20 + level * 6)
    return {
      id,
      name,
      hp: power * 20,
      homeMapId: places[place],
      level,
      targetPos: spot(landOf(place), column, row),
      figureId: bodyOf(creature, isBoss),
      headIcon: heads.indexOf(creature) + 1,
      type: isBoss ? BOSS : 0,
      face: 1 + (id % 2),
      fightValue: power * 10,
      hpBarCount: isBoss ? 5 : 1,
      max_hp: power * 20,
      attack_physics: power,
      defanse_phyiscs: Math.round(power / 2),
      hit_rate: Math.round(power / 4),
      tough: Math.round(power / 4),
      dodge: Math.round(power / 8),
      critical: Math.round(power / 8),
      addAngerValue: isBoss ? 20 : 2,
    }
  }
export const monsters = rows(MonsterTemplateInfo, [
  ...[...common, ...inDungeons].map(toRow(false)),
  ...lords.map(toRow(true)),
])
/** For those who want a monster of about a level. */
export const wildMonsters = common.map(([id, name, , level]) => ({ id, name, level }))

/** The stage of equipment that a player of the level wears. */
const stageAt = (level: number) => stages.findLastIndex((stage) => stage.level <= level) + 1

export const mapMonsters = rows(
  MapMonsterTemplateInfo,
  [...common, ...lords].map(([monsterId, , , level, place]) => ({
    mapId: places[place],
    monsterId,
    minLevel: level,
    maxLevel: level + 20,
    commendDefense: level * 12,
    equipDrops: [
      [stageAt(level), 3, 20],
      [stageAt(level), 4, 4],
    ],
    exp: (level + 5) * 200,
  })),
)

const bossTypes: Partial<Record<Place, number>> = { bossDen: 1, voidRealm: 2, bossHome: 3 }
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
    const stones = [240_001, 240_401, 210_001].map((templateId) => ({ templateId, count: 1 }))
    const bossType = bossTypes[place]
    if (!bossType) return []
    return {
      bossID,
      bossType,
      dropItems: [...pieces, ...stones],
      mapID: places[place],
      posList: [spot(landOf(place), column, row)],
    }
  }),
)
