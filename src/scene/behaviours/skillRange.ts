import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import type { Point } from '../../platform/engine/EngineNode'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

// In pixels
const MARGIN = 25
const MIN_REACH = 75
const FORWARD_MARGIN = 40
/** Whoever is no farther beyond the reach is struck as well. */
export const TOLERANCE = 8

/** How near the own role goes to its target. */
export const getReach = ({ castRange }: SkillTemplateInfo) => Math.max(castRange - MARGIN, MIN_REACH)

/** Where a skill strikes that is not aimed at anybody: round the own role, or ahead of it. */
export function getOwnPoint(selfRole: SelfSceneRoleInfo, skill: SkillTemplateInfo): Readonly<Point> | undefined {
  if (skill.isSelfCast()) return selfRole.scenePos
  return skill.isForwardCast() ? selfRole.getDashPoint(skill.castRange - FORWARD_MARGIN) : undefined
}
