import { getPointAngle, getPointDistance } from '../../src/core/utils/points'
import { strSplitToInts } from '../../src/core/utils/splitText'
import type { SkillTemplateInfo } from '../../src/data/tables/SkillTemplateInfo'
import type { SkillTemplateList } from '../../src/data/tables/SkillTemplateList'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Fighter } from './Fighter'

/** Pixels on either side of a line. */
const WIDTH = 70
/** Radians on either side of a fan's middle. */
const OPENING = Math.PI / 3
/** Pixels. What the client sees is a little older or newer. */
const LATENESS = 120

type Place = Readonly<Point>

/** Whether a skill gets to somebody at whom it is aimed. */
export const isInReach = (from: Place, to: Place, { castRange }: SkillTemplateInfo) =>
  getPointDistance(from, to) <= castRange + LATENESS

/** Whom a skill catches that goes in a circle, or in a line or a fan towards a place. */
export function caughtBy(attacker: Fighter, others: readonly Fighter[], skill: SkillTemplateInfo, aim: Place) {
  const distanceTo = (place: Place) => getPointDistance(attacker, place)
  const near = others.filter((other) => distanceTo(other) <= skill.castRange)
  near.sort((a, b) => distanceTo(a) - distanceTo(b))
  if (skill.isSelfCast()) return near
  // Right at a wall there is no place to aim at.
  const ahead = getPointAngle(attacker, distanceTo(aim) > 1 ? aim : (near[0] ?? aim))
  const isLine = isLineSkill(attacker.scene.realm.templates.skillTemplateList, skill.templateId)
  return near.filter((other) => {
    const aside = getPointAngle(attacker, other) - ahead
    if (!isLine) return Math.cos(aside) >= Math.cos(OPENING)
    return Math.cos(aside) > 0 && Math.abs(Math.sin(aside)) * distanceTo(other) <= WIDTH
  })
}

/** The first of each pad that is aimed ahead goes straight. */
function isLineSkill({ skillList1, skillList2, skillList3, skillPadListOf3v3 }: SkillTemplateList, id: number) {
  return [skillList1, skillList2, skillList3, skillPadListOf3v3.slice(1)].some(([first]) => first === id)
}

/** Its description names the share of the attack, in percent, and what is added. */
export function strengthOf(skill: SkillTemplateInfo, level: number) {
  const row = skill.levels.find((one) => one.level === level)
  const [percent = 100, bonus = 0] = strSplitToInts(row?.descArgs, ',')
  return { share: percent / 100, bonus }
}
