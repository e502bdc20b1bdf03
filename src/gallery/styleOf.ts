import { gameData } from '../core/app'
import { FigureStyleInfo } from '../data/player/FigureStyleInfo'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'
import { DIRECTTYPE } from '../data/types/DirectType'

const { style_Fashion, style_ShenBing, style_Cloak, style_Sword, style_Horse, style_RideState } = COMMONSTATICTYPE

/** Returns a role's style with the first, second … look in every slot. */
export function styleOf(career: number, look: number, direction: number = DIRECTTYPE.bottomRight, mount = 0) {
  const style = new FigureStyleInfo({ roleId: 1, career }, direction)
  const values = new Map<number, number>()
  for (const slot of [style_Fashion, style_ShenBing, style_Cloak, style_Sword]) {
    const looks = gameData.templates.fashionTemplateList.getList(slot) ?? []
    const own = looks.filter(({ careerSexType }) => careerSexType === career)
    values.set(slot, own[Math.min(look, own.length - 1)]?.templateId ?? 0)
  }
  if (mount) values.set(style_Horse, mount).set(style_RideState, 1)
  style.setStyleValues(values)
  return style
}
