import { STAGES_OF_CHAPTER } from '../../src/data/copy/copyRules'
import { JuexueTemplateInfo } from '../../src/data/tables/JuexueTemplateInfo'
import { LongWenAttrTemplateInfo } from '../../src/data/tables/LongWenAttrTemplateInfo'
import { LongWenCollectTemplateInfo } from '../../src/data/tables/LongWenCollectTemplateInfo'
import { LongWenExchangeTemplateInfo } from '../../src/data/tables/LongWenExchangeTemplateInfo'
import { LongWenExpTemplateInfo } from '../../src/data/tables/LongWenExpTemplateInfo'
import { ShengQiTemplateInfo } from '../../src/data/tables/ShengQiTemplateInfo'
import { XiulianTemplateInfo } from '../../src/data/tables/XiulianTemplateInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { effectFigures } from './figures'
import { steps } from './forging'
import { item, patternId, patterns } from './goods'
import { attack, critical, defence, dodge, hit, life, pierce, properties, tough } from './properties'
import { grown, rows, upTo, type Values } from './rows'
import { artifactSkills, MERIDIAN_SKILLS, manualMoves, meridianSkillId, moveSkillId } from './skills'
import { addText } from './texts'

// Manuals: moves take pages, stages take experience, and every tenth stage takes both

const PAGE = item('绝学残页')
const MOVE_LEVELS = 5
/** The moves of this manual have only one level. */
const PLAIN_MANUAL = 1
const manuals: Record<number, { openLevel: number; from: string; values: Values }> = {
  1: {
    openLevel: 10,
    from: '遗武密室',
    values: { [life]: 60, [defence]: 4, [attack]: 3, [tough]: 2, [dodge]: 2 },
  },
  5: { openLevel: 20, from: '九阳神功任务', values: { [attack]: 8, [life]: 60, [hit]: 4, [critical]: 3 } },
  2: { openLevel: 30, from: '遗武密室', values: { [attack]: 8, [pierce]: 3 } },
  3: { openLevel: 40, from: '侠义商城', values: { [dodge]: 4, [hit]: 4 } },
  4: { openLevel: 50, from: '试剑隐地', values: { [defence]: 8, [critical]: 4 } },
}
/** In the order of the window. */
const manualIds = [1, 5, 2, 3, 4]
const movesOf = (manual: number) => manualMoves[manual] ?? []

export const moves = rows(
  JuexueTemplateInfo,
  manualIds.flatMap((manual) =>
    movesOf(manual).map((name, i) => {
      const moveId = i + 1
      addText(`zhaoshi${manual * 100 + moveId}`, name)
      return {
        _groupId: manual,
        moveId,
        _mijiOpenLv: manuals[manual]?.openLevel ?? 0,
        _zsNeedItem: Object.fromEntries(upTo(MOVE_LEVELS).map((level) => [level, { propId: PAGE, needCount: level }])),
        _skillGroupId: moveSkillId(manual, moveId),
        _maxLv: manual === PLAIN_MANUAL ? 1 : MOVE_LEVELS,
        _description: manuals[manual]?.from ?? '',
      }
    }),
  ),
)

const STAGES = 50
export const cultivation = rows(
  XiulianTemplateInfo,
  manualIds.flatMap((id) =>
    upTo(STAGES).map((stage) => {
      const isBreakthrough = stage % 10 === 0
      const unlocked = Math.min(MERIDIAN_SKILLS, 1 + Math.floor(stage / 10))
      return {
        id,
        stage,
        openLv: manuals[id]?.openLevel ?? 0,
        succeedChannce: Math.max(30, 100 - stage),
        processMax: isBreakthrough ? stage * 10 : 0,
        cost: [PAGE, isBreakthrough ? stage / 10 : stage * 20],
        propertyList: grown(manuals[id]?.values ?? {}, stage),
        activeSkillIds: upTo(unlocked).map((meridian) => meridianSkillId(id, meridian)),
      }
    }),
  ),
)

// Dragon patterns

const PATTERN_LEVELS = 30
const QUALITIES = upTo(6, 2)
export const patternCosts = rows(
  LongWenExpTemplateInfo,
  QUALITIES.flatMap((quality) =>
    // `cost` leads to a level, not away from it. Patterns begin at level 1.
    steps(PATTERN_LEVELS, (level) => 10 * Math.max(0, level - 1) * quality).map(({ level, cost, before }) => ({
      level,
      quality,
      num0: cost,
      num1: cost * 2,
      totalSingleExp: before + cost,
      totalDoubleExp: (before + cost) * 2,
    })),
  ),
)
/** Windows show attributes with a maximum as a share of it. */
const WHOLE_SHARE = 10_000
function patternValue(id: number, growth: number) {
  if (id === life) return { id, value: 60 * growth }
  const isShare = properties.some((property) => property.id === id && property.percentage)
  return isShare ? { id, value: 3 * growth, maxValue: WHOLE_SHARE } : { id, value: 6 * growth }
}
export const patternValues = rows(
  LongWenAttrTemplateInfo,
  patterns.flatMap(({ category, attributes }) =>
    upTo(PATTERN_LEVELS).map((level) => ({
      level,
      runeCategory: category,
      attrLst: upTo(6, 2).map((quality) => attributes.map((id) => patternValue(id, level * quality))),
    })),
  ),
)
export const patternOffers = rows(
  LongWenExchangeTemplateInfo,
  patterns.map((_, i) => ({
    id: i + 1,
    itemTemplateId: patternId(i, 5),
    level: 1,
    chipCost: 100 + i * 50,
    needIndex: 1 + i * 3,
  })),
)
/** Each chapter of the tower brings four patterns, with a better quality than the last chapter. */
export const patternsOf = (chapter: number) =>
  upTo(4).map((place) => patternId(place - 1 + (chapter % 2 ? 0 : 4), chapter + 2))
const CHAPTERS = 4
export const patternTiers = rows(
  LongWenCollectTemplateInfo,
  upTo(CHAPTERS).flatMap((chapter) =>
    patternsOf(chapter).map((templateId) => ({
      templateId,
      quality: chapter + 2,
      level: 1,
      title: `第${chapter}章`,
      type: chapter,
      mission_id: COPYTYPE.COPY_LONG_WEN_FIRST_MISSION_ID + (chapter - 1) * STAGES_OF_CHAPTER,
    })),
  ),
)

// Holy artifacts, each with its skill

export const artifacts = rows(
  ShengQiTemplateInfo,
  [
    ['轩辕剑', 'emperorSword'],
    ['东皇钟', 'eastBell'],
    ['昆仑镜', 'skyMirror'],
    ['神农鼎', 'healingTripod'],
  ].map(([name = '', effect = ''], i) => {
    const skill = (artifactSkills[i] ?? 0) * 100 + 1
    return {
      type: i + 1,
      name,
      careerSkillCodes: [skill, skill, skill],
      figureId: effectFigures[effect] ?? 0,
      levels: Object.fromEntries(
        upTo(10).map((level) => [
          level,
          { level, values: [], propertyList: grown({ [attack]: 100, [life]: 1000 }, level) },
        ]),
      ),
    }
  }),
)
for (const skill of artifactSkills) addText(`shengQiTips${skill}`, '圣器共鸣，一道灵光没入你的眉心。')
