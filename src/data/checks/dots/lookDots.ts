import { gameData } from '../../../core/app'
import { COMMONSTATICTYPE } from '../../types/CommonStaticType'
import { PANELTABTYPE } from '../../types/PanelTabType'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

const { style_Fashion, style_ShenBing, style_Horse, style_Cloak, style_Sword, style_Garniture, style_Partner } =
  COMMONSTATICTYPE

/** The red dot of each style type, with its tab if that is unlocked later than its window. */
const lookKinds: readonly (readonly [type: number, kind: number, tab?: number])[] = [
  [style_Fashion, POPUPTYPE.FASHION_CLOTH],
  [style_Garniture, POPUPTYPE.FASHION_GARNITURE],
  [style_Horse, POPUPTYPE.HORSE_HUANHUA],
  [style_Cloak, POPUPTYPE.CLOAK_HUANHUA],
  [style_Sword, POPUPTYPE.SWORD_HUANHUA, PANELTABTYPE.swordScabbard_huanhua],
  [style_Partner, POPUPTYPE.PARTNER_HANNHUA],
]
const closetKinds = [
  [style_Fashion, POPUPTYPE.FASHION_CLOTH_CLOSET],
  [style_Garniture, POPUPTYPE.FASHION_GARNITURE_CLOSET],
] as const
/** Style types whose looks do not depend on the career. */
const forAllCareers: readonly number[] = [style_Horse, style_Partner]

/** Red dots for looks that can be activated or upgraded. */
export function lookDots(): RedDot[] {
  const { fashionInfo, eventTypes } = gameData
  const { fashion_infoUpdate, fashion_wornUpdate, fashion_updateCloset } = eventTypes
  return [
    ...lookKinds.map(([type, kind, tab]) => ({
      kind,
      tab,
      count: () =>
        listLooks(type).filter(
          ({ templateId }) => fashionInfo.canActive(templateId, type) || fashionInfo.canUpgrade(templateId, type),
        ).length,
      after: ['bag', [fashionInfo, fashion_infoUpdate]] as const,
    })),
    ...closetKinds.map(([type, kind]) => ({
      kind,
      count: () => Number(fashionInfo.closetCanResolve(type)) + Number(fashionInfo.closetCanUpgrade(type)),
      after: ['bag', [fashionInfo, fashion_infoUpdate, fashion_updateCloset]] as const,
    })),
    {
      kind: POPUPTYPE.SHENBING_HuanHua,
      tab: PANELTABTYPE.shenBingHuanHua,
      count: () => listLooks(style_ShenBing).some((look) => [1, 2].includes(fashionInfo.getShenBingState(look))),
      after: ['bag', [fashionInfo, fashion_infoUpdate, fashion_wornUpdate]],
    },
  ]
}

function listLooks(type: number) {
  const { fashionTemplateList } = gameData.templates
  if (forAllCareers.includes(type)) return fashionTemplateList.getList(type) ?? []
  return fashionTemplateList.getFashionListByCareer(type, gameData.selfPlayerInfo.career) ?? []
}
