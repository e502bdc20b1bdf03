import { gameData } from '../../core/app'
import { NAMETYPE } from '../../data/types/NameType'

/** A grade of equipment: one kind at one stage, or a top grade. */
export interface Grade {
  name: string
  /** Base of the recipe types. Adding the number of a part gives the type for that part. */
  baseType: number
  /** The key of its list of parts. */
  partList: number
}

const STAGES = [5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15]
const CAREER_STEP = 1_000_000
// Keys of lists of parts
const ALL_PARTS = 1
const ONLY_WEAPONS = 4

const gradesByStage = (firstType: number): Grade[] =>
  STAGES.map((stage) => ({
    name: `${NAMETYPE.chineseNumerals[stage]}阶装备`,
    baseType: firstType + stage * 100,
    partList: ALL_PARTS,
  }))
const weaponGrade = (name: string, baseType: number): Grade => ({ name, baseType, partList: ONLY_WEAPONS })

/** Returns the grades that a career can make at the player's level, by kind. */
export function equipGrades(career: number) {
  const first = career * CAREER_STEP
  const categories: [name: string, grades: Grade[]][] = [
    ['二星红装', gradesByStage(first + 120_030)],
    ['三星红装', gradesByStage(first + 130_030)],
    ['幻彩装备', gradesByStage(first + 130_040)],
    [
      '永恒装备',
      [
        weaponGrade('二星永恒', first + 220_030),
        weaponGrade('三星永恒', first + 230_030),
        weaponGrade('传世永恒', first + 230_040),
      ],
    ],
  ]
  return categories
    .map(([name, grades]) => ({ name, grades: grades.filter(isShown) }))
    .filter(({ grades }) => grades.length)
}

export const partsOf = ({ partList }: Grade) => gameData.templates.composeTemplateList.selectPartItems[partList] ?? []
export const recipeOf = ({ baseType }: Grade, partType: number) =>
  gameData.templates.composeTemplateList.getType(baseType + partType)?.[0]

function isShown(grade: Grade) {
  const first = recipeOf(grade, partsOf(grade)[0]?.partType ?? 0)
  return first !== undefined && first.showLevel <= gameData.selfPlayerInfo.level
}
