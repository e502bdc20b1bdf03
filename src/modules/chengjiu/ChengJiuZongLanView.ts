import { gameData } from '../../core/app'
import type { AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import { RowList } from '../../ui/lists/RowList'
import { categoryTitles } from './ChengJiuCategoryList'
import { ChengJiuItemView3 } from './ChengJiuItemView3'
import type { chengjiuZonglanPanel } from './ChengJiuZongLanView.layout'

/** Honour levels begin at these percentages of outranked players. */
const honourSteps = [10, 25, 50, 75, 90]
const categories = [1, 2, 3, 4, 5, 6] as const

/** The player's rank and points, and the achievements that bring titles. */
export class ChengJiuZongLanView extends NxNode<typeof chengjiuZonglanPanel> {
  private readonly entries = new RowList(
    this.getChildByName('itemContainer__1'),
    (achievement: AchieveTemplateInfo) => new ChengJiuItemView3(achievement),
  )

  constructor() {
    super('chengjiuZonglanPanel.ExportJson')
    const { achievementInfo, eventTypes } = gameData
    this.updateInfo()
    this.listen(achievementInfo, eventTypes.playerInfo_achievementInfoUpdate, this.updateInfo)
  }

  private showHonour() {
    const percent = gameData.achievementInfo.rankNum / 10
    const passed = honourSteps.filter((step) => step <= percent).length
    const next = honourSteps[passed]
    this.getChildByName('bg').loadOutPic(`chengjiu/ui_Honor_Level${passed + 1}.png`)
    this.getChildByName('levelNum1').setString(`${percent}%`)
    this.getChildByName('desprition2_3_4').setString(`${next}%`)
    for (const name of ['desprition2_3_4', 'desprition2_3', 'desprition2_2'] as const) {
      this.getChildByName(name).setVisible(next !== undefined)
    }
  }

  private showPoints() {
    const { achievementInfo } = gameData
    const gained = achievementInfo.getAchievementPointList()
    const all = achievementInfo.getAchievementPointList2()
    this.fill(
      'totalbg',
      'total_percent',
      achievementInfo.totalAchievementPoint,
      achievementInfo.getTotalAchievementPoint(),
    )
    for (const i of categories) {
      this.getChildByName(`category${i}`).setString(categoryTitles[i - 1] ?? '')
      this.fill(`barbg${i}`, `percent${i}`, gained[i + 1] ?? 0, all[i + 1] ?? 0)
    }
  }
  private fill(
    bar: 'totalbg' | `barbg${(typeof categories)[number]}`,
    caption: 'total_percent' | `percent${(typeof categories)[number]}`,
    gained: number,
    all: number,
  ) {
    this.getChildByName(bar).setPercent(all && (100 * gained) / all)
    this.getChildByName(caption).enableOutline(undefined, 1)
    this.getChildByName(caption).setString(`${gained}/${all}`)
  }

  private updateInfo() {
    this.showHonour()
    this.showPoints()
    this.entries.show(gameData.achievementInfo.getSortAchievementList(-1, 0))
  }
}
