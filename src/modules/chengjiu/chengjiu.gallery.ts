import { app, gameData } from '../../core/app'
import { AchievementItemInfo } from '../../data/achievement/AchievementItemInfo'
import { AchievementState } from '../../data/tables/AchieveTemplateInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { ChengJiuSuccessPanel } from './ChengJiuSuccessPanel'

interface Standing {
  claimedIds: readonly number[]
  claimableIds: readonly number[]
  rank: number
  /** Progress of every achievement. */
  count: number
}
const beginner: Standing = { claimedIds: [], claimableIds: [], rank: 0, count: 0 }
const wanderer: Standing = { claimedIds: [1, 5, 6, 10], claimableIds: [2, 7, 14, 22], rank: 123, count: 55 }
const master: Standing = {
  claimedIds: Array.from({ length: 50 }, (_, i) => i + 1),
  claimableIds: [],
  rank: 999,
  count: 99_999_999,
}

function window(name: string, { claimedIds, claimableIds, rank, count }: Standing, ...category: number[]) {
  specimen('ChengJiuPanel', name, () => {
    becomePlayer()
    const { achievementInfo } = gameData
    achievementInfo.setAchievementInfoUpdate({ points: 10 * claimedIds.length, claimedIds, claimableIds })
    achievementInfo.setAchievementRank(rank)
    achievementInfo.setAccInfoUpdate(new Map(Array.from({ length: 24 }, (_, kind) => [kind, count])))
    app.moduleManager.openModule(
      MODULETYPE.chengjiu,
      category.length ? [PANELTABTYPE.chengjiu, ...category] : undefined,
    )
  })
}
window('overview of a beginner', beginner)
window('overview', wanderer)
window('overview of a master', master)
window('category', wanderer, 2, 1)
window('last category', master, 7, 2)

specimen('ChengJiuSuccessPanel', 'reached', () => {
  const [achievement] = gameData.templates.achieveTemplateList.byId.values()
  const panel = new ChengJiuSuccessPanel()
  panel.show()
  panel.setData(new AchievementItemInfo(achievement?.id ?? 0, AchievementState.claimable))
})
