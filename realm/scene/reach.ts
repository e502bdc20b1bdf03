import { getPointAngle, getPointDistance } from '../../src/core/utils/points'
import { strSplitToInts } from '../../src/core/utils/splitText'
import type { SkillTemplateInfo } from '../../src/data/tables/SkillTemplateInfo'
import type { SkillTemplateList } from '../../src/data/tables/SkillTemplateList'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Fighter } from './Fighter'

/** Pixels on either side of a line. */
const WIDTH = 70
/** Radians on either side of the middle of a fan. */
const FAN_ANGLE = Math.PI / 3
/** Pixels. The client's view is a little older or newer. */
const TOLERANCE = 120

/** Whether the target is in range of the skill. */
export const isInReach = (from: Readonly<Point>, to: Readonly<Point>, { castRange }: SkillTemplateInfo) =>
  getPointDistance(from, to) <= castRange + TOLERANCE

/** Returns the targets that a skill hits: in a circle, or in a line or fan towards a place. */
export function findTargets(
  attacker: Fighter,
  others: readonly Fighter[],
  skill: SkillTemplateInfo,
  aim: Readonly<Point>,
) {
  const distanceTo = (place: Readonly<Point>) => getPointDistance(attacker, place)
  const near = others.toSorted((a, b) => distanceTo(a) - distanceTo(b))
  if (skill.isSelfCast()) return near
  // Right at a wall, the client has no place to aim at. Use the nearest target.
  const ahead = getPointAngle(attacker, distanceTo(aim) > 1 ? aim : (near[0] ?? aim))
  const isLine = isLineSkill(attacker.scene.realm.templates.skillTemplateList, skill.templateId)
  return near.filter((other) => {
    const aside = getPointAngle(attacker, other) - ahead
    if (!isLine) return Math.cos(aside) >= Math.cos(FAN_ANGLE)
    return Math.cos(aside) > 0 && Math.abs(Math.sin(aside)) * distanceTo(other) <= WIDTH
  })
}

/** Whether the skill hits in a line. The first directed skill of each class does. */
function isLineSkill({ skillList1, skillList2, skillList3, skillPadListOf3v3 }: SkillTemplateList, id: number) {
  return [skillList1, skillList2, skillList3, skillPadListOf3v3.slice(1)].some(([first]) => first === id)
}

/** Reads the strength from the skill's description: percent of the attack, and extra damage. */
export function strengthOf(skill: SkillTemplateInfo, level: number) {
  const row = skill.levels.find((row) => row.level === level)
  const [percent = 100, bonus = 0] = strSplitToInts(row?.descArgs, ',')
  return { share: percent / 100, bonus }
}
