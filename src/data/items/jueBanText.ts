import { gameData } from '../../core/app'
import { CATEGORYTYPE } from '../types/CategoryType'
import { COLORTYPE } from '../types/ColorType'

/** The out-of-print effect of a weapon or off-hand: its size at the own level, "???" when not shown, and at the highest. */
export function jueBanText(category: number | undefined, show: boolean) {
  const levels = gameData.templates.playerLevelTemplateList
  const sizeAt = (level = 0) => {
    const row = levels.getInfo(level)
    return (category === CATEGORYTYPE.WUQI ? row?.juebanProp1 : row?.juebanProp2)?.[1] ?? 0
  }
  const size = show ? sizeAt(gameData.selfPlayerInfo?.level) : '???'
  const effect = category === CATEGORYTYPE.WUQI ? `每次攻击附带额外伤害${size}` : `每次攻击附带回复血量${size}`
  return `[${COLORTYPE.pinkStr}]${effect}[-]\n由佩戴者等级决定，最高${sizeAt(levels.maxLevel)}`
}
