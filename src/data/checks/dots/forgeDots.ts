import { app, gameData } from '../../../core/app'
import { BAGTYPE } from '../../bag/BagType'
import { GemState } from '../../forge/FurnaceInfo'
import { XiLianPropertyInfo } from '../../forge/XiLianPropertyInfo'
import { CATEGORYTYPE } from '../../types/CategoryType'
import { PANELTABTYPE } from '../../types/PanelTabType'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

/** Red dots for strengthening worn equipment and the divine weapon. */
export function forgeDots(): RedDot[] {
  const { bagInfo, furnaceInfo, selfPlayerInfo, eventTypes } = gameData
  const getWorn = () => bagInfo.bagLists[BAGTYPE.worn]
  return [
    {
      kind: POPUPTYPE.WEAPON_STRENGTH,
      count: () =>
        getWorn().some((item) => CATEGORYTYPE.isEquipCategory(item.category) && item.canStrength(false, true)),
      after: ['bag', 'money'],
    },
    {
      kind: POPUPTYPE.WEAPON_STONE,
      count: () => getWorn().some((item) => furnaceInfo.checkStoneState(item) !== GemState.nothing),
      after: [
        'bag',
        [furnaceInfo, eventTypes.weapon_gemUpdate],
        [selfPlayerInfo, eventTypes.playerInfo_vipLevelUpdate],
      ],
    },
    {
      kind: POPUPTYPE.WEAPON_SUIT,
      count: () => getWorn().some((item) => item.category <= CATEGORYTYPE.XIANGLIAN && item.canSuitUp(item.suitLv + 1)),
      after: ['bag'],
    },
    {
      kind: POPUPTYPE.WEAPON_XILIAN,
      count: () =>
        CATEGORYTYPE.personEquipList.some((category) =>
          (furnaceInfo.xiLianInfos.get(category) ?? new XiLianPropertyInfo(category)).canXiLian(false, true),
        ),
      after: ['bag', [furnaceInfo, eventTypes.weapon_xilianUpdate], [app.eventBus, eventTypes.weapon_xilianFreeNum]],
    },
    {
      kind: POPUPTYPE.SHENBING_CuiLian,
      count: () => Number(furnaceInfo.getCanShenBingRongLian()) + Number(bagInfo.isWorthSmelting),
      after: ['bag', [furnaceInfo, eventTypes.weapon_furnaceLevelUpdate]],
    },
    {
      kind: POPUPTYPE.SHENBING_LongWen,
      tab: PANELTABTYPE.shenBingLongWen,
      count: () => [...furnaceInfo.longWenLst.values()].some((hole) => furnaceInfo.canLongWenHoleCanUp(hole)),
      after: [[furnaceInfo, eventTypes.longWenBagUpdate, eventTypes.longWenInfo, eventTypes.longWenNumUpdate]],
    },
  ]
}
