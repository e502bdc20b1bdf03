import { gameData } from '../../../core/app'
import { COMMONSTATICTYPE } from '../../types/CommonStaticType'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

/** The dot appears with at least this much food for the mount, even if one training costs less. */
const HORSE_FOOD = 5

/** Red dots for raising mount, partner, cloak and sheath. */
export function growthDots(): RedDot[] {
  const { bagInfo, upgSysTotalInfo, templates, eventTypes } = gameData
  const { horseInfo, partnerInfo, cloakInfo, sheathInfo } = upgSysTotalInfo
  const { horseTemplateList, partnerTemplateList, itemTemplateList } = templates
  const { ugpSys_Info_update } = eventTypes
  const countHeld = (ids: readonly number[]) => ids.filter((id) => bagInfo.getItemCountByTempId(id) > 0).length

  return [
    {
      kind: POPUPTYPE.HORSE_DEVOLOP,
      count: () => {
        const next = horseTemplateList.getNextItem(horseInfo.stage, horseInfo.level)
        const [foodId = 0, needed = 0] = next?.upgradeCost ?? []
        return next !== undefined && bagInfo.getItemCountByTempId(foodId) >= Math.max(HORSE_FOOD, needed)
      },
      after: ['bag', [horseInfo, ugpSys_Info_update]],
    },
    {
      kind: POPUPTYPE.PARTNER_DEVELOP,
      count: () =>
        partnerTemplateList.getItem(partnerInfo.level + 1) !== undefined &&
        countHeld(itemTemplateList.partnerDevelopList.map(({ templateId }) => templateId)),
      after: ['bag', [partnerInfo, ugpSys_Info_update]],
    },
    {
      kind: POPUPTYPE.CLOAK_DEVELOP,
      count: () => cloakInfo.nextLevelInfo !== undefined && countHeld(cloakInfo.useItemTempIdList),
      after: ['bag', [cloakInfo, ugpSys_Info_update]],
    },
    {
      kind: POPUPTYPE.SWORD_DEVOLOP,
      count: () => sheathInfo.nextLevelInfo !== undefined && countHeld(sheathInfo.useItemTempIdList),
      after: ['bag', [sheathInfo, ugpSys_Info_update]],
    },
    {
      kind: POPUPTYPE.HORSE_NEIDAN,
      count: () => countPills(COMMONSTATICTYPE.style_Horse, horseInfo.neidanList),
      after: ['bag', [horseInfo, ugpSys_Info_update]],
    },
    {
      kind: POPUPTYPE.PARTNER_NEIDAN,
      count: () => countPills(COMMONSTATICTYPE.style_Partner, partnerInfo.neidanList),
      after: ['bag', [partnerInfo, ugpSys_Info_update]],
    },
  ]
}

/** Returns how many kinds of pills the player has and can still use. */
function countPills(type: number, eaten: ReadonlyMap<number, number>) {
  const pills = gameData.templates.horseNeidanTemplateList.getTypeList(type) ?? []
  return pills.filter(
    ({ templateId, numLimit }) =>
      (eaten.get(templateId) ?? 0) < numLimit && gameData.bagInfo.getItemCountByTempId(templateId) > 0,
  ).length
}
