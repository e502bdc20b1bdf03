import { gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import type { ItemInfo } from './ItemInfo'

/** Why the own role may not do something with an item. "" = not allowed but without a notice, `undefined` = allowed. */
export type Refusal = string | undefined

/** If `show` is true, a notice gives the reason why not. */
export function isAllowed(refusal: Refusal, show: boolean, color?: number) {
  if (refusal && show) say(refusal, color)
  return refusal === undefined
}

/** Equipment below this grade has no suits. */
export const LOWEST_SUIT_GRADE = 5
export const HIGHEST_SUIT = 2

export function isForOwnCareer({ career }: { career: number }) {
  return career === 0 || career === gameData.selfPlayerInfo.career
}
const isLevelReached = ({ useLevel }: ItemTemplateInfo) => useLevel <= gameData.selfPlayerInfo.level

export function refuseUse(item: ItemInfo): Refusal {
  const { template } = item
  if (!template) return ''
  if (!isForOwnCareer(template)) return '性别不符'
  if (!isLevelReached(template)) return `${template.useLevel}级才能使用`
  return item.hasExpired() ? '' : undefined
}

export function refuseWear(item: ItemInfo, checkCareerLevel: boolean): Refusal {
  const { template } = item
  if (!template || !CATEGORYTYPE.isEquipCategory(template.category)) return ''
  if (!isForOwnCareer(template)) return '所需玩家职业不相同，不能穿戴！'
  const careerLevel = item.getCareerLv()
  if (checkCareerLevel && careerLevel > gameData.selfPlayerInfo.careerLevel) {
    return `需要${careerLevel}转才能穿戴`
  }
  return isLevelReached(template) ? undefined : '等级不足'
}

/** Requires copper for this many times. */
export function refuseStrength({ template, qhLevel }: ItemInfo, times: number): Refusal {
  if (!template) return ''
  if (qhLevel >= template.strengthMaxLv) return '当前物品已经强化满级!'
  const row = gameData.templates.strengthTemplateList.getInfo(qhLevel)
  if (!row) return ''
  return row.needMoney * times > (gameData.selfPlayerInfo.moneyInfo.tb ?? 0) ? '所需铜币不足!' : undefined
}

export function refuseSuit({ template, suitLv, starCount }: ItemInfo, target: number): Refusal {
  if (!template || suitLv === target || suitLv > HIGHEST_SUIT) return ''
  const [grade = 0] = template.effectParams
  const career = gameData.selfPlayerInfo.career
  const row = gameData.templates.suitEquipTemplateList.getInfo(target, template.category, grade, career)
  if (!row || grade < LOWEST_SUIT_GRADE) return ''
  if (template.quality < row.leastQualiary) return '装备品质不满足!'
  if (starCount < row.leastStart) return '装备星数不满足!'
  const isShort = ([id = 0, count = 0]: number[]) => gameData.bagInfo.getItemCountByTempId(id) < count
  return row.itemList.some(isShort) ? '道具数量不足!' : undefined
}
