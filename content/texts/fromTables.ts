import { CAREERSEXTYPE } from '../../src/data/types/CareerSexType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { NAMETYPE } from '../../src/data/types/NameType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { timeOf } from '../tables/activities'
import { CAREER_LEVELS, careers, stages } from '../tables/equipment'
import { looksOf } from '../tables/looks'
import { wildMonsters } from '../tables/monsters'
import { upTo } from '../tables/rows'

/** Monsters to fight alone, the highest level first. */
const fightingGrounds = wildMonsters
  .toSorted((a, b) => b.level - a.level)
  .map(({ level, id }) => `${level},${id}`)
  .join('|')

// The functions that each career level opens, and its name

const cloaks = looksOf(COMMONSTATICTYPE.style_Cloak).filter(({ career }) => career === careers[0])
const pets = looksOf(COMMONSTATICTYPE.style_Dog)
const transfers = upTo(CAREER_LEVELS).flatMap((level): [string, string][] => {
  const stage = stages.length - CAREER_LEVELS + level
  return [
    [`zhuan${level}function`, `可幻化${cloaks[level]?.name}，可召唤${pets[level]?.name}`],
    [`zhuan${level}equip`, `可穿戴${NAMETYPE.toChineseNumber(stage)}阶${stages[stage - 1]?.matter}装备`],
    ...careers.map((career): [string, string] => [
      `zhuan${career}name${level}`,
      CAREERSEXTYPE.getCareerName(career, level),
    ]),
  ]
})

export const textsFromTables: Record<string, string> = {
  200001: fightingGrounds,
  ...Object.fromEntries(transfers),
  // Above the attributes of the first two career levels
  zhuan5function: '筋骨既成，脱胎换骨：',
  zhuan6function: '真气既通，如虎添翼：',
  wulin01: timeOf(TIMINGACTIVITYTPYE.WAR_SPORT),
  cangjian01: timeOf(TIMINGACTIVITYTPYE.WAR_JIANGE),
}
