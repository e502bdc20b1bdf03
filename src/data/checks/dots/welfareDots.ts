import { gameData } from '../../../core/app'
import { LEVELTYPE } from '../../types/LevelType'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

const SUNDAY = 7
const UNLIMITED = -1

/** Gifts for everybody. */
export function welfareDots(): RedDot[] {
  const { selfPlayerInfo, welfareInfo, eventTypes } = gameData
  return [
    { kind: POPUPTYPE.WELFARE_SIGN, count: canSign, after: [[welfareInfo, eventTypes.welfare_weekSignUpdate]] },
    {
      kind: POPUPTYPE.WELFARE_LEVEL,
      count: () => welfareInfo.welfareLevelTempIds.some(hasLevelGift),
      after: [
        [selfPlayerInfo, eventTypes.welfare_selfCountsUpdate],
        [welfareInfo, eventTypes.welfare_levelGiftUpdate],
      ],
    },
    {
      kind: POPUPTYPE.WELFARE_QIYUAN,
      count: () => selfPlayerInfo.level >= LEVELTYPE.tabWelfareQiYuanLevel && welfareInfo.isCoinPrayerFree(),
      after: ['time', [welfareInfo, eventTypes.welfare_qiyuan_update]],
    },
  ]
}

/** Today, or for the gift of a full week. */
function canSign() {
  const { weekSignList } = gameData.welfareInfo
  const today = gameData.serverTime.getServerDate().getDay() || SUNDAY
  return !weekSignList.includes(today) || (today === SUNDAY && weekSignList.length === SUNDAY)
}

function hasLevelGift(costId: number) {
  const { selfPlayerInfo, templates, welfareInfo } = gameData
  const gift = templates.costTemplateList.getCostInfo(costId)
  const level = gift?.costValues[1]
  if (!gift || level === undefined || level > selfPlayerInfo.level || selfPlayerInfo.unlockedIds.includes(level)) {
    return false
  }
  return gift.value2 === UNLIMITED || (welfareInfo.levelGiftLeftMap.get(level) ?? gift.value2) > 0
}
