import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import type { Point } from '../../platform/engine/EngineNode'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

// In pixels
const MARGIN = 25
const MIN_REACH = 75
const FORWARD_MARGIN = 40
/** Targets this far beyond the range are hit as well. */
export const TOLERANCE = 8

/** Returns the distance at which the own role stops in front of its target. */
export const getReach = ({ castRange }: SkillTemplateInfo) => Math.max(castRange - MARGIN, MIN_REACH)

/** Returns the point at which a skill without a target strikes: around the own role, or ahead of it. */
export function getOwnPoint(selfRole: SelfSceneRoleInfo, skill: SkillTemplateInfo): Readonly<Point> | undefined {
  if (skill.isSelfCast()) return selfRole.scenePos
  return skill.isForwardCast() ? selfRole.getDashPoint(skill.castRange - FORWARD_MARGIN) : undefined
}
