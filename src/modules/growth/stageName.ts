import { COLORTYPE } from '../../data/types/ColorType'
import { NAMETYPE } from '../../data/types/NameType'

const STEPS = 10

/** 精良3段: how far a piece of a mount or partner has been strengthened. Ten steps make a grade. */
export function getStageName(level: number) {
  return `${NAMETYPE.getStrengthenName(Math.ceil(level / STEPS))}${level % STEPS || STEPS}段`
}
/** 精良10段, the end of the grade that a level belongs to. */
export const getLastStageName = (level: number) => getStageName(Math.ceil(level / STEPS) * STEPS)

/** 紫色三星: what kind of piece a breakthrough uses up. */
export function getBreakNeedName([quality = 0, stars = 0]: readonly number[]) {
  return COLORTYPE.getColorNameByQuality(quality) + (stars ? `${NAMETYPE.toChineseNumber(stars)}星` : '')
}
