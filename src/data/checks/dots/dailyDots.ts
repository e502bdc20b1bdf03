import { gameData } from '../../../core/app'
import { sumOf } from '../../../core/utils/lists'
import { COPYTYPE } from '../../types/CopyType'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

/** Red dots of the daily window. */
export function dailyDots(): RedDot[] {
  const { activityIconInfo, dailyActivityInfo, vipInfo, selfPlayerInfo, templates, eventTypes } = gameData
  const { activityTimeTemplateList, dailyTemplateList } = templates
  return [
    {
      kind: POPUPTYPE.DAILY_BIZUO,
      count: () => {
        const dailies = dailyTemplateList.getOpenBiZuoList().filter(({ dup_id }) => !dup_id)
        return sumOf(dailies, ({ count, doneCount }) => count - doneCount)
      },
      after: [[dailyActivityInfo, eventTypes.daily_activityDoCountsUpdate]],
    },
    {
      kind: POPUPTYPE.DAILY_COPY_FREE,
      count: () => sumOf(dailyTemplateList.getOpenBiZuoList(), ({ dup_id }) => freeEntries(dup_id)),
      after: [[vipInfo, eventTypes.stat_copyStatsUpdate, eventTypes.stat_copyEnterCountUpdate]],
    },
    {
      kind: POPUPTYPE.DAILY_REVOERRES,
      count: () => sumOf(dailyActivityInfo.resBackList, ({ count }) => count),
      after: [[dailyActivityInfo, eventTypes.welfare_resRecoverUpdate]],
    },
    {
      kind: POPUPTYPE.DAILY_LIMIACTIVITY,
      count: () =>
        activityTimeTemplateList.dailylist.filter(
          (activity) =>
            activity.level <= selfPlayerInfo.level && activityTimeTemplateList.checkActivityIntime(activity),
        ).length,
      after: ['time', [activityIconInfo, eventTypes.mainmenu_activityIconUpdate]],
    },
  ]
}

/** Returns how many free entries are left today, or 0 if there is no such dungeon. */
function freeEntries(copyId: number) {
  const free = COPYTYPE.getCopyTemplate(copyId)?.freeCount ?? 0
  return Math.max(0, free - (gameData.vipInfo.copyCounts[copyId]?.enterCount ?? 0))
}
