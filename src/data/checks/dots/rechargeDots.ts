import { app, gameData } from '../../../core/app'
import { dailyRecharges } from '../../activity/dailyRecharges'
import { ActivityKind } from '../../tables/OpenActivityTemplateList'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

/** Red dots for recharge rewards and investments. */
export function rechargeDots(): RedDot[] {
  const { openActivityInfo, selfPlayerInfo, welfareInfo, eventTypes } = gameData
  const { openYBInvestInfo, openMonthInvestInfo } = openActivityInfo
  const { alertRemindKeys, eventBus } = app
  const entry = [eventBus, eventTypes.playerInfo_selfInfoUpdate] as const
  const claims = [openActivityInfo, eventTypes.openInfo_recordsUpdate, eventTypes.openInfo_stateRefresh] as const
  const investments = [openActivityInfo, eventTypes.openInfo_ybInvestInfoUpdate] as const
  return [
    { kind: POPUPTYPE.FIRST_PAY, count: () => selfPlayerInfo.moneyInfo.totalRecharge > 0, after: ['money'] },
    { kind: POPUPTYPE.OPEN_LEICHONG, count: hasTotalReward, after: ['money', claims] },
    {
      kind: POPUPTYPE.EVERYDAY_CHARGE,
      count: () => Number(hasDaysReward()) + Number(hasDailyReward()),
      after: ['money', claims, [selfPlayerInfo, eventTypes.lcDayInfoUpdate]],
    },
    {
      kind: POPUPTYPE.PAY_YUANBAOINVEST,
      count: () => openYBInvestInfo.canGetAnyAward(),
      after: [investments],
    },
    {
      kind: POPUPTYPE.PAY_YUANBAOINVEST_1,
      count: () =>
        openYBInvestInfo.hasNotInvest() &&
        openActivityInfo.isGotFirstChargeAward() &&
        alertRemindKeys.isRemindDue(alertRemindKeys.YBINVEST1),
      after: [investments, claims, [eventBus, eventTypes.global_tabPanelShow]],
      remindKey: alertRemindKeys.YBINVEST1,
    },
    {
      kind: POPUPTYPE.PAY_MONTHINVEST,
      count: () => openMonthInvestInfo.canGetAnyAward(),
      after: [[openActivityInfo, eventTypes.openInfo_monthInvestInfoUpdate]],
    },
    {
      kind: POPUPTYPE.PAY_BINDYUANBAOGIFT,
      count: () => welfareInfo.bindYuanBaoGiftIsCan,
      after: [[welfareInfo, eventTypes.welfare_bindYuanBaoGiftInfoUpdate]],
      waitsForServer: true,
    },

    // Icons that glow until the first tap of the day
    {
      kind: POPUPTYPE.FIRST_CHARGE_1,
      count: () => !openActivityInfo.isGotFirstChargeAward(),
      after: [entry, claims],
      remindKey: alertRemindKeys.SCENERECHARGE1,
    },
    { kind: POPUPTYPE.EVERYDAY_CHARGE_1, count: () => true, after: [entry], remindKey: alertRemindKeys.EVERYDAY1 },
    { kind: POPUPTYPE.OPEN_LEICHONG_1, count: () => true, after: [entry], remindKey: alertRemindKeys.SEVENDAYLEICONG },
    { kind: POPUPTYPE.OPEN_CLOUDBUY_1, count: () => true, after: [entry], remindKey: alertRemindKeys.CLOUDBUY1 },
  ]
}

function hasTotalReward() {
  const { openActivityInfo, selfPlayerInfo, templates } = gameData
  if (!openActivityInfo.isLeiChongOffered()) return false
  return templates.openActivityTemplateList
    .getLeiChongList()
    .some(
      ({ id, conditions: [[ingots = Number.POSITIVE_INFINITY] = []] }) =>
        openActivityInfo.checkTypeCanGetById(id) && selfPlayerInfo.moneyInfo.totalRecharge >= ingots,
    )
}

/**
 * Whether the player can claim a reward for recharging on several days. A reward without a number of days ends the
 * list.
 */
function hasDaysReward() {
  const { openActivityInfo, selfPlayerInfo } = gameData
  for (const { id, conditions } of openActivityInfo.getCurrentActivities(ActivityKind.rechargeDays)) {
    const days = conditions[0]?.[0]
    if (days === undefined) return false
    if (selfPlayerInfo.lcDay >= days && openActivityInfo.checkTypeCanGetById(id)) return true
  }
  return false
}
function hasDailyReward() {
  const { openActivityInfo, selfPlayerInfo } = gameData
  const today = selfPlayerInfo.moneyInfo.getTodayCharge()
  const rewards = openActivityInfo.getDailyRechargePair()
  return dailyRecharges.some((ingots, i) => {
    const reward = rewards[i]
    return reward !== undefined && today >= ingots && openActivityInfo.checkTypeCanGetById(reward.id)
  })
}
