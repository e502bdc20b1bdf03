import { gameData } from '../../../core/app'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

const SUNDAY = 7

/** Red dots of the welfare window. */
export function welfareDots(): RedDot[] {
  const { selfPlayerInfo, welfareInfo, eventTypes } = gameData
  return [
    { kind: POPUPTYPE.WELFARE_SIGN, count: canSign, after: [[welfareInfo, eventTypes.welfare_weekSignUpdate]] },
    {
      kind: POPUPTYPE.WELFARE_LEVEL,
      count: () => welfareInfo.levelGifts.some(({ state }) => state === 'claimable'),
      after: [
        [selfPlayerInfo, eventTypes.welfare_selfCountsUpdate],
        [welfareInfo, eventTypes.welfare_levelGiftUpdate],
      ],
    },
    {
      kind: POPUPTYPE.WELFARE_QIYUAN,
      count: () => welfareInfo.isCoinPrayerFree(),
      after: ['time', [welfareInfo, eventTypes.welfare_qiyuan_update]],
    },
  ]
}

/** Whether the player can sign in today or, on Sunday, claim the gift for a full week. */
function canSign() {
  const { weekSignList } = gameData.welfareInfo
  const today = gameData.serverTime.getWeekDay()
  return !weekSignList.includes(today) || (today === SUNDAY && weekSignList.length === SUNDAY)
}
