import { gameData } from '../../core/app'

/** Looks for the player's career: first those without a kind of their own, then the rare ones. */
export function plainFirst(type: number) {
  const { selfPlayerInfo, templates } = gameData
  const looks = templates.fashionTemplateList.getFashionListByCareer(type, selfPlayerInfo.career) ?? []
  return looks.toSorted((a, b) => Math.sign(a.s_type) - Math.sign(b.s_type))
}
