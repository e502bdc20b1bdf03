import { COLORTYPE } from '../../data/types/ColorType'
import { NAMETYPE } from '../../data/types/NameType'

const STEPS_PER_STAGE = 10

/** Returns a text like "精良3段" for the level of a mount's or partner's piece. A grade has ten steps. */
export function getStageName(level: number) {
  return `${NAMETYPE.getStrengthenName(Math.ceil(level / STEPS_PER_STAGE))}${level % STEPS_PER_STAGE || STEPS_PER_STAGE}段`
}
/** Returns a text like "精良10段", the last step of the level's grade. */
export const getLastStageName = (level: number) => getStageName(Math.ceil(level / STEPS_PER_STAGE) * STEPS_PER_STAGE)

/** Returns a text like "紫色三星" for the pieces that a breakthrough needs. */
export function getBreakNeedName([quality = 0, stars = 0]: readonly number[]) {
  return COLORTYPE.getColorNameByQuality(quality) + (stars ? `${NAMETYPE.toChineseNumber(stars)}星` : '')
}
