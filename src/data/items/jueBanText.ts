import { gameData } from '../../core/app'
import { CATEGORYTYPE } from '../types/CategoryType'
import { COLORTYPE } from '../types/ColorType'

const EFFECTS: Record<number, { text: string; size: 'juebanProp1' | 'juebanProp2' }> = {
  [CATEGORYTYPE.WUQI]: { text: '每次攻击附带额外伤害', size: 'juebanProp1' },
  [CATEGORYTYPE.ANQI]: { text: '每次攻击附带回复血量', size: 'juebanProp2' },
}

/**
 * Returns the description of a weapon's or off-hand's out-of-print effect: its size at the own level or "???", then its
 * size at the highest level.
 */
export function jueBanText(category: number, show: boolean) {
  const effect = EFFECTS[category]
  const levels = gameData.templates.playerLevelTemplateList
  const sizeAt = (level: number) => (effect && levels.getInfo(level)?.[effect.size][1]) ?? 0
  const size = show ? sizeAt(gameData.selfPlayerInfo.level) : '???'
  return `[${COLORTYPE.pinkStr}]${effect ? effect.text + size : ''}[-]\n由佩戴者等级决定，最高${sizeAt(levels.maxLevel)}`
}
