import { gameData } from '../../core/app'

/** Returns the looks for the own career: first the ordinary ones, then the rare ones. */
export function plainFirst(type: number) {
  const { selfPlayerInfo, templates } = gameData
  const looks = templates.fashionTemplateList.getFashionListByCareer(type, selfPlayerInfo.career) ?? []
  return looks.toSorted((a, b) => Math.sign(a.s_type) - Math.sign(b.s_type))
}
